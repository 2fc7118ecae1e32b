/** All stories of a feed, in pages. */
export const countPages = (totalStories: number, pageLength: number): number =>
  pageLength === 0 ? 0 : Math.ceil(totalStories / pageLength);

/** Paths are written by hand, too. */
export const isPage = (page: number, pageCount: number): boolean =>
  Number.isInteger(page) && page >= 1 && page <= pageCount;
