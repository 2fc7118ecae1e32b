import type { Facet } from '#runtime/facets/values';
import { useIsNarrowWindow, useIsNarrowWindowFacet } from '#runtime/services/scale/breakpoints';

export interface ImageLayout {
  /** Columns of the wide grid, which has 12. */
  wide: number;
  /** Columns of the narrow grid, which has 8. */
  narrow: number;
  /** Of the picture. */
  width: number;
}

/** The widest window, in rem, that counts as narrow for pictures of this layout. */
function narrowLimit({ wide, narrow, width }: ImageLayout): number {
  if (wide === 8 && (narrow === 5 || narrow === 6) && width >= 220 && width <= 260) return 102;
  console.warn(
    'useImageBreakpoint() is being used for an unhandled scenario. You should add a case for this, or you might not need to use getImageBreakpoint() at all.',
  );
  return 70;
}

/** Whether a picture must take its small size; renders again when that changes. */
export const useImageBreakpoint = (layout: ImageLayout): boolean => useIsNarrowWindow(narrowLimit(layout));

export const useImageBreakpointFacet = (layout: ImageLayout): Facet<boolean> =>
  useIsNarrowWindowFacet(narrowLimit(layout));
