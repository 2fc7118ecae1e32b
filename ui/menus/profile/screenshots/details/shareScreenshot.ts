/*
 * Returns a click handler that shares the current screenshot, either as a file through the device
 * or as a post on a page of the game. Where the device can share files, a menu asks first;
 * otherwise the handler goes straight to the post page. Both ways end in the same inner function,
 * which acts on the screenshot held in a ref.
 */
import { numberOptions } from '#kit/controls/dropdowns/numberOptions';
import { path } from '#router/routePatterns';
import { shareFacet } from '#runtime/catalogue/deviceActions';
import type { Screenshot } from '#runtime/catalogue/progress';
import { useFacetCallback, useFacetRef } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { ScreenshotOptionsModal } from '../dialogs/screenshotOptionsModal';

/**
 * The values pass through the options menu as plain numbers and come back to onItemSelect, so each
 * must be distinct.
 */
enum ScreenshotShareTarget {
  ShareToExternal = 1,
  PostToVelkorsStories = 2,
}

/** Asks where to share the screenshot that is shown when the player has chosen, on devices that leave a choice. */
export function useShareScreenshot(screenshot: Facet<Screenshot | undefined>): () => void {
  const { t } = useTranslation('ScreenshotDetailsSideMenu');
  const { push } = useRouterApi();
  const showMenu = ScreenshotOptionsModal.useShowModal();
  // The menu can stay open while the facet changes. The ref lets the choice act on the screenshot
  // that is current when it is made, not on the one from when the menu opened.
  const shown = useFacetRef(screenshot, undefined);
  return useFacetCallback(
    (sharing) => () => {
      const shareTo = (target: ScreenshotShareTarget) => {
        // The screenshot may have left the list by now; the choice then does nothing.
        if (!shown.current) return;
        if (target === ScreenshotShareTarget.ShareToExternal)
          sharing.shareFile(t('.shareTitle'), t('.shareText'), shown.current.filePath);
        else push(path`/post-to-velkor-stories?screenshotId=${shown.current.id}`);
      };
      // With a single target left there is nothing to ask, so no menu is shown.
      if (!sharing.isShareSupported) return shareTo(ScreenshotShareTarget.PostToVelkorsStories);
      showMenu({
        title: t('.share'),
        menuOptions: numberOptions(
          [
            { label: t('.shareOptions.shareToExternal'), value: ScreenshotShareTarget.ShareToExternal },
            {
              label: t('.shareOptions.postToVelkorsStories'),
              value: ScreenshotShareTarget.PostToVelkorsStories,
            },
          ],
          (place) => t('.shareOptions.enumeration', place),
          'share-menu-modal-option-',
        ),
        onItemSelect: shareTo,
      });
    },
    [t, push, showMenu, shown],
    [useSharedFacet(shareFacet)],
  );
}
