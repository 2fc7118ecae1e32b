/*
 * Cuts a flat list of items into rows of equal length and mounts each cell's content in its turn.
 * Data flows through facets: a cell receives the facet of its whole row, derives from it whether
 * it holds an item, and only then derives the facet of that item for renderItem. A changed item
 * therefore reaches its cell without another call of renderItem.
 */
import { type ComponentType, Fragment, type PropsWithChildren, type ReactNode, type RefObject } from 'react';
import type { ScrollViewProps } from '#primitives/scrollView';
import { Mount } from '#runtime/facets/components';
import { DeferredMount, DeferredMountProvider } from '#runtime/facets/deferredMount';
import { type FacetOr, useFacetMap, useFacetMemo, useFacetWrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import type { DeferredListItem } from './deferredList';
import { cutIntoRows, gridFiller } from './gridRows';
import { ItemBlocks } from './itemBlocks';
import { EmptyMessage, ListRows, ListScrollView } from './listScrollView';
import './deferredGridList.css';

/**
 * The inherited index counts through the whole list: with 3 columns, the cell at rowIndex 1 and
 * columnIndex 2 has index 1 * 3 + 2 = 5.
 */
interface DeferredGridListItem<T> extends DeferredListItem<T> {
  rowIndex: number;
  columnIndex: number;
}

interface DeferredGridListProps<T>
  extends Pick<
    ScrollViewProps,
    | 'loading'
    | 'gamepadAlias'
    | 'focusGridIndex'
    | 'scrollIntoViewAlign'
    | 'scrollIntoViewSpeedFactor'
    | 'renderTracker'
  > {
  data: FacetOr<readonly T[]>;
  columns: number;
  renderItem: (item: DeferredGridListItem<T>) => ReactNode;
  header?: ReactNode;
  footer?: ReactNode;
  /** Stands around all rows. */
  listWrapper?: ComponentType<PropsWithChildren>;
  /**
   * Stands above the first row, where itemSeparatorVertical stands above each later one.
   */
  firstRowSeparatorVertical?: ReactNode;
  itemSeparatorVertical?: ReactNode;
  /**
   * Stands before each cell but the first of a row, also before cells without an item, so that the
   * last row is divided like the others.
   */
  itemSeparatorHorizontal?: ReactNode;
  emptyMessage?: ReactNode;
  innerRef?: RefObject<HTMLElement | null>;
}

/**
 * Both settings come after the spread and so win over the same props from a caller.
 */
export const DeferredGridListScrollView = (props: ScrollViewProps) => (
  <ListScrollView {...props} horizontal={false} delegateFocusFromMemory />
);

/** Items in rows, which are all mounted, a few cells in each frame. */
export function DeferredGridList<T>({
  data,
  columns,
  renderItem,
  header,
  footer,
  listWrapper: ListWrapper = Fragment,
  firstRowSeparatorVertical,
  itemSeparatorVertical,
  itemSeparatorHorizontal,
  emptyMessage,
  ...scrollView
}: DeferredGridListProps<T>) {
  const items = useFacetWrap(data);
  // With 7 items and 3 columns this gives 3 rows, the last with one item and two fillers. No items
  // give no rows. The columns are a dependency, so a new number cuts the rows again.
  const rows = useFacetMemo((all) => cutIntoRows(all, columns), [columns], [items]);
  // Counts items, not cells: 7 in that example, though the rows have 9 cells.
  const listLengthFacet = useFacetMap(({ length }) => length, [], [items]);
  return (
    <DeferredMountProvider>
      <DeferredGridListScrollView {...scrollView}>
        {header}
        <ListRows data={items}>
          <ListWrapper>
            <ItemBlocks array={rows}>
              {(row, rowIndex) => (
                <>
                  {rowIndex === 0 ? firstRowSeparatorVertical : itemSeparatorVertical}
                  <fast-div className="deferred-grid-list-row">
                    {Array.from({ length: columns }, (_, columnIndex) => (
                      <DeferredGridCell
                        // biome-ignore lint/suspicious/noArrayIndexKey: a cell belongs to its column
                        key={columnIndex}
                        row={row}
                        index={rowIndex * columns + columnIndex}
                        rowIndex={rowIndex}
                        columnIndex={columnIndex}
                        listLengthFacet={listLengthFacet}
                        renderItem={renderItem}
                        separator={itemSeparatorHorizontal}
                      />
                    ))}
                  </fast-div>
                </>
              )}
            </ItemBlocks>
          </ListWrapper>
          <EmptyMessage listLength={listLengthFacet}>{emptyMessage}</EmptyMessage>
        </ListRows>
        {footer}
      </DeferredGridListScrollView>
    </DeferredMountProvider>
  );
}

/**
 * The itemFacet is left out because the cell gets the whole row, and FilledCell makes the facet
 * from it.
 */
interface DeferredGridCellProps<T>
  extends Omit<DeferredGridListItem<T>, 'itemFacet'>,
    Pick<DeferredGridListProps<T>, 'renderItem'> {
  row: Facet<readonly (T | typeof gridFiller)[]>;
  separator: ReactNode;
}

/**
 * The separator and the box render at once, and only what is inside waits. Mount then adds or
 * removes the content as the row gains or loses an item here, so renderItem is not called for
 * fillers.
 */
function DeferredGridCell<T>({ separator, ...cell }: DeferredGridCellProps<T>) {
  const { row, columnIndex } = cell;
  const isFilled = useFacetMap((cells) => cells[columnIndex] !== gridFiller, [columnIndex], [row]);
  return (
    <>
      {columnIndex > 0 && separator}
      {/* there from the start: until the others came, the first cells of a row would share its whole width */}
      <fast-div className="deferred-grid-list-cell">
        <DeferredMount>
          <Mount when={isFilled}>
            <FilledCell {...cell} />
          </Mount>
        </DeferredMount>
      </fast-div>
    </>
  );
}

/**
 * A component of its own, so that the item's facet is set up only for cells that hold an item.
 */
function FilledCell<T>({ row, renderItem, ...place }: Omit<DeferredGridCellProps<T>, 'separator'>) {
  const { columnIndex } = place;
  const itemFacet = useFacetMap(
    (cells) => {
      // The row may already have a filler here, or be too short, before this component is
      // unmounted. NO_VALUE keeps both from reaching the caller as an item.
      const item = cells[columnIndex];
      return item === gridFiller || item === undefined ? NO_VALUE : item;
    },
    [columnIndex],
    [row],
  );
  // Called as a plain function, so any hooks in it belong to this component and follow the rules
  // of hooks here.
  return renderItem({ itemFacet, ...place });
}
