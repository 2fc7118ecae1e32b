/*
 * Draws the banner that names the offer: a line with the price beside the picture of the plan, and
 * the logo where there is room. Sighted players and listeners get the price from the same facet,
 * but through different texts, as the narration adds a heading and a role that aren't written out.
 * Both follow the price when it changes.
 */
import coreBanner from '#assets/velkors-banner-core.png';
import plusBanner from '#assets/velkors-banner-plus.png';
import logo from '#assets/velkors-logo.png';
import { PixelImage } from '#kit/icons/pixelImage';
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { Image } from '#primitives/image';
import { Text } from '#primitives/text';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import './subscriptionBanner.css';

/**
 * Handed to the image as its aspect ratio: 160 by 48 is 10 to 3, whatever the size on the screen.
 */
const pictureSize = { width: 160, height: 48 };

interface SubscriptionBannerProps {
  /**
   * True for the free trial too, as that is a trial of Plus: it then gets the heading and picture
   * of Plus, and `isTrial` changes the subheading.
   */
  isPlus: boolean;
  isTrial: boolean;
  /**
   * Text that is ready to show. The screen passes '…' until the store has told the price.
   */
  price: Facet<string>;
  /** Leaves out the logo. */
  isNarrow: boolean;
}

/** Says what is being bought. */
export function SubscriptionBanner({ isPlus, isTrial, price, isNarrow }: SubscriptionBannerProps) {
  const { t } = useTranslation('VelkorsPurchaseSubscriptionRoute');
  // Asked for by role, as the `RoleProvider` below reaches just what is rendered inside it, not
  // this component.
  const { background, text } = useColorTokens('informative');
  // The start of two keys. For a trial, '.banner.subheading.trial' is shown and
  // '.banner.subheading.trial.narration' is read out, so each needs a translation that takes the
  // price.
  const subheading = isTrial ? '.banner.subheading.trial' : '.banner.subheading';
  return (
    <RoleProvider role="informative">
      <NarratedBlock
        narrationText={useFacetMap(
          (amount) =>
            joinNarration([
              t(isPlus ? '.banner.heading.plus' : '.banner.heading.core'),
              t('.banner.role'),
              t(`${subheading}.narration`, [amount]),
            ]),
          [t, isPlus, subheading],
          [price],
        )}
        className={joinClassNames('subscription-banner', background.base, text.base)}
      >
        <fast-div className="subscription-banner-texts">
          {!isNarrow && (
            <PixelImage src={logo} minWidth={79} minHeight={18} className="subscription-banner-logo" />
          )}
          <Text type="body">
            {useFacetMap((amount) => t(subheading, [amount]), [t, subheading], [price])}
          </Text>
        </fast-div>
        <fast-div className="subscription-banner-picture">
          <Image
            src={isPlus ? plusBanner : coreBanner}
            aspectRatio={pictureSize}
            imageRendering="pixelated"
          />
        </fast-div>
      </NarratedBlock>
    </RoleProvider>
  );
}
