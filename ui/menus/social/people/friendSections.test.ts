/*
 * Checks how friends are split into pages and sections, in what order they come, which rows carry
 * the network mark and which section gets the focus. The helpers build numbered friends and fill
 * in the lists a case leaves out. Most cases then compare short texts instead of whole sections.
 */
import { expect, test } from 'vitest';
import { FavoriteStatus, Presence } from '#runtime/catalogue/enums';
import { TitleHistory } from '#runtime/catalogue/players';
import type { ListedFriend } from '../friends/friendsList';
import { countPages, findFirstRow, listFriendSections } from './friendSections';

/**
 * Names count from 1 after the presence, so index 15 of an online list is Online16. The changes
 * apply to each friend made.
 */
const friendsOf = (count: number, presence: Presence, changes: Partial<ListedFriend> = {}): ListedFriend[] =>
  Array.from({ length: count }, (_, index) => ({
    zuid: `${Presence[presence]}${index + 1}`,
    platformId: '',
    callsign: `${Presence[presence]}${index + 1}`,
    gamerIcon: '',
    presence,
    presenceMessage: '',
    favoriteStatus: FavoriteStatus.UNKNOWN,
    titleHistory: TitleHistory.HasPlayed,
    titleName: '',
    isInSameGame: false,
    ...changes,
  }));

/**
 * Joins the key and its parameters with spaces, so expectations can name both, as in ".online 16".
 */
const t = (key: string, parameters?: readonly string[] | null) => [key, ...(parameters ?? [])].join(' ');

interface Lists {
  online?: readonly ListedFriend[];
  offline?: readonly ListedFriend[];
  incoming?: readonly ListedFriend[];
  page?: number;
  isPaged?: boolean;
}

/**
 * Only the first online friend is also a friend on the network, which the test of the network mark
 * relies on.
 */
const sectionsOf = ({ online = [], offline = [], incoming = [], page = 1, isPaged = true }: Lists) =>
  listFriendSections(
    {
      online,
      offline,
      incomingRequests: incoming,
      outgoingRequests: [],
      page,
      isPaged,
      titlePlatform: undefined,
      rowPlatform: 'switch',
      platformFriends: online.slice(0, 1),
    },
    t,
  );

/** Each shown section by its title, with the number of its rows or what it says instead. */
const summary = (lists: Lists) =>
  sectionsOf(lists)
    .filter(({ data, emptyStateMessage }) => data.length > 0 || emptyStateMessage)
    .map(({ title, data, emptyStateMessage }) => `${title}: ${data.length || emptyStateMessage}`);

// Titles give the totals and the number after the colon gives the rows on the page. With 16 away
// and 20 offline, page 2 holds places 16 to 30: one away and 14 offline. It is not the last of
// three pages.
test.each<[string, Lists, string[]]>([
  ['nobody', {}, ['.online 0: .noOnlineFriends']],
  ['a first page of friends who are here', { online: friendsOf(16, Presence.Online) }, ['.online 16: 15']],
  [
    'a last page with one of them',
    { online: friendsOf(16, Presence.Online), page: 2 },
    ['.online 16: 1', '.offline 0: .noOfflineFriends'],
  ],
  [
    'a page with both',
    { online: friendsOf(16, Presence.Away), offline: friendsOf(20, Presence.Offline), page: 2 },
    ['.online 16: 1', '.offline 20: 14'],
  ],
  [
    'requests, on every page',
    {
      offline: friendsOf(16, Presence.Offline),
      incoming: friendsOf(1, Presence.Unknown),
      page: 2,
    },
    ['.pending 1: 1', '.offline 16: 1'],
  ],
  ['friends side by side', { online: friendsOf(2, Presence.Online), isPaged: false }, ['.online 2: 2']],
])('lists %s', (_, lists, expected) => {
  expect(summary(lists)).toEqual(expected);
});

// Online16 is playing on a server, so it moves to the front of page 1 and pushes Online15 to page
// 2. Online17 is the favourite but stays on page 2, where it comes before Online15.
test('a favourite stays on its page, and comes first there', () => {
  const online = friendsOf(17, Presence.Online);
  online[16] = { ...online[16], favoriteStatus: FavoriteStatus.FAVORITE } as ListedFriend;
  online[15] = { ...online[15], playingOnServerId: 's1' } as ListedFriend;
  const names = (page: number) => sectionsOf({ online, page })[0]?.data.map(({ callsign }) => callsign) ?? [];
  expect(names(1).slice(0, 2)).toEqual(['Online16', 'Online1']);
  expect(names(2)).toEqual(['Online17', 'Online15']);
  expect(countPages(online, [])).toBe(2);
});

test('marks who is a friend on the network of the console', () => {
  const [online] = sectionsOf({ online: friendsOf(2, Presence.Online) });
  expect(online?.data.map(({ platform }) => platform)).toEqual(['switch', undefined]);
});

// The online section has no rows but shows its message, so it takes index 0. The pending section
// has neither and is skipped, which leaves offline at 1.
test('finds the first section with somebody in it', () => {
  expect(findFirstRow(sectionsOf({ offline: friendsOf(1, Presence.Offline) }))).toBe(1);
});
