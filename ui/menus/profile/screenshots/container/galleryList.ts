/*
 * Holds the player's choices of filter, sort order, page and selected ids, and derives from them
 * what still fits the current screenshots. The corrected filter settles the page count, which in
 * turn bounds the page. Callers get the derived values, not the raw choices.
 */
import type { RefObject } from 'react';
import { useSetFocusWhenPossible } from '#focus/contexts';
import { useFacetEffect, useFacetMap, useFacetMemo, useFacetState } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import type { Facet } from '#runtime/facets/values';
import { ScreenshotFilter, type ScreenshotGroups, screenshotsOfFilter } from '../screenshotGroups';
import { countScreenshotPages, ScreenshotSortOrder, useScreenshotPage } from '../screenshotPage';
import { screenshotGalleryItemAlias } from './screenshotGalleryItem';

interface GalleryListInputs {
  groups: Facet<ScreenshotGroups>;
  isSelecting: Facet<boolean>;
  /** The element that scrolls. */
  scrollRef: RefObject<HTMLElement | null>;
}

/** What the player has chosen to see of the screenshots, and has selected of them. */
export function useGalleryList({ groups, isSelecting, scrollRef }: GalleryListInputs) {
  const [chosenFilter, setFilter] = useFacetState(ScreenshotFilter.ShowAll);
  const [sortOrder, setSortOrder] = useFacetState(ScreenshotSortOrder.NewestFirst);
  const [chosenIds, setSelectedIds] = useFacetState<readonly string[]>([]);
  // Can lie beyond the last page; currentPage bounds it. A chosen 3 of 2 pages gives 2, and with 0
  // pages the result is still 1.
  const [chosenPage, setChosenPage] = useFacetState(1);
  const setFocusWhenPossible = useSetFocusWhenPossible();

  // with its last screenshot a group is no longer offered, and would leave nothing but an empty gallery
  const filter = useFacetMap(
    (all, chosen) => (screenshotsOfFilter(all, chosen).length > 0 ? chosen : ScreenshotFilter.ShowAll),
    [],
    [groups, chosenFilter],
  );
  const totalPages = useFacetMap(
    (all, chosen) => countScreenshotPages(screenshotsOfFilter(all, chosen).length),
    [],
    [groups, filter],
  );
  // deletions can leave the chosen one empty
  const currentPage = useFacetMap(
    (page, total) => Math.max(1, Math.min(page, total)),
    [],
    [chosenPage, totalPages],
  );

  // Drops the ids of screenshots that are gone. The check runs against all screenshots, so a
  // selection outlasts a change of page.
  const selectedIds = useFacetMemo(
    ({ all }, chosen) => chosen.filter((chosenId) => all.some(({ id }) => id === chosenId)),
    [],
    [groups, chosenIds],
  );

  useFacetEffect(
    (isOn) => {
      // Happens on entering and on leaving the selection, so neither starts with the other's page
      // or ids. Only entering resets the filter, as the container hides the dropdowns during
      // selection.
      setChosenPage(1);
      setSelectedIds([]);
      if (isOn) setFilter(ScreenshotFilter.ShowAll);
    },
    [setChosenPage, setSelectedIds, setFilter],
    [isSelecting],
  );

  // Focus is requested for when it is possible, because the first item of the new page may not be
  // rendered yet.
  const showPage = useLatestCallback((page: number) => {
    setChosenPage(page);
    if (scrollRef.current) scrollRef.current.scrollTop = 0;
    setFocusWhenPossible(screenshotGalleryItemAlias(0));
  });
  return {
    list: useScreenshotPage(groups, sortOrder, filter, currentPage),
    filter,
    changeFilter(next: ScreenshotFilter) {
      setFilter(next);
      // A page number of the old list says nothing about the new one.
      showPage(1);
    },
    sortOrder,
    changeSortOrder(next: ScreenshotSortOrder) {
      setSortOrder(next);
      showPage(1);
    },
    currentPage,
    totalPages,
    showPage,
    selectedIds,
    setSelectedIds,
  };
}
