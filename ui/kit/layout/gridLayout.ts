import { createContext } from 'react';
import type { Breakpoint } from '#runtime/services/scale/breakpoints';

/** How wide rows may be, in rem. */
export const GridMaxWidthContext = createContext(128);

export interface GridLayout {
  breakpoint: Breakpoint;
  hasGutters: boolean;
  /** Rows and columns are no higher than what holds them. */
  isFullScreen: boolean;
}

export const GridLayoutContext = createContext<GridLayout>({
  breakpoint: 'desktop',
  hasGutters: false,
  isFullScreen: false,
});

export interface ColumnSizes {
  /** In twelfths of the row; 0 hides the column. */
  wideSize?: number;
  /** In eighths of the row, on narrow grids; 0 hides the column. */
  narrowSize?: number;
}

/** A hair less than the exact share, so that rounding never wraps the last column of a row. */
const share = (parts: number, count: number) =>
  parts >= count ? 100 : Math.max(0, Math.ceil((parts * 100 * 1e5) / count - 1) / 1e5);

/** In per cent of the row; 0 for a hidden column, nothing for one that is as wide as its content. */
export function columnWidth(
  { wideSize, narrowSize }: ColumnSizes,
  breakpoint: Breakpoint,
): number | undefined {
  if (breakpoint === 'narrow') {
    if (narrowSize !== undefined) return share(narrowSize, 8);
    if (wideSize === 0) return undefined;
  }
  return wideSize === undefined ? undefined : share(wideSize, 12);
}
