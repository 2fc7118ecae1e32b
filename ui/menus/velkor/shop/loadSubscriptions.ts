import {
  SubscriptionsState,
  velkorsSubscriptionsDataFacet,
  velkorsSubscriptionsMethodsFacet,
} from '#runtime/catalogue/velkors';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsOnScreen } from '#runtime/services/routing';

/** Asks for the player's subscriptions, also again when the game has forgotten them. */
export function useLoadSubscriptions(): void {
  const methods = useSharedFacet(velkorsSubscriptionsMethodsFacet);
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
    [useSharedFacet(velkorsSubscriptionsDataFacet), useIsOnScreen(), methods],
  );
  useFacetEffect(
    (isNeeded) => {
      if (isNeeded) load();
    },
    [load],
    [isToLoad],
  );
}
