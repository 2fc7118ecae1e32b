import { useContext, useRef } from 'react';
import { isPlayStationPlatform } from '#kit/permissions/platforms';
import { JoinVelkorResult } from '#runtime/catalogue/networkWorlds';
import { userAccountFacet } from '#runtime/catalogue/players';
import { useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';

/** The PlayStation itself offers what a player needs to play with others. */
export const useHasConsoleOffer = (): Facet<boolean> =>
  useFacetMap(isPlayStationPlatform, [], [useContext(PlatformContext)]);

/** Opens the console's offer once for each join that fails without it. */
export function ConsoleOffer({ result }: { result: Facet<JoinVelkorResult> }) {
  const last = useRef<JoinVelkorResult>(undefined);
  useFacetEffect(
    (reason, account) => {
      // what was there before the page belongs to an earlier join
      const isNew = last.current !== undefined && last.current !== reason;
      last.current = reason;
      if (isNew && reason === JoinVelkorResult.MissingPlatformMembership && !account.hasPremiumNetworkAccess)
        account.showPremiumNetworkUpsellModal();
    },
    [],
    [result, useSharedFacet(userAccountFacet)],
  );
  return null;
}
