import { memo, type ReactNode, type RefObject, useMemo, useRef } from 'react';
import type { ScrollViewProps } from '../../focus/controls/scrollView';
import { Spacing, type SpacingSize } from '../../focus/controls/spacing';
import { FocusGroup } from '../../focus/focusGroup';
import { useIsPaused } from '../../runtime/facets/deferredMount';
import { defaultEqualityCheck, type EqualityCheckFactory } from '../../runtime/facets/equality';
import { everyFrame } from '../../runtime/facets/frames';
import {
  type FacetOr,
  useFacetEffect,
  useFacetMap,
  useFacetMemo,
  useFacetState,
  useFacetUnwrap,
  useFacetWrap,
} from '../../runtime/facets/hooks';
import { createStaticFacet, type Facet, NO_VALUE } from '../../runtime/facets/values';
import { useObserveElementRect } from '../../runtime/services/elementSize';
import { useRemToPxFacet } from '../../runtime/services/guiScale';
import { NarrateOnTextChangeContext } from '../../runtime/services/narration';
import { ListScrollView, SpinnerEnd } from './listScrollView';
import {
  clampScroll,
  countRows,
  countSlots,
  findFirstRow,
  gapsRem,
  rowOfSlot,
  rowsHeight,
  rowTop,
} from './virtualRows';
import './virtualGridList.css';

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

type RenderCell<T> = (cell: VirtualCell<T>) => ReactNode;

export interface VirtualGridListProps<T>
  extends Omit<
    ScrollViewProps,
    'children' | 'innerRef' | 'alwaysVisibleChildren' | 'horizontal' | 'shouldScrollWithAnalog'
  > {
  data: FacetOr<readonly T[]>;
  /** Called once for each cell that is kept, not for each item. */
  renderItem: RenderCell<T>;
  columnCount: number;
  /** Rows that are kept beyond each end of the visible area. */
  overflowCount?: number | undefined;
  /** The height of a row. Without it, rows, header and list are measured. */
  rowSizeRem?: number | undefined;
  headerSizeRem?: number | undefined;
  containerSizePixels?: FacetOr<number> | undefined;
  spacingSize?: 0 | SpacingSize | undefined;
  header?: ReactNode;
  footer?: ReactNode;
  /** In the place of the rows while there are none. */
  emptyMessage?: ReactNode;
  equalityCheck?: EqualityCheckFactory<T> | undefined;
  containerRef?: RefObject<HTMLElement | null> | undefined;
  /** How much higher than the others the first row is. */
  __initialRowOffsetPX?: Facet<number> | undefined;
}

export const VirtualGridListScrollView = (props: ScrollViewProps) => (
  <ListScrollView {...props} shouldScrollWithAnalog={false} />
);

const noOffset = createStaticFacet(0);
const yes = createStaticFacet(true);
const no = createStaticFacet(false);

/** A long list of equally high rows, of which only those near the visible area exist. */
export function VirtualGridList<T>({
  data,
  renderItem,
  columnCount: givenColumnCount,
  overflowCount: givenOverflowCount = 3,
  rowSizeRem,
  headerSizeRem,
  containerSizePixels,
  spacingSize = 0,
  header,
  footer,
  emptyMessage,
  equalityCheck = defaultEqualityCheck,
  containerRef,
  __initialRowOffsetPX: firstRowOffset = noOffset,
  delegateFocusFromMemory = true,
  ...scrollView
}: VirtualGridListProps<T>) {
  const ownRef = useRef<HTMLElement>(null);
  const scrollRef = containerRef ?? ownRef;
  const columnCount = Math.max(1, givenColumnCount);
  const overflowCount = Math.max(0, givenOverflowCount);
  const isFixed = rowSizeRem !== undefined;

  const [measuredPitch, setMeasuredPitch] = useFacetState(0);
  const [measuredHeader, setMeasuredHeader] = useFacetState(0);
  const [measuredView, setMeasuredView] = useFacetState(0);
  const fixedPitch = useRemToPxFacet((rowSizeRem ?? 0) + gapsRem[spacingSize]);
  const fixedHeader = useRemToPxFacet(headerSizeRem ?? 0);
  const fixedView = useFacetWrap(containerSizePixels ?? measuredView);
  const pitch = isFixed ? fixedPitch : measuredPitch;
  const headerHeight = isFixed && headerSizeRem !== undefined ? fixedHeader : measuredHeader;
  const viewHeight = isFixed ? fixedView : measuredView;
  useObserveElementRect(scrollRef, ({ height }) => setMeasuredView(height));

  const items = useFacetWrap(data);
  const listLength = useFacetMap(({ length }) => length, [], [items]);
  const rowCount = useFacetMemo((length) => countRows(length, columnCount), [columnCount], [listLength]);

  const [slotCount, setSlotCount] = useFacetState(1);
  useFacetEffect(
    (view, height, rows) => {
      if (view > 0 && height > 0) setSlotCount(countSlots(view, height, rows, overflowCount));
    },
    [overflowCount, setSlotCount],
    [viewHeight, pitch, rowCount],
  );

  const [firstRow, setFirstRow] = useFacetState(0);
  useFacetEffect(
    (rowPitch, headerPx, offset, rows) => {
      const geometry = {
        pitch: rowPitch,
        headerHeight: headerPx,
        firstRowOffset: offset,
        rowCount: rows,
      };
      let lastPosition = Number.NaN;
      return everyFrame(() => {
        const element = scrollRef.current;
        if (!element || rowPitch === 0) return;
        const position = clampScroll(element.scrollTop, element.offsetHeight, geometry);
        if (position === lastPosition) return;
        lastPosition = position;
        setFirstRow(findFirstRow(position, geometry, overflowCount));
      });
    },
    [scrollRef, overflowCount, setFirstRow],
    [pitch, headerHeight, firstRowOffset, rowCount],
  );

  const rows = useMemo(
    () => ({ slotCount, firstRow, rowCount, pitch, firstRowOffset, isFixed, setMeasuredPitch }),
    [slotCount, firstRow, rowCount, pitch, firstRowOffset, isFixed, setMeasuredPitch],
  );
  const cells = useMemo(
    () => ({ items, listLength, columnCount, spacingSize, equalityCheck, renderItem }),
    [items, listLength, columnCount, spacingSize, equalityCheck, renderItem],
  );
  return (
    // a row's texts change whenever it shows another item
    <NarrateOnTextChangeContext value={false}>
      <VirtualGridListScrollView
        {...scrollView}
        delegateFocusFromMemory={delegateFocusFromMemory}
        innerRef={scrollRef}
      >
        {header && <MeasuredBox onHeight={setMeasuredHeader}>{header}</MeasuredBox>}
        {!useIsPaused() && (
          <>
            <Rows rows={rows} cells={cells} emptyMessage={emptyMessage} />
            <SpinnerEnd data={items} />
          </>
        )}
        {footer}
      </VirtualGridListScrollView>
    </NarrateOnTextChangeContext>
  );
}

