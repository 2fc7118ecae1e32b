/*
 * Renders a gallery slot that holds no screenshot, in one of two shells around the same picture
 * area. The variant decides: "manage" gives a card to press with a label below, any other value a
 * frame that takes focus but has no press handler. Inside the picture area a facet swaps the
 * loading slot for the picture and its icon.
 */
import { Tag } from '#kit/controls/tags/tag';
import { Icons } from '#kit/icons/icons';
import { Image, type Size } from '#primitives/image';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '#primitives/layoutPrimitives';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetWrap } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import {
  ScreenshotCard,
  ScreenshotLabel,
  ScreenshotLoadingSlot,
  screenshotAspectRatio,
} from './screenshotCard';
import { describeEmptySlot, type ScreenshotVariant } from './screenshotNarration';

interface EmptyScreenshotItemProps {
  index: number;
  length: number;
  variant: ScreenshotVariant;
  /**
   * May be a plain boolean or a facet, as it is wrapped before use.
   */
  loading?: FacetOr<boolean>;
  imgSrc?: FacetOr<string>;
  /**
   * Reaches only the card of the variant "manage"; the plain frame drops it.
   */
  onClick?: () => void;
  gamepadAlias: string;
  narrationSuffix?: string;
  imageAspectRatioOverride?: Size;
  /**
   * Shows its tag only together with the variant "manage".
   */
  featured?: boolean;
}

/** Stands for a slot without a screenshot; with the variant "manage" the player can pick one for it. */
export function EmptyScreenshotItem({
  index,
  length,
  variant,
  loading = false,
  imgSrc,
  onClick,
  gamepadAlias,
  narrationSuffix = '',
  imageAspectRatioOverride: aspectRatio = screenshotAspectRatio,
  featured = false,
}: EmptyScreenshotItemProps) {
  const { t } = useTranslation('ScreenshotGalleryItem');
  const { t: narrate } = useTranslation('ScreenshotGalleryItem.narration');
  const { background, border } = useColorTokens('neutral60');
  const isLoading = useFacetWrap(loading);
  const canPick = variant === 'manage';
  const label = t(canPick ? '.pickScreenshot' : '.emptyScreenshotSlot');
  // Takes the label that "manage" also draws, so what is heard and what is seen follow the variant
  // together.
  const narrationText = describeEmptySlot(narrate, { label, index, length, suffix: narrationSuffix });
  // Built once and placed in either shell. Its two mounts are opposites of the same facet, and
  // both use one aspect ratio, so the slot keeps its height when loading ends.
  const slot = (
    <fast-div className={joinClassNames('screenshot-card-picture', background.base)}>
      <Mount when={isLoading}>
        <ScreenshotLoadingSlot aspectRatio={aspectRatio} />
      </Mount>
      <Mount when={isLoading} condition={false}>
        <Image src={imgSrc} aspectRatio={aspectRatio} />
        <fast-div className="screenshot-card-middle">
          {canPick ? <Icons.AddImage width={24} height={24} /> : <Icons.Image width={20} height={20} />}
        </fast-div>
      </Mount>
      {canPick && featured && (
        <fast-div className="screenshot-card-marks">
          <Tag role="primaryTint">{t('.featured')}</Tag>
        </fast-div>
      )}
    </fast-div>
  );
  // The frame still has an alias and a narration, so an empty slot can be reached and read out; it
  // shows no input legend, as there is nothing to press.
  return canPick ? (
    <ScreenshotCard narrationText={narrationText} gamepadAlias={gamepadAlias} onClick={onClick}>
      {slot}
      <ScreenshotLabel>{label}</ScreenshotLabel>
    </ScreenshotCard>
  ) : (
    <InteractivePrimitive
      inputLegend={false}
      narrationText={narrationText}
      gamepadAlias={gamepadAlias}
      className={joinClassNames('screenshot-empty-slot', border.base)}
      classNameFocused={focusOutlineClassName}
    >
      <FocusOutline />
      {slot}
    </InteractivePrimitive>
  );
}
