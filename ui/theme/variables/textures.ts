import { nineSliceBorderImage, type Shorthand } from './nineSlice';

/** Pictures lie beside the pages, so that one address serves the sheets and the script. */
const textureAddress = (name: string) => `assets/${name}.png`;

/** One texture pixel is 0.2rem. */
const TEXTURE_SCALE = 0.5;

export function textureBorder(
  name: string,
  slice: Shorthand,
  options: { outset?: Shorthand; width?: Shorthand } = {},
) {
  return nineSliceBorderImage({ src: textureAddress(name), slice, scale: TEXTURE_SCALE, ...options });
}

export const backgroundTexture = (name: string) => `url("${textureAddress(name)}")`;
