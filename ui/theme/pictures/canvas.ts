/** Pixels row by row, each as red, green, blue and alpha from 0 to 255. */
export interface Picture {
  readonly width: number;
  readonly height: number;
  readonly pixels: Uint8ClampedArray;
}

/** Colours by character. "." always leaves the pixel as it is. */
type Palette = Readonly<Record<string, string>>;

export const blank = (width: number, height: number): Picture => ({
  width,
  height,
  pixels: new Uint8ClampedArray(width * height * 4),
});

/** Reads "#rrggbb", "#rrggbbaa", "rgba(…)" and "transparent". */
function readColor(color: string): number[] {
  if (color === 'transparent') return [0, 0, 0, 0];
  const parts = color.match(/[\d.]+/g) ?? [];
  if (color.startsWith('rgba(')) return parts.map((part, i) => (i === 3 ? Number(part) * 255 : Number(part)));
  const digits = color.replace('#', '').padEnd(8, 'f');
  return [0, 2, 4, 6].map((at) => Number.parseInt(digits.slice(at, at + 2), 16));
}

/** Lays a colour over one pixel; outside the picture it does nothing. */
export function paint({ width, height, pixels }: Picture, x: number, y: number, color: string): void {
  if (x < 0 || y < 0 || x >= width || y >= height) return;
  const [red = 0, green = 0, blue = 0, alpha = 0] = readColor(color);
  const at = (y * width + x) * 4;
  const below = ((pixels[at + 3] ?? 0) * (255 - alpha)) / 255;
  const total = alpha + below;
  if (total === 0) return;
  const mix = (over: number, i: number) => (over * alpha + (pixels[at + i] ?? 0) * below) / total;
  pixels.set([mix(red, 0), mix(green, 1), mix(blue, 2), total], at);
}

export function stamp(
  picture: Picture,
  left: number,
  top: number,
  rows: readonly string[],
  palette: Palette,
): Picture {
  rows.forEach((row, y) => {
    [...row].forEach((character, x) => {
      if (character === '.') return;
      const color = palette[character];
      if (color === undefined) throw new Error(`No colour for "${character}" in "${row}"`);
      paint(picture, left + x, top + y, color);
    });
  });
  return picture;
}

export function draw(rows: readonly string[], palette: Palette): Picture {
  const width = rows[0]?.length ?? 0;
  const ragged = rows.find((row) => row.length !== width);
  if (ragged !== undefined) throw new Error(`Row "${ragged}" is not ${width} wide as the first one`);
  return stamp(blank(width, rows.length), 0, 0, rows, palette);
}

export interface Sheet {
  readonly palette: Palette;
  readonly drawings: Readonly<Record<string, readonly string[]>>;
}

/** Blocks between blank lines: first the palette, a character and its colour a line; then each name with its rows. */
export function readSheet(text: string): Sheet {
  const [colors = [], ...blocks] = text
    .trim()
    .split(/\n{2,}/)
    .map((block) => block.split('\n'));
  return {
    palette: Object.fromEntries(colors.map((line) => line.split(' '))),
    drawings: Object.fromEntries(blocks.map(([name, ...rows]) => [name, rows])),
  };
}

export function drawSheet(text: string): Record<string, Picture> {
  const { palette, drawings } = readSheet(text);
  return Object.fromEntries(Object.entries(drawings).map(([name, rows]) => [name, draw(rows, palette)]));
}
