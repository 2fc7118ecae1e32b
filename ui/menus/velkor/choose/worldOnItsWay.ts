import { useContext } from 'react';
import { createNewWorldFacet, worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { RouterHistoryContext } from '#runtime/services/routing';

const origins = /^\/(create-new-world|edit-world|play)\//;

/**
 * The last page on the way here that tells what the player wants the Velkor for; empty without one. From the play screen
 * they want nothing but the Velkor, though a world that they have turned away from may still lie below it.
 */
const useOrigin = (): Facet<string> =>
  useFacetMap(
    ({ list }) => list.flatMap(({ pathname }) => origins.exec(pathname)?.[1] ?? []).at(-1) ?? '',
    [],
    [useContext(RouterHistoryContext)],
  );

/**
 * A stored world waits to be uploaded. The way here tells: the game may have closed that world for another one, or still
 * hold one open whose settings lie below those of a new one.
 */
export const useHasStoredWorld = (): Facet<boolean> =>
  useFacetMap(
    ({ currentWorldId }, origin) =>
      origin === 'edit-world' || (origin === '' && currentWorldId !== 'uninitialized'),
    [],
    [useSharedFacet(worldEditorFacet), useOrigin()],
  );

/** A new world waits for its Velkor. The game may still say so when the player has gone on to something else. */
export const useHasNewWorld = (): Facet<boolean> =>
  useFacetMap(
    ({ inWorldCreation }, hasStoredWorld, origin) => inWorldCreation && !hasStoredWorld && origin !== 'play',
    [],
    [useSharedFacet(createNewWorldFacet), useHasStoredWorld(), useOrigin()],
  );
