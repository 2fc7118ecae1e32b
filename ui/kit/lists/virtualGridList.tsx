/*
 * Shows a long list through a small number of row slots that are moved along as it scrolls.
 * Heights, either given in rem or measured, yield a pitch, from which come the number of slots
 * and, checked on each frame against the scroll position, the first row to show. These values
 * travel as facets to the rows, so scrolling changes places and contents without rendering this
 * component. The same frame loop notes whether the list has just scrolled, which keeps recycled
 * rows from being narrated as news.
 */
import { type ReactNode, type RefObject, useCallback, useMemo, useRef } from 'react';
import { ItemList } from '#primitives/listedItem';
import type { ScrollViewProps } from '#primitives/scrollView';
import type { SpacingSize } from '#primitives/spacing';
import { defaultEqualityCheck, type EqualityCheckFactory } from '#runtime/facets/equality';
import { everyFrame } from '#runtime/facets/frames';
import {
  type FacetOr,
  useFacetEffect,
  useFacetMap,
  useFacetMemo,
  useFacetState,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { NarrateOnTextChangeContext } from '#runtime/services/narration/narration';
import { useObserveElementRect } from '#runtime/services/scale/elementSize';
import { useRemToPxFacet } from '#runtime/services/scale/guiScale';
import { ListRows, ListScrollView } from './listScrollView';
import { clampScroll, countRows, countSlots, findFirstRow, gapsRem } from './rowGeometry';
import { type RenderCell, VirtualRows } from './virtualRows';
import './virtualGridList.css';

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
  overflowCount?: number;
  /** The height of a row. Without it, rows, header and list are measured. */
  rowSizeRem?: number;
  /**
   * Counts only together with rowSizeRem; otherwise the header is measured. The same holds for
   * containerSizePixels.
   */
  headerSizeRem?: number;
  containerSizePixels?: FacetOr<number>;
  spacingSize?: 0 | SpacingSize;
  header?: ReactNode;
  footer?: ReactNode;
  /** In the place of the rows while there are none. */
  emptyMessage?: ReactNode;
  /**
   * Decides whether a cell's item counts as changed when the data does.
   */
  equalityCheck?: EqualityCheckFactory<T>;
  containerRef?: RefObject<HTMLElement | null>;
  /** How much higher than the others the first row is. */
  __initialRowOffsetPX?: Facet<number>;
}

/**
 * The fixed value comes after the props and so wins over one that was passed in.
 */
export const VirtualGridListScrollView = (props: ScrollViewProps) => (
  <ListScrollView {...props} shouldScrollWithAnalog={false} />
);

/**
 * Shared by all lists, so that the default is the same facet on each render and doesn't restart
 * effects or break memos.
 */
