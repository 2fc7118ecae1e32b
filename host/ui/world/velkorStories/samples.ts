/*
 * Makes sample players, posts, comments and play sessions out of the index of each entry, so that
 * likes, authors, pictures and events follow a fixed pattern. The player list is built once when
 * the module loads, and posts, comments and sessions take their zuids from it. The feed calls
 * createStories first and hands the result to createComments, because totalComments of a story
 * decides how many comments are made under it. newPost and newComment supply the starting values,
 * which the sample makers then overwrite in part.
 */
import { FetchStatus, PostStatus } from '#runtime/catalogue/enums';
import {
  type PlaySession,
  type StoryComment,
  type StoryPlayer,
  type StoryPost,
  VelkorRole,
} from '#runtime/catalogue/velkorStories';
import { followers, friends, self } from '../people';
import { pictureOf } from '../pictures';
import type { State } from '../world';

const HOUR_S = 60 * 60;
const DAYS = 28;

/**
 * Spread into each post and comment, so every item gets status members of its own, and work on one
 * item does not show on another.
 */
const untouched = {
  toggleLikeStatus: PostStatus.Idle,
  deleteStatus: PostStatus.Idle,
  reportToClubOwnerStatus: PostStatus.Idle,
  reportToZellStatus: PostStatus.Idle,
};

/** Who plays on the Velkor; the profile of the last one never loads. */
export const members: readonly StoryPlayer[] = [self, ...friends.slice(0, 9), ...followers.slice(0, 4)].map(
  ({ zuid, callsign, gamerIcon }, index, { length }) => ({
    zuid,
    callsign: index === length - 1 ? '' : callsign,
    gamerIcon,
    isOnline: index < 4,
    isInVelkor: index > 0 && index < 3,
    lastSeenTime: index === 8 ? 0 : Math.floor(Date.now() / 1000) - index * index * HOUR_S,
    role: [VelkorRole.OWNER, VelkorRole.OPERATOR][index] ?? VelkorRole.MEMBER,
    hasOptedIn: index % 5 !== 4,
    fetchProfileStatus: index === length - 1 ? FetchStatus.InProgress : FetchStatus.Success,
  }),
);
/**
 * Goes round the first seven members: authorOf(9) gives the zuid of members[2].
 */
const authorOf = (index: number) => members[index % 7]?.zuid ?? '';

const texts = [
  'The lighthouse is finished! Come and see the light at night.',
  'Who took the boat? It is not at the quay any more.',
  'We have a station now. The first train leaves on Sunday.',
  'Short one.',
  'I have been digging for three days and found a library. There are hundreds of books down there, and most of them are about fish. If anybody wants to help me sort them: bring torches, some bread and a boat, since half of it is under water. The way down begins behind the mill.',
];

/**
 * hasViewed starts as true, so a post put into the feed with these values does not add to the
 * unread count. createStories sets it again for the samples.
 */
export const newPost = (id: string, authorZuid: string, body: string, image = ''): State<StoryPost> => ({
  id,
  authorZuid,
  body,
  image,
  imageStatus: FetchStatus.Idle,
  timePosted: 'Just now',
  timePostedNarration: 'Just now',
  totalLikes: 0,
  hasLiked: false,
  totalComments: 0,
  commentsStatus: FetchStatus.Idle,
  hasViewed: true,
  setViewedStatus: PostStatus.Idle,
  isEvent: false,
  isEventLoaded: false,
  eventPlayerZuids: [],
  eventHasCoordinates: false,
  eventXCoordinate: 0,
  eventYCoordinate: 0,
  eventZCoordinate: 0,
  eventMetadata: '',
  ...untouched,
});

/**
 * The first story gets as many comments as there are texts here, so a text added to this list also
 * adds a comment there.
 */
const commentTexts = [
  'Well done!',
  'I was there.',
  'How many lamps are in it? I have counted forty from the harbour, but my brother says that there must be twice as many, or the boats behind the island could not see it.',
  'Forty-two.',
  'Can we go up?',
];

