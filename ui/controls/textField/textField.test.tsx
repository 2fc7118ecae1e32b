/*
 * Renders text fields on a test screen and judges them by what is spoken, by class names and by
 * which inputs are in the document. The first test calls the narration functions directly; the
 * others drive real fields with keyboard, mouse and gamepad. In the radius tests a facet closes
 * the loop: onChange writes to it, the field shows it again, and the test reads the outcome from
 * it.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createFacet } from '#runtime/facets/values';
import { find, hear, pressGamepad, showScreen, spoken } from '../../../host/testing/showScreen';
import { holdTimers, passTime } from '../../../host/testing/time';
import { describeDisabledField, describeField } from './fieldNarration';
import { TextField } from './textField';

/**
 * Hands back the key itself, so the expected texts show which key was asked for, whatever the
 * language.
 */
const t = (key: string) => key;

test('a field says what it shows; the pauses of empty texts stay only while it is disabled', () => {
  const texts = { label: 'Seed', value: '', placeholder: undefined, description: '' };
  const filled = { label: undefined, value: '42', placeholder: 'Random', description: 'For the world' };
  // The fourth text ends in two bare pauses, for the empty description and the empty last
  // argument; the first text, with the same input, drops both. A missing label leaves no pause in
  // either form.
  expect([
    describeField(texts, '', t),
    describeField({ ...texts, placeholder: 'Random' }, 'Last', t),
    describeField(filled, '', t),
    describeDisabledField(texts, '', t),
    describeDisabledField(filled, 'Locked', t),
  ]).toEqual([
    'Seed . .narrationComponentType . .empty',
    'Seed . .narrationComponentType . Random . Last',
    '.narrationComponentType . 42 . For the world',
    'Seed . .narrationComponentType . .disabled . .empty .  . ',
    '.narrationComponentType . .disabled . 42 . For the world . Locked',
  ]);
});

/** A field that takes no number above 128. */
function showRadius() {
  const value = createFacet({ initialValue: '' });
  showScreen(
    <TextField
      data-testid="radius"
      label="Radius"
      value={value}
      onChange={(text) => value.set(text)}
      onBlur={(text, setText) => {
        // An empty text passes, since Number('') is 0. A text that is no number gives NaN, fails
        // the comparison and becomes 128 like one that is too high.
        if (Number(text) <= 128) return TextField.ValidationResult.VALID;
        setText('128');
        return TextField.ValidationResult.INVALID;
      }}
    />,
  );
  return value;
}

test('whoever types hears each change, and not the whole field again', async () => {
  showRadius();
  await hear('Radius . Text field . empty');
  pressGamepad('A');
  await hear('Editing . Type to change Radius');
  await userEvent.keyboard('1');
  await hear('1 added . . 1');
  // The entry before the last is still the one from the start of editing, so nothing was spoken
  // between it and the typed character.
  expect(spoken.at(-2)).toBe('Editing . Type to change Radius');
});

test('an invalid text shakes the field once, and may be corrected', async () => {
  holdTimers();
  const value = showRadius();
  const input = find<HTMLInputElement>('input');
  const animations: string[] = [];
  input.addEventListener('animationstart', (event) => animations.push(event.animationName));
  const type = async (text: string) => {
    await userEvent.click(page.getByTestId('radius'));
    await userEvent.keyboard(text);
    pressGamepad('B');
  };
  await type('12');
  expect(input.className).not.toContain('shake');
  // The field still holds 12, so this makes 129: onBlur sets 128 and returns INVALID.
  await type('9');
  expect([value.get(), input.className]).toEqual(['128', expect.stringContaining('validation-shake')]);
  await passTime();
  expect(input.className).not.toContain('shake');
  expect(animations).toEqual(['validation-shake']);
});

test('the button beside a field and its input can be disabled apart', async () => {
  const disabled = createFacet({ initialValue: false });
  const onClick = vi.fn();
  showScreen(
    <>
      <TextField.WithButton
        label="Seed"
        value="42"
        buttonText="Reset"
        buttonDisabled
        buttonDisabledNarrationHint="Nothing to reset"
        disabled={disabled}
      />
      <TextField.WithButton label="Size" value="7" textDisabled buttonText="Larger" buttonOnClick={onClick} />
    </>,
  );
  // The description is empty, so the text built from it begins with its pause, hence the two dots
  // after 42.
  const said = 'Seed . Text field . 42 .  . A button is beside it . Nothing to reset';
  await vi.waitFor(() => expect(spoken).toEqual([said]));
  await userEvent.click(page.getByText('Larger'));
  expect(onClick).toHaveBeenCalledTimes(1);
  // Size has textDisabled and shows no input element, though its button still works.
  expect(document.querySelectorAll('input').length).toBe(1);
  disabled.set(true);
  await vi.waitFor(() => expect(document.querySelector('input')).toBeNull());
});
