import { blank, draw, type Picture, paint } from './canvas';

export interface Animation {
  readonly frames: readonly Picture[];
  /** How long a frame stands, in hundredths of a second. */
  readonly delay: number;
}

const ring = [
  '....00....',
  '.77.00.11.',
  '.77....11.',
  '..........',
  '66......22',
  '66......22',
  '..........',
  '.55....33.',
  '.55.44.33.',
  '....44....',
];
const tail = ['#ffffff', '#e6e8eb', '#d0d1d4', '#b1b2b5', '#8c8d90', '#6b6c6e', '#58585a', '#48494a'];

/** A light that runs around a ring of blocks and fades behind itself. */
const spinner: Animation = {
  frames: tail.map((_, head) =>
    draw(
      ring,
      Object.fromEntries(tail.map((color, behind) => [(head - behind + tail.length) % tail.length, color])),
    ),
  ),
  delay: 10,
};

const sparks = ['#e3a6ff', '#b45cf0', '#7a35b8', '#4c2280'];

/** Sparks that rise and go out, each on its own way; the last frame leads back to the first. */
function drawSparks(): Animation {
  const steps = 12;
  const frames = Array.from({ length: steps }, (_, step) => {
    const picture = blank(179, 30);
    for (let spark = 0; spark < 40; spark++) {
      const age = (step + spark * 5) % steps;
      const x = (spark * 67 + 11) % 176;
      const y = 27 - ((spark * spark * 7) % 13) - age;
      const color = sparks[Math.floor((age * sparks.length) / steps)] ?? '';
      const size = age < steps / 2 ? 2 : 1;
      for (let at = 0; at < size * size; at++)
        paint(picture, x + (at % size), y + Math.floor(at / size), color);
    }
    return picture;
  });
  return { frames, delay: 12 };
}

export const animations: Readonly<Record<string, Animation>> = {
  'animation-074ed0ba8c16bb30e36c': spinner,
  particles: drawSparks(),
};
