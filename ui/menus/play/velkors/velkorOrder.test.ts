/*
 * Checks that splitVelkorsByOwnership sorts each half by what can be played and keeps the given
 * order among equals.
 */
import { expect, test } from 'vitest';
import type { VelkorListEntry, VelkorWorld } from '#runtime/catalogue/velkors';
import { splitVelkorsByOwnership } from './velkorOrder';

const online = [{ zuid: '1', isOnline: true }];
/**
 * The cast lets an entry leave out fields such as id and full, so only names and order can be
 * checked here.
 */
const entry = (velkorName: string, isOwner: boolean, world: Partial<VelkorWorld> = {}) =>
  ({ isOwner, world: { velkorName, expired: false, closed: false, ...world } }) as VelkorListEntry;

test('what can be played comes first, and else the order stays', () => {
  const { ownedVelkors, joinedVelkors } = splitVelkorsByOwnership({
    velkors: [
      entry('expired', true, { expired: true, onlinePlayers: online }),
      entry('quiet', false, { onlinePlayers: [{ zuid: '2', isOnline: false }] }),
      entry('closed', true, { closed: true }),
      entry('also quiet', false),
      entry('open', true),
      entry('busy', false, { onlinePlayers: online }),
    ],
  });
  const names = ({ velkors }: typeof ownedVelkors) => velkors.map(({ label }) => label);
  // The expired one stays last even with a player online, because expiry is compared first.
  expect(names(ownedVelkors)).toEqual(['open', 'closed', 'expired']);
  // A member who is offline counts like no members at all, so 'quiet' and 'also quiet' tie and
  // keep their order.
  expect(names(joinedVelkors)).toEqual(['busy', 'quiet', 'also quiet']);
});
