/** Places on a page. */
const SLOTS = 12;

/** `heroSlots`: how many places the world played last takes on the first page, 0 without one. */
export const countWorldPages = (otherWorlds: number, heroSlots: number): number =>
  Math.max(1, Math.ceil((otherWorlds + heroSlots) / SLOTS));

/** What a page has beside the world played last, and how many worlds come before each part of it. */
export function cutWorldPage<N, L>(
  page: number,
  heroSlots: number,
  lanAndFriendWorlds: readonly N[],
  localWorlds: readonly L[],
) {
  const end = page * SLOTS - heroSlots;
  const start = Math.max(0, end - SLOTS);
  const count = lanAndFriendWorlds.length;
  const currentLanAndFriendWorldData = lanAndFriendWorlds.slice(start, end);
  const lanWorldIndexOffset = start + (heroSlots > 0 ? 1 : 0);
  return {
    currentLanAndFriendWorldData,
    currentLocalWorldData: localWorlds.slice(Math.max(0, start - count), Math.max(0, end - count)),
    lanWorldIndexOffset,
    localWorldIndexOffset: lanWorldIndexOffset + currentLanAndFriendWorldData.length,
  };
}
