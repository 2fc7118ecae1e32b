import { useSnackbar } from '#kit/shared/snackbar';
import { GalleryLoadError, screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { useFacetCallback, useFacetEffect } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet } from '#runtime/facets/values';

interface Deletion {
  ids: readonly string[];
  /** Shown once they are gone. */
  notice: string;
}

/** For the whole page: the screen that deletes a screenshot is left before the game has done it. */
const deletionUnderWay = createFacet<Deletion | null>({ initialValue: null });

export const useDeleteScreenshots = (): ((ids: readonly string[], notice: string) => void) =>
  useFacetCallback(
    (gallery) => (ids: readonly string[], notice: string) => {
      deletionUnderWay.set({ ids, notice });
      gallery.deleteScreenshots(ids);
    },
    [],
    [useSharedFacet(screenshotGalleryFacet)],
  );

/** Tells of a deletion when it has succeeded. */
export function useDeletionNotice(): void {
  const showSnackbar = useSnackbar();
  useFacetEffect(
    (deletion, { screenshots, deleteScreenshotsError }) => {
      if (!deletion) return;
      const hasFailed = deleteScreenshotsError === GalleryLoadError.HttpError;
      if (!hasFailed && screenshots.some(({ id }) => deletion.ids.includes(id))) return;
      deletionUnderWay.set(null);
      if (!hasFailed) showSnackbar(deletion.notice);
    },
    [showSnackbar],
    [deletionUnderWay, useSharedFacet(screenshotGalleryFacet)],
  );
}
