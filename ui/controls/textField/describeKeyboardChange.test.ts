/*
 * Checks the spoken sentence for each kind of change, including characters that were refused and
 * an emoji, which must not be split.
 */
import { expect, test } from 'vitest';
import { describeKeyboardChange } from './describeKeyboardChange';

test.each([
  // text, added, removed, rejected, spoken
  ['abc', 'c', '', '', 'c .addedNarration . . abc'],
  ['ab', '', 'c', '', 'c .removedNarration . . ab'],
  ['', '', 'c', '', 'c .removedNarration'],
  ['xc', 'x', 'ab', '', 'a b .replacedNarration x . . xc'],
  ['12', '12', '', '-e', '1 2 .addedNarration - e .invalidNarration . . 12'],
  ['12', '', '3', '-', '3 .removedNarration . . 12'],
  ['12', '', '', '-', undefined],
  ['😀', '😀', '', '', '😀 .addedNarration . . 😀'],
])('%j with %j for %j, without %j: %j', (text, addedChars, removedChars, invalidChars, spoken) => {
  const change = { addedChars, removedChars, invalidChars, index: 0 };
  // The translation returns its key, so the table shows which phrase was chosen, whatever the
  // language.
  expect(describeKeyboardChange(text, change, (key) => key)).toBe(spoken);
});
