import { BlockPermutation } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { assertOpen, assertState } from './assertState';

export function torchMonostable(test: Test): void {
  const button = { x: 0, y: 2, z: 0 };
  const output = { x: 2, y: 2, z: 1 };
  test.pressButton(button);
  test
    .startSequence()
    .thenWait(() => assertOpen(test, 0, output))
    .thenWait(() => assertOpen(test, 1, output))
    .thenExecute(() => test.failIf(() => assertOpen(test, 0, output)))
    .thenWait(() => assertState(test, 'button_pressed_bit', 0, button))
    .thenSucceed();
}

export function observerClock(test: Test, initialOpenState: boolean): void {
  const output = { x: 2, y: 2, z: 0 };
  const trapdoor = BlockPermutation.resolve('brickmoor:trapdoor', { open_bit: initialOpenState });
  test.setBlockPermutation(trapdoor, output);
  const sequence = test.startSequence().thenWait(() => assertOpen(test, 1, output));
  for (let cycle = 0; cycle < 8; cycle++) {
    sequence.thenWait(() => assertOpen(test, 0, output)).thenWait(() => assertOpen(test, 1, output));
  }
  sequence.thenSucceed();
}

export function latch(test: Test): void {
  const reset = { x: 1, y: 2, z: 0 };
  const set = { x: 2, y: 2, z: 5 };
  const assertLatch = (isSet: boolean) => () => {
    assertOpen(test, isSet ? 1 : 0, { x: 0, y: 4, z: 2 });
    assertOpen(test, isSet ? 0 : 1, { x: 3, y: 4, z: 3 });
  };
  const sequence = test.startSequence().thenIdle(2);
  for (const input of [reset, set]) {
    const pulse = () => test.pulseRedstone(input, 4);
    const assertInput = assertLatch(input === set);
    sequence
      .thenExecute(pulse)
      .thenIdle(6)
      .thenWait(assertInput)
      .thenExecute(pulse)
      .thenExecuteAfter(6, assertInput);
  }
  sequence.thenSucceed();
}

export function nandGate(test: Test): void {
  const output = { x: 2, y: 2, z: 4 };
  const pullA = () => test.pullLever({ x: 4, y: 2, z: 0 });
  const pullB = () => test.pullLever({ x: 0, y: 2, z: 0 });
  test
    .startSequence()
    .thenExecute(pullA)
    .thenIdle(2)
    .thenExecute(() => assertOpen(test, 1, output))
    .thenExecuteAfter(2, pullA)
    .thenExecuteAfter(2, pullB)
    .thenIdle(2)
    .thenExecute(() => assertOpen(test, 1, output))
    .thenExecuteAfter(2, pullB)
    .thenExecuteAfter(2, () => {
      pullA();
      pullB();
    })
    .thenIdle(4)
    .thenExecute(() => assertOpen(test, 0, output))
    .thenSucceed();
}
