/*
 * Narrows the shared gallery facet to its loading flag, which the gallery, both pickers and the
 * showcase screen hand on.
 */
import { screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

export const useIsGalleryLoading = (): Facet<boolean> =>
  useFacetMap(
    ({ isLoadGalleryInProgress }) => isLoadGalleryInProgress,
    [],
    [useSharedFacet(screenshotGalleryFacet)],
  );
