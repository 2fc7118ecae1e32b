/*
 * Draws a QR code with one pixel to each module, on white that is filled in first so that only
 * dark modules need painting, with a margin of two modules.
 */
import { encode } from 'uqr';
import { velkorSafetyPage } from '#runtime/catalogue/helpPages';
import { blank, fill, type Picture, paint } from './canvas';

function drawQrCode(text: string): Picture {
  const { data, size } = encode(text, { border: 2 });
  const picture = fill(blank(size, size), [0, 0, size, size], '#ffffff');
  data.forEach((row, y) => {
    row.forEach((isDark, x) => {
      if (isDark) paint(picture, x, y, '#000000');
    });
  });
  return picture;
}

export const drawQrCodes = (): Record<string, Picture> => ({
  'velkors-safety-qr-code': drawQrCode(velkorSafetyPage),
});
