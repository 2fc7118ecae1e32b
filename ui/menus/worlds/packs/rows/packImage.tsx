import missingPackIcon from '#assets/missing-pack-icon.png';
import { Image } from '#primitives/image';
import type { Pack } from '#runtime/catalogue/templatesAndPacks';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import './packImage.css';

interface PackImageProps {
  pack: Facet<Pack>;
  /**
   * Set by the row for deactivated packs; left out, the picture keeps its colours.
   */
  isGrayscale?: boolean;
}

/**
 * The fallback uses || and not ??, so an empty image string leads to the icon just as a missing
 * one does. The picture fills the frame, whose size comes from the stylesheet.
 */
export const PackImage = ({ pack, isGrayscale }: PackImageProps) => (
  <fast-div className={joinClassNames('pack-image', useColorTokens('inherit').border.base)}>
    <Image
      src={useFacetMap(({ image }) => image || missingPackIcon, [], [pack])}
      imageRendering="pixelated"
      width="100%"
      height="100%"
      isGrayscale={isGrayscale}
    />
  </fast-div>
);
