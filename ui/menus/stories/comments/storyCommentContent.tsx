/*
 * Feeds one comment to the shared post body: author, text, times and the number of parts that its
 * entry has for this player. That number comes from entryParts and also decides whether there is a
 * bottom section.
 */
import { useIsPrimaryUser } from '#menus/shared/velkorRights';
import type { StoryComment } from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { entryParts } from '../posts/entryParts';
import { useStoryAuthor } from '../posts/storyAuthor';
import { StoryPostBody } from '../posts/storyPostBody';

/** What a member has written under a post. */
export function StoryCommentContent({ storyComment }: { storyComment: Facet<StoryComment> }) {
  // Likes and the player's rights both change the parts, so the count follows both facets. A count
  // of 1 leaves the bottom section out, 2 brings it in.
  const elementCount = useFacetMap(
    ({ totalLikes }, isPrimaryUser) =>
      entryParts({ isComment: true, hasLikes: totalLikes !== 0, isReadOnly: !isPrimaryUser, isNarrow: false })
        .length,
    [],
    [storyComment, useIsPrimaryUser()],
  );
  return (
    <StoryPostBody
      commentPostType
      author={useStoryAuthor(storyComment)}
      body={useFacetMap(({ body }) => body, [], [storyComment])}
      timePosted={useFacetMap(({ timePosted }) => timePosted, [], [storyComment])}
      timePostedNarration={useFacetMap(({ timePostedNarration }) => timePostedNarration, [], [storyComment])}
      storyFeedElementCount={elementCount}
      hasBottomSection={useFacetMap((count) => count > 1, [], [elementCount])}
    />
  );
}
