import { useCallback } from 'react';
import {
  velkorsPurchaseQueriesFacet,
  velkorsPurchaseReconcilerQueriesFacet,
} from '#runtime/catalogue/velkors';
import { VelkorWorldFetchState, velkorsWorldContextQueriesFacet } from '#runtime/catalogue/velkorWorlds';
import { useEffectUntilDone, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useReply } from '#runtime/services/reply';
import { isBuying, isUnderWay } from './purchaseOutcome';

/**
 * The Velkor that the game has found for the player: undefined while it looks for one, and after an order until it says
 * more, for by then its record is about a Velkor from before.
 */
export function useFoundVelkor() {
  const context = useSharedFacet(velkorsWorldContextQueriesFacet);
  const [reply, awaitReply] = useReply(context);
  const [isAwaited, setIsAwaited] = useFacetState(false);
  const id = useFacetMap(
    (latest, latestReply, hasOwn) => {
      const velkor = hasOwn ? latestReply : latest;
      return velkor?.state === VelkorWorldFetchState.FETCHING_WORLD ? undefined : velkor?.velkorId;
    },
    [],
    [context, reply, isAwaited],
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
