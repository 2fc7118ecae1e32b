import { useSnackbar } from '#kit/shared/snackbar';
import { GalleryLoadError, screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet } from '#runtime/facets/values';
import { ScreenshotDeleteErrorModal } from './dialogs/galleryErrorDialogs';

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

/** Tells how a deletion has ended, wherever the player is by then. */
export function DeletionNews() {
  // here, for it stays open when the deletion is over
  const showError = ScreenshotDeleteErrorModal.useShowModal();
  return (
    <Mount when={useFacetMap((deletion) => deletion !== null, [], [deletionUnderWay])}>
      <EndOfDeletion onFailure={showError} />
    </Mount>
  );
}

function EndOfDeletion({ onFailure }: { onFailure(): void }) {
  const showSnackbar = useSnackbar();
  useFacetEffect(
    (deletion, { screenshots, deleteScreenshotsError }) => {
      if (!deletion) return;
      const hasFailed = deleteScreenshotsError === GalleryLoadError.HttpError;
      if (!hasFailed && screenshots.some(({ id }) => deletion.ids.includes(id))) return;
      deletionUnderWay.set(null);
      if (hasFailed) onFailure();
      else showSnackbar(deletion.notice);
    },
    [onFailure, showSnackbar],
    [deletionUnderWay, useSharedFacet(screenshotGalleryFacet)],
  );
  return null;
}
