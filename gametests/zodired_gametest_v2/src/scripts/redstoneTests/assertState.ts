import type { Vector3 } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../GameTestExtensions';

/** Asserts the state of all the blocks; 1 and 0 stand for true and false. */
export function assertState(test: Test, state: string, value: 0 | 1, ...places: readonly Vector3[]): void {
  const extensions = new GameTestExtensions(test);
  for (const place of places) extensions.assertBlockProperty(state, value, place);
}

export const assertOpen = (test: Test, value: 0 | 1, ...places: readonly Vector3[]): void =>
  assertState(test, 'open_bit', value, ...places);
