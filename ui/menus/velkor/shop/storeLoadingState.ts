import { useEffect } from 'react';
import { offerRepositoryFacet } from '#runtime/catalogue/velkors';
import { useEffectUntilDone, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** Whether a screen still waits for the offers of the store. */
export enum StoreLoadingState {
  IDLE = 0,
  ACTIVE = 1,
}

const LONGEST_WAIT_MS = 15_000;

/**
 * Waits no longer than the calling screen's first look at the store, if that has its offers by then. Otherwise the
 * whole time passes: what the store sends meanwhile comes in pieces.
 */
export function useStoreLoadingState(): Facet<StoreLoadingState> {
  const [state, setState] = useFacetState(StoreLoadingState.ACTIVE);
  useEffectUntilDone(
    ({ isFinishedQueryingProductsAndPurchases }) => {
      if (isFinishedQueryingProductsAndPurchases) setState(StoreLoadingState.IDLE);
      return true;
    },
    [setState],
    [useSharedFacet(offerRepositoryFacet)],
  );
  useEffect(() => {
    const timer = setTimeout(() => setState(StoreLoadingState.IDLE), LONGEST_WAIT_MS);
    return () => clearTimeout(timer);
  }, [setState]);
  return state;
}
