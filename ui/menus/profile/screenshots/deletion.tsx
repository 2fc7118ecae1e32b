import { useRef } from 'react';
import { useSnackbar } from '#kit/shared/snackbar';
import { GalleryLoadError, screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet, type Facet } from '#runtime/facets/values';
import { ScreenshotDeleteErrors } from './dialogs/galleryErrorDialogs';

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

const useIsDeleting = (): Facet<boolean> =>
  useFacetMap((deletion) => deletion !== null, [], [deletionUnderWay]);

/** Tells how a deletion has ended, wherever the player is by then. */
export const DeletionNews = () => (
  <Mount when={useIsDeleting()}>
    <DeletionNotice />
    <ScreenshotDeleteErrors />
  </Mount>
);

/** For the screens of screenshots: tells of a failure that this page has not heard of, as it was not there. */
export const EarlierDeletionErrors = () => (
  <Mount when={useIsDeleting()} condition={false}>
    <ScreenshotDeleteErrors />
  </Mount>
);

function DeletionNotice() {
  const showSnackbar = useSnackbar();
  const hasFailed = useRef(false);
  useFacetEffect(
    (deletion, { screenshots, deleteScreenshotsError }) => {
      if (!deletion) return;
      if (deleteScreenshotsError === GalleryLoadError.HttpError) {
        // over once the player has closed the dialog that says so
        hasFailed.current = true;
        return;
      }
      if (!hasFailed.current && screenshots.some(({ id }) => deletion.ids.includes(id))) return;
      deletionUnderWay.set(null);
      if (!hasFailed.current) showSnackbar(deletion.notice);
    },
    [showSnackbar],
    [deletionUnderWay, useSharedFacet(screenshotGalleryFacet)],
  );
  return null;
}
