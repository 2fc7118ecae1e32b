/*
 * Turns the players of a world and the player's friend lists into three list sections: those in
 * the world, online friends elsewhere and offline friends. The world list has precedence, so its
 * zuids are taken out of the online friends, while the offline list is passed on as it came. Each
 * title carries the length of the list that its rows are made from.
 */
import type { ListSection } from '#kit/lists/listSection';
import type { UserAccountData, WorldPlayersListData } from '#runtime/catalogue/players';
import { stableSort } from '#runtime/lists';
import type { ScopedTranslate } from '#runtime/services/translation';
import { compareFavoriteFirst, sortFriends } from '../friends/friendOrder';
import type { ListedFriend } from '../friends/friendsList';
import { type PlayerRowItem, toPlayerRow } from '../players/playerRow';

export interface WorldTabInput {
  worldName: string;
  players: WorldPlayersListData;
  account: Pick<UserAccountData, 'currentZuid' | 'currentPlatformId'>;
  friendsOnline: readonly ListedFriend[];
  friendsOffline: readonly ListedFriend[];
}

/**
 * An empty id matches nothing, so two accounts that both lack a platform id are not taken for the
 * same player.
 */
const isSameId = (id: string, other: string) => id !== '' && id === other;

/** The player first, then the others in the world, then the friends who are elsewhere. */
export function listWorldTabSections(
  { worldName, players, account, friendsOnline, friendsOffline }: WorldTabInput,
  t: ScopedTranslate,
): ListSection<PlayerRowItem>[] {
  const { playersInMyWorld, players: permissions } = players;
  type Player = (typeof playersInMyWorld)[number];
  const isSelf = ({ zuid, platformId }: Player) =>
    isSameId(platformId, account.currentPlatformId) || isSameId(zuid, account.currentZuid);
  // Permissions come in a list of their own, matched by zuid; a player without an entry there gets
  // undefined.
  const toWorldRow = (player: Player) =>
    toPlayerRow(player, isSelf(player) ? 'world-player-self-labelled' : 'world-player', {
      permissionLevel: permissions.find(({ id }) => id === player.zuid)?.permissionLevel,
    });
  // there is nobody to join from here: the others are to come over
  const toFriendRow = (friend: ListedFriend) =>
    toPlayerRow({ ...friend, playingOnServerId: undefined }, 'options');

  const idsInWorld = new Set(playersInMyWorld.map(({ zuid }) => zuid));
  const elsewhere = friendsOnline.filter(({ zuid }) => !idsInWorld.has(zuid));
  // The comparison gives -1 when a is the player and 0 between two others, so the stable sort
  // moves the player to the top and leaves the rest in their order.
  return [
    {
      role: 'neutral',
      title: t('.playersInWorld', [worldName, `${playersInMyWorld.length}`]),
      data: stableSort(playersInMyWorld, (a, b) => Number(isSelf(b)) - Number(isSelf(a))).map(toWorldRow),
    },
    {
      role: 'primary',
      title: t('.friends', [`${elsewhere.length}`]),
      data: sortFriends(elsewhere).map(toFriendRow),
    },
    {
      role: 'secondary',
      title: t('.offline', [`${friendsOffline.length}`]),
      data: stableSort(friendsOffline, compareFavoriteFirst).map(toFriendRow),
    },
  ];
}
