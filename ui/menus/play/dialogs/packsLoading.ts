/*
 * Wraps the visibility of the packs loading dialog so that it opens only if the game isn't ready
 * for packs, and closes by itself when that wait is over.
 */
import type { ModalVisibility } from '#controls/modal/modalManager';
import { PacksLoadingModal } from '#menus/worlds/dialogs/packsLoadingModal';
import { PackDownloadError, worldPackagesFacet } from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/** For the screen that mounts the dialog: it shows only while the game is getting ready for packs. */
export function usePacksLoading(): ModalVisibility {
  const { isVisible, show, hide } = PacksLoadingModal.useModal();
  const packages = useSharedFacet(worldPackagesFacet);
  useFacetEffect(
    (isOver) => {
      // A timeout ends the wait as well as readiness does; without it the dialog would stay on top
      // of an error that says the wait has failed.
      if (isOver) hide();
    },
    [hide],
    [
      useFacetMap(
        ({ isReadyForDownload, packDownloadError }) =>
          isReadyForDownload || packDownloadError === PackDownloadError.InitializationTimeout,
        [],
        [packages],
      ),
    ],
  );
  return {
    isVisible,
    show: useFacetCallback(
      ({ isReadyForDownload }) =>
        () => {
          // If the game is ready already, the condition above is true and may not change again, so
          // nothing would close the dialog.
          if (!isReadyForDownload) show();
        },
      [show],
      [packages],
    ),
    hide,
  };
}
