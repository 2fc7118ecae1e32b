/*
 * Checks how a facet decides that a value is new, how it delivers values and when its feed runs,
 * then the batches that carry the deliveries and the equality checks behind the decision. Both
 * tables feed their values in order to one facet or one check, since a result depends on the value
 * before.
 */
import { expect, test, vi } from 'vitest';
import { batch, cancelScheduledTask, scheduleTask, type Task } from './batch';
import {
  createObjectWithKeySpecificEqualityCheck,
  createOptionalValueEqualityCheck,
  type EqualityCheckFactory,
  nullableShallowObjectEqualityCheck,
  shallowArrayEqualityCheck,
  shallowObjectArrayEqualityCheck,
  strictEqualityCheck,
} from './equality';
import { createFacet, NO_VALUE } from './values';

const record = { a: 1 };
const changed: EqualityCheckFactory<unknown> = () => () => false;

test.each([
  ['equal primitives are no change', undefined, [5, 5, null, null, 'a'], [5, null, 'a']],
  ['the same record is always one', undefined, [record, record], [record, record]],
  ['so is NaN', undefined, [Number.NaN, Number.NaN], [Number.NaN, Number.NaN]],
  ['a custom check sees primitives too', changed, [5, 5], [5, 5]],
  ['without a check everything passes', null, [5, 5], [5, 5]],
])('set: %s', (_name, equalityCheck, values, delivered) => {
  // Without a starting value observing delivers nothing, so `seen` holds only what `set` let
  // through.
  const facet = createFacet<unknown>({ initialValue: NO_VALUE, equalityCheck });
  const seen: unknown[] = [];
  facet.observe((value) => seen.push(value));
  for (const value of values) facet.set(value);
  expect(seen).toEqual(delivered);
});

test('a subscription lives from the first observer to the last, and then drops its value', () => {
  const cleanup = vi.fn();
  const startSubscription = vi.fn((update: (value: number) => void) => {
    update(1);
    return cleanup;
  });
  const facet = createFacet<number>({ initialValue: NO_VALUE, startSubscription });
  const seen: number[] = [];
  const first = facet.observe((value) => seen.push(value));
  const second = facet.observe((value) => seen.push(value));
  first();
  // Ending the same observation twice counts once; otherwise the count would reach zero here and
  // the feed would end under the second observer.
  first();
  expect([seen, facet.get(), cleanup.mock.calls.length]).toEqual([[1, 1], 1, 0]);
  second();
  expect([facet.get(), cleanup.mock.calls.length]).toEqual([NO_VALUE, 1]);
  facet.observe(() => {});
  expect(startSubscription).toHaveBeenCalledTimes(2);
});

test('observers may set, leave and join while they are told', () => {
  const facet = createFacet({ initialValue: 0 });
  const seen: string[] = [];
  facet.observe((value) => {
    seen.push(`a${value}`);
    if (value === 1) facet.set(2);
    if (value === 3) leaveC();
  });
  facet.observe((value) => seen.push(`b${value}`));
  const leaveC = facet.observe((value) => seen.push(`c${value}`));
  facet.observe((value) => seen.push(`d${value}`));
  seen.length = 0;
  facet.set(1);
  // The nested `set(2)` tells all four observers before the round of 1 goes on. That round then
  // reads the current value, so b, c and d get 2 twice and never see 1.
  expect(seen.splice(0)).toEqual(['a1', 'a2', 'b2', 'c2', 'd2', 'b2', 'c2', 'd2']);
  // c leaves while 3 is on its way: its place in the list becomes null, so d keeps its index and
  // isn't skipped.
  facet.set(3);
  facet.set(4);
  expect(seen).toEqual(['a3', 'b3', 'd3', 'a4', 'b4', 'd4']);
});

test('an update to no value is silent, and the next value counts as new', () => {
  const facet = createFacet({ initialValue: 5 });
  const seen: number[] = [];
  facet.observe((value) => seen.push(value));
  facet.setWithCallback(() => NO_VALUE);
  expect(facet.get()).toBe(NO_VALUE);
  // The facet holds no value now, so 5 differs from it although 5 was the last one delivered.
  facet.set(5);
  expect(seen).toEqual([5, 5]);
});

test('tasks run once, in order, when the outermost batch ends', () => {
  const ran: string[] = [];
  const c: Task = () => ran.push('c');
  const a: Task = () => {
    ran.push('a');
    scheduleTask(c);
  };
  const b: Task = () => ran.push('b');
  const dropped: Task = () => ran.push('dropped');
  batch(() => {
    batch(() => {
      // `a` is scheduled twice but runs once, and `c`, scheduled while `a` runs, comes after `b`.
      for (const task of [a, dropped, b, a]) scheduleTask(task);
    });
    cancelScheduledTask(dropped);
    expect(ran).toEqual([]);
  });
  expect(ran).toEqual(['a', 'b', 'c']);
  scheduleTask(dropped);
  expect(ran.at(-1)).toBe('dropped');
});

test('a task that throws keeps none of the others from running, and its error comes out', () => {
  const ran: string[] = [];
  const next: Task = () => ran.push('next');
  const failing: Task = () => {
    scheduleTask(next);
    throw new Error('broken');
  };
  const later: Task = () => ran.push('later');
  const run = () =>
    batch(() => {
      scheduleTask(failing);
      scheduleTask(later);
    });
  expect(run).toThrow('broken');
  // The second run shows that the error left nothing behind: the same two tasks run again, in the
  // same order.
  expect(run).toThrow('broken');
  expect(ran).toEqual(['later', 'next', 'later', 'next']);
});

const a = { x: 1, y: 2 };
// Each step is a value and whether the check calls it unchanged from the one before. In the
// optional row null counts as unchanged at the start and after undefined, and 1 is new after them
// although it was the last value before. Key by key, a record without y passes as unchanged
// although the check of y reports a change for whatever it is asked.
test.each<[string, EqualityCheckFactory<never>, [unknown, boolean][]]>([
  [
    'strict',
    strictEqualityCheck,
    [
      [1, false],
      [1, true],
      [2, false],
    ],
  ],
  [
    'arrays',
    shallowArrayEqualityCheck,
    [
      [[], false],
      [[1, 2], false],
      [[1, 2], true],
      [[1], false],
      [[3], false],
    ],
  ],
  [
    'arrays of records',
    shallowObjectArrayEqualityCheck,
    [
      [[a], false],
      [[{ ...a }], true],
      [[{ ...a, y: 3 }], false],
    ],
  ],
  [
    'nullable',
    nullableShallowObjectEqualityCheck,
    [
      [null, false],
      [null, true],
      [undefined, false],
      [a, false],
    ],
  ],
  [
    'optional',
    createOptionalValueEqualityCheck(strictEqualityCheck),
    [
      [null, true],
      [1, false],
      [1, true],
      [undefined, false],
      [null, true],
      [1, false],
    ],
  ],
  [
    'key by key',
    createObjectWithKeySpecificEqualityCheck({ x: strictEqualityCheck, y: changed }),
    [
      [{ x: 1 }, false],
      [{ x: 1 }, true],
      [{ x: 1, y: 1 }, false],
      [{ x: 1 }, true],
    ],
  ],
])('equality: %s', (_name, factory, steps) => {
  const check = factory() as (value: unknown) => boolean;
  expect(steps.map(([value]) => check(value))).toEqual(steps.map(([, unchanged]) => unchanged));
});
