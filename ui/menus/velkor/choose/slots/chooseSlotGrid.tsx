/*
 * Shows the slots of the selected Velkor as cards in three columns. It reads the same shared slots
 * and takes the same props as `ChooseSlotList`, which lets `ChooseSlotRoute` put either in place
 * of the other. A click reports the position of the slot rather than its id.
 */
import { Card } from '#kit/cards/card';
import { DeferredGridList } from '#kit/lists/deferredGridList';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { velkorSlotsFacet } from '#runtime/catalogue/velkorWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import type { ChooseSlotItemProps, ChooseSlotProps } from './chooseSlotList';
import { isEmptySlot, SlotPicture } from './slotPicture';

/**
 * `loading` is the owner's to decide, as the shared slots can still be those of another Velkor
 * while new ones are asked for.
 */
export const ChooseSlotGrid = ({ loading, onItemClick }: ChooseSlotProps) => (
  <DeferredGridList
    loading={loading}
    gamepadAlias="choose-slot"
    columns={3}
    data={useFacetMap(({ velkorSlots }) => velkorSlots, [], [useSharedFacet(velkorSlotsFacet)])}
    firstRowSeparatorVertical={<Spacing size={4} />}
    itemSeparatorVertical={<Spacing size={4} />}
    itemSeparatorHorizontal={<Spacing size={4} />}
    renderItem={({ itemFacet, index }) => (
      <ChooseSlotGridItem world={itemFacet} index={index} onItemClick={onItemClick} />
    )}
  />
);

/**
 * The third slot has index 2: it is narrated as number 3, but `onItemClick` gets 2. The narrated
 * number and hint are a suffix, as the name is narrated by `Card.Information`.
 */
export function ChooseSlotGridItem({ world, index, onItemClick }: ChooseSlotItemProps) {
  const { t } = useTranslation('ChooseSlotRoute');
  const worldName = useFacetMap((slot) => slot.worldName, [], [world]);
  return (
    <Card
      itemId={useFacetMap(({ id }) => id, [], [world])}
      inputLegend={t('.select')}
      narrationSuffix={useFacetMap(
        (slot) =>
          joinNarration([
            t('.slotEnumeration', [`${index + 1}`]),
            t(isEmptySlot(slot) ? '.emptySlotHint' : '.slotHint'),
          ]),
        [t, index],
        [world],
      )}
      onClick={() => onItemClick(index)}
    >
      <SlotPicture world={world} />
      <Card.Information narrationText={worldName}>
        <Text type="body" verticalAlign="center">
          {worldName}
        </Text>
      </Card.Information>
    </Card>
  );
}
