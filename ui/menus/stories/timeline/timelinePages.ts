/*
 * Turns the number of days that fit on a page into all that the timeline draws: header cells,
 * lanes and the state of the pager. The chosen page leads to the days of that page, and these to
 * the cells and lanes. The order of the players is worked out apart from the page, so turning a
 * page doesn't sort them again.
 */
import {
  velkorsStoriesPlayersFacet,
  velkorsStoriesSessionsFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetMap, useFacetMemo, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { dayCells, monthCells } from './headerRows';
import { createLanes, orderLanes } from './lanes';
import { countPages, isInHistory, pageOf } from './timelinePage';

/** The days that the window has room for, and who has played in them. */
export function useTimelinePages(daysPerPage: number) {
  const { t } = useTranslation('Timeline');
  const totalPages = countPages(daysPerPage);
  // Pages count from 1, and the last one holds today, so the timeline opens there. The chosen
  // number isn't overwritten when fewer pages fit: 6 of 6 is shown as 4 of 4, and as 6 again once
  // there are 6.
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
  // today is -1 on pages without today. firstKnownDay is 0 except where a page reaches back beyond
  // the history: with 5 days, page 1 gives 2.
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
