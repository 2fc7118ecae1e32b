/*
 * Checks the arithmetic of avatar rows with plain numbers: the text for players left unpictured,
 * and the room for pictures.
 */
import { expect, test } from 'vitest';
import { countAvatarSlots, describeOthers } from './avatarSlots';

// With 7 players and room for 5, a wish for 3 pictures leaves +4, not +2.
test.each([
  [7, 5, undefined, true, '+2'],
  [3, 5, undefined, true, ''],
  [5, 5, undefined, true, ''],
  [7, 0, undefined, true, ''],
  [7, 0, undefined, false, '7'],
  [0, 0, undefined, false, ''],
  [7, 5, 3, true, '+4'],
  [3, 5, 3, true, ''],
])('of %i players, with room for %i (%s wanted, hidden without room: %s), "%s" is left to tell', (...row) => {
  const [amountOfPlayersOnline, slots, visibleAvatarsOverride, hideOnCollapse, text] = row;
  expect(describeOthers({ amountOfPlayersOnline, slots, visibleAvatarsOverride, hideOnCollapse })).toBe(text);
});

// Two avatar widths are set aside first: 400 - 100 - 100 = 200 leaves 4 of 50, and 90 - 100 is
// negative, which counts as 0.
test.each([
  [400, 0, 6],
  [400, 100, 4],
  [90, 0, 0],
])('a row of %i pixels with a tag of %i has room for %i avatars of 50', (row, tag, slots) => {
  expect(countAvatarSlots({ row, tag, avatar: 50 })).toBe(slots);
});
