import type { RefObject } from 'react';
import { useFacetMap } from '../../runtime/facets/hooks';
import { useDebounce } from '../../runtime/facets/pacing';
import type { Facet } from '../../runtime/facets/values';
import { FocusNavigationMode } from '../../runtime/services/devices/focusNavigationMode';
import { useObserveElementRect } from '../../runtime/services/scale/elementSize';
import type { FocusRootApi } from './tree';

const RESIZE_DELAY_MS = 500;

/** Gives a node its place in the grid around it anew once its element has stopped changing its size. */
export function useGridPlace(
  api: FocusRootApi,
  id: number,
  elementRef: RefObject<Element | null>,
  mode: Facet<FocusNavigationMode>,
): void {
  const measureAgain = useDebounce(() => api.updateGridNodeDimensions(id), RESIZE_DELAY_MS);
  const isVisual = useFacetMap((current) => current === FocusNavigationMode.VISUAL, [], [mode]);
  useObserveElementRect(elementRef, measureAgain, isVisual);
}
