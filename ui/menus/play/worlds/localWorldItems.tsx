/*
 * Turns a local world into the props that cards and rows share, then adds what differs: a row gets
 * a metadata list of size and date, a card gets the date alone. Values are mapped from the world's
 * facet one by one, so a changed world updates the item through its facets. The place of the item
 * travels along with the world and becomes its narrated position.
 */
import type { LocalWorld } from '#runtime/catalogue/localWorlds';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { WorldCard } from './worldCard';
import type { WorldItemProps } from './worldItem';
import { WorldItemType } from './worldItemType';
import { WorldListItem, type WorldMetadata } from './worldListItem';
import { useLocalWorldTags, type WorldTag } from './worldTags';

/**
 * Local worlds carry no type tags, so one constant facet serves all items.
 */
const noTags: Facet<readonly WorldTag[]> = createStaticFacet([]);

/** Where a world stands in its part of the page, and in the whole list. */
export interface WorldPlace {
  /**
   * Counts from zero within the part, not within the whole list.
   */
  index: number;
  /** How many worlds come before that part. */
  indexOffset: Facet<number>;
  totalNrOfWorlds: Facet<number>;
}

/**
 * Narration counts from one across the whole list: with 5 worlds before the part, the item at
 * index 2 is read as 5 + 2 + 1 = 8. The index is a plain number and so belongs in the
 * dependencies, while the offset is a facet.
 */
export const useNarrationIndex = ({ index, indexOffset }: WorldPlace): Facet<number> =>
  useFacetMap((offset) => offset + index + 1, [index], [indexOffset]);

export interface LocalWorldItemProps extends WorldPlace {
  world: Facet<LocalWorld>;
  /**
   * Receives the world's current value, not its facet.
   */
  onPlay(world: LocalWorld): void;
  /** Without it, the world can't be changed from here. */
  onEdit?: ((world: LocalWorld) => void) | undefined;
}

/** What cards and rows show of a world on this device. */
export function useLocalWorldItem({ world, onPlay, onEdit, ...place }: LocalWorldItemProps): WorldItemProps {
  // Created even without onEdit, since a hook can't be called conditionally. The result below
  // passes it on only when onEdit exists, so that an item can tell whether editing is offered.
  const edit = useFacetCallback((current) => () => onEdit?.(current), [onEdit], [world]);
  return {
    id: useFacetMap(({ id }) => id, [], [world]),
    title: useFacetMap(({ name }) => name, [], [world]),
    imageSrc: useFacetMap(({ previewImgPath }) => previewImgPath, [], [world]),
    worldType: WorldItemType.Local,
    worldTypeTags: noTags,
    gameModeTags: useLocalWorldTags(world),
    isMultiplayerWorld: useFacetMap(({ isMultiplayerEnabled }) => isMultiplayerEnabled, [], [world]),
    isHardcore: useFacetMap(({ isHardcore }) => isHardcore, [], [world]),
    playerHasDied: useFacetMap(({ playerHasDied }) => playerHasDied, [], [world]),
    requiresCloudSync: useFacetMap(({ requiresCloudSync }) => requiresCloudSync, [], [world]),
    narrationIndex: useNarrationIndex(place),
    containerListLength: place.totalNrOfWorlds,
    onWorldClick: useFacetMap((current) => () => onPlay(current), [onPlay], [world]),
    onEdit: onEdit && edit,
  };
}

/** Empty for a world whose last day is unknown. */
function useLastSavedDate(world: Facet<LocalWorld>): Facet<string> {
  // A lastSaved of 0 gives empty text instead of a formatted date, and the row below then drops
  // the entry altogether.
  const { f } = useTranslation('WorldListItem');
  return useFacetMap(({ lastSaved }) => (lastSaved >= 1 ? f.formatDate(lastSaved) : ''), [f], [world]);
}

export function LocalWorldListRow(row: LocalWorldItemProps) {
  const { t: narrate } = useTranslation('WorldListItem.narration');
  // Size and date are each left out when empty: a world with a size but a lastSaved of 0 gets one
  // entry, and one with neither gets an empty list. Each entry pairs the short visible text with a
  // fuller one for narration.
  const metadata = useFacetMap(
    ({ fileSize }, date): WorldMetadata[] => [
      ...(fileSize ? [{ displayText: fileSize, narrationText: narrate('.worldSize', [fileSize]) }] : []),
      ...(date ? [{ displayText: date, narrationText: narrate('.lastSaved', [date]) }] : []),
    ],
    [narrate],
    [row.world, useLastSavedDate(row.world)],
  );
  return <WorldListItem {...useLocalWorldItem(row)} metadataList={metadata} />;
}

/**
 * isHero concerns only the card's looks, so it is split off before the rest is handed to the
 * shared hook.
 */
export const LocalWorldGridCard = ({ isHero, ...card }: LocalWorldItemProps & { isHero?: boolean }) => (
  <WorldCard {...useLocalWorldItem(card)} lastSaved={useLastSavedDate(card.world)} isHero={isHero} />
);
