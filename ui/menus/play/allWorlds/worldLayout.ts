import { screenSpecificOptionsFacet, WorldLayoutMode } from '#runtime/catalogue/gameOptions';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';

/** Whether cards have too little room beside each other. */
export const useIsTooNarrowForGrid = (): boolean => useBreakpoint(102) === 'narrow';

/** Whether the worlds stand in a list, by the player's choice or for want of room. */
export function useIsListLayout(): Facet<boolean> {
  const isNarrow = useIsTooNarrowForGrid();
  return useFacetMap(
    ({ playScreenWorldLayoutMode: mode }) => isNarrow || mode === WorldLayoutMode.List,
    [isNarrow],
    [useSharedFacet(screenSpecificOptionsFacet)],
  );
}
