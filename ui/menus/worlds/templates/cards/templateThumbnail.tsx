/*
 * Draws the picture of a template with a golden, plain or no frame, and puts at most one sign on
 * it. Frame and sign are both mapped from the card's texts and from one decision about
 * subscription items, so they have to be changed together.
 */
import downloadIcon from '#assets/download.png';
import lockIcon from '#assets/iconLock.png';
import { Image } from '#primitives/image';
import { With } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { TemplateCardTexts } from './templateCardTexts';
import './templateThumbnail.css';

interface TemplateThumbnailProps {
  texts: Facet<TemplateCardTexts>;
  /** It comes with the subscription. */
  isTrovecardItem: boolean;
  /** The picture has a frame of its own where no card gives it one. */
  isFramed?: boolean;
}

/** The picture of a template, and a sign on it while the template can't be used at once. */
export function TemplateThumbnail({ texts, isTrovecardItem, isFramed = false }: TemplateThumbnailProps) {
  const { border } = useColorTokens('neutral');
  const isUXOnly = useFeatureFlag('zodired.createFromUXOnly');
  const isUXAndLink = useFeatureFlag('zodired.createFromUXAndLink');
  // With either flag on, an item of the subscription is golden whether it is locked or not, and a
  // lock is no longer needed to mark it.
  const isAlwaysGolden = isTrovecardItem && (isUXOnly || isUXAndLink);
  // Gold goes before the plain frame: a locked template in a row gets the golden class and not the
  // border as well.
  const className = useFacetMap(
    ({ isLocked }) =>
      joinClassNames(
        'template-thumbnail',
        isLocked || isAlwaysGolden
          ? 'template-thumbnail-golden'
          : isFramed && `template-thumbnail-framed ${border.base}`,
      ),
    [isAlwaysGolden, isFramed, border],
    [texts],
  );
  // A lock goes before a download, since a locked template can't be used even once it is there. If
  // it is locked and always golden, the result is null, and a pending download isn't shown either.
  const sign = useFacetMap(
    ({ isLocked, isToDownload }) =>
      isLocked ? (isAlwaysGolden ? null : lockIcon) : isToDownload ? downloadIcon : null,
    [isAlwaysGolden],
    [texts],
  );
  return (
    <fast-div className={className}>
      <Image
        src={useFacetMap(({ thumbnail }) => thumbnail, [], [texts])}
        aspectRatio={Image.AspectRatio['16:9']}
      />
      <With data={sign}>
        {(icon) => (
          <fast-div className="template-thumbnail-sign">
            <Image src={icon} width="2.4rem" height="2.4rem" imageRendering="pixelated" />
          </fast-div>
        )}
      </With>
    </fast-div>
  );
}
