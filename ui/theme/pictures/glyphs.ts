/*
 * Draws controller buttons for four families of gamepad, each as a shape with an optional mark on
 * it. Shapes and marks come from one text sheet, parsed at load; a family adds its colours and a
 * table of glyphs, put together from helpers such as pad and shoulders. drawGlyphs passes each
 * glyph with its family's look to drawGlyph and names the result by family and button, such as
 * PS5ButtonUp.
 */
import { draw, fillPalette, type Picture, readSheet, stamp } from './canvas';
import glyphParts from './glyphParts.txt?raw';

const sheet = readSheet(glyphParts);

/** What the parts are painted with. */
interface Look {
  /**
   * The field names of a Look matter at run time too: drawGlyph hands them to fillPalette as
   * colour names, and markColor can refer to them.
   */
  readonly face: string;
  readonly light: string;
  readonly shade: string;
  readonly edge: string;
  readonly ink: string;
}

/** A shape and the mark in its middle. */
interface Glyph {
  readonly shape: string;
  readonly mark?: string;
  /**
   * Either a field of Look, such as face, or a colour of its own; left out, the mark takes ink.
   */
  readonly markColor?: string;
  readonly shift?: readonly [x: number, y: number];
  readonly mirrored?: boolean;
}

function drawGlyph(look: Look, { shape, mark, markColor, shift = [0, 0], mirrored = false }: Glyph): Picture {
  const colors: Readonly<Record<string, string>> = { ...look };
  const ink = markColor === undefined ? look.ink : (colors[markColor] ?? markColor);
  const paints = fillPalette(sheet.palette, colors);
  const rows = sheet.drawings[shape] ?? [];
  // Mirrors the shape by reversing its rows before the mark is added, so one drawing serves both
  // shoulders and the label stays readable.
  const picture = draw(mirrored ? rows.map((row) => [...row].reverse().join('')) : rows, paints);
  if (mark === undefined) return picture;
  const marks = sheet.drawings[mark] ?? [];
  // Centres by the length of the mark's first row. Rounding down leaves the odd pixel on the
  // right: a mark 5 wide in a shape 12 wide starts at 3. The shift is added afterwards.
  const left = Math.floor((picture.width - (marks[0]?.length ?? 0)) / 2) + shift[0];
  const top = Math.floor((picture.height - marks.length) / 2) + shift[1];
  // This palette holds just the letter i, so marks have to be drawn with it.
  return stamp(picture, left, top, marks, { i: ink });
}

interface Family {
  readonly look: Look;
  readonly glyphs: Readonly<Record<string, Glyph>>;
}

const pad = (markColor = 'ink') =>
  ({
    Up: { shape: 'pad', mark: 'up', markColor, shift: [0, -4] },
    Down: { shape: 'pad', mark: 'down', markColor, shift: [0, 4] },
    Left: { shape: 'pad', mark: 'left', markColor, shift: [-4, 0] },
    Right: { shape: 'pad', mark: 'right', markColor, shift: [4, 0] },
  }) satisfies Family['glyphs'];

const common = {
  ...pad(),
  LS: { shape: 'stick', mark: 'L' },
  RS: { shape: 'stick', mark: 'R' },
  L3: { shape: 'pressedStick', mark: 'L', markColor: 'face' },
  R3: { shape: 'pressedStick', mark: 'R', markColor: 'face' },
} satisfies Family['glyphs'];

/**
 * The labels come in the order left trigger, right trigger, left bumper, right bumper.
 */
const shoulders = (trigger: string, labels: readonly [string, string, string, string]) => ({
  LT: { shape: trigger, mark: labels[0] },
  RT: { shape: trigger, mark: labels[1], mirrored: true },
  LB: { shape: 'bumper', mark: labels[2] },
  RB: { shape: 'bumper', mark: labels[3], mirrored: true },
});

const letters = (colors: Readonly<Record<'A' | 'B' | 'X' | 'Y', string>>) =>
  Object.fromEntries(
    Object.entries(colors).map(([letter, markColor]) => [
      letter,
      { shape: 'round', mark: letter, markColor },
    ]),
  );

/**
 * Keeps the keys A, B, X and Y, so these buttons are named alike in each family, whatever mark
 * they show.
 */
const symbols = (cross: string, circle: string, square: string, triangle: string) => ({
  A: { shape: 'round', mark: 'cross', markColor: cross },
  B: { shape: 'round', mark: 'circle', markColor: circle },
  X: { shape: 'round', mark: 'square', markColor: square },
  Y: { shape: 'round', mark: 'triangle', markColor: triangle },
  Menu: { shape: 'pill', mark: 'shortLines' },
  Touchpad: { shape: 'wide', mark: 'tap' },
  ...shoulders('wide', ['L2', 'R2', 'L1', 'R1']),
});

/**
 * Later spreads replace earlier keys, so the second pad in PS5 has to follow common to recolour
 * its arrows.
 */
const families: Readonly<Record<string, Family>> = {
  Zell: {
    look: { face: '#48494a', light: '#8c8d90', shade: '#313233', edge: '#1e1e1f', ink: '#ffffff' },
    glyphs: {
      ...common,
      ...letters({ A: '#8de06a', B: '#ff8080', X: '#8cb3ff', Y: '#ffe866' }),
      ...shoulders('trigger', ['LT', 'RT', 'LB', 'RB']),
      Menu: { shape: 'small', mark: 'lines' },
      Select: { shape: 'small', mark: 'windows' },
    },
  },
  PS4: {
    look: { face: '#3a3f63', light: '#757db0', shade: '#292c47', edge: '#15172a', ink: '#ffffff' },
    glyphs: { ...common, ...symbols('#8cb3ff', '#ff8080', '#f9a8e0', '#7de3bd') },
  },
  PS5: {
    look: { face: '#e6e8eb', light: '#ffffff', shade: '#b1b2b5', edge: '#313233', ink: '#48494a' },
    glyphs: {
      ...common,
      ...pad('#2e6be5'), // its ink would look like a missing arm on the dark bar
      ...symbols('#48494a', '#48494a', '#48494a', '#48494a'),
    },
  },
  Nintendo: {
    look: { face: '#6b6c6e', light: '#b1b2b5', shade: '#48494a', edge: '#1e1e1f', ink: '#ffffff' },
    glyphs: {
      ...common,
      ...letters({ A: '#ffffff', B: '#ffffff', X: '#ffffff', Y: '#ffffff' }),
      ...shoulders('wide', ['ZL', 'ZR', 'L', 'R']),
      Menu: { shape: 'plus' },
      Select: { shape: 'minus' },
    },
  },
};

export const drawGlyphs = (): Record<string, Picture> =>
  Object.fromEntries(
    Object.entries(families).flatMap(([family, { look, glyphs }]) =>
      Object.entries(glyphs).map(([name, glyph]) => [`${family}Button${name}`, drawGlyph(look, glyph)]),
    ),
  );
