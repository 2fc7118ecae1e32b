/*
 * Turns one parsed pack value into a style, by the property it is meant for: a texture gives three
 * border-image properties, a text colour an rgb() value, a border colour a colour matrix. Values
 * arrive as unknown, so their shape is checked first, and a misfit gives an empty object, which
 * applyPackOverride takes as no override.
 */
import type { StyleObject } from '../tokens/vocabulary';
import type { TokenTarget } from './legacyControlTokenMap';

/**
 * Holds each image by its address, so that a texture used by several entries is requested once and
 * its element isn't collected.
 */
const preloadedImages = new Map<string, HTMLImageElement>();

function getTextureAddress(path: string, disablePackProtocol: boolean): string {
  const address = disablePackProtocol ? path : `pack://${path}.png?filtering=point`;
  if (!preloadedImages.has(address)) {
    const image = new Image();
    image.src = address;
    preloadedImages.set(address, image);
  }
  return address;
}

/** Packs come with servers too: what isn't exactly so many numbers never gets into a style rule. */
function areNumbers(value: unknown, count: number): value is readonly number[] {
  // Number.isFinite converts nothing: "1" fails as a string, and 1e999 fails because JSON.parse
  // reads it as Infinity.
  return Array.isArray(value) && value.length === count && value.every(Number.isFinite);
}

// a pack's pixel is 0.2rem
const toLength = (pixels: number) => `${pixels / 5}rem`;

function textureStyle(value: unknown, disablePackProtocol: boolean): StyleObject {
  if (typeof value !== 'object' || value === null) return {};
  const { path, sliceSize, uvSize, uvScale } = value as Record<string, unknown>;
  const sides = Number.isFinite(sliceSize) ? Array(4).fill(sliceSize) : sliceSize;
  const scale = uvScale ?? [1, 1];
  if (typeof path !== 'string' || uvSize == null || !areNumbers(sides, 4) || !areNumbers(scale, 2)) return {};

  // Packs list the sides as left, top, right, bottom; the CSS values below begin at the top and go
  // clockwise.
  const [left, top, right, bottom] = sides as [number, number, number, number];
  const [scaleX, scaleY] = scale as [number, number];
  return {
    borderImageSource: getTextureAddress(path, disablePackProtocol),
    borderImageSlice: `${top * scaleX} ${right * scaleY} ${bottom * scaleX} ${left * scaleY} fill`,
    borderImageWidth:
      typeof sliceSize === 'number'
        ? toLength(sliceSize)
        : [top, right, bottom, left].map(toLength).join(' '),
  };
}

/** The style that one override gives; empty for a value that doesn't fit the property. */
export function packOverrideStyle(
  property: TokenTarget['property'],
  value: unknown,
  disablePackProtocol = false,
): StyleObject {
  if (property === 'borderImageSource') return textureStyle(value, disablePackProtocol);
  if (!areNumbers(value, 3)) return {};
  const [red, green, blue] = value;
  if (property === 'color') return { color: `rgb(${value.map((channel) => channel * 255).join(',')})` };
  // Four rows of five factors with the channels on the diagonal: [1, 0, 0.5] keeps red, drops
  // green, halves blue and leaves alpha alone.
  const matrix = [red, 0, 0, 0, 0, 0, green, 0, 0, 0, 0, 0, blue, 0, 0, 0, 0, 0, 1, 0];
  return { filter: `coh-color-matrix(${matrix.join(', ')})` };
}
