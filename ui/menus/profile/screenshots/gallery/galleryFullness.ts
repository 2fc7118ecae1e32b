/*
 * Works out how many screenshots waiting for download exceed the limit of the gallery. The
 * arithmetic is a plain function, and the hook applies it to the shared gallery data.
 */
import { type ScreenshotGalleryData, screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';

type Fullness = Pick<ScreenshotGalleryData, 'undownloadedCount' | 'count' | 'maxScreenshots'>;

/** How many screenshots that are still to come find no room. */
export const countExcess = ({ undownloadedCount, count, maxScreenshots }: Fullness): number =>
  undownloadedCount > 0 ? Math.max(0, undownloadedCount + count - maxScreenshots) : 0;

/**
 * Without the showcase feature the excess counts as 0, however full the gallery is, so whatever
 * depends on it stays quiet.
 */
export function useGalleryExcess(): Facet<number> {
  const hasShowcase = useFeatureFlag('zodired.screenshotsShowcase');
  return useFacetMap(
    (gallery) => (hasShowcase ? countExcess(gallery) : 0),
    [hasShowcase],
    [useSharedFacet(screenshotGalleryFacet)],
  );
}
