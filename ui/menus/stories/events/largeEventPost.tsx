/*
 * Draws an event as a picture with its sentence and its players laid over it, inside the box that
 * also carries the narration. The sentence is made once and used twice, as visible text and as
 * part of what is read. The coordinates of the event are not shown here.
 */
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { useFacetMap } from '#runtime/facets/hooks';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { PostBox, PostHeader } from '../posts/postBox';
import { EventAvatarStack } from './eventAvatarStack';
import type { EventPostProps } from './eventPost';
import { useEventNarration, useEventText } from './eventText';
import { largeEventPlayerCaps } from './velkorEventText';
import './largeEventPost.css';

/** An event that a Velkor sees once, over the whole width. */
export function LargeEventPost(event: EventPostProps) {
  const { t } = useTranslation('VelkorsStories.feedEvent');
  const isNarrow = useBreakpoint() === 'narrow';
  // The same caps go to the sentence and to the row of pictures below, so that the number of names
  // and the number of pictures are set in one place.
  const text = useEventText({ ...event, players: event.involvedPlayers, caps: largeEventPlayerCaps });
  // The caps do not apply to what is read: the callsigns of all involved players are joined,
  // including those that the row merely counts. Members without a callsign have already been
  // replaced by the unknown player in involvedPlayersOf.
  const spokenPlayers = useFacetMap(
    (players) => joinWithPauses([t('.playersInvolved'), players.map(({ callsign }) => callsign).join(',')]),
    [t],
    [event.involvedPlayers],
  );
  return (
    <PostBox narrationText={useEventNarration(event, text, spokenPlayers)}>
      <fast-div className="large-event">
        <PostHeader
          title={t('.title')}
          timePosted={event.timePosted}
          isUnread={event.shouldShowUnreadPostBadge}
        />
        <Spacing size={3} />
        <fast-div className="large-event-scene">
          <Image
            src={event.image}
            aspectRatio={Image.AspectRatio['16:9']}
            height="auto"
            imageRendering="pixelated"
          />
          <fast-div className="large-event-texts">
            <Text type={isNarrow ? 'header4A' : 'header3'} role="neutral80" align="center" shadow>
              {text}
            </Text>
            <EventAvatarStack
              players={event.involvedPlayers}
              normalIconCount={largeEventPlayerCaps.full}
              narrowIconCount={largeEventPlayerCaps.narrow}
            />
          </fast-div>
        </fast-div>
      </fast-div>
    </PostBox>
  );
}
