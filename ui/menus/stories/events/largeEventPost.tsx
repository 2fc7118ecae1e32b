import { Image } from '../../../primitives/image';
import { Spacing } from '../../../primitives/spacing';
import { Text } from '../../../primitives/text';
import { useFacetMap } from '../../../runtime/facets/hooks';
import { joinWithPauses } from '../../../runtime/services/narration/narrationReading';
import { useBreakpoint } from '../../../runtime/services/scale/breakpoints';
import { useTranslation } from '../../../runtime/services/translation';
import { PostBox, PostHeader } from '../posts/postBox';
import { EventAvatarStack } from './eventAvatarStack';
import type { EventPostProps } from './eventPost';
import { useEventText } from './eventText';
import { largeEventPlayerCaps } from './velkorEventText';
import './largeEventPost.css';

/** An event that a Velkor sees once, over the whole width. */
export function LargeEventPost({ involvedPlayers, ...event }: EventPostProps) {
  const { t } = useTranslation('VelkorsStories.feedEvent');
  const isNarrow = useBreakpoint() === 'narrow';
  const text = useEventText({ ...event, players: involvedPlayers, caps: largeEventPlayerCaps });
  return (
    <PostBox
      narrationText={useFacetMap(
        (elementCount, time, eventText, players) =>
          joinWithPauses([
            t('.title'),
            t('.narration.textblock'),
            t('.enumeration', ['1', `${elementCount}`]),
            time,
            eventText,
            t('.playersInvolved'),
            players.map(({ callsign }) => callsign).join(','),
          ]),
        [t],
        [event.storyFeedElementCount, event.timePostedNarration, text, involvedPlayers],
      )}
    >
      <fast-div className="large-event">
        <PostHeader
          title={t('.title')}
          timePosted={event.timePosted}
          isUnread={event.shouldShowUnreadPostBadge}
        />
        <Spacing size={3} />
        <fast-div className="large-event-scene">
          <Image src={event.image} aspectRatio={Image.AspectRatio['16:9']} imageRendering="pixelated" />
          <fast-div className="large-event-texts">
            <Text type={isNarrow ? 'header4A' : 'header3'} role="neutral80" align="center" shadow>
              {text}
            </Text>
            <EventAvatarStack players={involvedPlayers} normalIconCount={11} narrowIconCount={5} />
          </fast-div>
        </fast-div>
      </fast-div>
    </PostBox>
  );
}
