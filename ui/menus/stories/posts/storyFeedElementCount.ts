import { useIsPrimaryUser } from '#menus/shared/velkorRights';
import type { StoryPost } from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { entryParts } from './entryParts';

/** How many parts of a post in the feed can take the focus. */
export function useStoryFeedElementCount(story: Facet<StoryPost>): Facet<number> {
  const isNarrow = useBreakpoint() === 'narrow';
  return useFacetMap(
    ({ totalLikes }, isPrimaryUser) =>
      entryParts({ isComment: false, hasLikes: totalLikes !== 0, isReadOnly: !isPrimaryUser, isNarrow })
        .length,
    [isNarrow],
    [story, useIsPrimaryUser()],
  );
}
