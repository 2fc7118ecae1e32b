/*
 * Watches the size of a node's element unless the mode is VISUAL and, after a quiet spell, asks
 * the focus api to update the node's dimensions in the grid.
 */
import type { RefObject } from 'react';
import { useFacetEffect } from '#runtime/facets/hooks';
import { debounce } from '#runtime/facets/pacing';
import type { Facet } from '#runtime/facets/values';
import { FocusNavigationMode } from '#runtime/services/devices/focusNavigationMode';
import { observeElementRect } from '#runtime/services/scale/elementSize';
import type { FocusRootApi } from './tree';

const RESIZE_DELAY_MS = 500;

/** Gives a node its place in the grid around it anew once its element has stopped changing its size. */
export function useGridPlace(
  api: FocusRootApi,
  id: number,
  elementRef: RefObject<Element | null>,
  mode: Facet<FocusNavigationMode>,
): void {
  useFacetEffect(
    (current) => {
      // An effect that returns here has set up nothing, so it needs no cleanup.
      if (current === FocusNavigationMode.VISUAL || !elementRef.current) return;
      const measureAgain = debounce(() => api.updateGridNodeDimensions(id), RESIZE_DELAY_MS);
      const stop = observeElementRect(elementRef.current, measureAgain);
      return () => {
        // Observing stops first, so no new call can be scheduled after the pending one is
        // cancelled.
        stop();
        measureAgain.cancel();
      };
    },
    [api, id, elementRef],
    [mode],
  );
}
