import { useContext } from 'react';
import { useFacetMap, useFacetUnwrap } from '../../facets/hooks';
import type { Facet } from '../../facets/values';
import { RemSizeContext } from './guiScale';
import { windowSize } from './windowSize';

export type Breakpoint = 'narrow' | 'tablet' | 'desktop';

/** Which layout the window's width asks for; renders again when that changes. */
export function useBreakpoint(narrowRem = 70, tabletRem = 128): Breakpoint {
  const breakpoint = useFacetMap(
    ({ width }, remSize): Breakpoint =>
      width < narrowRem * remSize ? 'narrow' : width < tabletRem * remSize ? 'tablet' : 'desktop',
    [narrowRem, tabletRem],
    [windowSize, useContext(RemSizeContext)],
  );
  return useFacetUnwrap(breakpoint) as Breakpoint;
}

export const useIsNarrowWindowFacet = (maxRem = 99.9): Facet<boolean> =>
  useFacetMap(
    ({ width }, remSize) => width <= maxRem * remSize,
    [maxRem],
    [windowSize, useContext(RemSizeContext)],
  );

export const useIsNarrowWindow = (maxRem?: number): boolean =>
  useFacetUnwrap(useIsNarrowWindowFacet(maxRem)) === true;

/** At the usual scale a phone's window is higher; at the largest it has room for little but buttons. */
export const useIsShortWindow = (maxRem = 35): Facet<boolean> =>
  useFacetMap(
    ({ height }, remSize) => height <= maxRem * remSize,
    [maxRem],
    [windowSize, useContext(RemSizeContext)],
  );
