/*
 * Works out what the member list shows and what is said of a search. viewMembers takes the owner
 * out, picks the others by name or loaded profile, caps them, applies the filter and then sorts;
 * the owner is tested apart against the same search and filter. describeSearchResult reads the
 * finished MemberView, so its words follow from the rows that were really made. Nothing here keeps
 * state, and the players passed in are only read.
 */
import { FetchStatus } from '#runtime/catalogue/enums';
import {
  MemberFilter,
  MemberSort,
  type StoryPlayer,
  VelkorRole,
  type VelkorsStoriesPersistentDataData,
  type VelkorsStoriesVelkorDataData,
} from '#runtime/catalogue/velkorStories';
import { type Compare, stableSort } from '#runtime/lists';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import type { ScopedTranslate } from '#runtime/services/translation';
import {
  compareStoryPlayersByCallsign,
  compareStoryPlayersByCallsignReversed,
  compareStoryPlayersByRecent,
  compareStoryPlayersByRecentReversed,
} from '../storyPlayers';
import { capMembers, groupMembers } from './memberGroups';

const { Online, InVelkor } = MemberFilter;

const orders: Readonly<Record<MemberSort, Compare<StoryPlayer>>> = {
  [MemberSort.MostRecent]: compareStoryPlayersByRecent,
  [MemberSort.AlphabeticalAscending]: compareStoryPlayersByCallsign,
  [MemberSort.AlphabeticalDescending]: compareStoryPlayersByCallsignReversed,
  [MemberSort.LeastRecent]: compareStoryPlayersByRecentReversed,
};

/**
 * Shared by orderFor and viewMembers, which must agree on the sorts that have no meaning for those
 * who are on the Velkor now.
 */
const isByTime = (sort: MemberSort) => sort === MemberSort.MostRecent || sort === MemberSort.LeastRecent;

/** The order for members under a filter: whoever is on the Velkor now is there at the same time. */
export const orderFor = (filter: MemberFilter, sort: MemberSort): MemberSort =>
  filter === InVelkor && isByTime(sort) ? MemberSort.AlphabeticalAscending : sort;

const filterOf = (
  { allMembers, onlinePlayers, inVelkorPlayers }: ReturnType<typeof groupMembers>,
  filter: MemberFilter,
) => {
  if (filter === Online) return onlinePlayers;
  return filter === InVelkor ? inVelkorPlayers : allMembers;
};

type MemberChoices = Pick<
  VelkorsStoriesPersistentDataData,
  'currentMemberSearchText' | 'currentMemberFilterOption' | 'currentMemberSortOption'
>;

export interface MemberView {
  searchText: string;
  /** In a section of its own. */
  owner: StoryPlayer | undefined;
  members: readonly StoryPlayer[];
  /** How many the search has found, whether or not they are listed. */
  matches: number;
}

/** The members that the player wants to see, in the order that they want. */
export function viewMembers(
  players: readonly StoryPlayer[],
  velkor: Pick<VelkorsStoriesVelkorDataData, 'ownerZuid' | 'userZuid'>,
  {
    currentMemberSearchText,
    currentMemberFilterOption: filter,
    currentMemberSortOption: sort,
  }: MemberChoices,
  maximumRows: number,
): MemberView {
  const text = currentMemberSearchText.toLowerCase();
  // Holds for everyone when the text is empty, because each string includes the empty one; that is
  // how the owner stays shown without a search.
  const isNamed = ({ callsign }: StoryPlayer) => callsign.toLowerCase().includes(text);
  // Without a search, members whose profile has not loaded are held back. A search looks at the
  // callsign alone, so it can also find one that is still loading.
  const found = players.filter(
    (player) =>
      player.zuid !== velkor.ownerZuid &&
      player.role !== VelkorRole.NONMEMBER &&
      (text ? isNamed(player) : player.fetchProfileStatus === FetchStatus.Success),
  );
  // One row is set aside for the owner whether or not they end up shown: of 300 rows, 299 go to
  // the others. The cap comes before the filter, which therefore chooses among the members that
  // were kept.
  const listed = filterOf(groupMembers(capMembers(found, velkor, maximumRows - 1)), filter);
  const owner = players.find(({ zuid }) => zuid === velkor.ownerZuid);
  const isOwnerShown =
    owner !== undefined &&
    isNamed(owner) &&
    (filter !== Online || owner.isOnline) &&
    (filter !== InVelkor || owner.isInVelkor);
  // Under InVelkor a sort by time is skipped and the filtered order stands. A sort that has no
  // entry in orders falls back to the most recent first. The matches are counted before cap and
  // filter, so 301 found and a shown owner give 302.
  return {
    searchText: currentMemberSearchText,
    owner: isOwnerShown ? owner : undefined,
    members:
      filter === InVelkor && isByTime(sort)
        ? listed
        : stableSort(listed, orders[sort] ?? compareStoryPlayersByRecent),
    matches: found.length + Number(isOwnerShown),
  };
}

const hintsOf = (
  t: ScopedTranslate,
  { searchText, owner, members, matches }: MemberView,
  maximumRows: number,
) => {
  // The empty search is tested before the row counts, so clearing the field is announced as such
  // even when the list is empty. With 299 members and the owner, rows reaches 300 and the warning
  // is read with both numbers, 300 and 302 for instance.
  const rows = members.length + Number(owner !== undefined);
  if (!searchText) return [t('.searchResult.hint.cleared')];
  if (rows === 0) return [t('.searchResult.hint.noResult')];
  if (rows === 1) return [t('.searchResult.hint.oneResult')];
  if (rows < maximumRows) return [t('.searchResult.hint.multiResult', [`${matches}`])];
  return [t('.warning'), t('.searchResult.hint.multiResultTooManyPlayers', [`${rows}`, `${matches}`])];
};

/** Tells those who cannot see the list what a search has brought. */
export const describeSearchResult = (t: ScopedTranslate, ...search: [MemberView, number]): string =>
  joinNarration([t('.searchResult.name'), t('.searchResult.role'), ...hintsOf(t, ...search)]);
