/*
 * Works out what a gallery page holds: first the filter, then the order, then the cut into pages.
 * Sorting the whole filtered list before cutting it keeps the order right across pages.
 */
import type { Screenshot } from '#runtime/catalogue/progress';
import { type FacetOr, useFacetMemo, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { type ScreenshotFilter, type ScreenshotGroups, screenshotsOfFilter } from './screenshotGroups';

/** The numbers also stand in paths. */
export enum ScreenshotSortOrder {
  NewestFirst = 0,
  OldestFirst = 1,
  /** As the game lists them. */
  None = 2,
}

/**
 * Shared by the page count and the cut, which must agree for the last page to be reachable.
 */
const PAGE_SIZE = 48;

interface ScreenshotPage {
  /** All that the filter lets through, in order. */
  fullData: readonly Screenshot[];
  pageData: readonly Screenshot[];
}

function sortByCaptureTime(screenshots: readonly Screenshot[], order: ScreenshotSortOrder) {
  if (order === ScreenshotSortOrder.None) return screenshots;
  const direction = order === ScreenshotSortOrder.NewestFirst ? -1 : 1;
  // Sorts a copy, because sort works in place and the array may be the gallery's own list.
  return [...screenshots].sort((a, b) => direction * (a.captureTime - b.captureTime));
}

/**
 * Gives 0 for an empty list, 1 for 48 screenshots and 2 for 49.
 */
export const countScreenshotPages = (length: number): number => Math.ceil(length / PAGE_SIZE);

/** What a gallery shows; pages count from 1. */
export const useScreenshotPage = (
  groups: Facet<ScreenshotGroups>,
  sortOrder: Facet<ScreenshotSortOrder>,
  filter: Facet<ScreenshotFilter>,
  pageNumber: FacetOr<number> = 1,
): Facet<ScreenshotPage> =>
  useFacetMemo(
    (all, order, chosen, page) => {
      const fullData = sortByCaptureTime(screenshotsOfFilter(all, chosen), order);
      // Page 2 takes the indexes 48 to 95. A page beyond the end is empty.
      return { fullData, pageData: fullData.slice(PAGE_SIZE * (page - 1), PAGE_SIZE * page) };
    },
    [],
    [groups, sortOrder, filter, useFacetWrap(pageNumber)],
  );
