/** Pixels row by row, each as red, green, blue and alpha from 0 to 255. */
export interface Picture {
  readonly width: number;
  readonly height: number;
  /**
   * Four entries a pixel. The array can't be replaced but its contents do change: paint, fill, lay
   * and stamp all work on the picture they are given. It also rounds and clamps what is written,
   * so blend may store fractions.
   */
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
function parseColor(color: string): number[] {
  if (color === 'transparent') return [0, 0, 0, 0];
  const parts = color.match(/[\d.]+/g) ?? [];
  // Alpha is written from 0 to 1 here and kept from 0 to 255: 0.5 becomes 127.5.
  if (color.startsWith('rgba(')) return parts.map((part, i) => (i === 3 ? Number(part) * 255 : Number(part)));
  // Padding with f makes a colour without alpha opaque: "#6cc349" is read as "6cc349ff".
  const digits = color.replace('#', '').padEnd(8, 'f');
  return [0, 2, 4, 6].map((at) => Number.parseInt(digits.slice(at, at + 2), 16));
}

/**
 * Each colour text is parsed once, as the same few colours are painted many times. Callers share
 * the stored array and must not change it.
 */
const readColors = new Map<string, readonly number[]>();

function readColor(color: string): readonly number[] {
  const known = readColors.get(color) ?? parseColor(color);
  readColors.set(color, known);
  return known;
}

type Rgba = readonly [red: number, green: number, blue: number, alpha: number];

function blend(
  { width, height, pixels }: Picture,
  x: number,
  y: number,
  [red, green, blue, alpha]: Rgba,
): void {
  // Alpha 0 has to stop here: over a clear pixel the total would be 0 and mix would divide by it.
  if (alpha === 0 || x < 0 || y < 0 || x >= width || y >= height) return;
  const at = (y * width + x) * 4;
  // What still shows of the pixel below. White with alpha 102 over opaque black leaves 153 of the
  // black, so the total is 255 and each channel becomes 102.
  const below = ((pixels[at + 3] ?? 0) * (255 - alpha)) / 255;
  const total = alpha + below;
  const mix = (over: number, i: number) => (over * alpha + (pixels[at + i] ?? 0) * below) / total;
  pixels[at] = mix(red, 0);
  pixels[at + 1] = mix(green, 1);
  pixels[at + 2] = mix(blue, 2);
  pixels[at + 3] = total;
}

/** Lays a colour over one pixel; outside the picture it does nothing. */
export const paint = (picture: Picture, x: number, y: number, color: string): void =>
  blend(picture, x, y, readColor(color) as Rgba);

export function fill(
  picture: Picture,
  [left, top, width, height]: readonly [left: number, top: number, width: number, height: number],
  color: string,
): Picture {
  for (let y = top; y < top + height; y++)
    for (let x = left; x < left + width; x++) paint(picture, x, y, color);
  return picture;
}

/** Lays one picture over another. */
export function lay(picture: Picture, left: number, top: number, part: Picture): Picture {
  const { width, height, pixels } = part;
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const at = (y * width + x) * 4;
      // A view of the source and not a copy, so laying a picture over itself with a shift would
      // read pixels that were already changed.
      blend(picture, left + x, top + y, pixels.subarray(at, at + 4) as unknown as Rgba);
    }
  return picture;
}

/**
 * Over a blank picture each visible pixel keeps its colour and alpha, and the copy has pixels of
 * its own that can be painted freely.
 */
export const copy = (picture: Picture): Picture => lay(blank(picture.width, picture.height), 0, 0, picture);

/** With its middle on the middle of the other. */
export const layCentred = (picture: Picture, part: Picture, shiftX = 0, shiftY = 0): Picture =>
  lay(
    picture,
    Math.floor((picture.width - part.width) / 2) + shiftX,
    Math.floor((picture.height - part.height) / 2) + shiftY,
    part,
  );

/** One sheet with the pictures side by side, as sprite animations take it. */
export function joinFrames(frames: readonly Picture[]): Picture {
  // The first frame sets the size for all, and a wider one would run into its neighbour. Without
  // frames the sheet is 0 by 0.
  const { width = 0, height = 0 } = frames[0] ?? {};
  const sheet = blank(width * frames.length, height);
  frames.forEach((frame, index) => {
    lay(sheet, index * width, 0, frame);
  });
  return sheet;
}

export function crop(
  picture: Picture,
  [left, top, width, height]: readonly [left: number, top: number, width: number, height: number],
): Picture {
  // Moving the picture left and up brings the wanted corner to 0, 0, and blend drops what falls
  // outside. Parts of the rectangle beyond the picture stay clear.
  return lay(blank(width, height), -left, -top, picture);
}

export function recolor(
  { width, height, pixels }: Picture,
  change: (red: number, green: number, blue: number) => readonly [number, number, number],
): Picture {
  const picture = blank(width, height);
  for (let at = 0; at < pixels.length; at += 4) {
    const [red = 0, green = 0, blue = 0, alpha = 0] = pixels.subarray(at, at + 4);
    // Alpha passes through unchanged, so soft edges stay soft; clear pixels are skipped and remain
    // zero.
    if (alpha > 0) picture.pixels.set([...change(red, green, blue), alpha], at);
  }
  return picture;
}

/** The same shape in one colour. */
export function tint(picture: Picture, color: string): Picture {
  // The alpha of the colour is ignored: the picture's own decides how strongly each pixel shows.
  const [red = 0, green = 0, blue = 0] = readColor(color);
  return recolor(picture, () => [red, green, blue]);
}

export function shade(color: string): string {
  // A darker tone for shaded sides: 255 becomes 199. The result is opaque, whatever alpha the
  // colour had.
  const [red = 0, green = 0, blue = 0] = readColor(color).map((value) => Math.round(value * 0.78));
  return `rgba(${red},${green},${blue},1)`;
}

export const grey = (picture: Picture): Picture =>
  recolor(picture, (red, green, blue) => {
    // The weights add up to 1, so white stays 255, and green counts most: pure green becomes 150,
    // pure blue 28.
    const light = Math.round(red * 0.3 + green * 0.59 + blue * 0.11);
    return [light, light, light];
  });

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
  // A row that is too short or too long would draw a crooked or clipped picture without any error,
  // so it is caught here. No rows at all give a picture of 0 by 0.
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
  // For example "a #ffffff", a blank line, "dot", "a." gives the palette a and a drawing "dot"
  // with one row. Only the second word of a palette line is kept, so a colour can't contain
  // spaces.
  const [colors = [], ...blocks] = text
    .trim()
    .split(/\n{2,}/)
    .map((block) => block.split('\n'));
  return {
    palette: Object.fromEntries(colors.map((line) => line.split(' '))),
    drawings: Object.fromEntries(blocks.map(([name, ...rows]) => [name, rows])),
  };
}

/** The palette of a sheet whose colours are names that each picture fills in. */
export const fillPalette = (palette: Palette, colors: Readonly<Record<string, string>>): Palette =>
  Object.fromEntries(Object.entries(palette).map(([character, name]) => [character, colors[name] ?? name]));

/**
 * All drawings are made at once, so a single ragged row or a character without a colour stops the
 * whole sheet.
 */
export function drawSheet(text: string): Record<string, Picture> {
  const { palette, drawings } = readSheet(text);
  return Object.fromEntries(Object.entries(drawings).map(([name, rows]) => [name, draw(rows, palette)]));
}
