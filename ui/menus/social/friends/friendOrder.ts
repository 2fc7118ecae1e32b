/*
 * Builds comparators for friends and sorts with them. Each gives a negative number when its first
 * argument goes ahead and zero for a tie, so sortFriends can chain them with ||: the next one is
 * asked only when the one before finds no difference.
 */
import { FavoriteStatus, Presence } from '#runtime/catalogue/enums';
import type { Friend } from '#runtime/catalogue/players';
import { type Compare, stableSort } from '#runtime/lists';

/**
 * The place in this list is the rank; a presence left out would get -1 from indexOf and come
 * before Party.
 */
const PRESENCE_ORDER = [
  Presence.Party,
  Presence.Online,
  Presence.Away,
  Presence.Offline,
  Presence.Unknown,
] as const;

/** Those for whom the test holds come before the others. */
const first =
  <T>(test: (element: T) => boolean): Compare<T> =>
  (a, b) =>
    Number(test(b)) - Number(test(a));

/**
 * An empty id counts as playing nowhere. A friend on 's1' against one with '' gives 0 - 1 = -1 and
 * goes first.
 */
const comparePlayingFirst = first<Pick<Friend, 'playingOnServerId'>>(({ playingOnServerId }) =>
  Boolean(playingOnServerId),
);

export const compareFavoriteFirst = first<Pick<Friend, 'favoriteStatus'>>(
  ({ favoriteStatus }) => favoriteStatus === FavoriteStatus.FAVORITE,
);

const comparePresence: Compare<Pick<Friend, 'presence'>> = (a, b) =>
  PRESENCE_ORDER.indexOf(a.presence) - PRESENCE_ORDER.indexOf(b.presence);

export const sortPlayingFirst = <T extends Pick<Friend, 'playingOnServerId'>>(friends: readonly T[]): T[] =>
  stableSort(friends, comparePlayingFirst);

type SortedBy = Pick<Friend, 'playingOnServerId' | 'favoriteStatus' | 'presence'>;

/** Those who can be joined first, then favourites, then by what they are doing. */
export const sortFriends = <T extends SortedBy>(friends: readonly T[]): T[] =>
  stableSort(
    friends,
    (a, b) => comparePlayingFirst(a, b) || compareFavoriteFirst(a, b) || comparePresence(a, b),
  );
