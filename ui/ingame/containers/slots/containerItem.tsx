/*
 * Connects a slot's view to the game in both directions: the item's facet is split into image,
 * name and amount for display, and clicks become gestures for sendGesture. What a gesture asks for
 * depends on the held item, which each slot reads from the cursor's slot. The neighbouring parts
 * hang on ContainerItem as properties.
 */
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { type SlotGesture, sendGesture } from '../containerCommands';
import type { ContainerId } from '../containerIds';
import { type ContainerItemData, useHeldItem } from '../containerQueries';
import { DropOutArea } from './dropOutArea';
import { FixedGrid } from './fixedGrid';
import { ItemAmount } from './itemAmount';
import { ItemCursor, ItemCursorView } from './itemCursor';
import { SlotView, type SlotViewProps } from './slotView';

interface ContainerItemProps extends Pick<SlotViewProps, 'x' | 'y' | 'data-testid'> {
  item: Facet<ContainerItemData>;
  /** The container and the slot's number in it. Without them the slot only shows its item. */
  interactionCollectionName?: ContainerId;
  interactionCollectionIndex?: number;
}

/** A slot of one of the game's containers: shows its item and asks the game to move it. */
export function ContainerItem({
  item,
  interactionCollectionName: container,
  interactionCollectionIndex: slot,
  ...view
}: ContainerItemProps) {
  // Whether items are held is taken from the cursor's current amount. With 3 in hand, 'select' on
  // slot 2 of container 7 becomes sendGesture('select', true, 7, 2).
  const handle = useFacetCallback(
    ({ amount }) =>
      (gesture: SlotGesture) =>
        sendGesture(gesture, amount !== 0, container, slot),
    [container, slot],
    [useHeldItem()],
  );
  // A click may come without an event and then counts as one without Shift.
  return (
    <SlotView
      {...view}
      image={useFacetMap(({ image = '' }) => image, [], [item])}
      name={useFacetMap(({ name = '' }) => name, [], [item])}
      onClick={(event) => handle(event?.shiftKey ? 'selectWithShift' : 'select')}
      onClickSecondary={() => handle('selectSecondary')}
      onDoubleClick={() => handle('doubleClick')}
    >
      <ItemAmount amount={useFacetMap(({ amount = 0 }) => amount, [], [item])} />
    </SlotView>
  );
}
ContainerItem.Unconnected = SlotView;
ContainerItem.AmountUnconnected = ItemAmount;
ContainerItem.Cursor = ItemCursor;
ContainerItem.CursorUnconnected = ItemCursorView;
ContainerItem.DropOutArea = DropOutArea;
ContainerItem.FixedGridLayout = FixedGrid;
