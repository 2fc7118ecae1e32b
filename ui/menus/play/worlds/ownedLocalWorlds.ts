import { localWorldListFacet } from '#runtime/catalogue/localWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/** The worlds on this device, the one played last first. */
export function useOwnedLocalWorlds() {
  const list = useSharedFacet(localWorldListFacet);
  return {
    data: useFacetMap(({ localWorlds }) => localWorlds, [], [list]),
    isEmpty: useFacetMap(({ localWorlds }) => localWorlds.length === 0, [], [list]),
    /** Whether there are others in the storage that the game doesn't use now. */
    alternativeStorageHasWorlds: useFacetMap(
      ({ otherStorageTypeHasWorlds }) => otherStorageTypeHasWorlds,
      [],
      [list],
    ),
  };
}
