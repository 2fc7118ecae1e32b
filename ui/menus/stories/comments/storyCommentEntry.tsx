/*
 * Renders one comment of the list as a narrated group with its like and options callbacks, and the
 * outcomes that go with it. The facet of the comment feeds content, likes and callbacks, while the
 * whole list serves to tell the entry's place and where focus goes when entries disappear. A like
 * is sent to the service from here; options are handed up through openOptions, so the menu belongs
 * to the caller and not to the entry.
 */
import { placeInList } from '#kit/shared/placeInList';
import { useSendOnce } from '#menus/shared/sendOnce';
import { PostStatus } from '#runtime/catalogue/enums';
import { type StoryComment, velkorsStoriesActionsFacet } from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { StoryOutcomes } from '../postOptions/storyOutcomes';
import { entryLikeAlias } from '../posts/entryAliases';
import { useEntryLikes } from '../posts/entryLikes';
import { EntryPlace } from '../posts/entryPlace';
import { StoryEntryFrame } from '../posts/storyEntryFrame';
import { commentFieldAlias } from './commentInput';
import { StoryCommentContent } from './storyCommentContent';

/**
 * Aliases go by position: when a comment is deleted, the one after it takes over its index and
 * with it the alias.
 */
const aliasAt = (index: number) => entryLikeAlias('comment', index);

interface StoryCommentEntryProps {
  storyComment: Facet<StoryComment>;
  /** From 0. */
  index: number;
  /** All that are under the post. */
  comments: Facet<readonly StoryComment[]>;
  /** Shows what the player can do about a comment. */
  openOptions(comment: StoryComment): void;
}

/** A comment, with all that can be done about it. */
export function StoryCommentEntry({ storyComment, index, comments, openOptions }: StoryCommentEntryProps) {
  const { t } = useTranslation('VelkorsStories.feedPost');
  const [sendOnce] = useSendOnce(storyComment);
  const like = useFacetCallback(
    ({ id, parentId, toggleLikeStatus }, service) =>
      () => {
        // There are two guards: the status stops a press while the game reports a change of the
        // like under way, and sendOnce stops one while the answer to an earlier press is still
        // due.
        if (toggleLikeStatus !== PostStatus.InProgress) sendOnce(() => service.toggleLike(id, parentId));
      },
    [sendOnce],
    [storyComment, useSharedFacet(velkorsStoriesActionsFacet)],
  );
  // The index counts from 0 but is narrated from 1, so the first of five is heard as "1 of 5". It
  // is a plain number and therefore a dependency beside t, whereas the length comes from the facet
  // and follows deletions. The outcomes stand outside the narrated group.
  return (
    <>
      <NarrationGroup
        text={useFacetMap(
          ({ length }) =>
            joinNarration([
              t('.commentPostGroup'),
              t('.postGroupRole'),
              t('.postGroupEnumeration', placeInList(index, length)),
            ]),
          [t, index],
          [comments],
        )}
      >
        <EntryPlace list={comments} index={index} aliasAt={aliasAt} aliasWhenEmpty={commentFieldAlias}>
          <StoryEntryFrame
            {...useEntryLikes(storyComment)}
            index={index}
            content={<StoryCommentContent storyComment={storyComment} />}
            toggleLikeCallback={like}
            openOptionsCallback={useFacetCallback(
              (comment) => () => openOptions(comment),
              [openOptions],
              [storyComment],
            )}
          />
        </EntryPlace>
      </NarrationGroup>
      <StoryOutcomes isComment item={storyComment} />
    </>
  );
}
