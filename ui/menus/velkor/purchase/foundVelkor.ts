import { useCallback } from 'react';
import {
  velkorsPurchaseQueriesFacet,
  velkorsPurchaseReconcilerQueriesFacet,
} from '#runtime/catalogue/velkors';
import { VelkorWorldFetchState, velkorsWorldContextQueriesFacet } from '#runtime/catalogue/velkorWorlds';
import { useEffectUntilDone, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useReply } from '#runtime/services/reply';
import { isBuying, isUnderWay } from './purchaseOutcome';

/**
 * The Velkor that the game has found for the player, empty if there is none: undefined while it looks for one, and after
 * an order until it says more, for by then its record is about a Velkor from before. It need not say more of one that was
 * renewed.
 */
export function useFoundVelkor(renewedId: Facet<string | undefined>) {
  const context = useSharedFacet(velkorsWorldContextQueriesFacet);
  const [reply, awaitReply] = useReply(context);
  const [isAwaited, setIsAwaited] = useFacetState(false);
  const id = useFacetMap(
    (latest, latestReply, hasOwn, renewed) => {
      const velkor = hasOwn ? latestReply : latest;
      if (velkor?.state === VelkorWorldFetchState.FETCHING_WORLD) return undefined;
      // after a search in vain, the record still names the Velkor of before
      return renewed ?? (velkor?.state === VelkorWorldFetchState.FAILED ? '' : velkor?.velkorId);
    },
    [],
    [context, reply, isAwaited, renewedId],
  );
  const awaitVelkor = useCallback(() => {
    setIsAwaited(true);
    awaitReply();
  }, [setIsAwaited, awaitReply]);
  // the order may be from an earlier visit
  useEffectUntilDone(
    (purchase, reconciler) => {
      if (isBuying(purchase.state) || isUnderWay(purchase.state, reconciler.state)) awaitVelkor();
      return true;
    },
    [awaitVelkor],
    [
      useSharedFacet(velkorsPurchaseQueriesFacet),
      useSharedFacet(velkorsPurchaseReconcilerQueriesFacet),
      context,
    ],
  );
  return { id, awaitVelkor };
}
