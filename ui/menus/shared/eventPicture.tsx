import { PixelFrame } from '#kit/icons/pixelFrame';
import { PixelImage } from '#kit/icons/pixelImage';
import type { FacetOr } from '#runtime/facets/hooks';
import { useColorTokens } from '#theme/tokens/tokenAccess';

/** In the picture's own pixels. */
const SIZE = { minWidth: 64, minHeight: 36 };

/** The framed picture of something that has happened on a Velkor. */
export const EventPicture = ({ src }: { src: FacetOr<string> }) => (
  <PixelFrame {...SIZE} minBorderWidth={3} frameClassName={useColorTokens('neutral').border.base}>
    <PixelImage {...SIZE} src={src} />
  </PixelFrame>
);