const noOffset = createStaticFacet(0);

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
  // A count below 1 would leave rows without cells.
  const columnCount = Math.max(1, givenColumnCount);
  const overflowCount = Math.max(0, givenOverflowCount);
  const isFixed = rowSizeRem !== undefined;

  const [measuredPitch, setMeasuredPitch] = useFacetState(0);
  const [measuredHeader, setMeasuredHeader] = useFacetState(0);
  const [measuredView, setMeasuredView] = useFacetState(0);
  // The pitch is the distance from one row's top to the next, so the gap belongs to it. The hook
  // runs even without a row height, since hooks may not be skipped, and its result is then left
  // unused.
  const fixedPitch = useRemToPxFacet((rowSizeRem ?? 0) + gapsRem[spacingSize]);
  const fixedHeader = useRemToPxFacet(headerSizeRem ?? 0);
  const fixedView = useFacetWrap(containerSizePixels ?? measuredView);
  const pitch = isFixed ? fixedPitch : measuredPitch;
  const headerHeight = isFixed && headerSizeRem !== undefined ? fixedHeader : measuredHeader;
  const viewHeight = isFixed ? fixedView : measuredView;
  useObserveElementRect(scrollRef, ({ height }) => setMeasuredView(height));

  const items = useFacetWrap(data);
  const listLength = useFacetMap(({ length }) => length, [], [items]);
  // Follows the length, not the items: 4 items in 3 columns make 2 rows. A change that keeps the
  // number of rows leaves the geometry below alone.
  const rowCount = useFacetMemo((length) => countRows(length, columnCount), [columnCount], [listLength]);

  // One slot exists from the start, because without it there would be nothing to measure the pitch
  // from.
  const [slotCount, setSlotCount] = useFacetState(1);
  useFacetEffect(
    (view, height, rows) => {
      // While a height is still 0 the old count stays, as no number of slots can be worked out
      // from it.
      if (view > 0 && height > 0) setSlotCount(countSlots(view, height, rows, overflowCount));
    },
    [overflowCount, setSlotCount],
    [viewHeight, pitch, rowCount],
  );

  const [firstRow, setFirstRow] = useFacetState(0);
  const isScrolled = useRef(false);
  // a row that scrolling has brought to the place of another isn't news, but one that new data has put there is
  const isNews = useCallback(() => !isScrolled.current, []);
  // Starts a new frame loop whenever the geometry changes; the returned stop function ends the
  // former one, so that two loops never set the first row from different geometries.
  useFacetEffect(
    (rowPitch, headerPx, offset, rows) => {
      const geometry = {
        pitch: rowPitch,
        headerHeight: headerPx,
        firstRowOffset: offset,
        rowCount: rows,
      };
      // Equal to no number, so the first frame after a change of geometry works out the first row
      // even if the player hasn't scrolled.
      let lastPosition = Number.NaN;
      return everyFrame(() => {
        const element = scrollRef.current;
        // on a screen that is hidden it seems to be at its top, and isn't when the player comes back
        if (!element?.offsetHeight || rowPitch === 0) return;
        const position = clampScroll(element.scrollTop, element.offsetHeight, geometry);
        // Falls back to false on the first frame that finds the list at rest. From then on, a text
        // that changes under the focus is news again.
        isScrolled.current = position !== lastPosition;
        if (!isScrolled.current) return;
        lastPosition = position;
        setFirstRow(findFirstRow(position, geometry, overflowCount));
      });
    },
    [scrollRef, overflowCount, setFirstRow],
    [pitch, headerHeight, firstRowOffset, rowCount],
  );

  // The slots are memoized, so this object must stay the same between renders. It holds facets
  // rather than their values, and a new first row therefore doesn't replace it.
  const rows = useMemo(
    () => ({ slotCount, firstRow, rowCount, pitch, firstRowOffset, isFixed, setMeasuredPitch }),
    [slotCount, firstRow, rowCount, pitch, firstRowOffset, isFixed, setMeasuredPitch],
  );
  // Unlike the rows object, this one is replaced when a caller passes a new renderItem function,
  // and then the slots render again.
  const cells = useMemo(
    () => ({ items, listLength, columnCount, spacingSize, equalityCheck, renderItem }),
    [items, listLength, columnCount, spacingSize, equalityCheck, renderItem],
  );
  return (
    <NarrateOnTextChangeContext value={isNews}>
      <VirtualGridListScrollView
        {...scrollView}
        delegateFocusFromMemory={delegateFocusFromMemory}
        innerRef={scrollRef}
      >
        {header && <MeasuredBox onHeight={setMeasuredHeader}>{header}</MeasuredBox>}
        <ListRows data={items}>
          <ItemList>
            <VirtualRows rows={rows} cells={cells} emptyMessage={emptyMessage} />
          </ItemList>
        </ListRows>
        {footer || <fast-div className="virtual-grid-list-end" />}
      </VirtualGridListScrollView>
    </NarrateOnTextChangeContext>
  );
}

/**
 * Reports the height of the header, by which the rows start further down in the scroll area.
 */
function MeasuredBox({ onHeight, children }: { onHeight: (height: number) => void; children: ReactNode }) {
  const ref = useRef<HTMLElement>(null);
  useObserveElementRect(ref, ({ height }) => onHeight(height));
  return (
    <fast-div ref={ref} className="virtual-grid-list-header">
      {children}
    </fast-div>
  );
}
