import { userAccountFacet } from '#runtime/catalogue/players';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** Whether the player has one of the subscriptions that come with packs and templates. */
export const useIsSubscriber = (): Facet<boolean> =>
  useFacetMap(
    ({ isVelkorsPlusSubscriptionActive, isTrovecardSubscriptionActive }) =>
      isVelkorsPlusSubscriptionActive || isTrovecardSubscriptionActive,
    [],
    [useSharedFacet(userAccountFacet)],
  );
