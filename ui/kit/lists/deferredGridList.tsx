import { type ComponentType, Fragment, type PropsWithChildren, type ReactNode, type RefObject } from 'react';
import type { ScrollViewProps } from '../../focus/controls/scrollView';
import { Map, Mount } from '../../runtime/facets/components';
import { DeferredMount, DeferredMountProvider, useIsPaused } from '../../runtime/facets/deferredMount';
import { type FacetOr, useFacetMap, useFacetMemo, useFacetWrap } from '../../runtime/facets/hooks';
import { type Facet, NO_VALUE } from '../../runtime/facets/values';
import type { DeferredListItem } from './deferredList';
import { cutIntoRows, gridFiller } from './gridRows';
import { ListScrollView, SpinnerEnd } from './listScrollView';
import './deferredGridList.css';

export interface DeferredGridListItem<T> extends DeferredListItem<T> {
  rowIndex: number;
  columnIndex: number;
}

interface GridProps<T> {
  data: FacetOr<readonly T[]>;
  columns: number;
  renderItem: (item: DeferredGridListItem<T>) => ReactNode;
  /** Stands around all rows. */
  listWrapper?: ComponentType<PropsWithChildren> | undefined;
  firstRowSeparatorVertical?: ReactNode;
  itemSeparatorVertical?: ReactNode;
  itemSeparatorHorizontal?: ReactNode;
  emptyMessage?: ReactNode;
}

export interface DeferredGridListProps<T>
  extends GridProps<T>,
    Pick<
      ScrollViewProps,
      | 'loading'
      | 'gamepadAlias'
      | 'focusGridIndex'
      | 'scrollIntoViewAlign'
      | 'scrollIntoViewSpeedFactor'
      | 'renderTracker'
    > {
  header?: ReactNode;
  footer?: ReactNode;
  innerRef?: RefObject<HTMLElement | null> | undefined;
}

export const DeferredGridListScrollView = (props: ScrollViewProps) => (
  <ListScrollView {...props} horizontal={false} delegateFocusFromMemory />
);

/** Items in rows, which are all mounted, a few cells in each frame. */
export function DeferredGridList<T>({
  header,
  footer,
  innerRef,
  loading,
  gamepadAlias,
  focusGridIndex,
  scrollIntoViewAlign,
  scrollIntoViewSpeedFactor,
  renderTracker,
  ...grid
}: DeferredGridListProps<T>) {
  return (
    <DeferredMountProvider>
      <DeferredGridListScrollView
        loading={loading}
        gamepadAlias={gamepadAlias}
        focusGridIndex={focusGridIndex}
        scrollIntoViewAlign={scrollIntoViewAlign}
        scrollIntoViewSpeedFactor={scrollIntoViewSpeedFactor}
        renderTracker={renderTracker}
        innerRef={innerRef}
      >
        {header}
        <GridRows {...grid} />
        {footer}
      </DeferredGridListScrollView>
    </DeferredMountProvider>
  );
}

function GridRows<T>({
  data,
  columns,
  renderItem,
  listWrapper: ListWrapper = Fragment,
  firstRowSeparatorVertical,
  itemSeparatorVertical,
  itemSeparatorHorizontal,
  emptyMessage,
}: GridProps<T>) {
  const items = useFacetWrap(data);
  const rows = useFacetMemo((all) => cutIntoRows(all, columns), [columns], [items]);
  const listLengthFacet = useFacetMap(({ length }) => length, [], [items]);
  const isEmpty = useFacetMap((length) => length === 0, [], [listLengthFacet]);
  const isPaused = useIsPaused();
  return (
    <>
      <ListWrapper>
        {!isPaused && (
          <Map array={rows}>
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
          </Map>
        )}
      </ListWrapper>
      {!isPaused && (
        <>
          <Mount when={isEmpty}>
            <DeferredMount>{emptyMessage}</DeferredMount>
          </Mount>
          <SpinnerEnd data={items} />
        </>
      )}
    </>
  );
}

interface DeferredGridCellProps<T>
  extends Omit<DeferredGridListItem<T>, 'itemFacet'>,
    Pick<GridProps<T>, 'renderItem'> {
  row: Facet<readonly (T | typeof gridFiller)[]>;
  separator: ReactNode;
}

function DeferredGridCell<T>({ separator, ...cell }: DeferredGridCellProps<T>) {
  const { row, columnIndex } = cell;
  const isFilled = useFacetMap((cells) => cells[columnIndex] !== gridFiller, [columnIndex], [row]);
  return (
    <DeferredMount>
      {columnIndex > 0 && separator}
      <fast-div className="deferred-grid-list-cell">
        <Mount when={isFilled}>
          <FilledCell {...cell} />
        </Mount>
      </fast-div>
    </DeferredMount>
  );
}

function FilledCell<T>({ row, renderItem, ...place }: Omit<DeferredGridCellProps<T>, 'separator'>) {
  const { columnIndex } = place;
  const itemFacet = useFacetMap(
    (cells) => {
      const item = cells[columnIndex];
      return item === gridFiller || item === undefined ? NO_VALUE : item;
    },
    [columnIndex],
    [row],
  );
  return renderItem({ itemFacet, ...place });
}
