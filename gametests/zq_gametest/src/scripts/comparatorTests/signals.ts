/*
 * Tests how comparators pass on, compare and pick up signals, including through a block. The tests
 * set, pulse or fill an input and wait for the power at the outputs. Apart from the chest test,
 * they first wait for 0, so that a later reading must come from the input.
 */
import { ItemStack, type Vector3 } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { BrickmoorBlockTypes, BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';
import { assertPower } from '../../../../shared/assertPower';
import { OUTPUT_BEYOND } from './places';

export const PULSE_TICKS = 4;

export function maintain(test: Test): void {
  const source = { x: 3, y: 2, z: 2 };
  // Returns a callback for a step, so the powers are read when the step runs and not while the
  // sequence is built.
  const assertBoth = (power: number) => () => assertPower(test, power, { x: 1, y: 2, z: 1 }, OUTPUT_BEYOND);
  test
    .startSequence()
    .thenWait(assertBoth(0))
    .thenExecuteAfter(2, () => test.setBlockType(BrickmoorBlockTypes.RedstoneBlock, source))
    .thenWait(assertBoth(13))
    .thenExecuteAfter(2, () => test.setBlockType(BrickmoorBlockTypes.Air, source))
    .thenWait(assertBoth(0))
    .thenSucceed();
}

/** Inputs that reach the comparator's side with a strength of 15, 14 and 13. */
const SIDE_INPUTS = [
  { x: 2, y: 3, z: 2 },
  { x: 1, y: 3, z: 2 },
  { x: 1, y: 3, z: 1 },
];

/** Expects a power for the rear input alone, then one for it together with each side input. */
export const weighAgainstSides =
  (rearInput: Vector3, powers: readonly [number, number, number, number]) =>
  (test: Test): void => {
    const output = { x: 3, y: 2, z: 3 };
    // Four rounds, in the order of the powers: the first has the rear input alone, and the second
    // adds the side input with strength 15, so its result is the second power.
    const rounds = [[rearInput], ...SIDE_INPUTS.map((sideInput) => [rearInput, sideInput])];
    const sequence = test.startSequence().thenWait(() => test.assertRedstonePower(output, 0));
    for (const [round, inputs] of rounds.entries()) {
      sequence
        .thenExecute(() => {
          // A pulse ends by itself, so no round has to switch its inputs off for the next.
          for (const input of inputs) test.pulseRedstone(input, PULSE_TICKS);
        })
        .thenWaitAfter(6, () => test.assertRedstonePower(output, powers[round] ?? 0));
    }
    sequence.thenSucceed();
  };

/**
 * One item must give power 1 both right at the chest and behind the block in between. Once glass
 * takes that block's place, the reading beyond it must fall to 0.
 */
export function measureThroughBlock(test: Test): void {
  const chest = { x: 2, y: 2, z: 1 };
  const between = { x: 2, y: 2, z: 2 };
  const direct = { x: 1, y: 2, z: 1 };
  const beyond = { x: 2, y: 2, z: 3 };
  test
    .startSequence()
    .thenExecuteAfter(2, () => {
      const container = test.getBlock(chest).getComponent('inventory')?.container;
      container?.addItem(new ItemStack(BrickmoorItemTypes.Dirt, 1));
    })
    .thenWait(() => assertPower(test, 1, direct, beyond))
    .thenExecuteAfter(2, () => test.setBlockType(BrickmoorBlockTypes.Glass, between))
    .thenWait(() => test.assertRedstonePower(beyond, 0))
    .thenSucceed();
}
