/**
 * Computes the CSS border-image properties for a texture cut into nine parts, expanding one to
 * four numbers into four sides as CSS shorthands do.
 */
export type Shorthand = readonly number[];
export type Box = readonly [top: number, right: number, bottom: number, left: number];

export function expandBoxShorthand(values: Shorthand): Box {
  // Each default leans on a side already read, so [1, 2, 3] becomes [1, 2, 3, 2] and [2] becomes 2
  // on all sides.
  const [top, right = top, bottom = top, left = right] = values;
  if (
    top === undefined ||
    right === undefined ||
    bottom === undefined ||
    left === undefined ||
    values.length > 4
  ) {
    console.warn(`Failed to parse shorthand: ${JSON.stringify(values)}`);
    return [0, 0, 0, 0];
  }
  return [top, right, bottom, left];
}

interface NineSlice {
  src: string;
  slice: Shorthand;
  scale?: number;
  outset?: Shorthand;
  width?: Shorthand;
}

export function nineSliceBorderImage({ src, slice, scale = 1, outset = [0], width = slice }: NineSlice) {
  // A value of 2 at scale 0.5 becomes 0.4rem; zero stays without a unit.
  const toLength = (value: number) => (value === 0 ? 0 : `${value / scale / 10}rem`);
  const [topWidth, rightWidth, bottomWidth, leftWidth] = expandBoxShorthand(width).map(toLength);
  // The image is sized by the slices and the border by `width`, so a texture can reach beyond the
  // space its border takes.
  const slices = expandBoxShorthand(slice);
  return {
    borderImageSource: `url("${src}")`,
    borderImageSlice: `${slices.join(' ')} fill`,
    borderTopWidth: topWidth,
    borderRightWidth: rightWidth,
    borderBottomWidth: bottomWidth,
    borderLeftWidth: leftWidth,
    borderImageWidth: slices.map(toLength).join(' '),
    borderImageOutset: expandBoxShorthand(outset).map(toLength).join(' '),
  };
}
