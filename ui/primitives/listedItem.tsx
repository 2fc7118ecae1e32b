import { createContext, type PropsWithChildren, type ReactNode, useContext, useId, useRef } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import { currentValue, useKeptCurrent } from '#runtime/facets/currentValue';
import { type ItemId, ItemListContext, StayWithItem } from './stayWithItem';

const ItemIdContext = createContext<ItemId>(undefined);

/** Names what a place in a list shows, where something about it can be commanded. The focus stays with the item. */
export function ListedItem({ id, children }: { id: ItemId; children?: ReactNode }) {
  useKeptCurrent(id);
  if (id === undefined) return children;
  return (
    <ItemIdContext value={id}>
      <FocusGroup keepsFocus>
        <StayWithItem id={id} />
        {children}
      </FocusGroup>
    </ItemIdContext>
  );
}

/** Sets a list apart from others: a player doesn't follow an item into another one, such as a friend who was invited before. */
export const ItemList = ({ children }: PropsWithChildren) => (
  <ItemListContext value={useId()}>{children}</ItemListContext>
);

/**
 * A list may put another item into a place while the player presses there. The click, or the next press of a quick
 * series, was for the item before.
 */
export function useItemClicks() {
  const id = useContext(ItemIdContext);
  const pressed = useRef<unknown>(undefined);
  const clicked = useRef<unknown>(undefined);
  const selected = useRef<unknown>(undefined);
  return {
    beginClick() {
      pressed.current = currentValue(id);
    },
    isForItem({ detail: clicksInARow }: MouseEvent): boolean {
      const meant = clicksInARow > 1 ? clicked.current : pressed.current;
      clicked.current = pressed.current;
      return clicksInARow === 0 || meant === currentValue(id);
    },
    /** The same for a key or gamepad button, which make a series while the control still looks pressed. */
    isSelectForItem(isInSeries: boolean): boolean {
      const current = currentValue(id);
      if (isInSeries && selected.current !== current) return false;
      selected.current = current;
      return true;
    },
  };
}
