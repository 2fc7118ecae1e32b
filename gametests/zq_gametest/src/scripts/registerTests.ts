import { register, type Test } from '@brickmoor/server-gametest';
import { configure } from '../../../shared/configure';

export type TestRow = readonly [
  name: string,
  structure: string,
  maxTicks: number,
  body: (test: Test) => void,
];

/** Registers plain tests in their order, all with the same tags. */
export function registerTests(className: string, tests: readonly TestRow[], ...tags: string[]): void {
  for (const [name, structure, maxTicks, body] of tests) {
    configure(register(className, name, body), { structure, maxTicks }, ...tags);
  }
}
