import { createNewWorldFacet, worldEditorFacet } from '../../../runtime/catalogue/worldCreation';
import { useFacetMap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import type { Facet } from '../../../runtime/facets/values';

/** A new world waits for its Velkor. */
export const useHasNewWorld = (): Facet<boolean> =>
  useFacetMap(({ inWorldCreation }) => inWorldCreation, [], [useSharedFacet(createNewWorldFacet)]);

/** A stored world waits to be uploaded. */
export const useHasStoredWorld = (): Facet<boolean> =>
  useFacetMap(
    ({ currentWorldId }) => currentWorldId !== 'uninitialized',
    [],
    [useSharedFacet(worldEditorFacet)],
  );
