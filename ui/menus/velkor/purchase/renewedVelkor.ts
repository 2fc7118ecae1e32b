import {
  PurchaseState,
  velkorsPurchaseQueriesFacet,
  velkorsSubscriptionsDataFacet,
} from '#runtime/catalogue/velkors';
import { useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/**
 * The Velkor whose subscription the player has renewed. Undefined before that, and for a new one; also if they haven't
 * ordered on this visit, or have been delivered an earlier purchase: what that was for, only the game knows.
 */
export function useRenewedVelkor(
  subscriptionId: string,
  hasOrdered: Facet<boolean>,
): Facet<string | undefined> {
  const [velkorId, setVelkorId] = useFacetState<string | undefined>(undefined);
  // kept, for the game may look the subscriptions up anew once one has changed
  useFacetEffect(
    ({ subscriptions }) => {
      const renewed = subscriptions?.find((each) => each.subscriptionId === subscriptionId);
      if (renewed && subscriptionId) setVelkorId(String(renewed.velkorId));
    },
    [subscriptionId, setVelkorId],
    [useSharedFacet(velkorsSubscriptionsDataFacet)],
  );
  return useFacetMap(
    (id, isOwn, { state }) => (isOwn && state === PurchaseState.COMPLETED ? id : undefined),
    [],
    [velkorId, hasOrdered, useSharedFacet(velkorsPurchaseQueriesFacet)],
  );
}
