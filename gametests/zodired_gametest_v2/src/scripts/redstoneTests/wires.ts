import type { Test } from '@brickmoor/server-gametest';
import { assertPower } from '../../../../shared/assertPower';
import { assertOpen, assertState } from './assertState';

export function itemFrameOverride(test: Test): void {
  test
    .startSequence()
    .thenIdle(3)
    .thenExecute(() => assertPower(test, 1, { x: 3, y: 2, z: 5 }, { x: 2, y: 2, z: 10 }))
    .thenExecute(() => test.pullLever({ x: 1, y: 2, z: 0 }))
    .thenIdle(10)
    .thenExecute(() => test.assertRedstonePower({ x: 0, y: 2, z: 13 }, 3))
    .thenSucceed();
}

export function comparatorContainer(test: Test): void {
  test.succeedWhen(() => {
    test.assertRedstonePower({ x: 6, y: 2, z: 2 }, 14);
    test.assertRedstonePower({ x: 1, y: 2, z: 2 }, 15);
    for (const z of [7, 13]) assertPower(test, 0, { x: 6, y: 2, z }, { x: 1, y: 2, z });
  });
}

export function redirectByNonconductor(test: Test): void {
  const closed = [
    { x: 2, y: 3, z: 0 },
    { x: 2, y: 3, z: 2 },
    { x: 1, y: 2, z: 2 },
    { x: 2, y: 2, z: 2 },
    { x: 3, y: 2, z: 2 },
    { x: 0, y: 2, z: 1 },
    { x: 4, y: 2, z: 1 },
  ];
  test
    .startSequence()
    .thenIdle(2)
    .thenExecute(() => {
      test.pullLever({ x: 3, y: 2, z: 0 });
      test.pullLever({ x: 1, y: 2, z: 0 });
    })
    .thenIdle(6)
    .thenExecute(() => assertOpen(test, 0, ...closed))
    .thenExecute(() => assertOpen(test, 1, { x: 3, y: 3, z: 1 }, { x: 1, y: 3, z: 1 }))
    .thenSucceed();
}

export function wireRedirect(test: Test): void {
  const lines = [5, 3, 1];
  const gates = lines.flatMap((x) => [
    { x, y: 3, z: 1 },
    { x, y: 3, z: 3 },
  ]);
  test
    .startSequence()
    .thenExecute(() => {
      test.pullLever({ x: 6, y: 2, z: 1 });
      test.pullLever({ x: 3, y: 2, z: 0 });
      test.pullLever({ x: 0, y: 2, z: 1 });
    })
    .thenIdle(6)
    .thenExecute(() => assertPower(test, 0, ...lines.map((x) => ({ x, y: 2, z: 4 }))))
    .thenExecute(() => assertState(test, 'in_wall_bit', 0, ...gates))
    .thenSucceed();
}
