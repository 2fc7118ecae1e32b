/*
 * Sorts screenshots into groups by their two flags and picks the group that belongs to a filter.
 * The hook groups either a given list or the shared gallery, and its result serves both the filter
 * choices and the pages.
 */
import { type Screenshot, screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { type FacetOr, useFacetMap, useFacetMemo, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

export interface ScreenshotGroups {
  readonly all: readonly Screenshot[];
  readonly showcased: readonly Screenshot[];
  readonly featured: readonly Screenshot[];
  /** What others can't see. */
  readonly unmarked: readonly Screenshot[];
}

/** Which group a gallery shows; the numbers also stand in paths. */
export enum ScreenshotFilter {
  ShowAll = 0,
  Showcased = 1,
  Unmarked = 2,
  Featured = 3,
}

/**
 * The groups can overlap, so their sizes needn't add up to the whole: a screenshot with both flags
 * is in showcased and in featured. Each group keeps the order of the list.
 */
export const groupScreenshots = (all: readonly Screenshot[]): ScreenshotGroups => ({
  all,
  showcased: all.filter(({ showcased }) => showcased),
  featured: all.filter(({ featured }) => featured),
  unmarked: all.filter(({ showcased, featured }) => !showcased && !featured),
});

/** The groups of a list; without one, of all that the player has taken. */
export function useScreenshotGroups(screenshots?: FacetOr<readonly Screenshot[]>): Facet<ScreenshotGroups> {
  // Read even when a list is given, since hooks have to run in the same order on each render.
  const gallery = useFacetMap((data) => data.screenshots, [], [useSharedFacet(screenshotGalleryFacet)]);
  return useFacetMemo(groupScreenshots, [], [useFacetWrap(screenshots ?? gallery)]);
}

/**
 * A number that matches none of the groups, which a path could contain, falls through to all
 * screenshots.
 */
export function screenshotsOfFilter(groups: ScreenshotGroups, filter: ScreenshotFilter) {
  if (filter === ScreenshotFilter.Showcased) return groups.showcased;
  if (filter === ScreenshotFilter.Featured) return groups.featured;
  return filter === ScreenshotFilter.Unmarked ? groups.unmarked : groups.all;
}
