/*
 * Tells whether the window is at most a given number of rems high, as a facet that follows window
 * and rem size.
 */
import { useContext } from 'react';
import { useFacetMap } from '../../../runtime/facets/hooks';
import type { Facet } from '../../../runtime/facets/values';
import { RemSizeContext } from '../../../runtime/services/scale/guiScale';
import { windowSize } from '../../../runtime/services/scale/windowSize';

/**
 * With 35 rem of 16 pixels the limit is 560, and a height of exactly 560 still counts as short.
 */
export const useIsShortWindow = (rem = 35): Facet<boolean> =>
  useFacetMap(
    ({ height }, remSize) => height <= rem * remSize,
    [rem],
    [windowSize, useContext(RemSizeContext)],
  );
