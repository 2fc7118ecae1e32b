/*
 * Draws one event of the feed as a post, with avatars and a header on top and a picture and a
 * sentence below. An empty list of players is swapped for a placeholder first, and the resulting
 * list feeds both the avatars and the sentence, so that the two agree on who took part. Both also
 * take their limits from the same caps. The place is worked out as a plain string, in which ''
 * stands for nothing to show.
 */
import noPlayerIcon from '#assets/no-player-icon.png';
import { Tag } from '#kit/controls/tags/tag';
import { EventPicture } from '#menus/shared/eventPicture';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { type StoryPlayer, velkorsStoriesSettingsFacet } from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useIsNarrowWindowFacet } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { PostBox, PostHeader } from '../posts/postBox';
import { unknownStoryPlayer } from '../storyPlayers';
import { EventAvatarStack } from './eventAvatarStack';
import type { EventPostProps } from './eventPost';
import { useEventNarration, useEventText } from './eventText';
import { mediumEventPlayerCaps } from './velkorEventText';
import './mediumEventPost.css';

/** Has their place when nobody took part. */
const nobody: readonly StoryPlayer[] = [
  { ...unknownStoryPlayer, callsign: '', gamerIcon: noPlayerIcon, hasOptedIn: true },
];

interface MediumEventPostProps extends EventPostProps {
  /** Empty if the place is not known. */
  coordinates: Facet<readonly number[]>;
}

/** An ordinary event: who, what and where. */
export function MediumEventPost({ coordinates, ...event }: MediumEventPostProps) {
  const { t } = useTranslation('VelkorsStories.feedEvent');
  // The placeholder is one constant array, so a feed without players gets the same value on each
  // run. Its callsign is empty, so it adds an icon but no name.
  const players = useFacetMap(
    (involved) => (involved.length > 0 ? involved : nobody),
    [],
    [event.involvedPlayers],
  );
  const text = useEventText({ ...event, players, caps: mediumEventPlayerCaps });
  // Two conditions must hold: the setting allows coordinates, and there are some. Then [120, 11,
  // -48] becomes the prefix followed by "120, 11, -48"; otherwise the result is '', and
  // Boolean('') keeps the tag and its spacing unmounted.
  const place = useFacetMap(
    (numbers, { velkorCoordinatesStatus }) =>
      velkorCoordinatesStatus && numbers.length > 0 ? `${t('.coordinatePrefix')} ${numbers.join(', ')}` : '',
    [t],
    [coordinates, useSharedFacet(velkorsStoriesSettingsFacet)],
  );
  // The narration gets the event as it came in, without the placeholder, along with the finished
  // text and place. The picture gives way in narrow windows, as its Mount waits for the facet to
  // be false.
  return (
    <PostBox narrationText={useEventNarration(event, text, place)}>
      <fast-div className="medium-event">
        <fast-div className="medium-event-header">
          <EventAvatarStack
            players={players}
            normalIconCount={mediumEventPlayerCaps.full}
            narrowIconCount={mediumEventPlayerCaps.narrow}
            iconSize="small"
          />
          <Spacing size={2} />
          <PostHeader
            title={t('.title')}
            timePosted={event.timePosted}
            isUnread={event.shouldShowUnreadPostBadge}
          />
        </fast-div>
        <Spacing size={3} />
        <fast-div className="medium-event-details">
          <Mount when={useIsNarrowWindowFacet(70)} condition={false}>
            <fast-div className="medium-event-picture">
              <EventPicture src={event.image} />
            </fast-div>
            <Spacing size={4} />
          </Mount>
          <fast-div className="medium-event-texts">
            <Text type="paragraphs" role="neutral80" overflowWrap="break-word">
              {text}
            </Text>
            <Mount when={useFacetMap(Boolean, [], [place])}>
              <Spacing size={2} />
              <Tag role="neutral">{place}</Tag>
            </Mount>
          </fast-div>
        </fast-div>
      </fast-div>
    </PostBox>
  );
}
