/*
 * Draws one card of a screenshot gallery from facets: a picture or its loading slot, the marks, a
 * checkbox and a line of text. The variant decides what the text says and whether the checkbox is
 * there. The same label is shown under the picture and handed to `describeScreenshot`, so what is
 * read follows the variant, the selection and the list as they change. The card holds no state of
 * its own: a press only hands the current screenshot to the caller, who must feed a new selection
 * back in through the props.
 */
import { useContext } from 'react';
import { CheckboxIndicator } from '#controls/checkbox/checkboxIndicator';
import { FocusGroup } from '#focus/focusGroup';
import { Card } from '#kit/cards/card';
import { Tag } from '#kit/controls/tags/tag';
import { isNintendoPlatform } from '#kit/permissions/platforms';
import { Image, type Size } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import type { Screenshot } from '#runtime/catalogue/progress';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetCallback, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useTranslation } from '#runtime/services/translation';
import { ShowcasedMark } from '../showcasedMark';
import { EmptyScreenshotItem } from './emptyScreenshotItem';
import {
  ScreenshotCard,
  ScreenshotLabel,
  ScreenshotLoadingSlot,
  screenshotAspectRatio,
} from './screenshotCard';
import { describeScreenshot, type ScreenshotVariant } from './screenshotNarration';

/** The focus alias of the card at a place of the page that is shown. */
export const screenshotGalleryItemAlias = (index: number): string => `screenshot-${index}-in-gallery`;

/**
 * The screenshot comes as a facet and the index as a plain value. The `FacetOr` props take either,
 * and are wrapped before they are combined.
 */
interface ScreenshotGalleryItemProps {
  screenshot: Facet<Screenshot>;
  /** From 0. */
  index: number;
  /** How many cards there are. */
  length: FacetOr<number>;
  /**
   * Called for a press in whichever variant; what the press then does is up to the caller.
   */
  onScreenshotClicked(screenshot: Screenshot): void;
  variant: FacetOr<ScreenshotVariant>;
  loading?: FacetOr<boolean>;
  /**
   * Matters for 'select' only: the other variants neither show a checkbox nor read this.
   */
  isSelected?: FacetOr<boolean>;
  /**
   * An empty string counts as none: the card at index 0 is then called `screenshot-0-in-gallery`.
   */
  gamepadAlias?: string;
  /**
   * Used for the loading slot and the image alike, so that both are given the same shape when one
   * takes the other's place.
   */
  imageAspectRatioOverride?: Size;
  /**
   * Read last, after the card's place in the list.
   */
  narrationSuffix?: string;
}

export function ScreenshotGalleryItem({
  screenshot,
  index,
  length,
  onScreenshotClicked,
  variant,
  loading = false,
  isSelected = false,
  gamepadAlias = '',
  imageAspectRatioOverride: aspectRatio = screenshotAspectRatio,
  narrationSuffix = '',
}: ScreenshotGalleryItemProps) {
  const { t } = useTranslation('ScreenshotGalleryItem');
  const { t: narrate } = useTranslation('ScreenshotGalleryItem.narration');
  const variantFacet = useFacetWrap(variant);
  const selected = useFacetWrap(isSelected);
  const isLoading = useFacetWrap(loading);
  // With 'manage' a press is about the slot, so the text names the removal; with 'view' and
  // 'select' it is the capture time.
  const label = useFacetMap(
    ({ captureTimeLabel }, kind) => (kind === 'manage' ? t('.removeScreenshot') : captureTimeLabel),
    [t],
    [screenshot, variantFacet],
  );
  // `index` and the suffix are plain values and so belong to the dependencies; the rest arrives
  // through facets. A chosen card in 'select' is read as checked, checkbox, its marks, its place
  // and the suffix, without the label.
  const narrationText = useFacetMap(
    (shown, kind, isChosen, text, count) =>
      describeScreenshot(narrate, {
        variant: kind,
        label: text,
        screenshot: shown,
        isSelected: isChosen,
        index,
        length: count,
        suffix: narrationSuffix,
      }),
    [narrate, index, narrationSuffix],
    [screenshot, variantFacet, selected, label, useFacetWrap(length)],
  );
  // On Nintendo platforms the capture time is not shown, but the text of 'manage' is: there 'view'
  // gives false and 'manage' true. Elsewhere this is true for each variant.
  const hasLabel = useFacetMap(
    (kind, platform) => kind === 'manage' || !isNintendoPlatform(platform),
    [],
    [variantFacet, useContext(PlatformContext)],
  );
  // Two `Mount`s on one facet, the second with `condition={false}`, form an either-or. Hooks
  // written within them run whenever this component renders, not when the `Mount` shows its
  // children, so their order stays fixed. The feature flag, too, is asked first and only then
  // decides about `Marks`.
  return (
    <FocusGroup>
      <ScreenshotCard
        itemId={useFacetMap(({ id }) => id, [], [screenshot])}
        narrationText={narrationText}
        gamepadAlias={gamepadAlias || screenshotGalleryItemAlias(index)}
        onClick={useFacetCallback(
          (shown) => () => onScreenshotClicked(shown),
          [onScreenshotClicked],
          [screenshot],
        )}
      >
        <fast-div className="screenshot-card-picture">
          <Mount when={isLoading}>
            <ScreenshotLoadingSlot aspectRatio={aspectRatio} />
          </Mount>
          <Mount when={isLoading} condition={false}>
            <Image
              src={useFacetMap(({ thumbnail }) => thumbnail, [], [screenshot])}
              aspectRatio={aspectRatio}
            />
          </Mount>
          {useFeatureFlag('zodired.screenshotsShowcase') && <Marks screenshot={screenshot} />}
          <Mount when={useFacetMap((kind) => kind === 'select', [], [variantFacet])}>
            <fast-div className="screenshot-card-checkbox">
              <CheckboxIndicator value={selected} mountFocusBorder={false} />
            </fast-div>
          </Mount>
        </fast-div>
        <Mount when={hasLabel}>
          <ScreenshotLabel>{label}</ScreenshotLabel>
        </Mount>
        <Mount when={hasLabel} condition={false}>
          <Card.Information narrationText={false}>
            <Spacing size={4} />
          </Card.Information>
        </Mount>
      </ScreenshotCard>
    </FocusGroup>
  );
}
// Lets a caller reach the card of an empty slot through the same import.
ScreenshotGalleryItem.Empty = EmptyScreenshotItem;

/** What others see of it. */
function Marks({ screenshot }: { screenshot: Facet<Screenshot> }) {
  // The two marks are independent, so both can show. The gap belongs to the first one and goes
  // with it, so that a featured mark alone is not pushed aside.
  const { t } = useTranslation('ScreenshotGalleryItem');
  return (
    <fast-div className="screenshot-card-marks">
      <Mount when={useFacetMap(({ showcased }) => showcased, [], [screenshot])}>
        <ShowcasedMark />
        <Spacing size={1} />
      </Mount>
      <Mount when={useFacetMap(({ featured }) => featured, [], [screenshot])}>
        <Tag role="primaryTint">{t('.featured')}</Tag>
      </Mount>
    </fast-div>
  );
}
