/*
 * Draws a QR code whose address comes in a facet, adding the two colours to the address where the
 * game is the one to draw the code.
 */
import { Image } from '#primitives/image';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

/** The game draws these itself, in the colours that the address names. */
const qrProtocol = 'qr://';

interface Colors {
  foregroundColor?: string;
  backgroundColor?: string;
}

export const qrCodeAddress = (
  source: string,
  {
    foregroundColor = encodeURIComponent('#ffffff'),
    backgroundColor = encodeURIComponent('#313233'),
  }: Colors = {},
): string =>
  source.startsWith(qrProtocol)
    ? `${source}?foregroundColor=${foregroundColor}&backgroundColor=${backgroundColor}`
    : source;

interface QrCodeImageProps extends Colors {
  qrCodeSrc: Facet<string>;
}

export const QrCodeImage = ({ qrCodeSrc, foregroundColor, backgroundColor }: QrCodeImageProps) => (
  <Image
    src={useFacetMap(
      (source) => qrCodeAddress(source, { foregroundColor, backgroundColor }),
      [foregroundColor, backgroundColor],
      [qrCodeSrc],
    )}
    width="100%"
    imageRendering="pixelated"
  />
);
