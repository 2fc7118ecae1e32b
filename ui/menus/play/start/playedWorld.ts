import { StartWorldResult, worldStartupFacet } from '#runtime/catalogue/localWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet, type Facet } from '#runtime/facets/values';

/** The world of this device that the player has wanted to play last: what the game tells of a start is about it. */
export const playedWorldId = createFacet({ initialValue: '' });

/** Whether the game has refused to start this world for want of packs or a template. */
export const useLacksDependencies = (worldId: Facet<string | null>): Facet<boolean> =>
  useFacetMap(
    (id, playedId, { startLocalWorldResult }) =>
      Boolean(id) && id === playedId && startLocalWorldResult === StartWorldResult.MissingDependencies,
    [],
    [worldId, playedWorldId, useSharedFacet(worldStartupFacet)],
  );
