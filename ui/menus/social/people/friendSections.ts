/*
 * Turns the lists of friends and requests into the three sections of one page: online, pending and
 * offline. Online and offline friends are first joined and cut into a page, then split again by
 * presence, while requests skip the paging. A section without rows or message is still returned,
 * and findFirstRow leaves it out when it counts.
 */
import type { ListSection } from '#kit/lists/listSection';
import { Presence } from '#runtime/catalogue/enums';
import type { ScopedTranslate } from '#runtime/services/translation';
import type { RoleName } from '#theme/tokens/vocabulary';
import { sortFriends, sortPlayingFirst } from '../friends/friendOrder';
import type { ListedFriend } from '../friends/friendsList';
import {
  type PlayerListItemVariant,
  type PlayerPlatform,
  type PlayerRowItem,
  toPlayerRow,
} from '../players/playerRow';

const FRIENDS_PER_PAGE = 15;

type Friends = readonly ListedFriend[];

/**
 * Rounds up, so 16 friends make 2 pages; no friends make 0 pages, not 1.
 */
export const countPages = (online: Friends, offline: Friends): number =>
  Math.ceil((online.length + offline.length) / FRIENDS_PER_PAGE);

/** The friends of one page, from 1. */
export function friendsOnPage(online: Friends, offline: Friends, page: number): Friends {
  // Page 2 ends at 30 and so takes indexes 15 to 29. Those who play are moved forward before the
  // cut, so they can land on an earlier page; offline friends follow all online ones.
  const end = page * FRIENDS_PER_PAGE;
  return [...sortPlayingFirst(online), ...offline].slice(end - FRIENDS_PER_PAGE, end);
}

interface FriendSectionsInput {
  online: Friends;
  offline: Friends;
  incomingRequests: Friends;
  outgoingRequests: Friends;
  page: number;
  /** Whether the player can turn the pages. */
  isPaged: boolean;
  /** The console's own network, of which all friends are. */
  titlePlatform: PlayerPlatform | undefined;
  /** The console's own network, and those who are friends there and not only in the game's service. */
  rowPlatform: PlayerPlatform | undefined;
  platformFriends: Friends;
}

export function listFriendSections(
  {
    online,
    offline,
    incomingRequests,
    outgoingRequests,
    page,
    isPaged,
    titlePlatform,
    rowPlatform,
    platformFriends,
  }: FriendSectionsInput,
  t: ScopedTranslate,
): ListSection<PlayerRowItem>[] {
  // Without a rowPlatform the set is empty, and no row is marked.
  const platformIds = new Set(rowPlatform && platformFriends.map(({ zuid }) => zuid));
  const toFriendListRow = (friend: ListedFriend, variant: PlayerListItemVariant) =>
    toPlayerRow(friend, variant, { platform: platformIds.has(friend.zuid) ? rowPlatform : undefined });

  // Becomes part of the translation key, as in ".online.switch", so each network needs its own
  // texts.
  const onPlatform = titlePlatform ? `.${titlePlatform}` : '';
  // The count is passed separately because it covers all pages, while data holds only this page's
  // rows: 16 online friends on page 2 give a title with 16 above a single row. Pending titles
  // never name a network.
  const section = (
    name: 'online' | 'pending' | 'offline',
    role: RoleName,
    count: number,
    data: readonly PlayerRowItem[],
    emptyStateMessage?: string,
  ): ListSection<PlayerRowItem> => {
    const isPending = name === 'pending';
    return {
      role,
      title: t(isPending ? '.pending' : `.${name}${onPlatform}`, [`${count}`]),
      narrationTitle: t(isPending ? '.pendingFriends' : `.narration.${name}${onPlatform}`),
      narrationSuffix: t(`.${name}FriendsNumber${count === 1 ? 'Singular' : 'Multiple'}`, [`${count}`]),
      data,
      emptyStateMessage,
    };
  };

  const friends = friendsOnPage(online, offline, page);
  // Presence decides the section, not the list a friend came from; anything but online or away
  // goes under offline.
  const isHere = ({ presence }: ListedFriend) => presence === Presence.Online || presence === Presence.Away;
  // The message about online friends belongs to the first page and the one about offline friends
  // to the last, since elsewhere an empty section only means that its friends are on another page.
  // With no friends there are 0 pages, so only the online message shows.
  return [
    section(
      'online',
      'successTint',
      online.length,
      sortFriends(friends.filter(isHere)).map((friend) => toFriendListRow(friend, 'player')),
      page === 1 ? t('.noOnlineFriends') : undefined,
    ),
    section('pending', 'neutral', incomingRequests.length + outgoingRequests.length, [
      ...incomingRequests.map((friend) => toFriendListRow(friend, 'received-request')),
      ...outgoingRequests.map((friend) => toFriendListRow(friend, 'sent-request')),
    ]),
    section(
      'offline',
      'secondary',
      offline.length,
      friends.filter((friend) => !isHere(friend)).map((friend) => toFriendListRow(friend, 'player')),
      isPaged && page === countPages(online, offline) ? t('.noOfflineFriends') : undefined,
    ),
  ];
}

/** The first shown section with a row in it; one without rows is shown while it has something to say. */
export const findFirstRow = (sections: readonly ListSection<unknown>[]): number =>
  sections
    .filter(({ data, emptyStateMessage }) => data.length > 0 || emptyStateMessage)
    .findIndex(({ data }) => data.length > 0);
