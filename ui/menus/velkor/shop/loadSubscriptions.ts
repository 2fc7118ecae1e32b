import {
  SubscriptionsState,
  velkorsSubscriptionsDataFacet,
  velkorsSubscriptionsMethodsFacet,
} from '#runtime/catalogue/velkors';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsOnScreen } from '#runtime/services/routing';
import { useVisitEffect } from '#runtime/services/visit';

/**
 * Asks for the player's subscriptions, also again when the game has forgotten them. A failure counts until the player
 * comes to a screen that needs them, or on to another Velkor.
 */
export function useLoadSubscriptions(): void {
  const subscriptions = useSharedFacet(velkorsSubscriptionsDataFacet);
  const methods = useSharedFacet(velkorsSubscriptionsMethodsFacet);
  const forgetFailure = useFacetCallback(
    ({ state }, { reset }) =>
      () => {
        if (state === SubscriptionsState.FAILED) reset();
      },
    [],
    [subscriptions, methods],
  );
  useVisitEffect(
    () => void forgetFailure(),
    [forgetFailure],
    // not what they say, or a failure on this visit would be forgotten as soon as it comes
    [useFacetMap(() => true, [], [subscriptions, methods])],
  );
  const load = useFacetCallback(
    ({ initialize }) =>
      () =>
        initialize(),
    [],
    [methods],
  );
  const isToLoad = useFacetMap(
    ({ state }, isOnScreen) => isOnScreen && state === SubscriptionsState.IDLE,
    [],
    [subscriptions, useIsOnScreen(), methods],
  );
  useFacetEffect(
    (isNeeded) => {
      if (isNeeded) load();
    },
    [load],
    [isToLoad],
  );
}
