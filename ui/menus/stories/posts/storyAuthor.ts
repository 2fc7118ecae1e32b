import { type StoryPlayer, velkorsStoriesPlayersFacet } from '../../../runtime/catalogue/velkorStories';
import { useFacetMap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import type { Facet } from '../../../runtime/facets/values';
import { unknownStoryPlayer } from '../storyPlayers';

/** Who has written a post or comment. */
export const useStoryAuthor = (item: Facet<{ readonly authorZuid: string }>): Facet<StoryPlayer> =>
  useFacetMap(
    ({ authorZuid }, { players }) => players.find(({ zuid }) => zuid === authorZuid) ?? unknownStoryPlayer,
    [],
    [item, useSharedFacet(velkorsStoriesPlayersFacet)],
  );
