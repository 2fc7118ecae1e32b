/*
 * Checks the order by recency and its reverse on four members, whose ties only the callsign can
 * settle.
 */
import { expect, test } from 'vitest';
import type { StoryPlayer } from '#runtime/catalogue/velkorStories';
import { compareStoryPlayersByRecentReversed, sortStoryPlayersByRecent } from './storyPlayers';

test('members by when they were seen, those in the Velkor first', () => {
  const member = (callsign: string, lastSeenTime: number, isInVelkor = false) =>
    ({ callsign, lastSeenTime, isInVelkor }) as StoryPlayer;
  // Dan and ada are both in the Velkor, so their times 1 and 0 don't count; Bob and cleo tie at 5.
  const players = [member('cleo', 5), member('Dan', 1, true), member('Bob', 5), member('ada', 0, true)];
  const names = (list: readonly StoryPlayer[]) => list.map(({ callsign }) => callsign).join(' ');
  expect(names(sortStoryPlayersByRecent(players))).toBe('ada Dan Bob cleo');
  expect(names([...players].sort(compareStoryPlayersByRecentReversed))).toBe('cleo Bob Dan ada');
});
