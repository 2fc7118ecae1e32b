import { useContext } from 'react';
import type { RouterHistory } from '#runtime/catalogue/runtimeServices';
import { createNewWorldFacet, worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { RouterHistoryContext } from '#runtime/services/routing';

const worldPages = /^\/(create-new|edit)-world\//;

/** Whether the last page of a world on the way here is that of a new one. */
const comesFromNewWorld = ({ list }: RouterHistory): boolean =>
  list
    .filter(({ pathname }) => worldPages.test(pathname))
    .at(-1)
    ?.pathname.startsWith('/create-new-world') ?? false;

/** A stored world waits to be uploaded. One may also be open only because its settings lie below those of a new one. */
export const useHasStoredWorld = (): Facet<boolean> =>
  useFacetMap(
    ({ currentWorldId }, history) => currentWorldId !== 'uninitialized' && !comesFromNewWorld(history),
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
