/*
 * Puts the player's grouped screenshots into the shared gallery container and switches it between
 * browsing and choosing what to delete. The isSelecting facet drives both the header text and the
 * selection mode; the management buttons and the banner get the same callback to turn it on. A
 * submitted selection opens a question first, and the deletion starts from the callback handed to
 * that dialog. A click on a screenshot pushes its details path, with the sort order and filter in
 * use, so that the next page can work on the same list.
 */
import { useCallback } from 'react';
import { newForEachVisit } from '#router/newForEachVisit';
import { screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { useFacetCallback, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { ScreenshotGalleryContainer } from '../container/screenshotGalleryContainer';
import { EarlierDeletionErrors, useDeleteScreenshots } from '../deletion';
import { DeleteScreenshotsModal } from '../dialogs/deleteScreenshotsModal';
import { useIsGalleryLoading } from '../galleryLoading';
import { groupScreenshots, useScreenshotGroups } from '../screenshotGroups';
import { screenshotDetailsPath } from '../screenshotPaths';
import { GalleryFullBanner } from './galleryFullBanner';
import { useGalleryLoadedTelemetry } from './galleryLoadedTelemetry';
import { ManagementButtons } from './managementButtons';

/** Asks whether to delete the selected screenshots; `onDelete` follows when they are on their way. */
function useDeleteSelected(onDelete: () => void) {
  const { t } = useTranslation('ScreenshotGalleryRoute');
  const showQuestion = DeleteScreenshotsModal.useShowModal();
  const deleteScreenshots = useDeleteScreenshots();
  return useFacetCallback(
    ({ screenshots }) =>
      (ids: readonly string[]) => {
        // Looks the ids up in the gallery list, as the flags live there and not in the selection.
        // A screenshot that is both showcased and featured sets both hints in the question; an id
        // that the list no longer holds sets neither, but still counts towards the plural.
        const { showcased, featured } = groupScreenshots(screenshots.filter(({ id }) => ids.includes(id)));
        const plural = ids.length !== 1;
        showQuestion({
          hasShowcased: showcased.length > 0,
          hasFeatured: featured.length > 0,
          plural,
          // Selection mode ends here and not when the question opens, so isSelecting stays true if
          // the dialog never calls this. With three ids the plural notice gets "3" as its
          // argument.
          deleteScreenshots() {
            const notice = plural ? '.deleteScreenshotSnackPlural' : '.deleteScreenshotSnack';
            deleteScreenshots(ids, t(notice, [`${ids.length}`]));
            onDelete();
          },
        });
      },
    [t, showQuestion, deleteScreenshots, onDelete],
    [useSharedFacet(screenshotGalleryFacet)],
  );
}

/** All screenshots that the player has taken. */
export const ScreenshotGalleryRoute = newForEachVisit(() => {
  const { t } = useTranslation('ScreenshotGalleryRoute');
  const { push } = useRouterApi();
  const [isSelecting, setIsSelecting] = useFacetState(false);
  const startDeletion = useCallback(() => setIsSelecting(true), [setIsSelecting]);
  // Kept stable, since useDeleteSelected has it among its dependencies.
  const endSelection = useCallback(() => setIsSelecting(false), [setIsSelecting]);
  useGalleryLoadedTelemetry();
  return (
    <>
      <ScreenshotGalleryContainer
        headerText={useFacetMap(
          (isOn) => t(isOn ? '.deleteScreenshots' : '.screenshotGalleryHeader'),
          [t],
          [isSelecting],
        )}
        showHeaderNumbers
        screenshotLists={useScreenshotGroups()}
        isLoadingScreenshots={useIsGalleryLoading()}
        onScreenshotClicked={({ id }, sort, filter) => push(screenshotDetailsPath(id, sort, filter))}
        managementRowButtons={<ManagementButtons startDeletion={startDeletion} />}
        banner={<GalleryFullBanner startDeletion={startDeletion} />}
        selectionEnabled={isSelecting}
        selectionType="delete"
        onCancelSelection={endSelection}
        onSubmitSelection={useDeleteSelected(endSelection)}
      />
      <EarlierDeletionErrors />
    </>
  );
});
