/*
 * Measures blocks whose comparator power comes from being used or from what they hold: command
 * blocks, item frames, lecterns and a bookshelf. The tests work in rounds queued on one sequence,
 * and apart from the lecterns, which are only read, each round acts first and then waits for the
 * power it should bring. Rounds build on the state that the one before has left, so their order
 * matters.
 */
import { BlockPermutation, Direction, ItemStack } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';
import { spawnEquipped } from '../steps';
import { MEASURED, OUTPUT, OUTPUT_BEYOND } from './places';
import { PULSE_TICKS } from './signals';

/** Each counts the items at its point; the second one's count is taken off the first one's. */
const COMMAND_BLOCKS = [
  { input: { x: 2, y: 2, z: 1 }, items: { x: 1.5, y: 3.1, z: 1.5 }, output: OUTPUT },
  { input: { x: 3, y: 2, z: 1 }, items: { x: 3.5, y: 3.1, z: 2.5 }, output: { x: 2, y: 2, z: 2 } },
];

/** Items for the command blocks, and what their comparators are to read then. */
const COMMAND_ROUNDS = [
  { counts: [1], powers: [1] },
  { counts: [8, 5], powers: [3, 5] },
  { counts: [23, 13], powers: [10] },
  { counts: [19, 11], powers: [8] },
];

export function measureCommandBlocks(test: Test): void {
  // Checks only as many outputs as there are powers. The rounds with a single power thus leave the
  // second output unread.
  const assertOutputs = (powers: readonly number[]) =>
    COMMAND_BLOCKS.slice(0, powers.length).forEach(({ output }, index) => {
      test.assertRedstonePower(output, powers[index] ?? 0);
    });
  const sequence = test.startSequence().thenWait(() => assertOutputs([0, 0]));
  for (const { counts, powers } of COMMAND_ROUNDS) {
    // A round with one count fills and pulses just the first command block. With counts 8 and 5
    // both run, and the first one's comparator must read 8 - 5 = 3.
    const counting = COMMAND_BLOCKS.slice(0, counts.length);
    sequence
      .thenExecute(() => {
        counting.forEach(({ items }, index) => {
          for (let item = 0; item < (counts[index] ?? 0); item++) {
            // Swords don't stack, so each remains an entity of its own and can be counted singly.
            test.spawnItem(new ItemStack('wooden_sword', 1), items);
          }
        });
      })
      .thenExecuteAfter(2, () => {
        // The pulse comes 2 ticks after the items, so that they are there when the command blocks
        // count.
        for (const { input } of counting) test.pulseRedstone(input, PULSE_TICKS);
      })
      .thenWait(() => assertOutputs(powers))
      .thenExecute(() => test.killAllEntities());
  }
  sequence.thenSucceed();
}

export function measureItemFrames(test: Test): void {
  const { player, container } = spawnEquipped(test, MEASURED, 'ItemFrame rotator');
  // Two torches, one for each kind of frame.
  container.addItem(new ItemStack('redstone_torch', 2));
  const sequence = test.startSequence();
  for (const frame of ['frame', 'glow_frame']) {
    const permutation = BlockPermutation.resolve(frame, { facing_direction: 2 });
    sequence
      .thenExecuteAfter(2, () => test.setBlockPermutation(permutation, MEASURED))
      .thenWait(() => test.assertRedstonePower(OUTPUT_BEYOND, 0));
    // The first use puts the torch in and reads 1, the next seven turn it up to 8, and the ninth
    // brings it round to 1 again. The second frame then replaces the first and must start from 0.
    for (const power of [1, 2, 3, 4, 5, 6, 7, 8, 1]) {
      sequence
        .thenExecuteAfter(2, () => player.interactWithBlock(MEASURED, 2))
        .thenWait(() => test.assertRedstonePower(OUTPUT_BEYOND, power));
    }
  }
  sequence.thenSucceed();
}

/** Powers of the lecterns' comparators in both rows, from x 1 on. */
const LECTERN_ROWS = [
  { z: 2, powers: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] },
  { z: 4, powers: [11, 12, 13, 14, 15, 0, 8, 5, 9, 15] },
];

/**
 * Sets nothing up and reads the lecterns one by one. The x is the index plus 1, so in the row at z
 * 4 the sixth power, 0, belongs to x 6.
 */
export function measureLecterns(test: Test): void {
  const sequence = test.startSequence();
  for (const { z, powers } of LECTERN_ROWS) {
    powers.forEach((power, index) => {
      sequence.thenWait(() => test.assertRedstonePower({ x: index + 1, y: 2, z }, power));
    });
  }
  sequence.thenSucceed();
}

/** A point in each slot of the bookshelf's north face. */
const BOOK_POINTS = [
  { x: 0.8, y: 0.75, z: 0 },
  { x: 0.5, y: 0.75, z: 0 },
  { x: 0.2, y: 0.75, z: 0 },
  { x: 0.8, y: 0.25, z: 0 },
  { x: 0.5, y: 0.25, z: 0 },
  { x: 0.2, y: 0.25, z: 0 },
];

export function measureBookshelf(test: Test): void {
  // The shelf takes the place right behind the player's in z, with its north face towards the
  // player, so its own reading is had one block further on.
  const shelf = OUTPUT;
  test.setBlockPermutation(BlockPermutation.resolve('chiseled_bookshelf', { direction: 2 }), shelf);
  const { player, container } = spawnEquipped(test, MEASURED, 'ChiseledBookshelf filler');
  // Exactly one book for each of the six slots.
  container.addItem(new ItemStack(BrickmoorItemTypes.Book, 6));
  const sequence = test.startSequence().thenWait(() => test.assertRedstonePower(OUTPUT_BEYOND, 0));
  // The power names the slot used last, counted from 1, so the points must stay in slot order: the
  // upper row from x 0.8 down to 0.2, then the lower one. The fourth point, at y 0.25, has to read
  // 4.
  BOOK_POINTS.forEach((point, index) => {
    sequence
      .thenExecuteAfter(10, () => player.useItemInSlotOnBlock(0, shelf, Direction.North, point))
      .thenWait(() => test.assertRedstonePower(OUTPUT_BEYOND, index + 1));
  });
  sequence.thenSucceed();
}
