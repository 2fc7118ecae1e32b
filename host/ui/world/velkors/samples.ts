/*
 * Builds the sample Velkors that the list, membership and the shop share. `newVelkor` makes a
 * whole entry from an id, a name and an owner. The constants are made once, when the module loads,
 * while the shop calls the builder again for each delivery.
 */
import { GameMode } from '#runtime/catalogue/enums';
import type { VelkorListEntry, VelkorWorld } from '#runtime/catalogue/velkors';
import { friends, self } from '../people';

const DAY_S = 24 * 60 * 60;

/**
 * The owner decides `isOwner` and the unread count. `lastSaved` is in whole seconds and lies `id %
 * 7` days back: two days for 72, none for 77. `others` comes last and wins, but reaches only the
 * fields of `world`.
 */
export const newVelkor = (
  id: number,
  velkorName: string,
  ownerZuid: string,
  others: Partial<VelkorWorld> = {},
): VelkorListEntry => ({
  isOwner: ownerZuid === self.zuid,
  areStoriesNotificationsEnabled: true,
  unreadStoryCount: ownerZuid === self.zuid ? 0 : 3,
  world: {
    id,
    velkorName,
    slotName: 'Windmill Hill',
    description: 'Everybody builds where they like',
    expired: false,
    closed: false,
    full: false,
    isInitialized: true,
    maxPlayers: 10,
    ownerZuid,
    onlinePlayers: [self, ...friends.slice(0, 4)].map(({ zuid }) => ({ zuid, isOnline: false })),
    lastSaved: Math.floor(Date.now() / 1000) - (id % 7) * DAY_S,
    gameMode: GameMode.SURVIVAL,
    isHardcore: false,
    ...others,
  },
});

/**
 * Each may be undefined when there are fewer friends, hence the empty owner as a fallback below.
 */
const [first, second, third, fourth] = friends;
const online = friends.slice(0, 10).map(({ zuid }, index) => ({ zuid, isOnline: index < 3 }));

/** The Velkor that the player owns and plays on. */
export const ownVelkor = newVelkor(71, 'The Quarry', self.zuid);

export const sampleVelkors: readonly VelkorListEntry[] = [
  ownVelkor,
  newVelkor(72, 'Fernwick', first?.zuid ?? '', { onlinePlayers: online }),
  newVelkor(74, 'Last Summer', self.zuid, { expired: true }),
  newVelkor(75, 'Behind the Hedge', self.zuid, { closed: true, maxPlayers: 2 }),
  newVelkor(76, 'Crowded House', second?.zuid ?? '', {
    full: true,
    onlinePlayers: friends.slice(0, 11).map(({ zuid }) => ({ zuid, isOnline: true })),
  }),
  newVelkor(77, 'One Life Each', third?.zuid ?? '', { isHardcore: true }),
];

/** Paid for, but without a world yet. */
export const velkorsWithoutWorld: readonly VelkorListEntry[] = [
  newVelkor(81, 'A New Beginning', self.zuid, { slotName: '' }),
  newVelkor(82, 'And Another', self.zuid, { slotName: '' }),
];

/** Behind the invitation that is good. */
export const invitingVelkor = newVelkor(73, 'Salt Flats', fourth?.zuid ?? '');
