import type { Vector3 } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';

/** Asserts that all the places read the same redstone power. */
export function assertPower(test: Test, power: number, ...places: readonly Vector3[]): void {
  for (const place of places) test.assertRedstonePower(place, power);
}
