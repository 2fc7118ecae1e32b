/*
 * Picks and sorts the players who get a lane, and builds the data of those lanes for one page.
 * orderLanes takes no page, so who has a lane, and where, doesn't change with it. createLanes
 * keeps the order it is given and attaches to each player the blocks of their sessions, matched by
 * zuid.
 */
import { type PlaySession, type StoryPlayer, VelkorRole } from '#runtime/catalogue/velkorStories';
import { type Compare, stableSort } from '#runtime/lists';
import type { ScopedTranslate } from '#runtime/services/translation';
import { describeDays } from './dayNarration';
import { blockOf, historyStart, isOnPage, type TimelineBlockData, type TimelinePage } from './timelinePage';

export const MAXIMUM_LANES = 300;

export interface TimelinePlayerRowData {
  gamerZuid: string;
  callsign: string;
  gamerIcon: string;
  gamerOnline: boolean;
  gamerOptedIn: boolean;
  blocks: readonly TimelineBlockData[];
  /** For each day. */
  narrationText: readonly string[];
}

/** Who has a lane, in their order: the player, then those who have played lately, then the others by name. */
export function orderLanes(
  players: readonly StoryPlayer[],
  sessions: readonly PlaySession[],
  userZuid: string,
  now: Date,
): readonly StoryPlayer[] {
  const active = new Set(sessions.map((session) => session.userZuid));
  // getTime counts milliseconds and lastSeenTime seconds; someone last seen exactly at the start
  // of the history doesn't count as active.
  const firstSecond = historyStart(now).getTime() / 1000 + 1;
  // Members who have opted in need no session; the others need one.
  const hasLane = ({ zuid, role, hasOptedIn, lastSeenTime }: StoryPlayer) =>
    role !== VelkorRole.NONMEMBER && (hasOptedIn || (active.has(zuid) && lastSeenTime >= firstSecond));
  // -1 puts those without a session behind even a lastSeenTime of 0.
  const lastPlayed = ({ zuid, lastSeenTime }: StoryPlayer) => (active.has(zuid) ? lastSeenTime : -1);
  const compare: Compare<StoryPlayer> = (a, b) =>
    Number(b.zuid === userZuid) - Number(a.zuid === userZuid) ||
    lastPlayed(b) - lastPlayed(a) ||
    a.callsign.localeCompare(b.callsign);
  // Cut after sorting, so the lanes dropped are the last in order.
  return stableSort(players.filter(hasLane), compare).slice(0, MAXIMUM_LANES);
}

/** What each of the players has done in the days of a page. */
export function createLanes(
  t: ScopedTranslate,
  players: readonly StoryPlayer[],
  sessions: readonly PlaySession[],
  page: TimelinePage,
): TimelinePlayerRowData[] {
  const blocks = new Map<string, TimelineBlockData[]>();
  const shown = sessions.filter((session) => isOnPage(session, page));
  // Sorted by login before the split, so the blocks of each player are in order of time.
  for (const session of stableSort(shown, (a, b) => a.login - b.login)) {
    const block = blockOf(session, page);
    const lane = blocks.get(session.userZuid);
    if (lane) lane.push(block);
    else blocks.set(session.userZuid, [block]);
  }
  return players.map(({ zuid, callsign, gamerIcon, isOnline, hasOptedIn }) => {
    const own = blocks.get(zuid) ?? [];
    return {
      gamerZuid: zuid,
      callsign,
      gamerIcon,
      gamerOnline: isOnline,
      gamerOptedIn: hasOptedIn,
      blocks: own,
      // only when it is read: hundreds of lanes have thousands of texts
      get narrationText() {
        // Built anew at each read; spreading the row would read it too.
        return describeDays(t, callsign, own, page.days);
      },
    };
  });
}
