import type { RefObject } from 'react';
import { useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useObserveElementRect } from '#runtime/services/scale/elementSize';

/** How many times a picture of this width, in pixels, fits side by side into the element, but at least once. */
export function useWholePixelScale(containerRef: RefObject<Element | null>, width: number): Facet<number> {
  const [scale, setScale] = useFacetState(1);
  useObserveElementRect(containerRef, (rect) => setScale(Math.max(1, Math.floor(rect.width / width))));
  return scale;
}
