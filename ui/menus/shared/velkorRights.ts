import { splitScreenFacet } from '#runtime/catalogue/runtimeServices';
import {
  type VelkorsStoriesVelkorDataData,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

export const isVelkorOwner = ({ userZuid, ownerZuid }: VelkorsStoriesVelkorDataData): boolean =>
  userZuid === ownerZuid;

/** Nobody is while the game looks the Velkor up: until then, it tells of the one from before. */
export const useIsVelkorOwner = (): Facet<boolean> =>
  useFacetMap(
    (velkor) => !velkor.isFetchingVelkorWorld && isVelkorOwner(velkor),
    [],
    [useSharedFacet(velkorsStoriesVelkorDataFacet)],
  );

/** Others on the same screen may only read. */
export const useIsPrimaryUser = (): Facet<boolean> =>
  useFacetMap(({ isPrimaryUser }) => isPrimaryUser, [], [useSharedFacet(splitScreenFacet)]);
