/*
 * Checks the sentences about events with a translator that writes out its key and parameters
 * instead of real words. The expected strings therefore show which key was chosen, in what order
 * the names went in and how calls were nested. The last test compares the event table with the
 * pictures.
 */
import { expect, test } from 'vitest';
import type { StoryPlayer } from '#runtime/catalogue/velkorStories';
import type { ScopedTranslate } from '#runtime/services/translation';
import { getVelkorEventImage, velkorEventTable } from './velkorEvents';
import { getVelkorEventText, newMemberGroupedText } from './velkorEventText';

const t = ((key: string, parameters: readonly string[] = []) =>
  parameters.length > 0 ? `${key}(${parameters.join(', ')})` : key) as ScopedTranslate;
/**
 * Makes one player of each character, so 'AB' gives the players A and B. The callsign is enough,
 * as the tested functions read nothing else of a player.
 */
const players = (names: string) => [...names].map((callsign) => ({ callsign }) as StoryPlayer);

test.each([
  ['AB', 5, '.eventText.list.twoMembers(A, B)'],
  ['ABC', 5, '.eventText.list.end(.eventText.list(A, B), C)'],
  ['ABC', 2, '.eventText.list.overflow.single(.eventText.list(A, B))'],
  ['ABCDE', 2, '.eventText.list.overflow.multi(.eventText.list(A, B), 3)'],
])('the names of %s with room for %i', (names, cap, text) =>
  expect(newMemberGroupedText(t, players(names), cap)).toBe(text),
);

// NewMember turns the order of the players round, while an event without a group type names only
// the first. 'constructor' is a name that plain objects inherit, so it must not count as an event.
test.each([
  ['FirstDiamondFound', 'A', '.medium.FirstDiamondFound(A)'],
  ['FirstDiamondFound', 'AB', '.medium.FirstDiamondFound(A)'],
  ['NewMember', 'AB', '.medium.NewMember.grouped(.eventText.list.twoMembers(B, A))'],
  ['DefeatWither', 'ABC', '.medium.DefeatWither.grouped'],
  ['FirstEnderDragonDefeated', 'AB', '.large.FirstEnderDragonDefeated'],
  ['NamedMob', 'A', '.medium.NamedMob(A, Sir Oinks)'],
  ['constructor', 'A', '.invalid'],
])('%s with the players %s', (eventId, names, text) => {
  const event = {
    t,
    eventId,
    playerData: players(names),
    maxDisplayedPlayers: 5,
    eventMetadata: 'Sir Oinks',
  };
  expect(getVelkorEventText(event)).toBe(text);
});

// A Set drops duplicates, so two events with the same picture would lower the size. The number has
// to grow with the table.
test('each event has a picture of its own', () => {
  const pictures = Object.keys(velkorEventTable).map(getVelkorEventImage);
  expect(pictures).not.toContain(undefined);
  expect(new Set(pictures).size).toBe(30);
});
