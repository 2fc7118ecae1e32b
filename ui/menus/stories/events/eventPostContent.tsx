/*
 * Turns a story into the props that the event cards share and chooses the card by the size of the
 * event. The body of the story serves as the event id, from which the picture, the size and later
 * the text are looked up. Each prop is a facet of its own, so a card can follow a change in the
 * story without new props.
 */
import blankMilestone from '#assets/blank-milestone.png';
import {
  type StoryPost,
  velkorsStoriesPlayersFacet,
  velkorsStoriesSettingsFacet,
} from '#runtime/catalogue/velkorStories';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useStoryFeedElementCount } from '../posts/storyFeedElementCount';
import { coordinatesOf, type EventPostProps, involvedPlayersOf } from './eventPost';
import { LargeEventPost } from './largeEventPost';
import { MediumEventPost } from './mediumEventPost';
import { getVelkorEventImage, getVelkorEventTreatmentSize } from './velkorEvents';

/** What has happened on a Velkor, as a post of the feed. */
export function EventPostContent({ velkorStory }: { velkorStory: Facet<StoryPost> }) {
  // An id without a picture falls back to the blank milestone. The unread badge needs both a story
  // not yet viewed and notifications switched on. The list of players is a new array at each
  // computation and has several readers in the large card, hence the memo.
  const event: EventPostProps = {
    eventId: useFacetMap(({ body }) => body, [], [velkorStory]),
    eventMetadata: useFacetMap(({ eventMetadata }) => eventMetadata, [], [velkorStory]),
    involvedPlayers: useFacetMemo(
      (story, { players }) => involvedPlayersOf(story, players),
      [],
      [velkorStory, useSharedFacet(velkorsStoriesPlayersFacet)],
    ),
    image: useFacetMap(({ body }) => getVelkorEventImage(body) ?? blankMilestone, [], [velkorStory]),
    timePosted: useFacetMap(({ timePosted }) => timePosted, [], [velkorStory]),
    timePostedNarration: useFacetMap(({ timePostedNarration }) => timePostedNarration, [], [velkorStory]),
    shouldShowUnreadPostBadge: useFacetMap(
      ({ hasViewed }, { velkorNotificationsStatus }) => !hasViewed && velkorNotificationsStatus,
      [],
      [velkorStory, useSharedFacet(velkorsStoriesSettingsFacet)],
    ),
    storyFeedElementCount: useStoryFeedElementCount(velkorStory),
  };
  const coordinates = useFacetMap(coordinatesOf, [], [velkorStory]);
  // An id without a known size gets the medium card, which is also the one that receives the
  // coordinates.
  const size = useFacetMap((id) => getVelkorEventTreatmentSize(id) ?? 'medium', [], [event.eventId]);
  return (
    <UnwrapFacet data={size}>
      {(treatment) =>
        treatment === 'large' ? (
          <LargeEventPost {...event} />
        ) : (
          <MediumEventPost {...event} coordinates={coordinates} />
        )
      }
    </UnwrapFacet>
  );
}
