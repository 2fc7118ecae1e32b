/*
 * Pins down the three pure rules behind the details page: which action comes first, which Velkor
 * follows one that was left, and how the renewal path is written. No rendering is needed, since
 * the rules take plain values.
 */
import { expect, test } from 'vitest';
import type { VelkorListEntry } from '#runtime/catalogue/velkors';
import { findPrimaryAction, nextVelkorId, renewVelkorPath } from './velkorRules';

test.each([
  ['', 'play', 'play'],
  ['expired', 'renew', 'disabled-play'],
  ['expired closed', 'renew', 'disabled-play'],
  ['closed', 're-open', 'disabled-play'],
  ['full', 'disabled-play', 'disabled-play'],
])('of a Velkor that is "%s", the owner can %s and a member %s', (state, ofOwner, ofMember) => {
  // The flags come from words in the state, so "expired closed" sets two at once and shows that
  // renewing wins over reopening.
  const find = (isVelkorOwner: boolean) =>
    findPrimaryAction({
      isVelkorOwner,
      expired: state.includes('expired'),
      closed: state.includes('closed'),
      full: state.includes('full'),
    });
  expect([find(true), find(false)]).toEqual([ofOwner, ofMember]);
});

// The ids are numbers in the list but a string for the one left, as in the rule itself.
test.each([
  [[1], '1', ''],
  [[1, 2, 3], '1', '2'],
  [[1, 2, 3], '3', '1'],
])('of %j, who leaves %s sees "%s" next', (ids, left, next) => {
  expect(
    nextVelkorId(
      ids.map((id) => ({ world: { id } }) as VelkorListEntry),
      left,
    ),
  ).toBe(next);
});

test('the shop gets the name of the Velkor as it is', () => {
  const path = renewVelkorPath({ velkorName: 'Salt & Pepper + 100%', maxPlayers: 2 }, 'b&7', true);
  // The base only makes the relative path parseable. Reading the parameters back decodes them, so
  // a bare & or + in the name would fail here.
  const { pathname, searchParams } = new URL(path, 'game://page');
  expect([pathname, ...searchParams]).toEqual([
    '/velkors-purchase-subscription/core',
    ['velkorName', 'Salt & Pepper + 100%'],
    ['subscriptionId', 'b&7'],
  ]);
  expect(renewVelkorPath({ velkorName: 'Home', maxPlayers: 10 }, 'b7', false)).toBe(
    '/velkors-create-screen?offerTier=10player&velkorName=Home&subscriptionId=b7',
  );
});
