/*
 * Checks how the players of an event are found among the members, and how their list is split for
 * the pictures.
 */
import { expect, test } from 'vitest';
import { unknownStoryPlayer } from '../storyPlayers';
import { involvedPlayersOf, stackPlayers } from './eventPost';

const players = ['Ada', 'Ben', '', 'Dot', 'Eve'].map((callsign, index) => ({
  ...unknownStoryPlayer,
  callsign,
  zuid: `${index}`,
}));
const namesOf = (list: readonly { callsign: string }[]) => list.map(({ callsign }) => callsign);

test('an event knows its players among the members of today', () => {
  const story = {
    isEvent: true,
    isEventLoaded: true,
    eventPlayerZuids: ['4', 'left', '2', '0'],
    eventHasCoordinates: false,
    eventXCoordinate: 0,
    eventYCoordinate: 0,
    eventZCoordinate: 0,
  };
  // The result follows the members and not the ids of the event. The id left matches nobody and
  // drops out, while member 2 has an empty callsign and becomes the unknown player.
  expect(namesOf(involvedPlayersOf(story, players))).toEqual(['Ada', 'unknownPlayer', 'Eve']);
  expect(involvedPlayersOf({ ...story, isEventLoaded: false }, players)).toEqual([]);
});

// With room for 2, the slice is Dot and Eve, reversed to Eve and Dot, and 5 - 2 leaves 3 others.
test.each([
  [2, ['Eve', 'Dot'], 3],
  [5, ['Eve', 'Dot', '', 'Ben', 'Ada'], 0],
])('with room for %i the last players come first', (cap, names, numberOfOthers) => {
  const stack = stackPlayers(players, cap);
  expect([namesOf(stack.shown), stack.numberOfOthers]).toEqual([names, numberOfOthers]);
});
