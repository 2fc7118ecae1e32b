/*
 * Lets the player pick the screenshot to feature, or clear the featured one with a button that is
 * there only while one exists. Picking and clearing both read the shared gallery facet and alter
 * it through its own methods, then go one route back. A change that would displace a featured
 * screenshot first passes through `change`, which asks for confirmation unless the notification
 * options say not to. Cancelling that dialog goes back as well, so both answers leave the tab.
 */
import { Button } from '#controls/button/button';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { type ScreenshotGalleryData, screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { ManageShowcaseModal } from '../screenshots/dialogs/manageShowcaseModal';
import { ScreenshotPicker } from '../screenshots/picker/screenshotPicker';

/**
 * Gives undefined when nothing is featured, and the first match in list order if several are
 * flagged.
 */
const featuredIn = ({ screenshots }: ScreenshotGalleryData) => screenshots.find(({ featured }) => featured);

/** What the player can answer for good. */
const warningOptions = {
  replaceFeatured: 'doNotShowManageShowcaseReplaceWarning',
  resetFeatured: 'doNotShowManageShowcaseClearWarning',
} as const;

/** Lets the player choose the screenshot that stands on their card. */
export function SetFeaturedScreenshotTab() {
  const { t } = useTranslation('ProfileRoute');
  const { goBack } = useRouterApi();
  const askToConfirm = ManageShowcaseModal.useShowModal();
  const gallery = useSharedFacet(screenshotGalleryFacet);
  const change = useFacetCallback(
    (options) => (key: keyof typeof warningOptions, applyAndLeave: () => void) => {
      const option = warningOptions[key];
      // A true flag means the question was answered for good, so the change is applied without a
      // dialog.
      if (options[option]) applyAndLeave();
      else
        askToConfirm({
          title: t(`.${key}Title`),
          message: t(`.${key}Message`),
          option,
          onConfirm: applyAndLeave,
          onCancel: goBack,
        });
    },
    [t, goBack, askToConfirm],
    [useSharedFacet(notificationOptionsFacet)],
  );
  const replace = useFacetCallback(
    (current) =>
      ({ id }: { id: string }) => {
        const applyAndLeave = () => {
          current.addScreenshotToShowcase(id, true);
          goBack();
        };
        // With nothing featured yet, nothing is displaced, and the pick is applied without asking.
        if (featuredIn(current)) change('replaceFeatured', applyAndLeave);
        else applyAndLeave();
      },
    [change, goBack],
    [gallery],
  );
  const showNone = useFacetCallback(
    (current) => () => {
      // Looked up when called rather than when the dialog opens; with nothing featured the removal
      // is skipped, but the route still goes back.
      const featured = featuredIn(current);
      if (featured) current.removeShowcasedScreenshot(featured.id);
      goBack();
    },
    [goBack],
    [gallery],
  );
  return (
    <ScreenshotPicker
      filterType="all"
      onScreenshotSelect={replace}
      managementRowButtons={
        <Mount when={useFacetMap((current) => featuredIn(current) !== undefined, [], [gallery])}>
          <Button
            horizontal
            inputLegend={t('.resetFeaturedImage')}
            onClick={() => change('resetFeatured', showNone)}
          >
            {t('.resetFeaturedImage')}
          </Button>
        </Mount>
      }
    />
  );
}
