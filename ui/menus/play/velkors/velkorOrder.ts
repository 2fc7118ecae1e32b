import { type VelkorListEntry, type VelkorsListData, velkorsListFacet } from '#runtime/catalogue/velkors';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** A Velkor as the player chooses it. */
export interface VelkorMenuEntry {
  label: string;
  /** The id, as it stands in paths. */
  value: string;
  expired: boolean;
  closed: boolean;
  full: boolean;
  amountOfPlayersOnline: number;
  playersOnline: boolean;
  ownsVelkor: boolean;
  ownerZuid: string;
  areStoriesNotificationsEnabled: boolean;
  storiesUnreadCount: number;
}

export function toVelkorMenuEntry({
  isOwner,
  areStoriesNotificationsEnabled,
  unreadStoryCount,
  world,
}: VelkorListEntry): VelkorMenuEntry {
  const amountOfPlayersOnline = (world.onlinePlayers ?? []).filter(({ isOnline }) => isOnline).length;
  return {
    label: world.velkorName,
    value: String(world.id),
    expired: world.expired,
    closed: world.closed,
    full: world.full,
    amountOfPlayersOnline,
    playersOnline: amountOfPlayersOnline > 0,
    ownsVelkor: isOwner,
    ownerZuid: world.ownerZuid,
    areStoriesNotificationsEnabled,
    storiesUnreadCount: unreadStoryCount,
  };
}

/** From the most to the least that the player can do with a Velkor now. */
export const compareVelkorListEntries = (a: VelkorMenuEntry, b: VelkorMenuEntry): number =>
  Number(a.expired) - Number(b.expired) ||
  Number(a.closed) - Number(b.closed) ||
  Number(b.ownsVelkor) - Number(a.ownsVelkor) ||
  Number(b.playersOnline) - Number(a.playersOnline);

/** The player's own Velkors and those of others, each in the order of the menu. */
export function splitVelkorsByOwnership({ velkors }: Pick<VelkorsListData, 'velkors'>) {
  const entries = (velkors ?? []).map(toVelkorMenuEntry).sort(compareVelkorListEntries);
  return {
    ownedVelkors: { velkors: entries.filter(({ ownsVelkor }) => ownsVelkor) },
    joinedVelkors: { velkors: entries.filter(({ ownsVelkor }) => !ownsVelkor) },
  };
}

/** The Velkor to show while the path names none; empty for a player without any. */
export const useDefaultVelkorId = (): Facet<string> =>
  useFacetMap(
    (list) => {
      const { ownedVelkors, joinedVelkors } = splitVelkorsByOwnership(list);
      return [...ownedVelkors.velkors, ...joinedVelkors.velkors][0]?.value ?? '';
    },
    [],
    [useSharedFacet(velkorsListFacet)],
  );
