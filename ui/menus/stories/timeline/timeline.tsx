import { type ReactNode, useRef } from 'react';
import { Landmark, type LandmarkProps } from '../../../focus/engine/landmark';
import { ItemBlocks } from '../../../kit/lists/itemBlocks';
import { Banner } from '../../../kit/messages/banner/banner';
import { ScrollView } from '../../../primitives/scrollView';
import { Spacing } from '../../../primitives/spacing';
import { FetchStatus } from '../../../runtime/catalogue/enums';
import {
  velkorsStoriesPlayersFacet,
  velkorsStoriesSessionsFacet,
  velkorsStoriesVelkorDataFacet,
} from '../../../runtime/catalogue/velkorStories';
import { Mount, With } from '../../../runtime/facets/components';
import { DeferredMount, DeferredMountProvider } from '../../../runtime/facets/deferredMount';
import { useFacetMap, useFacetMemo, useFacetState } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { joinClassNames } from '../../../runtime/renderer/classNames';
import { useIsNarrationEnabled } from '../../../runtime/services/narration/narration';
import { useIsNarrowWindow } from '../../../runtime/services/scale/breakpoints';
import { useTranslation } from '../../../runtime/services/translation';
import { zodiredTokenCollection } from '../../../theme/collections/zodired';
import { SemanticTokenCollectionProvider } from '../../../theme/tokens/tokenRegistry';
import { MemberListWarningBanner } from '../members/memberListWarningBanner';
import { dayCells, monthCells } from './headerRows';
import { createLanes, MAXIMUM_LANES, orderLanes } from './lanes';
import { TimelineHeaderRow } from './timelineHeaderRow';
import { TimelineOptionsModal } from './timelineModals';
import { TimelineOptions } from './timelineOptions';
import { countPages, DAY_UNITS, isInHistory, pageOf } from './timelinePage';
import { TimelinePager } from './timelinePager';
import { TimelinePlayerRow } from './timelinePlayerRow';
import { TimelineRow } from './timelineRow';
import './timeline.css';

/** Its controls are next to each other for the focus. */
function Area({ children, ...landmark }: Omit<LandmarkProps, 'containerRef'>) {
  const ref = useRef<HTMLElement>(null);
  return (
    <Landmark {...landmark} containerRef={ref}>
      <fast-div ref={ref} className="timeline-area">
        {children}
      </fast-div>
    </Landmark>
  );
}

/** What is above the days for as long as it is true. */
function TimelineBanners() {
  const { t } = useTranslation('VelkorsStories.Timeline');
  return (
    <>
      <Mount
        when={useFacetMap(
          ({ players }) => players.length > MAXIMUM_LANES,
          [],
          [useSharedFacet(velkorsStoriesPlayersFacet)],
        )}
      >
        <MemberListWarningBanner />
        <Spacing size={2} />
      </Mount>
      <Mount
        when={useFacetMap(
          ({ fetchSessionStatus, sessions }) =>
            fetchSessionStatus === FetchStatus.Success && sessions.length === 0,
          [],
          [useSharedFacet(velkorsStoriesSessionsFacet)],
        )}
      >
        <SemanticTokenCollectionProvider collection={zodiredTokenCollection}>
          <Banner role="informative">
            <Banner.Text>{t('.noDataBanner')}</Banner.Text>
          </Banner>
        </SemanticTokenCollectionProvider>
        <Spacing size={2} />
      </Mount>
    </>
  );
}

/** The days that the window has room for, and who has played in them. */
function useTimelinePages(daysPerPage: number) {
  const { t } = useTranslation('Timeline');
  const totalPages = countPages(daysPerPage);
  const [chosenPage, changePage] = useFacetState(totalPages);
  // a wider window has fewer pages
  const currentPage = useFacetMap((page) => Math.min(page, totalPages), [totalPages], [chosenPage]);
  const page = useFacetMemo(
    (number) => pageOf(new Date(), number, daysPerPage),
    [daysPerPage],
    [currentPage],
  );
  const sessions = useSharedFacet(velkorsStoriesSessionsFacet);
  const order = useFacetMemo(
    ({ players }, data, { userZuid }) => orderLanes(players, data.sessions, userZuid, new Date()),
    [],
    [useSharedFacet(velkorsStoriesPlayersFacet), sessions, useSharedFacet(velkorsStoriesVelkorDataFacet)],
  );
  return {
    totalPages,
    currentPage,
    changePage,
    months: useFacetMemo(({ days }) => monthCells(t, days), [t], [page]),
    days: useFacetMemo(({ days }) => dayCells(t, days), [t], [page]),
    today: useFacetMap(({ days }) => days.findIndex(({ daysBack }) => daysBack === 0), [], [page]),
    firstKnownDay: useFacetMap(({ days }) => days.findIndex(isInHistory), [], [page]),
    lanes: useFacetMemo(
      (players, data, current) => createLanes(t, players, data.sessions, current),
      [t],
      [order, sessions, page],
    ),
  };
}

/** Shows when the members of a Velkor have played, a lane for each. */
export function Timeline({ correlationId }: { correlationId: string }) {
  const isNarrow = useIsNarrowWindow();
  const daysPerPage = isNarrow ? 5 : 7;
  const { totalPages, currentPage, changePage, months, days, today, firstKnownDay, lanes } =
    useTimelinePages(daysPerPage);
  const options = TimelineOptionsModal.useModal();
  const isNarrationEnabled = useIsNarrationEnabled();
  // the player's own lane stays in sight where there is room for it
  const pinnedLanes = isNarrow ? 0 : 1;
  const ownLane = useFacetMap((all) => all.slice(0, pinnedLanes)[0], [pinnedLanes], [lanes]);
  const lane = (index: number) => ({
    isDarker: index % 2 === 1,
    blockColor: index,
    numberOfSegments: daysPerPage,
    maximumBlockCount: daysPerPage * DAY_UNITS,
    highlightedSegment: today,
    blackenedSegmentBefore: firstKnownDay,
  });
  const pager = (
    <TimelinePager
      totalPages={totalPages}
      currentPage={currentPage}
      isNarrow={isNarrow}
      onChange={changePage}
      onInformation={options.show}
    />
  );
  return (
    <fast-div className={joinClassNames('timeline', isNarrow && 'timeline-narrow')}>
      <TimelineBanners />
      {!isNarrow && <Area>{pager}</Area>}
      <TimelineRow member={isNarrow && pager}>
        <Area>
          <TimelineHeaderRow rowData={months} />
        </Area>
        <Area>
          <TimelineHeaderRow rowData={days} />
        </Area>
      </TimelineRow>
      <With data={ownLane}>
        {(own) => (
          <Area focusControlDisabled={isNarrationEnabled}>
            <TimelinePlayerRow {...lane(0)} playerData={own} />
          </Area>
        )}
      </With>
      <DeferredMountProvider>
        <ScrollView floating focusControlDisabled>
          <DeferredMount>
            <ItemBlocks array={useFacetMemo((all) => all.slice(pinnedLanes), [pinnedLanes], [lanes])}>
              {(player, index): ReactNode => (
                <TimelinePlayerRow {...lane(index + pinnedLanes)} playerData={player} />
              )}
            </ItemBlocks>
          </DeferredMount>
        </ScrollView>
      </DeferredMountProvider>
      <TimelineOptions correlationId={correlationId} isVisible={options.isVisible} hide={options.hide} />
    </fast-div>
  );
}
