import { blank, fill, type Picture, paint, readSheet } from './canvas';
import letterParts from './letterParts.txt?raw';

const { drawings } = readSheet(letterParts);
const COLUMNS = 5;
const ROWS = 7;

interface Look {
  /** Pixels to each square of a letter. */
  size: number;
  /** How far the letters stand out, in pixels. */
  depth: number;
  side: string;
  /** Of one pixel of a letter's face. */
  colorAt(x: number, y: number): string;
}

/** A word of letters that stand out from their ground. */
export function drawLettering(word: string, { size, depth, side, colorAt }: Look): Picture {
  const advance = COLUMNS * size + Math.ceil(size / 2);
  const picture = blank(word.length * advance + 2, ROWS * size + depth + 3);
  const squares = [...word].flatMap((letter, place) =>
    (drawings[letter] ?? []).flatMap((row, y) =>
      [...row].flatMap((square, x) =>
        square === '#' ? [[2 + place * advance + x * size, 1 + y * size] as const] : [],
      ),
    ),
  );
  for (const [x, y] of squares) fill(picture, [x - 1, y - 1, size + 2, size + 2 + depth], '#1e1e1f');
  for (const [x, y] of squares) fill(picture, [x, y, size, size + depth], side);
  for (const [left, top] of squares)
    for (let y = top; y < top + size; y++)
      for (let x = left; x < left + size; x++) paint(picture, x, y, colorAt(x, y));
  return picture;
}

const bricks = ['#e08a5a', '#d07748', '#c4683c', '#b45a34'];

/** Bricks four pixels high, darker towards the ground. */
export const brickwork: Look = {
  size: 4,
  depth: 4,
  side: '#5a2b1a',
  colorAt(x, y) {
    const course = Math.floor((y - 1) / 4);
    const isJoint = (y - 1) % 4 === 3 || (x + (course % 2) * 4) % 8 === 0;
    return isJoint ? '#8c4428' : (bricks[Math.floor(course / 2)] ?? '');
  },
};

/** One colour, lit along the top. */
export const plain = (size: number, light: string, face: string, side: string): Look => ({
  size,
  depth: size - 1,
  side,
  colorAt: (_, y) => (y <= size ? light : face),
});
