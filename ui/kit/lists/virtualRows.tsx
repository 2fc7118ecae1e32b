/*
 * Renders the rows of a virtual list as a fixed set of slots, placed by their top inside a box as
 * high as the whole list. When the first row moves, a slot gets another row number, and its
 * position, cell indexes and items follow through facets while its elements stay mounted. React
 * renders again when the number of slots changes or the list turns empty or filled. Slots without
 * a row and cells without an item stay in the document but are hidden and closed to the focus.
 */
import { memo, type ReactNode, useRef } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import { Spacing, type SpacingSize } from '#primitives/spacing';
import { DeferredMountProvider, MountInTurn } from '#runtime/facets/deferredMount';
import type { EqualityCheckFactory } from '#runtime/facets/equality';
import { useFacetMap, useFacetMemo, useFacetUnwrap } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet, NO_VALUE } from '#runtime/facets/values';
import { useDisplayUnless } from '#runtime/renderer/display';
import { useObserveElementRect } from '#runtime/services/scale/elementSize';
import { gapsRem, rowOfSlot, rowsHeight, rowTop } from './rowGeometry';
import './virtualRows.css';

const yes = createStaticFacet(true);
const no = createStaticFacet(false);

/** One cell; its facets follow the place in the list that it shows at the moment. */
export interface VirtualCell<T> {
  /** Without value while the cell has no item. */
  item: Facet<T>;
  index: Facet<number>;
  rowIndex: Facet<number>;
  columnIndex: number;
  isHidden: Facet<boolean>;
  listLength: Facet<number>;
}

export type RenderCell<T> = (cell: VirtualCell<T>) => ReactNode;

/**
 * What all slots share. The parent keeps the object stable, and changes arrive through the facets
 * in it.
 */
interface RowState {
  slotCount: Facet<number>;
  firstRow: Facet<number>;
  rowCount: Facet<number>;
  pitch: Facet<number>;
  firstRowOffset: Facet<number>;
  isFixed: boolean;
  setMeasuredPitch(height: number): void;
}

interface CellState<T> {
  items: Facet<readonly T[]>;
  listLength: Facet<number>;
  columnCount: number;
  spacingSize: 0 | SpacingSize;
  equalityCheck: EqualityCheckFactory<T>;
  renderItem: RenderCell<T>;
}

interface RowsProps<T> {
  rows: RowState;
  cells: CellState<T>;
}

/** The rows that exist, which take turns at showing those of the list. */
export function VirtualRows<T>({ rows, cells, emptyMessage }: RowsProps<T> & { emptyMessage: ReactNode }) {
  const { slotCount, rowCount, pitch, firstRowOffset } = rows;
  // Reduced to a yes or no before it is unwrapped, so a list that grows from 30 rows to 31 causes
  // no render here.
  const hasRows = useFacetUnwrap(useFacetMap((count) => count > 0, [], [rowCount]));
  const shownSlots = useFacetUnwrap(slotCount) as number;
  // The height of all rows, not just the existing ones, so that the scroll bar fits the whole
  // list.
  const heightPX = useFacetMap(
    (count, rowPitch, offset) => rowsHeight({ rowCount: count, pitch: rowPitch, firstRowOffset: offset }),
    [],
    [rowCount, pitch, firstRowOffset],
  );
  // It isn't known yet whether there are rows, and the empty message would flash up for nothing.
  if (hasRows === NO_VALUE) return null;
  if (!hasRows) return emptyMessage;
  // Each cell has the gap as its bottom margin, the last row's too. The negative margin of the box
  // takes that one back.
  return (
    <fast-div
      className="virtual-grid-list-rows"
      style={{ heightPX, marginBottom: `-${gapsRem[cells.spacingSize]}rem` }}
    >
      <DeferredMountProvider>
        {Array.from({ length: shownSlots }, (_, slot) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a slot stays while the rows pass through it
          <Slot key={slot} slot={slot} rows={rows} cells={cells} />
        ))}
      </DeferredMountProvider>
    </fast-div>
  );
}

/**
 * memo() loses the type parameter, which the cast at the end restores.
 */
const Slot = memo(function Slot<T>({ slot, rows, cells }: RowsProps<T> & { slot: number }) {
  const { slotCount, firstRow, rowCount, pitch, firstRowOffset, isFixed, setMeasuredPitch } = rows;
  const row = useFacetMemo((count, first) => rowOfSlot(slot, count, first), [slot], [slotCount, firstRow]);
  // The row can lie beyond either end: in a list of 4 rows, -1 and 4 are both absent. Such a slot
  // isn't displayed, but stays mounted for later.
  const isAbsent = useFacetMemo((current, count) => current < 0 || current >= count, [], [row, rowCount]);

  const ref = useRef<HTMLElement>(null);
  // the first slot is the measure of all
  useObserveElementRect(ref, ({ height }) => setMeasuredPitch(height), isFixed || slot > 0 ? yes : no);
  const topPX = useFacetMap(rowTop, [], [row, pitch, firstRowOffset]);
  // Only row 0 differs in height. With a pitch of 7 rem and an offset of -2.6 rem it is 4.4 rem
  // high.
  const heightPX = useFacetMap(
    (current, height, offset) => (current === 0 ? height + offset : height),
    [],
    [row, pitch, firstRowOffset],
  );
  // The height is set only if it was given. A measured row must keep its natural height, or it
  // would be measuring its own result.
  return (
    <fast-div
      ref={ref}
      className="virtual-grid-list-row"
      style={{ topPX, display: useDisplayUnless(isAbsent), ...(isFixed && { heightPX }) }}
    >
      <MountInTurn isFirst={slot === 0}>
        {Array.from({ length: cells.columnCount }, (_, column) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a cell belongs to its column
          <Cell key={column} column={column} row={row} cells={cells} />
        ))}
      </MountInTurn>
    </fast-div>
  );
}) as <T>(props: RowsProps<T> & { slot: number }) => ReactNode;

interface CellProps<T> {
  column: number;
  row: Facet<number>;
  cells: CellState<T>;
}

function Cell<T>({ column, row, cells }: CellProps<T>) {
  const { items, listLength, columnCount, spacingSize, equalityCheck, renderItem } = cells;
  // Items run from left to right, then down: with 3 columns, row 33 and column 0 show item 99.
  const index = useFacetMap((current) => current * columnCount + column, [columnCount, column], [row]);
  const item = useFacetMap((all, place) => all[place] ?? NO_VALUE, [], [items, index], equalityCheck);
  const isHidden = useFacetMap((all, place) => all[place] === undefined, [], [items, index]);
  // An invisible cell keeps its room, unlike one that isn't displayed, so the items of a
  // half-filled last row stay in their columns.
  const visibility = useFacetMap((isGone) => (isGone ? 'hidden' : ''), [], [isHidden]);
  return (
    <>
      {column > 0 && spacingSize > 0 && <Spacing size={spacingSize as SpacingSize} />}
      <fast-div
        className="virtual-grid-list-cell"
        style={{ marginBottom: `${gapsRem[spacingSize]}rem`, visibility }}
      >
        <FocusGroup disabled={isHidden} hidden={isHidden}>
          {renderItem({ item, index, rowIndex: row, columnIndex: column, isHidden, listLength })}
        </FocusGroup>
      </fast-div>
    </>
  );
}
