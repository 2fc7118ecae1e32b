import { useAccountStateBannerType } from '#kit/messages/banner/accountStateBannerType';
import { userAccountFacet } from '#runtime/catalogue/players';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** Whether the player's account has to change before a Velkor can be bought: a banner tells how. */
export const useNeedsAccountBanner = (): Facet<boolean> =>
  useFacetMap(
    // the type of a complete account is "not-signed-in", too
    ({ isLoggedInWithOrvantaAccount }, type) => !isLoggedInWithOrvantaAccount || type !== 'not-signed-in',
    [],
    [useSharedFacet(userAccountFacet), useAccountStateBannerType()],
  );
