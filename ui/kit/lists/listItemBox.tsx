import { createContext, type ReactNode } from 'react';
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { ListedItem } from '#primitives/listedItem';
import type { ItemId } from '#primitives/stayWithItem';
import { DeferredMount, ImmediateMount } from '#runtime/facets/deferredMount';
import { joinClassNames } from '#runtime/renderer/classNames';
import './listItemBox.css';

/** Whether the list row around is a tall one. */
export const IsTallContext = createContext(false);

export interface ListItemBoxProps
  extends Pick<
    InteractivePrimitiveProps,
    'narrationText' | 'gamepadAlias' | 'focusGridIndex' | 'innerRef' | 'children'
  > {
  /** Names the item that the row shows, where its buttons command something about it. */
  itemId?: ItemId;
  tall?: boolean;
  small?: boolean;
  /** Lets the focus stop on the whole row. */
  isFocusable?: boolean;
  /** Fills the row at once instead of when the list comes to it. */
  disableDeferredMount?: boolean;
}

interface LookProps {
  className: string;
  classNameFocused: string;
  outline?: ReactNode;
}

/** What the two kinds of list rows have in common. */
export function ListItemBox({
  itemId,
  tall = false,
  small = false,
  isFocusable = false,
  disableDeferredMount = false,
  narrationText = false,
  className,
  outline,
  children,
  ...control
}: ListItemBoxProps & LookProps) {
  const Content = disableDeferredMount ? ImmediateMount : DeferredMount;
  return (
    <IsTallContext value={tall}>
      <ListedItem id={itemId}>
        <InteractivePrimitive.Maybe
          {...control}
          isInteractive={isFocusable}
          narrationText={narrationText}
          className={joinClassNames(
            'list-item',
            tall && 'list-item-tall',
            small && 'list-item-small',
            className,
          )}
        >
          <Content>
            {isFocusable && outline}
            {children}
          </Content>
        </InteractivePrimitive.Maybe>
      </ListedItem>
    </IsTallContext>
  );
}
