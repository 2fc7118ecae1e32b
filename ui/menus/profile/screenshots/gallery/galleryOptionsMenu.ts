/*
 * Returns a handler that opens a menu with the device's storage settings and the deletion of
 * screenshots. Choosing storage navigates to the settings, while choosing deletion hands over to
 * the caller. The options are built when the menu opens, from whether the player is in a game at
 * that time.
 */
import { numberOptions } from '#kit/controls/dropdowns/numberOptions';
import { inGameFacet } from '#runtime/catalogue/inGame';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { ScreenshotOptionsModal } from '../dialogs/screenshotOptionsModal';

/**
 * These numbers identify the choice in onItemSelect and don't depend on the place in the menu.
 */
enum GalleryMenuOption {
  DeviceStorage = 1,
  DeleteScreenshots = 2,
}

/** Opens the menu of what can be done with the gallery. */
export function useGalleryOptionsMenu(startDeletion: () => void): () => void {
  const { t } = useTranslation('ScreenshotGalleryRoute');
  const { push } = useRouterApi();
  const showMenu = ScreenshotOptionsModal.useShowModal();
  return useFacetCallback(
    ({ isInGame }) =>
      () => {
        const deviceStorage = {
          label: t('.deviceStorage'),
          value: GalleryMenuOption.DeviceStorage,
          gamepadAlias: 'screenshot-manage-menu-options-0',
        };
        // The alias belongs to the option and not to its place: in a game this is the sole entry
        // and still ends in 1.
        const deletion = {
          label: t('.deleteScreenshotsButton'),
          value: GalleryMenuOption.DeleteScreenshots,
          gamepadAlias: 'screenshot-manage-menu-options-1',
        };
        // Storage is offered outside a game only, so the narrated enumeration covers one option or
        // two.
        showMenu({
          title: t('.galleryOptions'),
          menuOptions: numberOptions(isInGame ? [deletion] : [deviceStorage, deletion], (place) =>
            t('.optionsEnumeration', place),
          ),
          // Everything other than deletion leads to storage, so a third option would need its own
          // branch here.
          onItemSelect(option) {
            if (option === GalleryMenuOption.DeleteScreenshots) startDeletion();
            else push('/settings/storage');
          },
        });
      },
    [t, push, showMenu, startDeletion],
    [useSharedFacet(inGameFacet)],
  );
}
