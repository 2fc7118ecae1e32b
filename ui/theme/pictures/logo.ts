/*
 * Builds the name as a picture from letters of 5 by 7 squares, with a dark outline, a side that
 * hangs below and a face of bricks. The letters become one list of square corners, and that list
 * is painted three times, a layer at a time.
 */
import { blank, fill, type Picture, paint } from './canvas';

const letters: Readonly<Record<string, readonly string[]>> = {
  B: ['####.', '#...#', '#...#', '####.', '#...#', '#...#', '####.'],
  C: ['.####', '#....', '#....', '#....', '#....', '#....', '.####'],
  I: ['#####', '..#..', '..#..', '..#..', '..#..', '..#..', '#####'],
  K: ['#...#', '#..#.', '#.#..', '##...', '#.#..', '#..#.', '#...#'],
  M: ['#...#', '##.##', '#.#.#', '#...#', '#...#', '#...#', '#...#'],
  O: ['.###.', '#...#', '#...#', '#...#', '#...#', '#...#', '.###.'],
  R: ['####.', '#...#', '#...#', '####.', '#.#..', '#..#.', '#...#'],
};

const NAME = 'BRICKMOOR';
/** Pixels to each square of a letter. */
const SIZE = 4;
const DEPTH = 4;

const bricks = ['#e08a5a', '#d07748', '#c4683c', '#b45a34'];
const mortar = '#8c4428';
const side = '#5a2b1a';
const outline = '#1e1e1f';

function brickColor(x: number, y: number): string {
  // The faces cover rows 1 to 28, which makes courses 0 to 6 and picks bricks 0 to 3. Odd courses
  // shift their upright joints by 4: column 8 is a joint in course 0, column 12 in course 1.
  const course = Math.floor((y - 1) / SIZE);
  const isJoint = (y - 1) % SIZE === SIZE - 1 || (x + (course % 2) * 4) % 8 === 0;
  return isJoint ? mortar : (bricks[Math.floor(course / 2)] ?? '');
}

/** The game's name, built of bricks. */
function drawName(): Picture {
  // Nine letters of 22 pixels and 2 more make 200, so a longer NAME needs a wider picture.
  const picture = blank(200, 35);
  const squares = [...NAME].flatMap((letter, place) =>
    (letters[letter] ?? []).flatMap((row, y) =>
      [...row].flatMap((square, x) =>
        square === '#' ? [[2 + place * 22 + x * SIZE, 1 + y * SIZE] as const] : [],
      ),
    ),
  );
  // All outlines come first, or the outline of one square would cover the face of its neighbour.
  for (const [x, y] of squares) fill(picture, [x - 1, y - 1, SIZE + 2, SIZE + 2 + DEPTH], outline);
  for (const [x, y] of squares) fill(picture, [x, y, SIZE, SIZE + DEPTH], side);
  for (const [left, top] of squares)
    for (let y = top; y < top + SIZE; y++)
      for (let x = left; x < left + SIZE; x++) paint(picture, x, y, brickColor(x, y));
  return picture;
}

export const drawLogo = (): Record<string, Picture> => ({ 'brickmoor-logo': drawName() });
