/*
 * Types a forbidden and then an allowed text into a profanity-filtered field, and follows the
 * value, the warning and the caller's `onBlur`.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { TextField } from '#controls/textField/textField';
import { createFacet } from '#runtime/facets/values';
import { pressGamepad, showScreen } from '../../../../host/testing/showScreen';
import { FormTextField } from './formTextField';

/**
 * Takes the place of the game's filter, so the test decides which text is refused.
 */
const isProfanityInString = (text: string) => text.includes('darn');

test('a field takes back what others must not see, and says so', async () => {
  const value = createFacet({ initialValue: '' });
  const onBlur = vi.fn(() => TextField.ValidationResult.VALID);
  showScreen(
    <FormTextField
      filterProfanity
      data-testid="name"
      label="Name"
      value={value}
      onChange={(text) => value.set(text)}
      onBlur={onBlur}
    />,
    { 'zodired.profanityFilter': { isProfanityInString } },
  );
  // Pressing B ends the editing, which is what sets off the check.
  const type = async (text: string) => {
    await userEvent.click(page.getByTestId('name'));
    await userEvent.keyboard(text);
    pressGamepad('B');
  };
  await type('darn');
  // `onChange` stored the text while it was typed; the check must have set it back to empty.
  expect(value.get()).toBe('');
  expect(document.querySelector('input')?.className).toContain('shake');
  expect(onBlur).not.toHaveBeenCalled();

  const warning = () => document.querySelector('.modal');
  // A presses whatever has the focus, so the button of the warning must have it first.
  await vi.waitFor(() => expect(warning()?.querySelector('.button')?.classList).toContain('focused'));
  pressGamepad('A');
  await vi.waitFor(() => expect(warning()).toBeNull());
  await type('Steve');
  expect([value.get(), onBlur.mock.calls.length, warning()]).toEqual(['Steve', 1, null]);
});
