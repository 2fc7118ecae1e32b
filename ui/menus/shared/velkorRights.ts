/*
 * Answers two questions that decide what a player may do with a Velkor: whether it is theirs, and
 * whether they are the primary user of the screen.
 */
import { splitScreenFacet } from '#runtime/catalogue/runtimeServices';
import type { VelkorsStoriesVelkorDataData } from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/**
 * Both ids come from the same record, so no account has to be looked up.
 */
export const isVelkorOwner = ({ userZuid, ownerZuid }: VelkorsStoriesVelkorDataData): boolean =>
  userZuid === ownerZuid;

/** Others on the same screen may only read. */
export const useIsPrimaryUser = (): Facet<boolean> =>
  useFacetMap(({ isPrimaryUser }) => isPrimaryUser, [], [useSharedFacet(splitScreenFacet)]);
