/*
 * Shows one story of the moderation feed as a pressable box, with the row of moderation actions
 * below it. Everything is derived from the story facet, so the item follows when another story
 * takes its index. Pressing the box hands the picture to the route, which shows it in full; the
 * actions go to the dialogs instead.
 */
import type { StoryOptionDialogs } from '#menus/stories/postOptions/storyPostOptions';
import { EntryPlace } from '#menus/stories/posts/entryPlace';
import { PostBox } from '#menus/stories/posts/postBox';
import { useStoryAuthor } from '#menus/stories/posts/storyAuthor';
import { useStoryImageRequest } from '#menus/stories/posts/storyRequests';
import { WrittenPost } from '#menus/stories/posts/writtenPost';
import type { StoryPost } from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { ModerationActions } from './moderationActions';

/**
 * The box registers under this name and the route focuses index 0 by it to get to the top, so both
 * have to build the name here.
 */
export const moderationItemAlias = (index: number): string => `moderation-feed-item-${index}`;

interface ModerationFeedItemProps {
  moderationItem: Facet<StoryPost>;
  /** All that are shown with it. */
  list: Facet<readonly StoryPost[]>;
  /**
   * Counts from 0 within the list. The alias belongs to the place and not to the story: once the
   * first story is deleted, the next one is moderation-feed-item-0.
   */
  index: number;
  /** Gets the picture of a story that has one. */
  onContentClicked?(image: string): void;
  /** What can be done about a story. */
  dialogs: StoryOptionDialogs<StoryPost>;
}

/** A story as it was posted: who wrote it, when, and all of it. */
export function ModerationFeedItem({
  moderationItem,
  list,
  index,
  onContentClicked,
  dialogs,
}: ModerationFeedItemProps) {
  const author = useStoryAuthor(moderationItem);
  // The fallback keeps this a text for both the written post and the press handler.
  const image = useFacetMap((story) => story.image ?? '', [], [moderationItem]);
  // The result is not used here; the picture is read from the story facet.
  useStoryImageRequest(moderationItem);
  return (
    <EntryPlace list={list} index={index} aliasAt={moderationItemAlias}>
      <PostBox
        gamepadAlias={moderationItemAlias(index)}
        inputLegend=""
        narrationText={useFacetMap(
          ({ callsign }, { timePosted, body }) => joinNarration([callsign, timePosted, body]),
          [],
          [author, moderationItem],
        )}
        onClick={useFacetCallback(
          (picture) => () => {
            // A story without a picture can still be focused and pressed, but then nothing opens.
            if (picture) onContentClicked?.(picture);
          },
          [onContentClicked],
          [image],
        )}
      >
        <WrittenPost
          author={author}
          timePosted={useFacetMap(({ timePosted }) => timePosted, [], [moderationItem])}
          body={useFacetMap(({ body }) => body, [], [moderationItem])}
          image={image}
        />
      </PostBox>
      <ModerationActions story={moderationItem} dialogs={dialogs} />
    </EntryPlace>
  );
}
