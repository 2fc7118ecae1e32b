/*
 * Lays out the timeline: banners, the pager, the header rows of months and days, and the lanes.
 * useTimelinePages supplies the data of the page being shown, and changePage, handed to the pager,
 * moves to another. In a wide window the first lane is taken out of the list and shown above it,
 * while the others go through a virtual list.
 */
import { useRef } from 'react';
import { Landmark, type LandmarkProps } from '#focus/engine/landmark';
import { VirtualGridList } from '#kit/lists/virtualGridList';
import { UnwrapFacet, With } from '#runtime/facets/components';
import { DeferredMount, DeferredMountProvider } from '#runtime/facets/deferredMount';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { useIsNarrowWindow } from '#runtime/services/scale/breakpoints';
import { TimelineBanners } from './timelineBanners';
import { TimelineHeaderRow } from './timelineHeaderRow';
import { TimelineOptionsModal } from './timelineModals';
import { TimelineOptions } from './timelineOptions';
import { DAY_UNITS } from './timelinePage';
import { TimelinePager } from './timelinePager';
import { useTimelinePages } from './timelinePages';
import { TimelinePlayerRow } from './timelinePlayerRow';
import { TimelineRow } from './timelineRow';
import './timeline.css';

/** Its controls are next to each other for the focus. */
function Area({ children, ...landmark }: Omit<LandmarkProps, 'containerRef'>) {
  // Landmark gets the ref to the very element that holds the children.
  const ref = useRef<HTMLElement>(null);
  return (
    <Landmark {...landmark} containerRef={ref}>
      <fast-div ref={ref} className="timeline-area">
        {children}
      </fast-div>
    </Landmark>
  );
}

/** Shows when the members of a Velkor have played, a lane for each. */
export function Timeline({ correlationId }: { correlationId: string }) {
  const isNarrow = useIsNarrowWindow();
  // The pages, the segments of a lane and its length in minutes all follow from this number; if
  // they disagreed, blocks would stand under the wrong day.
  const daysPerPage = isNarrow ? 5 : 7;
  const { totalPages, currentPage, changePage, months, days, today, firstKnownDay, lanes } =
    useTimelinePages(daysPerPage);
  const options = TimelineOptionsModal.useModal();
  // while the days are read aloud, the way up and down stays on the same day
  const row = { focusControlDisabled: useIsNarrationEnabled() };
  // the player's own lane stays in sight where there is room for it
  const pinnedLanes = isNarrow ? 0 : 1;
  // With no pinned lane, slice(0, 0) is empty and this holds undefined, as it does while there are
  // no lanes.
  const ownLane = useFacetMap((all) => all.slice(0, pinnedLanes)[0], [pinnedLanes], [lanes]);
  // The index counts through the pinned lane and the list together: in a wide window the first
  // lane of the list has place 0 but index 1, so it is darker and has the second colour.
  const lane = (index: number) => ({
    isDarker: index % 2 === 1,
    blockColor: index,
    numberOfSegments: daysPerPage,
    maximumBlockCount: daysPerPage * DAY_UNITS,
    highlightedSegment: today,
    blackenedSegmentBefore: firstKnownDay,
  });
  // Made once and put in one of two places: an area of its own above the header or, in a narrow
  // window, the header's TimelineRow as its member.
  const pager = (
    <TimelinePager
      totalPages={totalPages}
      currentPage={currentPage}
      isNarrow={isNarrow}
      onChange={changePage}
      onInformation={options.show}
    />
  );
  // The useFacetMemo in the list's data must not be put inside a condition: hooks have to run in
  // the same order on each render.
  return (
    <fast-div className={joinClassNames('timeline', isNarrow && 'timeline-narrow')}>
      <TimelineBanners />
      {!isNarrow && <Area delegateFocusFromMemory>{pager}</Area>}
      <TimelineRow member={isNarrow && pager}>
        <Area {...row}>
          <TimelineHeaderRow rowData={months} />
        </Area>
        <Area {...row}>
          <TimelineHeaderRow rowData={days} />
        </Area>
      </TimelineRow>
      <DeferredMountProvider>
        <With data={ownLane}>
          {(own) => (
            <DeferredMount>
              <Area {...row}>
                <TimelinePlayerRow {...lane(0)} playerData={own} />
              </Area>
            </DeferredMount>
          )}
        </With>
        <VirtualGridList
          data={useFacetMemo((all) => all.slice(pinnedLanes), [pinnedLanes], [lanes])}
          columnCount={1}
          floating
          focusControlDisabled
          delegateFocusFromMemory={false}
          renderItem={({ item, index }) => (
            <UnwrapFacet data={index}>
              {(place) => <TimelinePlayerRow {...lane(place + pinnedLanes)} playerData={item} />}
            </UnwrapFacet>
          )}
        />
      </DeferredMountProvider>
      <TimelineOptions correlationId={correlationId} isVisible={options.isVisible} hide={options.hide} />
    </fast-div>
  );
}
