import type { Test } from '@brickmoor/server-gametest';
import { BrickmoorBlockTypes } from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from '../GameTestExtensions';
import { assertOpen } from './assertState';

export function repeaterRegeneration(test: Test): void {
  test.setBlockType(BrickmoorBlockTypes.RedstoneBlock, { x: 0, y: 2, z: 0 });
  test.succeedWhen(() => {
    assertOpen(test, 0, { x: 6, y: 3, z: 4 });
    assertOpen(test, 1, { x: 6, y: 3, z: 3 });
  });
}

export function repeaterLock(test: Test): void {
  const input = { x: 0, y: 2, z: 2 };
  const lock = { x: 1, y: 2, z: 0 };
  const output = { x: 2, y: 2, z: 1 };
  test.setBlockType(BrickmoorBlockTypes.RedstoneBlock, input);
  test
    .startSequence()
    .thenIdle(6)
    .thenExecute(() => assertOpen(test, 1, output))
    .thenExecute(() => {
      test.setBlockType(BrickmoorBlockTypes.RedstoneBlock, lock);
      test.setBlockType(BrickmoorBlockTypes.Air, input);
      assertOpen(test, 1, output);
    })
    .thenExecuteAfter(2, () => test.setBlockType(BrickmoorBlockTypes.Air, lock))
    .thenIdle(4)
    .thenExecute(() => assertOpen(test, 0, output))
    .thenSucceed();
}

/**
 * Which repeater of each line is on after the input's pulse, the slowest line first; `X` stands for none.
 * Nothing is checked in an empty row.
 */
const DELAY_LINE_STATES = [
  'XXX0',
  'XX01',
  'X002',
  '0013',
  '001X',
  '012X',
  '',
  '113X',
  '123X',
  '12XX',
  '',
  '23XX',
  '',
  '',
  '2XXX',
  '3XXX',
  '',
  '',
  '',
  'XXXX',
];

const LENGTH_OF_LINE = 4;

export function repeaterDelayLines(test: Test): void {
  test.pulseRedstone({ x: 0, y: 2, z: 0 }, 3);
  const dimension = test.getDimension();

  const assertRepeater = (x: number, z: number, expected: 'powered' | 'unpowered') => {
    const place = test.worldBlockLocation({ x, y: 2, z });
    const { id } = GameTestExtensions.getBlockOrAssert(test, dimension, place).permutation.type;
    const other = expected === 'powered' ? 'unpowered' : 'powered';
    test.assert(
      id === `brickmoor:${expected}_repeater`,
      `Unexpected Block State. Expected: ${expected}. Actual: ${other}`,
    );
  };

  const sequence = test.startSequence();
  for (const state of DELAY_LINE_STATES) {
    if (state === '') {
      sequence.thenIdle(2);
      continue;
    }
    sequence.thenWait(() => {
      [...state].forEach((powered, line) => {
        for (let repeater = 0; repeater < LENGTH_OF_LINE; repeater++) {
          const expected = powered === String(repeater) ? 'powered' : 'unpowered';
          assertRepeater(4 - line, repeater + 1, expected);
        }
      });
    });
  }
  sequence.thenSucceed();
}

export function repeaterClock(test: Test): void {
  const stages = [
    { x: 0, y: 1, z: 0 },
    { x: 2, y: 1, z: 0 },
    { x: 2, y: 1, z: 2 },
    { x: 0, y: 1, z: 2 },
  ];
  test.pulseRedstone({ x: 0, y: 4, z: 0 }, 3);
  const sequence = test.startSequence();
  for (let step = 0; step < 32; step++) {
    sequence.thenWait(() => {
      stages.forEach((stage, index) => {
        assertOpen(test, index === step % stages.length ? 1 : 0, stage);
      });
    });
  }
  sequence.thenSucceed();
}

export function repeaterDelay(test: Test): void {
  const lamp = { x: 1, y: 2, z: 0 };
  const otherLamp = { x: 3, y: 2, z: 0 };
  test.setBlockType(BrickmoorBlockTypes.Stone, { x: 0, y: 2, z: 5 });
  const sequence = test.startSequence();
  for (const power of [15, 0]) {
    sequence
      .thenWait(() => test.assertRedstonePower(lamp, power))
      .thenExecute(() => test.assertRedstonePower(otherLamp, power));
  }
  sequence.thenSucceed();
}
