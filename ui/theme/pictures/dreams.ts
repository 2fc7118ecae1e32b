/*
 * Draws the frames of a sleeper in bed and of clouds that each hold one dreamt-of thing. A film
 * has eight steps and is drawn once, when the module loads; drawSleep hands out the first frame as
 * a still and sleepAnimations the whole film, so both share the same pictures.
 */
import { blank, lay, type Picture, paint } from './canvas';
import { part } from './parts';

const STEPS = 8;
const WIDTH = 64;

/** Somebody asleep, whose blanket rises and falls. */
function drawSleeper(step: number): Picture {
  const picture = blank(WIDTH, 28);
  lay(picture, 6, 4, part('bed'));
  lay(picture, 23, step < STEPS / 2 ? 15 : 14, part('blanket'));
  // The letter climbs from (27, 7) to (30, 4) in four steps and starts again, so it rises twice
  // while the blanket moves once.
  return lay(picture, 27 + (step % 4), 7 - (step % 4), part('letter-z'));
}

/** The lobes of the cloud, and the puffs that lead down to the sleeper: middle and radius. */
const lobes = [
  [20, 20, 11.4],
  [30, 14, 12.4],
  [42, 15, 12.4],
  [51, 22, 10.4],
  [42, 28, 11.4],
  [28, 28, 11.4],
  [20, 42, 3.4],
  [17, 48, 2.4],
] as const;

/**
 * The border shrinks each lobe. A pixel deep in one lobe counts as inner even at the rim of
 * another, which keeps outlines out of the overlaps.
 */
const isInCloud = (x: number, y: number, border = 0): boolean =>
  lobes.some(([left, top, radius]) => Math.hypot(x - left, y - top) <= radius - border);

function cloudColor(x: number, y: number): string {
  if (!isInCloud(x, y)) return 'transparent';
  if (!isInCloud(x, y, 1)) return '#1e1e1f';
  // White needs the pixel two rows down to be inside too, which leaves grey along the undersides.
  // In column 17 of the lowest puff, rows 46 and 50 are outline, 47 is white, and 48 and 49 are
  // grey.
  return isInCloud(x, y + 2, 1) ? '#ffffff' : '#b9bbc0';
}

/** A cloud with what is dreamt of, which bobs up and down. */
function drawDream(thing: Picture, step: number): Picture {
  const picture = blank(WIDTH, 52);
  for (let y = 0; y < picture.height; y++)
    for (let x = 0; x < picture.width; x++) paint(picture, x, y, cloudColor(x, y));
  return lay(picture, 27, step < STEPS / 2 ? 13 : 12, thing);
}

const dreams = {
  apple: 'item-apple',
  vazerar: 'dream-vazerar',
  diamond: 'dream-diamond',
  dirthut: 'dream-dirthut',
  pickaxe: 'item-pickaxe',
  poppy: 'dream-poppy',
};

const films = Object.fromEntries(
  [
    ['sleeping-player', drawSleeper] as const,
    ...Object.entries(dreams).map(
      ([name, thing]) => [`sleep_dream_${name}`, (step: number) => drawDream(part(thing), step)] as const,
    ),
  ].map(([name, drawStep]) => [name, Array.from({ length: STEPS }, (_, step) => drawStep(step))]),
);

export const drawSleep = (): Record<string, Picture> =>
  Object.fromEntries(
    Object.entries(films).flatMap(([name, [still]]) => (still ? [[`${name}_still`, still]] : [])),
  );

export const sleepAnimations = Object.fromEntries(
  Object.entries(films).map(([name, frames]) => [name, { frames, delay: 40 }]),
);
