import { velkorsStoriesActionsFacet, velkorsStoriesStoriesFacet } from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** All stories of a Velkor, in pages. */
export const countPages = (totalStories: number, pageLength: number): number =>
  pageLength === 0 ? 0 : Math.ceil(totalStories / pageLength);

export const useStoryPageCount = (): Facet<number> =>
  useFacetMap(
    ({ totalStories, pageLength }) => countPages(totalStories ?? 0, pageLength),
    [],
    [useSharedFacet(velkorsStoriesStoriesFacet)],
  );

/** Has the game put a page, from 1, in the place of the one before. */
export const useLoadStoryPage = () =>
  useFacetCallback(
    ({ pageLength }, actions) =>
      (page: number) => {
        const start = (page - 1) * pageLength;
        actions.loadStoriesSlice(start, start + pageLength);
      },
    [],
    [useSharedFacet(velkorsStoriesStoriesFacet), useSharedFacet(velkorsStoriesActionsFacet)],
  );
