/*
 * Turns a world hosted by somebody else into the props that cards and rows share, much as is done
 * for local worlds. Row and card differ in the translation scope and the test id they pass.
 * Position and narration index are worked out by the same helper as for local worlds, so both
 * kinds can be counted in one list.
 */
import { useFacetMap } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useNarrationIndex, type WorldPlace } from './localWorldItems';
import { WorldCard } from './worldCard';
import type { WorldItemProps } from './worldItem';
import { WorldItemType } from './worldItemType';
import { WorldListItem } from './worldListItem';
import { type ListedNetworkWorld, useLanWorldModeTags, useLanWorldTypeTags } from './worldTags';

/**
 * The cast widens the literal true, so that the facet has the type Facet<boolean>.
 */
const always = createStaticFacet(true as boolean);

export interface NetworkWorldItemProps extends WorldPlace {
  world: Facet<ListedNetworkWorld>;
  /**
   * Gets the world as it is at the moment of the press, since the click handler is mapped from the
   * world's facet.
   */
  onJoin(world: ListedNetworkWorld): void;
}

/** What cards and rows show of a world that somebody else hosts; `scope` has their texts. */
function useNetworkWorldItem(
  { world, onJoin, ...place }: NetworkWorldItemProps,
  scope: string,
): WorldItemProps {
  // Both scopes in use, WorldList and WorldGrid, must define .lanWorldOwner.
  const { t } = useTranslation(scope);
  // Has neither onEdit nor requiresCloudSync, which only local worlds supply. The world type is a
  // facet here because it depends on friendWorld, whereas local worlds pass a constant. Without an
  // owner's name the subtitle is empty rather than a sentence with a gap.
  return {
    id: useFacetMap(({ id }) => id, [], [world]),
    title: useFacetMap(({ name }) => name, [], [world]),
    subtitle: useFacetMap(
      ({ ownerName }) => (ownerName ? t('.lanWorldOwner', [ownerName]) : ''),
      [t],
      [world],
    ),
    worldType: useFacetMap(
      ({ friendWorld }) => (friendWorld ? WorldItemType.Friend : WorldItemType.LAN),
      [],
      [world],
    ),
    worldTypeTags: useLanWorldTypeTags(world),
    gameModeTags: useLanWorldModeTags(world),
    isMultiplayerWorld: always,
    isHardcore: useFacetMap(({ isHardcore }) => isHardcore, [], [world]),
    amountOfPlayersOnline: useFacetMap(({ playerCount }) => playerCount, [], [world]),
    capacity: useFacetMap(({ capacity }) => capacity, [], [world]),
    narrationIndex: useNarrationIndex(place),
    containerListLength: place.totalNrOfWorlds,
    onWorldClick: useFacetMap((current) => () => onJoin(current), [onJoin], [world]),
  };
}

/**
 * The test id uses the index within the part, counted from zero: the first row is
 * lan-world-list-item-0 even when other worlds come before it.
 */
export const LanWorldListRow = (row: NetworkWorldItemProps) => (
  <WorldListItem {...useNetworkWorldItem(row, 'WorldList')} testId={`lan-world-list-item-${row.index}`} />
);

/**
 * Numbered like the rows, but with its own prefix, so a test can tell the grid from the list.
 */
export const LanWorldGridCard = (card: NetworkWorldItemProps) => (
  <WorldCard {...useNetworkWorldItem(card, 'WorldGrid')} testId={`lan-world-card-${card.index}`} />
);
