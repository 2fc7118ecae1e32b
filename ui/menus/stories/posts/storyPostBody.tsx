import type { StoryPlayer } from '#runtime/catalogue/velkorStories';
import { type FacetOr, useFacetCallback, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useMappedSettings } from '#runtime/facets/mappedSettings';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { PostBox } from './postBox';
import { WrittenPost } from './writtenPost';

interface StoryPostBodyProps {
  author: Facet<StoryPlayer>;
  body: Facet<string>;
  /** Empty for none. */
  image?: FacetOr<string>;
  timePosted: Facet<string>;
  timePostedNarration: Facet<string>;
  shouldShowUnreadPostBadge?: FacetOr<boolean>;
  /** How many parts of the post or comment can take the focus. */
  storyFeedElementCount: Facet<number>;
  commentPostType?: boolean;
  hasBottomSection?: FacetOr<boolean>;
  /** Gets the picture, if there is one. */
  onContentClicked?(content: { image: string }): void;
}

interface SpokenPost {
  t: ScopedTranslate;
  isComment: boolean;
  author: StoryPlayer;
  body: string;
  image: string;
  time: string;
  isUnread: boolean;
  elementCount: number;
}

const describe = ({ t, isComment, author, body, image, time, isUnread, elementCount }: SpokenPost) =>
  joinNarration([
    t(isComment ? '.storyComment' : '.storyPost'),
    t('.role.textBlock'),
    isUnread && t('.unread'),
    t('.enumeration', ['1', `${elementCount}`]),
    t(isComment ? '.storyCommentDetails' : '.storyPostDetails', [author.callsign, time]),
    body,
    image && t('.hasImage'),
  ]);

/** What a member has written: the first part of a post or comment. */
export function StoryPostBody({
  author,
  body,
  image = '',
  timePosted,
  timePostedNarration,
  shouldShowUnreadPostBadge = false,
  storyFeedElementCount,
  commentPostType = false,
  hasBottomSection,
  onContentClicked,
}: StoryPostBodyProps) {
  const { t } = useTranslation('VelkorsStories.feedPost');
  const picture = useFacetWrap(image);
  return (
    <PostBox
      hasBottomSection={hasBottomSection}
      inputLegend={useFacetMap((src) => (src ? t('.viewScreenshot') : undefined), [t], [picture])}
      narrationText={useMappedSettings(
        {
          t,
          isComment: commentPostType,
          author,
          body,
          image,
          time: timePostedNarration,
          isUnread: shouldShowUnreadPostBadge,
          elementCount: storyFeedElementCount,
        },
        describe,
      )}
      onClick={useFacetCallback(
        (src) => () => {
          if (src) onContentClicked?.({ image: src });
        },
        [onContentClicked],
        [picture],
      )}
    >
      <WrittenPost
        author={author}
        timePosted={timePosted}
        body={body}
        image={picture}
        isUnread={shouldShowUnreadPostBadge}
      />
    </PostBox>
  );
}
