/*
 * Shows the slots as rows with a small picture each, and holds the props that the grid of cards
 * shares with them. The data comes from the shared slots facet, while loading and clicks belong to
 * the owner.
 */
import { DeferredList } from '#kit/lists/deferredList';
import { ListItem } from '#kit/lists/listItem';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { type VelkorSlot, velkorSlotsFacet } from '#runtime/catalogue/velkorWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { isEmptySlot, SlotPicture } from './slotPicture';
import './chooseSlotList.css';

/**
 * `ChooseSlotRoute` renders the list or the grid through this one shape, so a prop that one of
 * them needs has to suit both.
 */
export interface ChooseSlotProps {
  loading: Facet<boolean>;
  /**
   * Counts from zero; only the narration adds one.
   */
  onItemClick(index: number): void;
}

/**
 * For a single row or card. The slot is a facet, so its name and picture can change without a new
 * render of the item.
 */
export interface ChooseSlotItemProps extends Pick<ChooseSlotProps, 'onItemClick'> {
  world: Facet<VelkorSlot>;
  index: number;
}

/** The slots as rows, for narrow windows. */
export const ChooseSlotList = ({ loading, onItemClick }: ChooseSlotProps) => (
  <DeferredList
    loading={loading}
    delegateFocusFromMemory
    gamepadAlias="choose-slot"
    data={useFacetMap(({ velkorSlots }) => velkorSlots, [], [useSharedFacet(velkorSlotsFacet)])}
    renderItem={({ itemFacet, index }) => (
      <>
        <Spacing size={2} />
        <ChooseSlotListItem world={itemFacet} index={index} onItemClick={onItemClick} />
      </>
    )}
  />
);

/**
 * The narration is one phrase with three places, so the order of name, number and hint has to
 * match '.slotButtonNarration'. The second slot, with index 1, fills them with its name, '2' and
 * the hint for an empty or a taken slot.
 */
export function ChooseSlotListItem({ world, index, onItemClick }: ChooseSlotItemProps) {
  const { t } = useTranslation('ChooseSlotRoute');
  const { border } = useColorTokens('neutral80');
  return (
    <ListItem tall itemId={useFacetMap(({ id }) => id, [], [world])}>
      <ListItem.Action
        inputLegend={t('.select')}
        narrationText={useFacetMap(
          (slot) =>
            t('.slotButtonNarration', [
              slot.worldName,
              `${index + 1}`,
              t(isEmptySlot(slot) ? '.emptySlotHint' : '.slotHint'),
            ]),
          [t, index],
          [world],
        )}
        onClick={() => onItemClick(index)}
      >
        <fast-div className={joinClassNames('choose-slot-picture', border.base)}>
          <SlotPicture world={world} small />
        </fast-div>
        <ListItem.Main>
          <Text type="body" overflowEllipsis>
            {useFacetMap(({ worldName }) => worldName, [], [world])}
          </Text>
        </ListItem.Main>
      </ListItem.Action>
    </ListItem>
  );
}
