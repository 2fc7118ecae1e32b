import { type StoryPlayer, velkorsStoriesPlayersFacet } from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { findStoryPlayer } from '../storyPlayers';

/** Who has written a post or comment. */
export const useStoryAuthor = (item: Facet<{ readonly authorZuid: string }>): Facet<StoryPlayer> =>
  useFacetMap(
    ({ authorZuid }, { players }) => findStoryPlayer(players, authorZuid),
    [],
    [item, useSharedFacet(velkorsStoriesPlayersFacet)],
  );
