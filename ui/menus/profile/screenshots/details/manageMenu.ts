/*
 * Builds the menu for one of the player's screenshots and carries out what is chosen there. The
 * hook gives back a function that opens the menu; a choice then leads to another route or to a
 * question before deleting. The options are settled when the menu opens, whereas the screenshot is
 * looked up through a ref at the moment of each choice.
 */
import { numberOptions } from '#kit/controls/dropdowns/numberOptions';
import { path } from '#router/routePatterns';
import { inGameFacet } from '#runtime/catalogue/inGame';
import type { Screenshot } from '#runtime/catalogue/progress';
import { useFacetCallback, useFacetRef } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useDeleteScreenshots } from '../deletion';
import { ScreenshotDeleteModal } from '../dialogs/screenshotDeleteModal';
import { ScreenshotOptionsModal } from '../dialogs/screenshotOptionsModal';

/**
 * The numbers serve as the values of the menu and also end up in the focus aliases: deleting is
 * `screenshot-manage-menu-options-2`. A new number thus changes an alias.
 */
enum ScreenshotOption {
  DeviceStorage = 1,
  DeleteScreenshot = 2,
  SetWorldThumbnail = 3,
}

/**
 * Opens the menu of what else can be done with a screenshot of the player's own. It is about the one that is shown when
 * the player chooses: the page may still turn under the menu.
 */
export function useManageMenu(screenshot: Facet<Screenshot | undefined>): () => void {
  const { t } = useTranslation('ScreenshotDetailsSideMenu');
  const { push, goBack } = useRouterApi();
  const hasShowcase = useFeatureFlag('zodired.screenshotsShowcase');
  const showMenu = ScreenshotOptionsModal.useShowModal();
  const showQuestion = ScreenshotDeleteModal.useShowModal();
  const deleteScreenshots = useDeleteScreenshots();
  // The handlers below outlive the press that opened the menu. A value captured then would still
  // be the old screenshot after the page has turned; the ref gives the current one.
  const shown = useFacetRef(screenshot, undefined);
  return useFacetCallback(
    ({ isInGame }) =>
      () => {
        const option = (label: string, value: ScreenshotOption) => ({
          label: t(label),
          value,
          gamepadAlias: `screenshot-manage-menu-options-${value}`,
        });
        // Deleting is offered in each case. Storage is left out in a game, and the thumbnail
        // depends on the feature flag, so in a game without the flag the menu has a single option.
        const options = [
          ...(isInGame ? [] : [option('.deviceStorage', ScreenshotOption.DeviceStorage)]),
          option('.deleteScreenshot', ScreenshotOption.DeleteScreenshot),
          ...(hasShowcase ? [option('.setWorldThumbnail', ScreenshotOption.SetWorldThumbnail)] : []),
        ];
        showMenu({
          title: t('.manage'),
          menuOptions: numberOptions(options, (place) => t('.optionsEnumeration', place)),
          onItemSelect(value) {
            // The list may have lost the screenshot while the menu was open; the choice then does
            // nothing.
            if (!shown.current) return;
            if (value === ScreenshotOption.DeviceStorage) push('/settings/storage');
            if (value === ScreenshotOption.SetWorldThumbnail)
              push(path`/set-world-thumbnail/${shown.current.id}`);
            if (value === ScreenshotOption.DeleteScreenshot)
              showQuestion({
                onConfirm() {
                  // Asked anew, as the page may have turned or the screenshot gone while the
                  // question was open. What is deleted is the one shown on confirming, not the one
                  // shown when the question came up.
                  if (!shown.current) return;
                  deleteScreenshots([shown.current.id], t('.screenshotDeleted'));
                  // Does not wait for the game. The text for the snackbar went along with the ids
                  // above, so the outcome can be told after this screen is gone.
                  goBack();
                },
              });
          },
        });
      },
    [t, push, goBack, hasShowcase, showMenu, showQuestion, deleteScreenshots, shown],
    [useSharedFacet(inGameFacet)],
  );
}
