/*
 * Pins down how describeChange tells one edit of a field: which characters came, which went, and
 * where the two texts part.
 */
import { expect, test } from 'vitest';
import { describeChange } from './devices';

test.each([
  ['', 'a', { addedChars: 'a', removedChars: '', index: 0 }],
  ['ab', 'b', { addedChars: '', removedChars: 'a', index: 0 }],
  ['hello', 'help', { addedChars: 'p', removedChars: 'lo', index: 3 }],
  // the same letters around the change belong to it only once
  ['aa', 'aaa', { addedChars: 'a', removedChars: '', index: 2 }],
  ['abab', 'ab', { addedChars: '', removedChars: 'ab', index: 2 }],
])('typing that turns %j into %j', (before, after, change) => {
  // The tested function leaves invalidChars empty for every row, so it is added here once.
  expect(describeChange(before, after)).toEqual({ ...change, invalidChars: '' });
});
