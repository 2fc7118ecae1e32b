/*
 * Supplies the contexts and the layout pieces that a side menu is put together from. ItemList
 * publishes the number of items once and the index around each item, and a row inside reads both
 * to say its place. The other pieces mostly put class names on elements; the compact flag that
 * SideMenu provides adds a further class to Item and ItemRow. The contexts live here, below both
 * SideMenu and its rows, because otherwise those two modules would have to import each other.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { Text, type TextProps } from '#primitives/text';
import { Map } from '#runtime/facets/components';
import { createFacetContext, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import type { RoleName } from '#theme/tokens/vocabulary';
import { BevelDivider } from '../layout/bevelDivider';
import './sideMenuParts.css';

/** Whether the menu saves room at its sides. */
export const CompactContext = createContext(false);
export const ItemIndexContext = createContext(0);
/**
 * A facet, unlike the index, so a changed length can reach the rows without rendering them again.
 * A row outside an ItemList falls back to 0 for both.
 */
export const ItemCountContext = createFacetContext(0);

interface PartProps {
  children?: ReactNode;
}

/** Anything but a choice, such as a button. */
const Item = ({ children }: PartProps) => (
  <fast-div
    className={joinClassNames('side-menu-item', useContext(CompactContext) && 'side-menu-item-compact')}
  >
    {children}
  </fast-div>
);

interface SideMenuItemListProps<T> {
  items: Facet<readonly T[]>;
  renderItem: (item: { item: Facet<T>; index: number }) => ReactNode;
}

/** Choices that know their place among each other. */
const ItemList = <T,>({ items, renderItem }: SideMenuItemListProps<T>) => (
  <ItemCountContext value={useFacetMap(({ length }) => length, [], [items])}>
    <Map array={items}>
      {(item, index) => <ItemIndexContext value={index}>{renderItem({ item, index })}</ItemIndexContext>}
    </Map>
  </ItemCountContext>
);

interface SideMenuItemRowProps extends PartProps {
  /** Leaves more room above and below. */
  isTall?: boolean;
}

/** A picture with texts beside it, which a compact menu shows below the picture where they would have no room. */
function ItemRow({ children, isTall = false }: SideMenuItemRowProps) {
  // Matters just for tall rows, which get the 'tallest' class on desktop and 'tall' elsewhere.
  const isDesktop = useBreakpoint() === 'desktop';
  return (
    <fast-div
      className={joinClassNames(
        'side-menu-item-row',
        useContext(CompactContext) && 'side-menu-item-row-compact',
        isTall && (isDesktop ? 'side-menu-item-row-tallest' : 'side-menu-item-row-tall'),
      )}
    >
      {children}
    </fast-div>
  );
}

interface SideMenuItemMainProps extends PartProps {
  beside?: ReactNode;
}

function ItemMain({ children, beside }: SideMenuItemMainProps) {
  const texts = <fast-div className="side-menu-item-main">{children}</fast-div>;
  // Null still gets the wrapper, since the check is for undefined; a caller with nothing beside
  // the texts should leave the prop out.
  return beside === undefined ? (
    texts
  ) : (
    <fast-div className="side-menu-item-body">
      {texts}
      {beside}
    </fast-div>
  );
}

interface SideMenuItemCellProps extends PartProps {
  margin?: 'end' | 'start';
}

/**
 * The margin becomes part of the class name, 'start' giving side-menu-item-cell-start, so a new
 * value needs a matching rule in the stylesheet.
 */
const ItemCell = ({ children, margin = 'end' }: SideMenuItemCellProps) => (
  <fast-div className={`side-menu-item-cell side-menu-item-cell-${margin}`}>{children}</fast-div>
);

interface SideMenuDividerProps {
  label: TextProps['children'];
  role?: RoleName;
}

/** Begins a group of items. */
const Divider = ({ label, role = 'inherit' }: SideMenuDividerProps) => (
  <>
    <fast-div className="side-menu-divider">
      <Text type="captionShort" variant="dimmer" role={role}>
        {label}
      </Text>
    </fast-div>
    <BevelDivider role={role} />
  </>
);

export const sideMenuParts = { Item, ItemList, ItemRow, ItemMain, ItemCell, Divider };
