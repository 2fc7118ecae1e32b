/*
 * Turns rows of test data into registrations, one call of `register` for each row. `Body` is
 * shared by `register` and the rows, so the bodies must suit the function passed.
 */
import type { RegistrationBuilder, Test } from '@brickmoor/server-gametest';

type Register<Body> = (className: string, testName: string, body: Body) => RegistrationBuilder;

export type TestRow<Body = (test: Test) => void> = readonly [
  name: string,
  structure: string,
  maxTicks: number,
  body: Body,
];

/** Registers tests in their order with `register` or `registerAsync`, all with the same tags. */
export function registerTests<Body>(
  register: Register<Body>,
  className: string,
  tags: readonly string[],
  tests: readonly TestRow<Body>[],
): void {
  for (const [name, structure, maxTicks, body] of tests) {
    const registration = register(className, name, body).structureName(structure).maxTicks(maxTicks);
    // The result of `tag` is dropped, so this relies on the builder changing in place.
    for (const tag of tags) registration.tag(tag);
  }
}
