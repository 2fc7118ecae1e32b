/*
 * Drives the text field in a real browser by mouse, keys, gamepad presses and engine events, and
 * compares the callbacks it makes with what the page then shows. The helper plays an owner that
 * writes each reported text straight back, unless a test passes its own handlers over the
 * defaults. The log of callbacks is compared in order, so a callback that comes twice or at the
 * wrong moment fails a test as surely as a missing one.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createFacet } from '#runtime/facets/values';
import { tellBrowser } from '../../../host/testing/devtools';
import { testEngine } from '../../../host/testing/engine';
import { find, pressGamepad, showScreen, spoken } from '../../../host/testing/showScreen';
import { BaseTextField } from './baseTextField';
import type { EditableTextFieldProps } from './editableTextField';

/** A field that keeps its text, above another; `heard` lists what it reports. */
function showField(props: Partial<EditableTextFieldProps> = {}) {
  const value = createFacet({ initialValue: '' });
  const heard: unknown[] = [];
  showScreen(
    <>
      <BaseTextField
        data-testid="field"
        label="Name"
        narrationText="Name field"
        value={value}
        onChange={(text, { addedChars, index }) => {
          value.set(text);
          heard.push([text, addedChars, index]);
        }}
        onFocus={() => heard.push('typing')}
        onBlur={(text) => heard.push(`left ${text}`)}
        onSelectedChange={(isSelected) => heard.push(isSelected)}
        {...props}
      />
      <BaseTextField data-testid="other" value="" />
    </>,
  );
  // The first field has the focus as soon as the screen is shown and has reported `true` by then;
  // emptying the log lets each test start from its own actions.
  heard.length = 0;
  return { value, heard, input: find<HTMLInputElement>('input, textarea') };
}
/**
 * The page's focus is a class on the face, apart from `document.activeElement`, which tells
 * whether the input takes the typing. A field can have the first without the second.
 */
const hasFocus = (id: string) => page.getByTestId(id).element().matches('.focused');

test('a press starts the typing, which the game reports and which is read aloud', async () => {
  const { value, heard, input } = showField();
  await userEvent.click(page.getByTestId('field'));
  expect(document.activeElement).toBe(input);
  await vi.waitFor(() => expect(spoken).toContain('Editing . Type to change Name'));
  await userEvent.keyboard('ab');
  // No `true` follows 'typing', because the field was selected before the click and `select`
  // reports only a change.
  expect(heard).toEqual(['typing', ['a', 'a', 0], ['ab', 'b', 1]]);
  expect(value.get()).toBe('ab');
  // the second letter came before the first was read
  await vi.waitFor(() => expect(spoken.filter((text) => text.includes('added'))).toEqual(['b added . . ab']));
  // Enter submits, which ends the typing with the field still selected, so 'left ab' comes without
  // a `false` after it.
  await userEvent.keyboard('{Enter}');
  await vi.waitFor(() => expect(heard.slice(3)).toEqual(['left ab']));
  expect(document.activeElement).toBe(document.body);
  expect(hasFocus('field')).toBe(true);
});

test('a field without a label goes by its placeholder', async () => {
  showField({ label: undefined, placeholder: 'Search' });
  pressGamepad('A');
  await vi.waitFor(() => expect(spoken).toContain('Editing . Type to change Search'));
});

test('with a gamepad, typing holds the focus until B or the keyboard lets it go', async () => {
  const { heard, input } = showField();
  pressGamepad('A');
  await vi.waitFor(() => expect(document.activeElement).toBe(input));
  // DOWN must do nothing here, as the focus is bound to the field during typing; had it moved, a
  // `false` would stand in the log.
  pressGamepad('DOWN', 'B');
  expect(heard).toEqual(['typing', 'left ']);
  expect([document.activeElement, hasFocus('field')]).toEqual([document.body, true]);

  pressGamepad('A');
  await vi.waitFor(() => expect(document.activeElement).toBe(input));
  testEngine.send('core:keyboard:dismissed');
  expect(document.activeElement).toBe(document.body);
  // Now that the typing is over, the same DOWN reaches the other field, and the first reports
  // `false`.
  pressGamepad('DOWN');
  expect([hasFocus('other'), heard.at(-1)]).toEqual([true, false]);
});

test('a click elsewhere ends the typing, one in the field does not', async () => {
  const { heard } = showField();
  const field = page.getByTestId('field');
  await userEvent.click(field);
  // The second click finds `editing` already true, so `startEditing` returns before it calls
  // `onFocus` again.
  await userEvent.click(field);
  expect(heard).toEqual(['typing']);
  await userEvent.click(document.body, { position: { x: 600, y: 600 } });
  expect(heard).toEqual(['typing', 'left ', false]);
});

test('the owner may correct the text when the player leaves the field, and change it at any time', async () => {
  const { value, heard, input } = showField({ onBlur: (_text, setText) => setText() });
  await userEvent.click(page.getByTestId('field'));
  await userEvent.keyboard('a');
  // 'a' was reported and given back already, so 'given' counts as the owner's own text and is
  // written over it in the middle of typing.
  value.set('given');
  expect(input.value).toBe('given');
  testEngine.send('core:keyboard:submitted');
  // `setText()` without a text means an empty one. It is reported with index -1, as no key was
  // typed.
  expect(heard.at(-1)).toEqual(['', '', -1]);
  expect([input.value, value.get()]).toEqual(['', '']);
});

