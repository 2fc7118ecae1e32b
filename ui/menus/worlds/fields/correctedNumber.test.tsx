/*
 * Checks which texts a number field accepts with a limit of 128 and a fallback of 10, and what it
 * puts in place of the others.
 */
import { expect, test, vi } from 'vitest';
import { ValidationResult } from '#controls/textField/labelledField';
import { hear, showScreen } from '../../../../host/testing/showScreen';
import { useCorrectedNumber } from './correctedNumber';

// Without a second value the text is accepted and stays as typed, even "00128" with its zeros.
test.each([
  ['0', undefined, undefined],
  ['128', undefined, undefined],
  ['00128', undefined, undefined],
  ['129', '128', 'Too large'],
  ['99999999', '128', 'Too large'],
  ['', '10', 'No number'],
  ['12a', '10', 'No number'],
  ['-5', '10', 'No number'],
])('the text "%s" gives way to %s', async (text, better, spokenText) => {
  const setText = vi.fn();
  // Filled in when `Field` renders, because the hook needs a component to run in.
  let correct: ReturnType<typeof useCorrectedNumber> = () => {};
  const Field = () => {
    correct = useCorrectedNumber({
      max: 128,
      fallback: 10,
      notANumberText: 'No number',
      tooLargeText: 'Too large',
    });
    return null;
  };
  showScreen(<Field />);
  expect(correct(text, setText)).toBe(better ? ValidationResult.INVALID : ValidationResult.VALID);
  // An accepted text must not be set again; a rejected one is replaced exactly once.
  expect(setText.mock.calls).toEqual(better ? [[better]] : []);
  if (spokenText) await hear(spokenText);
});
