/*
 * Finds the player behind a zuid, orders players and marks posts as viewed. Recency falls back on
 * the callsign when two players tie. The reversed orders swap the arguments, so that tie-break is
 * turned round with them.
 */
import { FetchStatus } from '#runtime/catalogue/enums';
import { type StoryPlayer, type StoryPost, VelkorRole } from '#runtime/catalogue/velkorStories';
import type { Compare } from '#runtime/lists';

/** Stands for an author who is no longer among the members. */
export const unknownStoryPlayer: StoryPlayer = {
  zuid: '0UnknownPlayer',
  callsign: 'unknownPlayer',
  gamerIcon: '',
  role: VelkorRole.VISITOR,
  fetchProfileStatus: FetchStatus.Success,
  lastSeenTime: 0,
  isOnline: false,
  isInVelkor: false,
  hasOptedIn: false,
};

export const findStoryPlayer = (players: readonly StoryPlayer[], zuid: string): StoryPlayer =>
  players.find((player) => player.zuid === zuid) ?? unknownStoryPlayer;

export const compareStoryPlayersByCallsign: Compare<StoryPlayer> = (a, b) => {
  // Case is ignored: 'ada' comes before 'Bob', which by character codes would be first.
  const [left, right] = [a.callsign.toLowerCase(), b.callsign.toLowerCase()];
  if (left === right) return 0;
  return left > right ? 1 : -1;
};
export const compareStoryPlayersByCallsignReversed: Compare<StoryPlayer> = (a, b) =>
  compareStoryPlayersByCallsign(b, a);

/**
 * Two players in the Velkor must differ by 0 for the callsign to decide; Infinity minus Infinity
 * would be NaN.
 */
const lastSeen = ({ isInVelkor, lastSeenTime }: StoryPlayer) =>
  isInVelkor ? Number.MAX_VALUE : lastSeenTime;

/** Players in the Velkor first, then those seen last. */
export const compareStoryPlayersByRecent: Compare<StoryPlayer> = (a, b) =>
  lastSeen(b) - lastSeen(a) || compareStoryPlayersByCallsign(a, b);
export const compareStoryPlayersByRecentReversed: Compare<StoryPlayer> = (a, b) =>
  compareStoryPlayersByRecent(b, a);

/** Sorts in place. */
export const sortStoryPlayersByRecent = (players: StoryPlayer[]): StoryPlayer[] =>
  players.sort(compareStoryPlayersByRecent);

export function markStoriesViewed(posts: readonly StoryPost[]): void {
  // The posts themselves are changed; readonly protects just the list.
  for (const post of posts) post.hasViewed = true;
}
