import { createNewWorldFacet, worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** A stored world waits to be uploaded. */
export const useHasStoredWorld = (): Facet<boolean> =>
  useFacetMap(
    ({ currentWorldId }) => currentWorldId !== 'uninitialized',
    [],
    [useSharedFacet(worldEditorFacet)],
  );

/** A new world waits for its Velkor. The game may still say so when the player has gone on to a stored one. */
export const useHasNewWorld = (): Facet<boolean> =>
  useFacetMap(
    ({ inWorldCreation }, hasStoredWorld) => inWorldCreation && !hasStoredWorld,
    [],
    [useSharedFacet(createNewWorldFacet), useHasStoredWorld()],
  );
