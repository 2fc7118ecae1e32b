/*
 * Shows titled sections as a virtual list with one column. The sections are flattened into a
 * single array in which titles and items are both rows, and the grid list recycles its slots over
 * them. As a slot may show a title now and an item later, its row component mounts both forms and
 * displays the one that fits. It also gives the row the narration that tells in which section the
 * player is.
 */
import type { ReactNode, RefObject } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import { useKeptCurrent } from '#runtime/facets/currentValue';
import { type FacetOr, useFacetMap, useFacetMemo, useFacetWrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useDisplayIf, useDisplayUnless } from '#runtime/renderer/display';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRemToPxFacet } from '#runtime/services/scale/guiScale';
import { useTranslation } from '#runtime/services/translation';
import type { ListSection } from './listSection';
import { SectionTitleTag } from './sectionTitleTag';
import { VirtualGridList, type VirtualGridListProps } from './virtualGridList';
import { flattenSections, type SectionRow } from './virtualSections';
import './virtualSectionList.css';

/** Of the first title: nothing stands above it that it would have to keep away from. */
const FIRST_ROW_REM = 4.4;

/**
 * Gets a facet rather than a row, since the same rendered element goes on to show other rows while
 * the list scrolls.
 */
type RenderRow<T> = (row: Facet<SectionRow<T>>) => ReactNode;

interface VirtualSectionListProps<T>
  extends Pick<
    VirtualGridListProps<T>,
    | 'containerSizePixels'
    | 'header'
    | 'footer'
    | 'loading'
    | 'gamepadAlias'
    | 'delegateFocusFromMemory'
    | 'padSpinnerVertically'
    | 'renderTracker'
    | 'isGrid'
    | 'onScroll'
    | 'checkForDynamicScrollArea'
  > {
  data: FacetOr<readonly ListSection<T>[]>;
  /** Called for title rows, too, where it isn't seen. */
  renderItem: RenderRow<T>;
  /** The height of every row but the first. */
  rowSizeInRem: number;
  gridItemHeight?: number;
  gridItemWidth?: number;
  scrollRef?: RefObject<HTMLElement | null>;
}

/** A long list in titled sections, of which only the rows near the visible area exist. */
export function VirtualSectionList<T>({
  data,
  renderItem,
  rowSizeInRem,
  gridItemHeight,
  gridItemWidth,
  scrollRef,
  ...list
}: VirtualSectionListProps<T>) {
  // Worked out anew from the sections when they change. Callers may pass a plain array or a facet,
  // as both are wrapped into a facet first.
  const rows = useFacetMemo(flattenSections<T>, [], [useFacetWrap(data)]);
  // The offset is the difference between the first row and the others: with rows of 7 rem it is
  // 4.4 - 7 = -2.6 rem, which shortens the first title and pulls what follows up by as much.
  return (
    <VirtualGridList
      {...list}
      data={rows}
      columnCount={1}
      rowSizeRem={rowSizeInRem}
      __initialRowOffsetPX={useRemToPxFacet(FIRST_ROW_REM - rowSizeInRem)}
      gridCellHeight={gridItemHeight}
      gridCellWidth={gridItemWidth}
      containerRef={scrollRef}
      renderItem={({ item }) => <VirtualSectionRow row={item} renderItem={renderItem} />}
    />
  );
}

interface VirtualSectionRowProps<T> {
  row: Facet<SectionRow<T>>;
  renderItem: RenderRow<T>;
}

/**
 * The title part takes no focus: for a title row the whole group is disabled, so the gamepad
 * passes from the last item of a section straight to the first of the next.
 */
function VirtualSectionRow<T>({ row, renderItem }: VirtualSectionRowProps<T>) {
  const { t } = useTranslation('SectionList');
  useKeptCurrent(row);
  // Reads the row at the moment of the call, so a slot that has been recycled speaks of the
  // section it shows now.
  const describe = () => {
    const current = row.get();
    // A slot can be without a row, and then there is no section to tell of.
    if (current === NO_VALUE) return '';
    const { sectionTitle, narrationTitle = sectionTitle, sectionIndex, numberOfSections } = current;
    // The index starts at 0 and is spoken from 1: index 2 of 3 sections becomes "Section 3 of 3".
    // The visible title stands in where a section has none for narration.
    const position = t('.groupNarration', [narrationTitle, `${sectionIndex + 1}`, `${numberOfSections}`]);
    return joinNarration([position, current.narrationSuffix]);
  };
  const isHeader = useFacetMap((current) => current.isHeader, [], [row]);
  // An item row has no role of its own, so the tag's role facet gets no value from it while the
  // title is out of sight.
  return (
    <NarrationGroup getText={describe}>
      <FocusGroup disabled={isHeader} hidden={isHeader}>
        <fast-div className="virtual-section-list-title" style={{ display: useDisplayIf(isHeader) }}>
          <SectionTitleTag
            label={useFacetMap(({ sectionTitle }) => sectionTitle, [], [row])}
            role={useFacetMap((current) => (current.isHeader ? current.role : NO_VALUE), [], [row])}
          />
        </fast-div>
        <fast-div className="virtual-section-list-item" style={{ display: useDisplayUnless(isHeader) }}>
          {renderItem(row)}
        </fast-div>
      </FocusGroup>
    </NarrationGroup>
  );
}
