/*
 * Checks both sort functions on one list whose members differ in server, favourite mark and
 * presence. The names say what sets each friend apart, so a wrong order can be read straight from
 * the output.
 */
import { expect, test } from 'vitest';
import { FavoriteStatus, Presence } from '#runtime/catalogue/enums';
import { sortFriends, sortPlayingFirst } from './friendOrder';

const friend = (name: string, presence: Presence, { isFavorite = false, playsOn = '' } = {}) => ({
  name,
  presence,
  favoriteStatus: isFavorite ? FavoriteStatus.FAVORITE : FavoriteStatus.UNKNOWN,
  playingOnServerId: playsOn,
});
const friends = [
  friend('unknown', Presence.Unknown),
  friend('online', Presence.Online),
  friend('online, too', Presence.Online),
  friend('favourite', Presence.Away, { isFavorite: true }),
  friend('in party', Presence.Party),
  friend('away on a server', Presence.Away, { playsOn: 's1' }),
  friend('online on a server', Presence.Online, { playsOn: 's2' }),
];
const names = (list: typeof friends) => list.map(({ name }) => name);

test('friends come by server, favourite and presence, those alike as they were', () => {
  expect(names(sortFriends(friends))).toEqual([
    'online on a server',
    'away on a server',
    'favourite',
    'in party',
    'online',
    'online, too',
    'unknown',
  ]);
  // Only the server counts here, so the two on servers keep their order from the list, away before
  // online, where sortFriends turns them round by presence.
  expect(names(sortPlayingFirst(friends)).slice(0, 4)).toEqual([
    'away on a server',
    'online on a server',
    'unknown',
    'online',
  ]);
});
