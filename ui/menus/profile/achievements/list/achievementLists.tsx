/*
 * Lists achievements as rows that open their pages, either in sections or as one plain column.
 * Both lists sit in the same kind of area, which gives the narration, the focus landmark and a
 * paint marker, and both take their loading state from the same selector. The caller provides the
 * data as a facet, with the aliases and the message for an empty list. Focus goes from the area to
 * the list by contentAlias, which each list also takes as its own alias.
 */
import { type ReactNode, useRef } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Landmark } from '#focus/engine/landmark';
import type { ListSection } from '#kit/lists/listSection';
import { VirtualGridList } from '#kit/lists/virtualGridList';
import { VirtualSectionList } from '#kit/lists/virtualSectionList';
import type { SectionRow } from '#kit/lists/virtualSections';
import { Spacing } from '#primitives/spacing';
import type { Achievement } from '#runtime/catalogue/progress';
import { achievementsLoadedSelector } from '#runtime/catalogue/selectors';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { AchievementDetailListItem } from './achievementDetailListItem';
import './achievementLists.css';

/**
 * Both virtual lists take this as their row size, so a change to the height of a row has to be
 * made here too.
 */
const ROW_REM = 7;

const useIsLoading = () =>
  useFacetMap((isLoaded) => !isLoaded, [], [useSharedFacet(achievementsLoadedSelector)]);

interface ListProps {
  /** What the list says of itself. */
  narration: string;
  /** Of the area that it fills. */
  alias: string;
  contentAlias: string;
  emptyMessage?: ReactNode;
}

interface ListAreaProps extends Omit<ListProps, 'emptyMessage'> {
  children: ReactNode;
}

function ListArea({ narration, alias, contentAlias, children }: ListAreaProps) {
  const ref = useRef<HTMLElement>(null);
  return (
    <NarrationGroup text={narration}>
      <Landmark containerRef={ref} alias={alias} delegateFocusByAlias={contentAlias}>
        <fast-div ref={ref} className="achievement-list">
          {children}
        </fast-div>
      </Landmark>
      <PaintMarker type="contentful" renderingCompleted />
    </NarrationGroup>
  );
}

const footer = <InputLegend.Space extraSpace={<Spacing size={2} />} />;
const trackRows = () => <PaintMarker type="meaningful" renderingCompleted />;

interface AchievementSectionListProps extends ListProps {
  data: Facet<readonly ListSection<Achievement>[]>;
  header?: ReactNode;
}

export function AchievementSectionList({ data, header, emptyMessage, ...area }: AchievementSectionListProps) {
  const isLoading = useIsLoading();
  // Nothing counts as empty while loading. After that, all sections must be without rows: lengths
  // of 0, 0 and 3 are not empty, but no sections at all are, since every is true for an empty
  // array.
  const isEmpty = useFacetMap(
    (sections, loads) => !loads && sections.every((section) => section.data.length === 0),
    [],
    [data, isLoading],
  );
  // Without an emptyMessage the list stays mounted even when it is empty.
  const showsMessage = useFacetMap((is) => is && emptyMessage !== undefined, [emptyMessage], [isEmpty]);
  // The two mounts test the same facet for opposite values, so the message and the list take turns
  // and are not up together.
  return (
    <ListArea {...area}>
      <Mount when={showsMessage}>{emptyMessage}</Mount>
      <Mount when={showsMessage} condition={false}>
        <VirtualSectionList
          data={data}
          rowSizeInRem={ROW_REM}
          gamepadAlias={area.contentAlias}
          delegateFocusFromMemory
          loading={isLoading}
          padSpinnerVertically
          header={header}
          footer={footer}
          renderTracker={trackRows}
          renderItem={(row) => <AchievementSectionListItem row={row} />}
        />
      </Mount>
    </ListArea>
  );
}

/**
 * Header rows have no achievement, so item gets NO_VALUE and index 0. For other rows the place is
 * counted within the section: localIndex 2 in a section of 5 is read out as 3 of 5.
 */
const AchievementSectionListItem = ({ row }: { row: Facet<SectionRow<Achievement>> }) => (
  <AchievementDetailListItem
    item={useFacetMap((current) => (current.isHeader ? NO_VALUE : current.data), [], [row])}
    index={useFacetMap((current) => (current.isHeader ? 0 : current.localIndex), [], [row])}
    listLength={useFacetMap(({ sectionLength }) => sectionLength, [], [row])}
  />
);

interface AchievementGridListProps extends ListProps {
  data: Facet<readonly Achievement[]>;
}

/**
 * Hands the empty message to the virtual list as a prop, where the sectioned list swaps it in by
 * itself.
 */
export const AchievementGridList = ({ data, emptyMessage, ...area }: AchievementGridListProps) => {
  const isLoading = useIsLoading();
  return (
    <ListArea {...area}>
      <VirtualGridList
        data={data}
        columnCount={1}
        rowSizeRem={ROW_REM}
        headerSizeRem={0.8}
        gamepadAlias={area.contentAlias}
        delegateFocusFromMemory
        loading={isLoading}
        header={<Spacing size={2} />}
        footer={footer}
        emptyMessage={emptyMessage}
        renderTracker={trackRows}
        renderItem={({ item, index, listLength }) => (
          <AchievementDetailListItem item={item} index={index} listLength={listLength} />
        )}
      />
    </ListArea>
  );
};
