import { Avatar } from '../../../kit/icons/avatar';
import { Image } from '../../../primitives/image';
import { InteractivePrimitive } from '../../../primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '../../../primitives/layoutPrimitives';
import { Spacing } from '../../../primitives/spacing';
import { Text } from '../../../primitives/text';
import { type StoryPost, velkorsStoriesPlayersFacet } from '../../../runtime/catalogue/velkorStories';
import { Mount, With } from '../../../runtime/facets/components';
import { useFacetCallback, useFacetMap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import type { Facet } from '../../../runtime/facets/values';
import { joinClassNames } from '../../../runtime/renderer/classNames';
import { joinNarration } from '../../../runtime/services/narration/narrationReading';
import { useBreakpoint } from '../../../runtime/services/scale/breakpoints';
import { useColorTokens } from '../../../theme/tokens/tokenAccess';
import { unknownStoryPlayer } from '../../stories/storyPlayers';
import './moderationFeedItem.css';

export const moderationItemAlias = (index: number): string => `moderation-feed-item-${index}`;

interface ModerationFeedItemProps {
  moderationItem: Facet<StoryPost>;
  index: number;
  /** Gets the picture of a story that has one. */
  onContentClicked?(image: string): void;
}

/** A story as it was posted: who wrote it, when, and all of it. */
export function ModerationFeedItem({ moderationItem, index, onContentClicked }: ModerationFeedItemProps) {
  const isNarrow = useBreakpoint() === 'narrow';
  const { background } = useColorTokens('neutral80');
  const { base: frame } = useColorTokens('neutral').border;
  const author = useFacetMap(
    ({ authorZuid }, { players }) => players.find(({ zuid }) => zuid === authorZuid) ?? unknownStoryPlayer,
    [],
    [moderationItem, useSharedFacet(velkorsStoriesPlayersFacet)],
  );
  const image = useFacetMap((story) => story.image || undefined, [], [moderationItem]);
  return (
    <InteractivePrimitive
      gamepadAlias={moderationItemAlias(index)}
      inputLegend=""
      narrationText={useFacetMap(
        ({ callsign }, { timePosted, body }) => joinNarration([callsign, timePosted, body]),
        [],
        [author, moderationItem],
      )}
      className={joinClassNames('moderation-feed-item', frame, background.base)}
      classNameFocused={focusOutlineClassName}
      onClick={useFacetCallback(
        (picture) => () => {
          if (picture) onContentClicked?.(picture);
        },
        [onContentClicked],
        [image],
      )}
    >
      <FocusOutline />
      <Avatar
        variant="large"
        src={useFacetMap(({ gamerIcon }) => gamerIcon, [], [author])}
        statusBadge={useFacetMap(({ isOnline }) => (isOnline ? 'online' : 'offline'), [], [author])}
      />
      <Spacing size={4} />
      <fast-div className="moderation-feed-item-story">
        <fast-div
          className={joinClassNames(
            'moderation-feed-item-header',
            isNarrow && 'moderation-feed-item-header-stacked',
          )}
        >
          <Text type="body" align="left" role="neutral80" overflowEllipsis>
            {useFacetMap(({ callsign }) => callsign, [], [author])}
          </Text>
          <Text type="captionShort" role="neutral80" variant="dimmer" align={isNarrow ? 'left' : 'right'}>
            {useFacetMap(({ timePosted }) => timePosted, [], [moderationItem])}
          </Text>
        </fast-div>
        <With data={image}>
          {(src) => (
            <>
              <fast-div className={joinClassNames('moderation-feed-item-picture', frame)}>
                <Image src={src} aspectRatio={Image.AspectRatio['16:9']} />
              </fast-div>
              <Spacing size={4} />
            </>
          )}
        </With>
        <Mount
          when={useFacetMap(({ body, image: picture }) => Boolean(body || picture), [], [moderationItem])}
        >
          <Text type="paragraphs" role="neutral80" overflowWrap="break-word" whiteSpace="preWrap">
            {useFacetMap(({ body }) => body, [], [moderationItem])}
          </Text>
        </Mount>
      </fast-div>
    </InteractivePrimitive>
  );
}
