import { Button } from '../../../controls/button/button';
import { notificationOptionsFacet } from '../../../runtime/catalogue/messages';
import { type ScreenshotGalleryData, screenshotGalleryFacet } from '../../../runtime/catalogue/progress';
import { Mount } from '../../../runtime/facets/components';
import { useFacetCallback, useFacetMap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { useRouterApi } from '../../../runtime/services/routing';
import { useTranslation } from '../../../runtime/services/translation';
import { ManageShowcaseModal } from '../screenshots/dialogs/manageShowcaseModal';
import { ScreenshotPicker } from '../screenshots/picker/screenshotPicker';

const featuredIn = ({ screenshots }: ScreenshotGalleryData) => screenshots.find(({ featured }) => featured);

/** Lets the player choose the screenshot that stands on their card. */
export function SetFeaturedScreenshotTab() {
  const { t } = useTranslation('ProfileRoute');
  const { goBack } = useRouterApi();
  const askToConfirm = ManageShowcaseModal.useShowModal();
  const gallery = useSharedFacet(screenshotGalleryFacet);
  const inputs = [gallery, useSharedFacet(notificationOptionsFacet)] as const;
  const replace = useFacetCallback(
    (current, options) =>
      ({ id }: { id: string }) => {
        const apply = () => {
          current.addScreenshotToShowcase(id, true);
          goBack();
        };
        if (!featuredIn(current) || options.doNotShowManageShowcaseReplaceWarning) apply();
        else
          askToConfirm({
            title: t('.replaceFeaturedTitle'),
            message: t('.replaceFeaturedMessage'),
            option: 'doNotShowManageShowcaseReplaceWarning',
            onConfirm: apply,
          });
      },
    [t, goBack, askToConfirm],
    inputs,
  );
  const reset = useFacetCallback(
    (current, options) => () => {
      const featured = featuredIn(current);
      if (!featured) return;
      const apply = () => {
        current.removeShowcasedScreenshot(featured.id);
        goBack();
      };
      if (options.doNotShowManageShowcaseClearWarning) apply();
      else
        askToConfirm({
          title: t('.resetFeaturedTitle'),
          message: t('.resetFeaturedMessage'),
          option: 'doNotShowManageShowcaseClearWarning',
          onConfirm: apply,
        });
    },
    [t, goBack, askToConfirm],
    inputs,
  );
  return (
    <ScreenshotPicker
      filterType="all"
      onScreenshotSelect={replace}
      managementRowButtons={
        <Mount when={useFacetMap((current) => featuredIn(current) !== undefined, [], [gallery])}>
          <Button horizontal inputLegend={t('.resetFeaturedImage')} onClick={reset}>
            {t('.resetFeaturedImage')}
          </Button>
        </Mount>
      }
    />
  );
}
