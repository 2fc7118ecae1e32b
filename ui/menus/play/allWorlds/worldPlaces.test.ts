/*
 * Checks which place numbers worlds get over a series of calls, each building on the last.
 */
import { expect, test } from 'vitest';
import { createWorldPlaces } from './worldPlaces';

const list = (ids: string) => [...ids].map((id) => ({ id }));

test('worlds keep their places while others come and go, and hand them on to another page', () => {
  const placesOf = createWorldPlaces();
  expect(placesOf(list('abcd'))).toEqual([1, 2, 3, 4]);
  expect(placesOf(list('abcd'))).toEqual([1, 2, 3, 4]);
  expect(placesOf(list('bxd'))).toEqual([2, 5, 4]);
  // No name is known, so e gets a new 6, f and g take 5 and 4, and h the next, 7.
  expect(placesOf(list('efgh'))).toEqual([6, 5, 4, 7]);
  expect(placesOf([])).toEqual([]);
  expect(placesOf(list('ab'))).toEqual([1, 2]);
  expect(placesOf([{ id: 'a' }, { id: 'a', friendWorld: true } as { id: string }])).toEqual([1, 3]);
});
