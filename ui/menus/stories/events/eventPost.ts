import type { StoryPlayer, StoryPost } from '#runtime/catalogue/velkorStories';
import type { Facet } from '#runtime/facets/values';
import { unknownStoryPlayer } from '../storyPlayers';

/** What a card shows of an event. */
export interface EventPostProps {
  eventId: Facet<string>;
  eventMetadata: Facet<string>;
  involvedPlayers: Facet<readonly StoryPlayer[]>;
  image: Facet<string>;
  timePosted: Facet<string>;
  timePostedNarration: Facet<string>;
  shouldShowUnreadPostBadge: Facet<boolean>;
  /** How many parts of the post can take the focus. */
  storyFeedElementCount: Facet<number>;
}

type EventDetails = Pick<
  StoryPost,
  | 'isEvent'
  | 'isEventLoaded'
  | 'eventPlayerZuids'
  | 'eventHasCoordinates'
  | 'eventXCoordinate'
  | 'eventYCoordinate'
  | 'eventZCoordinate'
>;

/** In the order of the members; those who have left are not among them. */
export const involvedPlayersOf = (
  { isEvent, isEventLoaded, eventPlayerZuids }: EventDetails,
  members: readonly StoryPlayer[],
): readonly StoryPlayer[] =>
  isEvent && isEventLoaded
    ? members
        .filter(({ zuid }) => eventPlayerZuids.includes(zuid))
        .map((member) => (member.callsign ? member : unknownStoryPlayer))
    : [];

/** Where it happened; empty if that is not known. */
export const coordinatesOf = (story: EventDetails): readonly number[] =>
  story.isEvent && story.isEventLoaded && story.eventHasCoordinates
    ? [story.eventXCoordinate, story.eventYCoordinate, story.eventZCoordinate]
    : [];

/** The players whose pictures there is room for, and how many more there are. */
export const stackPlayers = (players: readonly StoryPlayer[], cap: number) => ({
  shown: players.slice(-cap).reverse(),
  numberOfOthers: Math.max(0, players.length - cap),
});
