/*
 * Cuts member lists to a given length and splits them into groups by status. The plain functions
 * work on arrays without changing them, and the hooks apply these to facets, so that a result
 * follows its members.
 */
import type { StoryPlayer, VelkorsStoriesVelkorDataData } from '#runtime/catalogue/velkorStories';
import { useFacetMemo } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { stableSort } from '#runtime/lists';

/**
 * The members that a list has room for: the owner, the player, and those who are seen on the timeline before the
 * others. A list that has room for all keeps its order.
 */
export function capMembers(
  members: readonly StoryPlayer[],
  { ownerZuid, userZuid }: Pick<VelkorsStoriesVelkorDataData, 'ownerZuid' | 'userZuid'>,
  cap: number,
): readonly StoryPlayer[] {
  if (members.length <= cap) return members;
  const list = [...members];
  let first = 0;
  // The set keeps an owner who is also the player from being handled twice; a second swap would
  // move them from the first place to the second.
  for (const each of new Set([ownerZuid, userZuid])) {
    const index = list.findIndex(({ zuid }) => zuid === each);
    const [moved, exchanged] = [list[index], list[first]];
    // A zuid that isn't in the list gives index -1 and so no member; it is passed over and takes
    // up no place.
    if (!moved || !exchanged) continue;
    [list[first], list[index]] = [moved, exchanged];
    first += 1;
  }
  // The places already given are kept out of the sort. It is stable, so among members with the
  // same hasOptedIn the order left by the swaps remains.
  const others = stableSort(list.slice(first), (a, b) => Number(b.hasOptedIn) - Number(a.hasOptedIn));
  return [...list.slice(0, first), ...others].slice(0, cap);
}

export const useCappedMemberList = (
  velkorData: Facet<VelkorsStoriesVelkorDataData>,
  members: Facet<readonly StoryPlayer[]>,
  cap: number,
): Facet<readonly StoryPlayer[]> =>
  useFacetMemo((velkor, list) => capMembers(list, velkor, cap), [cap], [velkorData, members]);

export const groupMembers = (members: readonly StoryPlayer[]) => ({
  allMembers: [...members],
  onlinePlayers: members.filter(({ isOnline }) => isOnline),
  inVelkorPlayers: members.filter(({ isInVelkor }) => isInVelkor),
  optedInPlayers: members.filter(({ hasOptedIn }) => hasOptedIn),
  optedOutPlayers: members.filter(({ hasOptedIn }) => !hasOptedIn),
});

export const useMemberGroups = (members: Facet<readonly StoryPlayer[]>) =>
  useFacetMemo(groupMembers, [], [members]);
