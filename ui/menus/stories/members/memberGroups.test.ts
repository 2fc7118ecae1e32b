/*
 * Checks capMembers with short strings, a letter for each member: the string becomes players, is
 * capped and is joined again, so a result shows who is left and in what order.
 */
import { expect, test } from 'vitest';
import type { StoryPlayer } from '#runtime/catalogue/velkorStories';
import { capMembers } from './memberGroups';

// capitals are seen on the timeline
const members = (names: string) =>
  [...names].map((zuid) => ({ zuid, hasOptedIn: zuid !== zuid.toLowerCase() }) as StoryPlayer);
const cap = (names: string, room: number, ownerZuid: string, userZuid: string) =>
  capMembers(members(names), { ownerZuid, userZuid }, room)
    .map(({ zuid }) => zuid)
    .join('');

// In the second case the swaps turn abOCu into OuaCb; then C is sorted before a and b, and the cut
// to four leaves OuCa.
test.each([
  ['a list that fits keeps its order', cap('abOCu', 5, 'O', 'u'), 'abOCu'],
  ['owner and player first, then who is on the timeline', cap('abOCu', 4, 'O', 'u'), 'OuCa'],
  [
    'the first one takes the place of the owner before the others are sorted',
    cap('abcO', 3, 'O', 'x'),
    'Obc',
  ],
  ['the owner themselves stand there once', cap('abcO', 3, 'O', 'O'), 'Obc'],
  ['a player who is no member', cap('aB', 1, 'x', 'y'), 'B'],
])('%s', (_, list, expected) => expect(list).toBe(expected));
