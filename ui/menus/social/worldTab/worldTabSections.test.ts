/*
 * Builds the sections from a made-up world and friend list, then reduces them to titles and short
 * row strings, so that one comparison covers order, variant and permission level.
 */
import { expect, test } from 'vitest';
import { FavoriteStatus, PermissionLevel } from '#runtime/catalogue/enums';
import { TitleHistory, type WorldPlayer } from '#runtime/catalogue/players';
import { friends, self } from '../../../../host/ui/world/people';
import { listWorldTabSections } from './worldTabSections';

const t = (key: string, parameters?: readonly string[] | null) => [key, ...(parameters ?? [])].join(' ');
/**
 * The result follows the order of friends, not that of the names, which serve as a filter.
 */
const named = (...names: readonly string[]) =>
  friends
    .filter(({ callsign }) => names.includes(callsign))
    .map((friend) => ({ ...friend, titleHistory: TitleHistory.HasPlayed }));

test('lists everybody once: the player first, and favourites before other friends', () => {
  // The player stands last in the world list and currentPlatformId is empty, so self has to be
  // found by zuid and moved to the front.
  const sections = listWorldTabSections(
    {
      worldName: 'Mill',
      players: {
        players: [{ id: '1001', permissionLevel: PermissionLevel.Member } as WorldPlayer],
        playersInMyWorld: [...named('Quillfeather'), self],
        isLocalPlayerHosting: true,
        localPlayerID: self.zuid,
      },
      account: { currentZuid: self.zuid, currentPlatformId: '' },
      friendsOnline: named('Quillfeather', 'TinLantern', 'CloudHarbour'),
      friendsOffline: [
        ...named('OtterAndSons'),
        ...named('FernAndMoss').map((friend) => ({ ...friend, favoriteStatus: FavoriteStatus.FAVORITE })),
      ],
    },
    t,
  );
  const told = sections.map(({ title, data }) => [
    title,
    ...data.map(({ callsign, variant, permissionLevel = '' }) => `${callsign} ${variant} ${permissionLevel}`),
  ]);
  // Quillfeather is online too but counts for the world alone, so three online friends leave
  // '.friends 2'. A row without a permission level ends in a space.
  expect(told).toEqual([
    [
      '.playersInWorld Mill 2',
      'MossyAnvil world-player-self-labelled ',
      `Quillfeather world-player ${PermissionLevel.Member}`,
    ],
    ['.friends 2', 'CloudHarbour options ', 'TinLantern options '],
    ['.offline 2', 'FernAndMoss options ', 'OtterAndSons options '],
  ]);
});