test('an owner who answers late takes back nothing that was typed', async () => {
  // This owner only records, so the texts wait in the list of reported ones until the test gives
  // them back by hand.
  const { value, heard, input } = showField({ onChange: (text) => heard.push(text) });
  await userEvent.click(page.getByTestId('field'));
  await userEvent.keyboard('ab');
  // The list is 'a', 'ab' here. Giving back 'a' takes it off and leaves the input at 'ab', so the
  // next key makes 'abc' and not 'ac'.
  value.set('a');
  await userEvent.keyboard('c');
  expect(heard).toEqual(['typing', 'a', 'ab', 'abc']);
  value.set('ab');
  value.set('abc');
  expect(input.value).toBe('abc');
  // By now the list is empty, so the same 'a' that was passed over before is a real change and is
  // written.
  value.set('a');
  expect(input.value).toBe('a');
});

test('a text that the owner does not keep stays clear of the placeholder', async () => {
  const { value, input } = showField({ placeholder: 'Name your world', onChange() {} });
  const isPlaceholderShown = () => page.getByText('Name your world').element().checkVisibility();
  expect(isPlaceholderShown()).toBe(true);
  await userEvent.click(page.getByTestId('field'));
  await userEvent.keyboard('a');
  testEngine.send('core:keyboard:submitted');
  // The placeholder goes by the text in the input, 'a', and not by the owner's value, which is
  // still empty.
  expect([input.value, value.get(), isPlaceholderShown()]).toEqual(['a', '', false]);
});

test('the clear button can be reached, and a click on it leaves the player typing', async () => {
  const { value, input } = showField({
    showClearOptionWhenValueExists: true,
    onClear: () => value.set(''),
  });
  const clearButton = () => document.querySelector('.clear-button');
  expect(clearButton()).toBeNull();
  await userEvent.click(page.getByTestId('field'));
  await userEvent.keyboard('a');
  // The press must not blur the input: the container prevents the default of a mouse press outside
  // it, and the button takes no focus during typing.
  await userEvent.click(clearButton() as Element);
  expect([value.get(), document.activeElement, clearButton()]).toEqual(['', input, null]);
  await userEvent.keyboard('b');
  // B has to come first, since the button can be focused only once the typing has ended; RIGHT
  // then reaches it and A presses it.
  pressGamepad('B', 'RIGHT', 'A');
  await vi.waitFor(() => expect(value.get()).toBe(''));
  // The button goes away with the text, and the focus must fall back to the field.
  expect(hasFocus('field')).toBe(true);
});

test('a field that becomes disabled lets go of the player, and shows its text', async () => {
  const disabled = createFacet({ initialValue: false });
  const { heard } = showField({ disabled });
  await userEvent.click(page.getByTestId('field'));
  await userEvent.keyboard('a');
  disabled.set(true);
  // The text counts as content only in the disabled field, which draws it as plain text; an
  // input's value is not part of `textContent`.
  await vi.waitFor(() => expect(page.getByTestId('field').element().textContent).toBe('a'));
  // The slice skips 'typing' and the report of 'a'. The typing has to end while the input is still
  // there, because `endEditing` does nothing without one.
  expect(heard.slice(2)).toEqual(['left a', false]);
  disabled.set(false);
  // Looked up anew, as the earlier input was removed with the editable field.
  await vi.waitFor(() => expect(document.querySelector('input')?.value).toBe('a'));
});

test('more than one row makes a text area', async () => {
  const { heard, input } = showField({ rows: 3 });
  await userEvent.click(page.getByTestId('field'));
  await userEvent.keyboard('a{Enter}b');
  // In a text area Enter adds a line instead of submitting, and the line break counts as a
  // character, which puts 'b' at index 2.
  expect([input.getAttribute('rows'), heard.at(-1)]).toEqual(['3', ['a\nb', 'b', 2]]);
});

test('a field for numbers takes as many digits as fit, and nothing else', async () => {
  const { heard, input } = showField({ isNumber: true, maxLength: 3 });
  await userEvent.click(page.getByTestId('field'));
  await userEvent.keyboard('1e-2{ArrowUp}345');
  // 'e' and '-' are refused, the arrow does not count 12 up to 13, and '4' and '5' would make four
  // characters where three fit.
  expect([input.type, ...heard.slice(1)]).toEqual(['number', ['1', '1', 0], ['12', '2', 1], ['123', '3', 2]]);
  // With all three digits selected, '4' replaces them: 3 - 3 + 1 = 1 character, which fits
  // although the input was full.
  input.select();
  await userEvent.keyboard('4');
  // as a phone's keyboard types
  for (const text of ['-', '5']) await tellBrowser('Input.insertText', { text });
  expect(heard.slice(-2)).toEqual([
    ['4', '4', 0],
    ['45', '5', 1],
  ]);
});
