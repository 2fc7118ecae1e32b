import { useRef } from 'react';
import { useSnackbar } from '#kit/shared/snackbar';
import { notificationsFacet } from '#runtime/catalogue/messages';
import { GalleryLoadError, screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet, type Facet, NO_VALUE } from '#runtime/facets/values';
import { ScreenshotDeleteErrors } from './dialogs/galleryErrorDialogs';

interface Deletion {
  ids: readonly string[];
  /** Shown once they are gone. */
  notice: string;
}

/** For the whole page: the screen that deletes a screenshot is left before the game has done it. */
const deletionsUnderWay = createFacet<readonly Deletion[]>({ initialValue: [] });

export const useDeleteScreenshots = (): ((ids: readonly string[], notice: string) => void) =>
  useFacetCallback(
    (gallery) => (ids: readonly string[], notice: string) => {
      const isAskedAgain = (earlier: Deletion) => earlier.ids.every((id) => ids.includes(id));
      deletionsUnderWay.setWithCallback((earlier) => [
        ...(earlier === NO_VALUE ? [] : earlier.filter((each) => !isAskedAgain(each))),
        { ids, notice },
      ]);
      gallery.deleteScreenshots(ids);
    },
    [],
    [useSharedFacet(screenshotGalleryFacet)],
  );

const useIsDeleting = (): Facet<boolean> => useFacetMap(({ length }) => length > 0, [], [deletionsUnderWay]);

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
    (deletions, { screenshots, deleteScreenshotsError, isLoadGalleryInProgress, loadGalleryError }) => {
      if (deleteScreenshotsError === GalleryLoadError.HttpError) {
        // over once the player has closed the dialog that says so
        hasFailed.current = true;
        return;
      }
      // a gallery that is still to come, or didn't, lacks them, too
      if (isLoadGalleryInProgress || loadGalleryError !== GalleryLoadError.None) return;
      const isOver = ({ ids }: Deletion) => !screenshots.some(({ id }) => ids.includes(id));
      const others = deletions.filter((deletion) => !isOver(deletion));
      // the game doesn't say which one has failed, but does one after the other
      if (hasFailed.current) others.shift();
      hasFailed.current = false;
      if (others.length === deletions.length) return;
      deletionsUnderWay.set(others);
      for (const { notice } of deletions.filter(isOver)) showSnackbar(notice);
    },
    [showSnackbar],
    [
      deletionsUnderWay,
      useSharedFacet(screenshotGalleryFacet),
      // what is told before the game can listen would be lost
      useFacetMap(() => true, [], [useSharedFacet(notificationsFacet)]),
    ],
  );
  return null;
}
