/*
 * Turns a world into the labelled, coloured tags that describe it. Each list below holds small
 * functions that look at the world and answer with a key and a colour role, or with false for no
 * tag; useTags runs them in order and translates what is left. The exported hooks differ only in
 * the list they pass. The lists live at module level because useTags names them as a dependency,
 * and a list built during rendering would count as new each time.
 */
import { GameMode } from '#runtime/catalogue/enums';
import type { LocalWorld } from '#runtime/catalogue/localWorlds';
import type { NetworkWorld } from '#runtime/catalogue/networkWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import type { RoleName } from '#theme/tokens/vocabulary';

export interface WorldTag {
  readonly label: string;
  readonly role: RoleName;
}

/** A world of others, as the play screen lists it. */
export interface ListedNetworkWorld extends NetworkWorld {
  /** It is a friend's, or a friend's friend's, and not in the local network. */
  readonly friendWorld: boolean;
}

/**
 * Partial on purpose of its type: a mode without an entry is caught by gameModeKey, which answers
 * '.unknown'.
 */
const gameModeKeys: { readonly [M in GameMode]?: string } = {
  [GameMode.ADVENTURE]: '.adventure',
  [GameMode.SURVIVAL]: '.survival',
  [GameMode.CREATIVE]: '.creative',
};

export const gameModeKey = (mode: GameMode): string => gameModeKeys[mode] ?? '.unknown';

/**
 * The first part is a translation key and not yet a label; useTags translates it.
 */
type TagOf<W> = (world: W) => readonly [key: string, role: RoleName] | false;

/**
 * Gives way to hardcoreTag, so a world carries one of the two and never both: a hardcore survival
 * world is tagged '.hardcore', without '.survival'.
 */
const modeTag: TagOf<Pick<LocalWorld, 'gameMode' | 'isHardcore'>> = ({ gameMode, isHardcore }) =>
  !isHardcore && [gameModeKey(gameMode), 'neutral80'];
const hardcoreTag: TagOf<Pick<LocalWorld, 'isHardcore'>> = ({ isHardcore }) =>
  isHardcore && ['.hardcore', 'destructiveTint'];

/**
 * The order here is the order of the tags on the screen. A world that still has to be synced loses
 * its mode but keeps the others: if it is also experimental and hardcore, it gets '.experimental'
 * and then '.hardcore'.
 */
const localWorldTags: readonly TagOf<LocalWorld>[] = [
  (world) => !world.requiresCloudSync && modeTag(world),
  ({ isExperimental }) => isExperimental && ['.experimental', 'noticeTint'],
  hardcoreTag,
];
const networkModeTags: readonly TagOf<ListedNetworkWorld>[] = [modeTag, hardcoreTag];
const networkTypeTags: readonly TagOf<ListedNetworkWorld>[] = [
  ({ friendWorld, friendOfFriendWorld }) => {
    // Asked first, so friendOfFriendWorld counts only for a world that is marked as a friend's.
    if (!friendWorld) return ['.lanWorld', 'informativeTint'];
    return [friendOfFriendWorld ? '.friendOfFriend' : '.friend', 'successTint'];
  },
];

function useTags<W>(world: Facet<W>, tags: readonly TagOf<W>[]): Facet<readonly WorldTag[]> {
  const { t } = useTranslation('WorldTag');
  return useFacetMap(
    (current) =>
      tags.flatMap((tagOf) => {
        const tag = tagOf(current);
        // An empty list makes flatMap leave out the tag, so no gaps reach the caller.
        return tag ? [{ label: t(tag[0]), role: tag[1] }] : [];
      }),
    [t, tags],
    [world],
  );
}

export const useLocalWorldTags = (world: Facet<LocalWorld>) => useTags(world, localWorldTags);

/** How a world of others is played. */
export const useLanWorldModeTags = (world: Facet<ListedNetworkWorld>) => useTags(world, networkModeTags);

/** Where a world of others is. */
export const useLanWorldTypeTags = (world: Facet<ListedNetworkWorld>) => useTags(world, networkTypeTags);
