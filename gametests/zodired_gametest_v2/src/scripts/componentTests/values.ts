import type { EntityComponentReturnType, Vector3 } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../GameTestExtensions';

type Expectation = boolean | number | string | ((value: unknown) => boolean);

/** A property, what it has to be, and what to say when it is not. */
type ValueCheck<T> = readonly [property: Extract<keyof T, string>, expected: Expectation, message: string];

export const near =
  (expected: number) =>
  (value: unknown): boolean =>
    GameTestExtensions.isNear(Number(value), expected);

export function assertValues<T extends object>(
  test: Test,
  record: T,
  ...checks: readonly ValueCheck<T>[]
): void {
  for (const [property, expected, message] of checks) {
    const value = record[property];
    test.assert(typeof expected === 'function' ? expected(value) : value === expected, message);
  }
}

const PLACE: Vector3 = { x: 1, y: 2, z: 1 };

/** A body that spawns the entity and looks at one of its components, all in one tick. */
export const component =
  <T extends string>(
    entityType: string,
    componentId: T,
    check: (test: Test, component: EntityComponentReturnType<T>) => void = () => {},
    place = PLACE,
  ) =>
  (test: Test): void => {
    const entity = test.spawn(entityType, place);
    check(test, GameTestExtensions.getEntityComponentOrAssert(test, entity, componentId));
    test.succeed();
  };

/** The same, where single values are all there is to check. */
export const componentValues = <T extends string>(
  entityType: string,
  componentId: T,
  checks: readonly ValueCheck<EntityComponentReturnType<T>>[],
  place?: Vector3,
) => component(entityType, componentId, (test, found) => assertValues(test, found, ...checks), place);
