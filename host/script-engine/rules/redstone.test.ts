/*
 * Builds small circuits from layout lines, lets a world that has only the redstone rule run for 20
 * ticks and reads the power at one fixed place. The rows of the table differ in their blocks and
 * in the power expected there, so a new case has to bring its signal to x 4, y 1, z 1.
 */
import { expect, it } from 'vitest';
import { World } from '../server/world';
import { parseLayout } from '../structures/layout';
import { redstone } from './redstone';

/**
 * Stone covers the whole ground at y 0, and the circuits stand on it at y 1.
 */
const FLOOR = 'size 5 4 4\nfill stone 0 0 0 4 0 3';
const EAST = 'brickmoor:cardinal_direction=east';
const NORTH = 'brickmoor:cardinal_direction=north';

/** The power at x 4, y 1, z 1 once everything has settled. */
function powerFrom(...blocks: string[]): number | undefined {
  const world = new World({
    rules: [redstone],
    structure: parseLayout([FLOOR, ...blocks].join('\n')),
    dimensionId: 'brickmoor:overworld',
    origin: { x: 0, y: 0, z: 0 },
    isDay: false,
  });
  // Parts plan from the power before any of them has changed, so a signal can need a further tick
  // for each part on its way.
  for (let tick = 0; tick < 20; tick++) {
    world.runRules();
    world.advance();
  }
  return world.dimension.getBlock({ x: 4, y: 1, z: 1 })?.getRedstonePower();
}

// A row holds the name, the expected power and the layout lines. When dust climbs, the dust next
// to the redstone block has 15, the one on top of the stone 14 and the one at x 4 has 13.
it.each<[string, number, string[]]>([
  [
    'a block that a repeater charges powers dust',
    15,
    [
      'set redstone_block 1 1 1',
      `set unpowered_repeater[${EAST}] 2 1 1`,
      'set stone 3 1 1',
      'set redstone_wire 4 1 1',
    ],
  ],
  [
    'a block that only dust powers does not',
    0,
    ['set redstone_block 1 1 1', 'set redstone_wire 2 1 1 4 1 1', 'set stone 3 1 1'],
  ],
  [
    'dust climbs a block',
    13,
    ['set redstone_block 1 1 1', 'set stone 3 1 1', 'set redstone_wire 2 1 1 3 2 1 4 1 1'],
  ],
  [
    'a block above cuts the climb',
    0,
    ['set redstone_block 1 1 1', 'set stone 3 1 1 2 2 1', 'set redstone_wire 2 1 1 3 2 1 4 1 1'],
  ],
  [
    'dust is not drawn to the side of a repeater',
    14,
    [
      'set redstone_block 1 1 1',
      'set redstone_wire 2 1 1 3 1 1',
      `set unpowered_repeater[${EAST}] 3 1 0`,
      'set stone 4 1 1',
    ],
  ],
  [
    'a comparator takes no notice of a lever at its side',
    15,
    [
      'set redstone_block 3 1 1',
      'set lever[open_bit=true] 4 1 0',
      `set unpowered_comparator[${EAST},output_subtract_bit=true] 4 1 1`,
    ],
  ],
  [
    'a repeater with a powered one at its side stays on',
    15,
    [
      `set powered_repeater[${EAST}] 4 1 1`,
      `set powered_repeater[${NORTH}] 4 1 2`,
      'set redstone_block 4 1 3',
    ],
  ],
])('%s', (_name, power, blocks) => {
  expect(powerFrom(...blocks)).toBe(power);
});
