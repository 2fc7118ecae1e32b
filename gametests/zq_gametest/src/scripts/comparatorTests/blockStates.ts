/*
 * Measures the comparator power of blocks whose reading depends on a block state alone. The
 * exported lists hold rows of block, states and expected power, and the runner turns such a list
 * into a test that sets each row's block on the same spot. Neighbouring rows need different
 * powers, since a wait for an unchanged power would pass on the old reading.
 */
import { BlockPermutation, type BlockStates } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { MEASURED, OUTPUT } from './places';

interface BlockRow {
  readonly block: string;
  readonly states: BlockStates;
  readonly power: number;
}

/** Places one block after the other and waits for its reading. */
export const measureBlocks =
  (rows: readonly BlockRow[]) =>
  (test: Test): void => {
    const sequence = test.startSequence();
    for (const { block, states, power } of rows) {
      sequence
        .thenExecuteAfter(2, () =>
          test.setBlockPermutation(BlockPermutation.resolve(block, states), MEASURED),
        )
        .thenWait(() => test.assertRedstonePower(OUTPUT, power));
    }
    sequence.thenSucceed();
  };

/** A block with a state that counts up from `first`, a step for each power. */
const rising = (block: string, state: string, first: number, powers: readonly number[]): BlockRow[] =>
  powers.map((power, index) => ({ block, states: { [state]: first + index }, power }));

/**
 * Six honey levels for each of two hives make 12 rows; the drop from 5 to 0 marks the change of
 * block.
 */
export const HIVES = ['bee_nest', 'beehive'].flatMap((hive) =>
  rising(hive, 'honey_level', 0, [0, 1, 2, 3, 4, 5]),
);

/**
 * Each bite costs 2: an untouched cake reads 14, one with 6 bites reads 2.
 */
export const CAKES = rising('cake', 'bite_counter', 0, [14, 12, 10, 8, 6, 4, 2]);

/** In an order in which the power changes every time. */
const FILL_LEVELS = [
  [1, 1],
  [3, 2],
  [6, 3],
  [2, 1],
  [5, 3],
  [4, 2],
] as const;

/**
 * Three liquids with six levels each make 18 rows. The power is half the level rounded up, so
 * level 5 reads 3.
 */
export const CAULDRONS = ['lava', 'water', 'powder_snow'].flatMap((liquid) =>
  FILL_LEVELS.map(([fill_level, power]) => ({
    block: 'cauldron',
    states: { cauldron_liquid: liquid, fill_level },
    power,
  })),
);

export const COMPOSTERS = rising('composter', 'composter_fill_level', 1, [1, 2, 3, 4, 5, 6, 7, 8]);

/**
 * The filled frame comes first, so the 0 after it shows that the reading falls again.
 */
export const END_PORTAL_FRAMES = [
  { block: 'end_portal_frame', states: { end_portal_eye_bit: true }, power: 15 },
  { block: 'end_portal_frame', states: { end_portal_eye_bit: false }, power: 0 },
];

export const RESPAWN_ANCHORS = rising('respawn_anchor', 'respawn_anchor_charge', 0, [0, 3, 7, 11, 15]);