/** By their place in the feed. */
const events: Readonly<Record<number, Partial<State<StoryPost>>>> = {
  2: { body: 'FirstEnderDragonDefeated', eventPlayerZuids: members.slice(0, 12).map(({ zuid }) => zuid) },
  5: { body: 'NewMember', eventPlayerZuids: members.slice(1, 9).map(({ zuid }) => zuid) },
  8: {
    body: 'FirstDiamondFound',
    eventPlayerZuids: [authorOf(1)],
    eventHasCoordinates: true,
    eventXCoordinate: 120,
    eventYCoordinate: 11,
    eventZCoordinate: -48,
  },
  12: { body: 'NamedMob', eventPlayerZuids: [authorOf(2)], eventMetadata: 'Sir Oinks' },
  15: { body: 'VelkorCreated' },
};

/** Three pages. */
export const createStories = (): State<StoryPost>[] =>
  Array.from({ length: 23 }, (_, index) => {
    // Index 0 and 1 take the two fixed words; from index 2 on the number is used, as in "2 days
    // ago".
    const time = ['An hour ago', 'Yesterday'][index] ?? `${index} days ago`;
    // The order of the spreads matters: later members win. Index 12 gets a picture from newPost
    // since 12 % 3 is 0, but its event then empties the image and replaces the body. The first
    // four stories are unread. Those liked already have at least 3 likes, such as index 1 with 3 %
    // 8, so taking a like back never goes below zero.
    return {
      ...newPost(
        `s${index + 1}`,
        authorOf(index),
        texts[index % texts.length] ?? '',
        index % 3 === 0 ? pictureOf(index) : '',
      ),
      timePosted: time,
      timePostedNarration: time,
      totalLikes: (index * 3) % 8,
      hasLiked: index % 4 === 1,
      totalComments: index === 0 ? commentTexts.length : index % 3,
      hasViewed: index > 3,
      ...(events[index] && { isEvent: true, isEventLoaded: true, image: '', ...events[index] }),
    };
  });

/**
 * Has no viewed state, unlike a post, and parentId ties it to the id of its story.
 */
export const newComment = (id: string, parentId: string, authorZuid: string, body: string): StoryComment => ({
  id,
  parentId,
  authorZuid,
  body,
  timePosted: 'Just now',
  timePostedNarration: 'Just now',
  totalLikes: 0,
  hasLiked: false,
  ...untouched,
});

/** Most of them under the first story. */
export const createComments = (stories: readonly StoryPost[]): StoryComment[] =>
  stories.flatMap(({ id, totalComments }, story) =>
    Array.from({ length: totalComments }, (_, index) => ({
      ...newComment(`${id}-c${index}`, id, authorOf(story + index + 1), commentTexts[index] ?? ''),
      totalLikes: index % 3,
      hasLiked: index % 3 === 1,
    })),
  );

/** Of the last weeks: mostly evenings, one night played through, and one that goes on now. */
export function createSessions(): PlaySession[] {
  // In seconds, like login and logout, whereas Date.now() counts milliseconds.
  const now = Math.floor(Date.now() / 1000);
  // Gives undefined for an unknown zuid, which the filter at the end treats like a player who has
  // not opted in.
  const isShown = (zuid: string) => members.find((member) => member.zuid === zuid)?.hasOptedIn;
  const sessions = Array.from({ length: DAYS }, (_, day) =>
    members.slice(0, 8).flatMap(({ zuid }, index): PlaySession[] => {
      // Each player is on every third day: the one at index 1 on day 2, 5, 8 and so on.
      if ((day + index) % 3 !== 0) return [];
      const evening = new Date();
      // Day 0 is yesterday. A day of the month below 1 rolls back into the month before, so no
      // check is needed at its start.
      evening.setDate(evening.getDate() - day - 1);
      // Minutes beyond 59 roll over as well: index 6 gives 16:60, which is 17:00. Index 5 starts
      // at 21:50, and its nine hours last until the next morning.
      evening.setHours(16 + (index % 6), 10 * index, 0, 0);
      const login = Math.floor(evening.getTime() / 1000);
      return [{ userZuid: zuid, login, logout: login + (index === 5 ? 9 : 2) * HOUR_S }];
    }),
  ).flat();
  // The session that goes on now is put last, so the list is not sorted by time. Filtering comes
  // after that, so it also covers this entry.
  return [...sessions, { userZuid: authorOf(1), login: now - HOUR_S, logout: now }].filter(({ userZuid }) =>
    isShown(userZuid),
  );
}
