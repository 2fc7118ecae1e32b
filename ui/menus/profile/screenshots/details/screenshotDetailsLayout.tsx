/*
 * Lays out a single screenshot: the side menu on the left, and on the right a framed picture with
 * a strip of information. The props other than the title go on to the menu as they are, and the
 * picture takes its screenshot from them. That screenshot may be undefined, so each part that
 * reads it has a fallback. Platform and feature flag decide which information there is at all.
 */
import { useContext } from 'react';
import { Grid } from '#kit/layout/grid';
import { isNintendoPlatform } from '#kit/permissions/platforms';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { ScreenshotLoadingSlot, screenshotAspectRatio } from '../container/screenshotCard';
import { EarlierDeletionErrors } from '../deletion';
import { ShowcasedMark } from '../showcasedMark';
import { ScreenshotDetailsSideMenu, type ScreenshotDetailsSideMenuProps } from './screenshotDetailsSideMenu';
import type { ShownScreenshot } from './shownScreenshot';
import './screenshotDetailsLayout.css';

/**
 * Takes what the side menu takes, and only adds the title; a new prop of the menu thus becomes one
 * of this layout as well.
 */
interface ScreenshotDetailsLayoutProps extends ScreenshotDetailsSideMenuProps {
  title: FacetOr<string>;
}

/** One screenshot, as large as the screen allows, beside what can be done with it. */
export function ScreenshotDetailsLayout({ title, ...shown }: ScreenshotDetailsLayoutProps) {
  const { t: narrate } = useTranslation('ScreenshotDetailsLayout.narration');
  // The index counts from 0 but is read from 1: index 3 of 60 is read as 4 and 60. The suffix
  // follows after a pause.
  const narration = useFacetMap(
    (index, length, suffix) =>
      joinWithPauses([narrate('.screenshotEnumeration', [`${index + 1}`, `${length}`]), suffix]),
    [narrate],
    [shown.index, shown.length, shown.screenshotNarrationSuffix],
  );
  // The columns share 12 units on wide screens and 8 on narrow ones, so a change to one has to be
  // made up for in the other. The errors at the end are mounted only while no deletion of this
  // page is under way; for those, `DeletionNews` has the same dialogs, and they would otherwise
  // show twice.
  return (
    <ZodiredScreenLayout
      title={title}
      screenAnalyticsId="ScreenshotDetails"
      gamepadAlias="screenshot-details"
    >
      <NarrationGroup text={narration}>
        <Grid>
          <Grid.Row fullHeight>
            <Grid.Column wideSize={4} narrowSize={3}>
              <ScreenshotDetailsSideMenu {...shown} />
            </Grid.Column>
            <Grid.Column wideSize={8} narrowSize={5}>
              <Spacing size={3} />
              <Picture {...shown} />
            </Grid.Column>
          </Grid.Row>
        </Grid>
      </NarrationGroup>
      <EarlierDeletionErrors />
    </ZodiredScreenLayout>
  );
}

function Picture({ screenshot }: Pick<ShownScreenshot, 'screenshot'>) {
  const { background, border } = useColorTokens('neutral80');
  // No screenshot counts as loading, so the frame keeps its slot instead of mounting an image
  // without a source.
  const isLoading = useFacetMap((shown) => shown?.loadingImage ?? true, [], [screenshot]);
  // The information stands outside the either-or of slot and image, so it shows while the picture
  // is still loading.
  return (
    <fast-div className={joinClassNames('screenshot-details-frame', background.base, border.base)}>
      <Mount when={isLoading}>
        <ScreenshotLoadingSlot aspectRatio={screenshotAspectRatio} />
      </Mount>
      <Mount when={isLoading} condition={false}>
        <Image
          src={useFacetMap((shown) => shown?.image, [], [screenshot])}
          aspectRatio={screenshotAspectRatio}
        />
      </Mount>
      <Information screenshot={screenshot} />
    </fast-div>
  );
}

/** When the screenshot was taken, and what others see of it. */
function Information({ screenshot }: Pick<ShownScreenshot, 'screenshot'>) {
  const { t } = useTranslation('ScreenshotDetailsLayout');
  const { text, background } = useColorTokens('primaryTint');
  const hasShowcase = useFeatureFlag('zodired.screenshotsShowcase');
  // Depends on the platform only: on Nintendo platforms the time is left out, as on the cards of
  // the gallery.
  const hasCaptureTime = useFacetMap(
    (platform) => !isNintendoPlatform(platform),
    [],
    [useContext(PlatformContext)],
  );
  // Comparing with true turns a missing screenshot into false. Without the feature flag the mark
  // stays away even if the screenshot is showcased.
  const isShowcased = useFacetMap(
    (shown) => hasShowcase && shown?.showcased === true,
    [hasShowcase],
    [screenshot],
  );
  // Independent of the mark before, so a screenshot can carry both.
  const isFeatured = useFacetMap(
    (shown) => hasShowcase && shown?.featured === true,
    [hasShowcase],
    [screenshot],
  );
  // The strip is mounted if at least one of the three has something to show. On a Nintendo
  // platform, a screenshot that is neither showcased nor featured thus gets no empty strip;
  // elsewhere the capture time alone is enough, and is an empty text while there is no screenshot.
  return (
    <Mount
      when={useFacetMap(
        (...reasons) => reasons.includes(true),
        [],
        [hasCaptureTime, isShowcased, isFeatured],
      )}
    >
      <fast-div className="screenshot-details-information">
        <Mount when={hasCaptureTime}>
          <Text type="body" variant="dimmer" role="neutral80">
            {useFacetMap((shown) => shown?.captureTimeLabel ?? '', [], [screenshot])}
          </Text>
          <Spacing size={7} />
        </Mount>
        <Mount when={isShowcased}>
          <ShowcasedMark />
          <Spacing size={1} />
        </Mount>
        <Mount when={isFeatured}>
          <fast-div className={joinClassNames('screenshot-details-featured', text.base, background.base)}>
            <Text type="captionShort" role="primaryTint">
              {t('.featured')}
            </Text>
          </fast-div>
        </Mount>
      </fast-div>
    </Mount>
  );
}
