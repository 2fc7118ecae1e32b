/*
 * Checks which members a view lists, in which order, and what a search says about them. A small
 * fixed set of players goes through viewMembers, and the result is written as one string, the
 * owner before the colon and the others after it, so that a wrong order shows as plainly as a
 * wrong choice. The last cases cover the cap on rows and the sort order that a filter allows.
 */
import { expect, test } from 'vitest';
import { FetchStatus } from '#runtime/catalogue/enums';
import { MemberFilter, MemberSort, type StoryPlayer, VelkorRole } from '#runtime/catalogue/velkorStories';
import { describeSearchResult, orderFor, viewMembers } from './memberView';

const { All, Online, InVelkor } = MemberFilter;
const { MostRecent, AlphabeticalAscending, AlphabeticalDescending, LeastRecent } = MemberSort;

/**
 * The callsign doubles as the zuid, which lets the constant velkor below name Olga as owner and
 * Cleo as user. The defaults make an offline member whose profile has loaded.
 */
const player = (callsign: string, others: Partial<StoryPlayer> = {}): StoryPlayer => ({
  zuid: callsign,
  callsign,
  gamerIcon: '',
  isOnline: false,
  isInVelkor: false,
  lastSeenTime: 0,
  role: VelkorRole.MEMBER,
  hasOptedIn: true,
  fetchProfileStatus: FetchStatus.Success,
  ...others,
});
/**
 * Olga and Late are still loading and Loner is no member, so without a search Late and Loner are
 * missing while Olga, as the owner, is still shown.
 */
const players = [
  player('Olga', { role: VelkorRole.OWNER, fetchProfileStatus: FetchStatus.InProgress }),
  player('Zoe', { isOnline: true, isInVelkor: true }),
  player('Ann', { isOnline: true, isInVelkor: true, lastSeenTime: 9 }),
  player('bob', { isOnline: true, lastSeenTime: 5 }),
  player('Cleo', { lastSeenTime: 7 }),
  player('Late', { fetchProfileStatus: FetchStatus.InProgress }),
  player('Loner', { role: VelkorRole.NONMEMBER }),
];
const velkor = { ownerZuid: 'Olga', userZuid: 'Cleo' };

const view = (filter: MemberFilter, sort: MemberSort, searchText = '', rows = 300, all = players) =>
  viewMembers(
    all,
    velkor,
    {
      currentMemberFilterOption: filter,
      currentMemberSortOption: sort,
      currentMemberSearchText: searchText,
    },
    rows,
  );

// By time, Ann (9) and Zoe (0) come first because they are on the Velkor, then Cleo (7) and bob
// (5); being online alone does not lift bob above Cleo.
test.each<[string, Parameters<typeof view>, string]>([
  ['those who are here first, then by time', [All, MostRecent], 'Olga: Ann Zoe Cleo bob'],
  ['all of it the other way round', [All, LeastRecent], 'Olga: bob Cleo Zoe Ann'],
  ['by name, whatever its capitals', [All, AlphabeticalAscending], 'Olga: Ann bob Cleo Zoe'],
  ['who is online, without the owner who isn’t', [Online, AlphabeticalDescending], ': Zoe bob Ann'],
  ['who is here has no time, and keeps the order of the game', [InVelkor, MostRecent], ': Zoe Ann'],
  ['a search also finds those who are still loading', [All, MostRecent, 'L'], 'Olga: Cleo Late'],
  ['a search that finds the owner alone', [All, MostRecent, 'olg'], 'Olga: '],
])('the list shows %s', (_, choices, expected) => {
  const { owner, members } = view(...choices);
  expect(`${owner?.callsign ?? ''}: ${members.map(({ callsign }) => callsign).join(' ')}`).toBe(expected);
});

// The letter l is in Olga, Cleo and Late, which makes 3. Loner has it too but is left out as a
// NONMEMBER.
test.each<[string, Parameters<typeof view>, string]>([
  ['nothing sought', [All, MostRecent], '.cleared'],
  ['nobody', [All, MostRecent, 'x'], '.noResult'],
  ['the owner alone', [All, MostRecent, 'olg'], '.oneResult'],
  ['several', [All, MostRecent, 'l'], '.multiResult(3)'],
])('a search that finds %s says so', (_, search, expected) => {
  const say = (key: string, values: readonly unknown[] = []) => key + (values.length ? `(${values})` : '');
  expect(describeSearchResult(say as never, view(...search), 300)).toBe(
    `.searchResult.name . .searchResult.role . .searchResult.hint${expected}`,
  );
});

// Olga and 301 others match l, so 302 are found. One of the 300 rows is kept for her, which leaves
// 299 for the members.
test('a list that is cut off has room for the owner, and a search tells how many there are', () => {
  const many = [...players.slice(0, 1), ...Array.from({ length: 301 }, (_, index) => player(`l${index}`))];
  const shown = view(All, MostRecent, 'l', 300, many);
  expect(shown.members).toHaveLength(299);
  expect(describeSearchResult(((key: string, values = []) => key + values) as never, shown, 300)).toContain(
    '.warning . .searchResult.hint.multiResultTooManyPlayers300,302',
  );
});

test('whoever is here now can only be sorted by name', () => {
  expect(orderFor(InVelkor, MostRecent)).toBe(AlphabeticalAscending);
  expect(orderFor(InVelkor, AlphabeticalDescending)).toBe(AlphabeticalDescending);
  expect(orderFor(Online, LeastRecent)).toBe(LeastRecent);
});