function MeasuredBox({ onHeight, children }: { onHeight: (height: number) => void; children: ReactNode }) {
  const ref = useRef<HTMLElement>(null);
  useObserveElementRect(ref, ({ height }) => onHeight(height));
  return (
    <fast-div ref={ref} className="virtual-grid-list-header">
      {children}
    </fast-div>
  );
}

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

function Rows<T>({ rows, cells, emptyMessage }: RowsProps<T> & { emptyMessage: ReactNode }) {
  const { slotCount, rowCount, pitch, firstRowOffset } = rows;
  const hasRows = useFacetUnwrap(useFacetMap((count) => count > 0, [], [rowCount]));
  const shownSlots = useFacetUnwrap(slotCount) as number;
  const heightPX = useFacetMap(
    (count, rowPitch, offset) => rowsHeight({ rowCount: count, pitch: rowPitch, firstRowOffset: offset }),
    [],
    [rowCount, pitch, firstRowOffset],
  );
  if (hasRows === NO_VALUE) return null;
  if (!hasRows) return emptyMessage;
  return (
    <fast-div
      className="virtual-grid-list-rows"
      style={{ heightPX, marginBottom: `-${gapsRem[cells.spacingSize]}rem` }}
    >
      {Array.from({ length: shownSlots }, (_, slot) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a slot stays while the rows pass through it
        <Slot key={slot} slot={slot} rows={rows} cells={cells} />
      ))}
    </fast-div>
  );
}

const Slot = memo(function Slot<T>({ slot, rows, cells }: RowsProps<T> & { slot: number }) {
  const { slotCount, firstRow, rowCount, pitch, firstRowOffset, isFixed, setMeasuredPitch } = rows;
  const row = useFacetMemo((count, first) => rowOfSlot(slot, count, first), [slot], [slotCount, firstRow]);
  const isAbsent = useFacetMemo((current, count) => current < 0 || current >= count, [], [row, rowCount]);

  const ref = useRef<HTMLElement>(null);
  // the first slot is the measure of all
  useObserveElementRect(ref, ({ height }) => setMeasuredPitch(height), isFixed || slot > 0 ? yes : no);
  const topPX = useFacetMap(rowTop, [], [row, pitch, firstRowOffset]);
  const heightPX = useFacetMap(
    (current, height, offset) => (current === 0 ? height + offset : height),
    [],
    [row, pitch, firstRowOffset],
  );
  const display = useFacetMap((isGone) => (isGone ? 'none' : ''), [], [isAbsent]);
  return (
    <fast-div
      ref={ref}
      className="virtual-grid-list-row"
      style={{ topPX, display, ...(isFixed && { heightPX }) }}
    >
      {Array.from({ length: cells.columnCount }, (_, column) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a cell belongs to its column
        <Cell key={column} column={column} row={row} cells={cells} />
      ))}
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
  const index = useFacetMap((current) => current * columnCount + column, [columnCount, column], [row]);
  const item = useFacetMap((all, place) => all[place] ?? NO_VALUE, [], [items, index], equalityCheck);
  const isHidden = useFacetMap((all, place) => all[place] === undefined, [], [items, index]);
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
