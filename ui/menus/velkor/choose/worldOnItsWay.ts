import { useContext } from 'react';
import { createNewWorldFacet, worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { RouterHistoryContext } from '#runtime/services/routing';

const worldPages = /^\/(create-new|edit)-world\//;

/**
 * A stored world waits to be uploaded. The last page of a world on the way here tells: the game may have closed that
 * world for another one, or still hold one open whose settings lie below those of a new one.
 */
export const useHasStoredWorld = (): Facet<boolean> =>
  useFacetMap(
    ({ currentWorldId }, { list }) => {
      const origin = list.filter(({ pathname }) => worldPages.test(pathname)).at(-1);
      return origin ? origin.pathname.startsWith('/edit-world/') : currentWorldId !== 'uninitialized';
    },
    [],
    [useSharedFacet(worldEditorFacet), useContext(RouterHistoryContext)],
  );

/** A new world waits for its Velkor. The game may still say so when the player has gone on to a stored one. */
export const useHasNewWorld = (): Facet<boolean> =>
  useFacetMap(
    ({ inWorldCreation }, hasStoredWorld) => inWorldCreation && !hasStoredWorld,
    [],
    [useSharedFacet(createNewWorldFacet), useHasStoredWorld()],
  );
