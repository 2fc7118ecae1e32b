/*
 * Checks redstone power around dust and a lever. The dust tests compute the expected level of each
 * place from its distance to the input, pulse a redstone block beside it and compare the levels
 * shortly after. The lever test walks a whole box and expects full power or none at each place.
 */
import { Vector3Utils } from '@brickmoor/math';
import type { Vector3 } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { BrickmoorBlockTypes } from '@brickmoor/zodired-data-wrapper';
import { assertPower } from '../../../../shared/assertPower';

interface Level {
  readonly place: Vector3;
  readonly power: number;
}

const distManhattan = (a: Vector3, b: Vector3): number =>
  Math.abs(a.x - b.x) + Math.abs(a.y - b.y) + Math.abs(a.z - b.z);

/** Every place of the box between two of its corners, both included. */
function blocksBetween(a: Vector3, b: Vector3): Vector3[] {
  // The corners may come in either order: from 4 to 0 the length is 5 and counting starts at 0,
  // which gives 0 to 4.
  const between = (from: number, to: number) =>
    Array.from({ length: Math.abs(to - from) + 1 }, (_, step) => Math.min(from, to) + step);
  return between(a.x, b.x).flatMap((x) =>
    between(a.y, b.y).flatMap((y) => between(a.z, b.z).map((z) => ({ x, y, z }))),
  );
}

/** Dust levels at the places, one less for each step away from the start. */
const fading = (start: Vector3, power: number, places: readonly Vector3[]): Level[] =>
  places.map((place) => ({ place, power: Math.max(power - distManhattan(start, place), 0) }));

/** A line of dust to the south. */
const fadingLine = (start: Vector3, power: number, lastZ: number): Level[] =>
  fading(start, power, blocksBetween(start, { ...start, z: lastZ }));

const SOURCE = { x: 2, y: 2, z: 0 };
const INPUT = { x: 2, y: 2, z: 1 };

/** Switches the source on and off at once and checks the dust a little later. */
function touchSource(test: Test, levels: readonly Level[]): void {
  test.setBlockType(BrickmoorBlockTypes.RedstoneBlock, SOURCE);
  // Runs two ticks later, when the source below is already gone but the dust is still expected to
  // show its levels.
  test.runAfterDelay(2, () => {
    for (const { place, power } of levels) test.assertRedstonePower(place, power);
  });
  test.setBlockType(BrickmoorBlockTypes.Air, SOURCE);
}

export function dustLoopDepowering(test: Test): void {
  // Five by sixteen places, so 80 in all. Next to the input at x 2, z 1 the level is 14; the
  // corner at x 0, z 16 is 17 steps away and is held at 0.
  const box = blocksBetween({ x: 4, y: 2, z: 1 }, { x: 0, y: 2, z: 16 });
  touchSource(test, fading(INPUT, 15, box));
  test.succeedWhen(() => assertPower(test, 0, ...box));
}

export function dustPropagation(test: Test): void {
  // Side branches carry on from the main line. At z 2 that line has 14, so its neighbour at x 3
  // has 13 and the line at x 4 starts with 12.
  const levels = [
    ...fadingLine(INPUT, 15, 17),
    { place: { x: 3, y: 2, z: 2 }, power: 13 },
    { place: { x: 3, y: 2, z: 9 }, power: 6 },
    ...fadingLine({ x: 4, y: 2, z: 2 }, 12, 14),
    { place: { x: 1, y: 2, z: 3 }, power: 12 },
    ...fadingLine({ x: 0, y: 2, z: 3 }, 11, 14),
  ];
  touchSource(test, levels);
  test.succeedIf(() => assertPower(test, 0, ...levels.map(({ place }) => place)));
}

export function leverPower(test: Test): void {
  const lever = { x: 1, y: 2, z: 1 };
  // The places that touch the lever, and those that touch the block south of it at z 2.
  const powered = [
    { x: 1, y: 2, z: 0 },
    { x: 1, y: 2, z: 3 },
    { x: 2, y: 2, z: 1 },
    { x: 2, y: 2, z: 2 },
    { x: 0, y: 2, z: 1 },
    { x: 0, y: 2, z: 2 },
    { x: 1, y: 3, z: 1 },
    { x: 1, y: 3, z: 2 },
    { x: 1, y: 1, z: 1 },
    { x: 1, y: 1, z: 2 },
    { x: 1, y: 2, z: 2 },
  ];
  test.pullLever(lever);
  test.succeedIf(() => {
    for (const place of blocksBetween({ x: 0, y: 1, z: 0 }, { x: 2, y: 3, z: 3 })) {
      // The lever's own place is skipped, which leaves 35 of the 36 places: 11 at full power and
      // 24 at 0.
      if (Vector3Utils.equals(place, lever)) continue;
      const isPowered = powered.some((each) => Vector3Utils.equals(each, place));
      test.assertRedstonePower(place, isPowered ? 15 : 0);
    }
  });
}
