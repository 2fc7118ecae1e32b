/*
 * Checks the status text and the avatar badge of a row together, for the newer and the older
 * drawer. Each case puts a few fields over a default row, runs it through describePlayerStatus
 * twice and compares the results as "avatar: status". Several cases set competing fields at once,
 * so the table also fixes which of them wins.
 */
import { expect, test } from 'vitest';
import { FavoriteStatus, PermissionLevel, Presence } from '#runtime/catalogue/enums';
import { type PlayerRowItem, toPlayerRow } from './playerRow';
import { describePlayerStatus } from './playerStatus';

/**
 * Gives back the key followed by its parameters, so that an expectation shows both the text chosen
 * and what was put into it.
 */
const t = (key: string, parameters?: readonly string[] | null) => [key, ...(parameters ?? [])].join(' ');
const { FAVORITE } = FavoriteStatus;
const { Online, Away, Party, Offline, Unknown } = Presence;

test.each<[Partial<PlayerRowItem>, newer: string, older: string]>([
  [{ variant: 'sent-request', presence: Online }, 'offline: .pending', 'offline: .pending'],
  [{ variant: 'world-player', presence: Away }, 'away: .away', 'online: .online'],
  [
    { variant: 'world-player', permissionLevel: PermissionLevel.Visitor },
    'online: .visitor',
    'online: .visitor',
  ],
  [{ presence: Offline }, 'offline: .offline', 'offline: .offline'],
  [{ presence: Unknown }, 'offline: ', 'offline: '],
  [{ presence: Party }, 'party: .online', 'offline: '],
  [{ presence: Party, favoriteStatus: FAVORITE }, 'partyFavorite: .online', 'offline: '],
  [{ presence: Away, favoriteStatus: FAVORITE }, 'awayFavorite: .away', 'online: .online'],
  [
    { presence: Online, titleName: 'Brickmoor for PS5' },
    'online: .playing Brickmoor for PS5',
    'online: .online',
  ],
  [{ presence: Online, titleName: 'brickmoor' }, 'online: .online', 'online: .online'],
  [
    { presence: Online, titleName: 'Brickmoor', presenceMessage: 'Building a mill' },
    'online: Building a mill',
    'online: .online',
  ],
  [
    { presence: Online, presenceMessage: 'Building', platform: 'switch', favoriteStatus: FAVORITE },
    'online: .online.switch',
    'online: .online.switch',
  ],
  [
    { presence: Party, isInSameGame: true, favoriteStatus: FAVORITE },
    'onlineFavorite: .playingInSameWorld',
    'offline: ',
  ],
  [
    { presence: Away, isFriendOfFriend: true, platform: 'playstation', favoriteStatus: FAVORITE },
    'away: .friendOfFriendPlaying.playstation',
    'online: .friendOfFriendPlaying.playstation',
  ],
])('tells of %o', (details, ...expected) => {
  // The details come last and replace the defaults. The visitor case names no presence, so it
  // keeps Unknown from toPlayerRow and still has to come out as online, because of its permission
  // level.
  const row = { ...toPlayerRow({ callsign: 'Quillfeather' }, 'player'), ...details };
  // The newer drawer comes first, to match the order of the two expected columns.
  const told = [true, false].map((hasNewDrawer) => {
    const { avatar, status } = describePlayerStatus(row, hasNewDrawer, t);
    return `${avatar}: ${status}`;
  });
  expect(told).toEqual(expected);
});
