/*
 * Checks that the check box only asks for a change and leaves its value to the owner, that a
 * disabled one stays silent, and that the indicator alone is interactive only with a handler.
 * Presses come from gamepad, mouse and keyboard, and the result is read from the calls, the sounds
 * and the narration.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { createFacet } from '#runtime/facets/values';
import { hear, played, pressGamepad, showScreen, spoken } from '../../../host/testing/showScreen';
import { holdTimers } from '../../../host/testing/time';
import { Checkbox } from './checkbox';
import { CheckboxIndicator } from './checkboxIndicator';

/**
 * The mark stays in the document and is hidden by a class, so its state is read from the absence
 * of that class.
 */
const isChecked = () => document.querySelector('.checkbox-indicator-mark-hidden') === null;

test('a check box asks for the other value by every device, and shows the one that it is given', async () => {
  const value = createFacet({ initialValue: false });
  const onChange = vi.fn();
  showScreen(<Checkbox title="Coordinates" value={value} onChange={onChange} hintNarration="For maps" />);
  await vi.waitFor(() => expect(spoken).toEqual(['Check box . Coordinates . not checked . For maps']));
  pressGamepad('A');
  await vi.waitFor(() => expect(onChange.mock.calls).toEqual([[true]]));
  // The press has only asked for `true`; the mark waits until the facet changes.
  expect(isChecked()).toBe(false);
  value.set(true);
  expect(isChecked()).toBe(true);
  await userEvent.click(page.getByText('Coordinates'));
  await userEvent.keyboard(' ');
  // Both later presses ask for `false`, as the value stays `true` between them.
  await vi.waitFor(() => expect(onChange.mock.calls).toEqual([[true], [false], [false]]));
  expect(played).toEqual(['random.click', 'random.click', 'random.click']);
  await hear('Check box . Coordinates . checked . For maps');
});

test('a disabled check box takes no press', async () => {
  holdTimers();
  const onChange = vi.fn();
  showScreen(<Checkbox title="Coordinates" value disabled onChange={onChange} />);
  await userEvent.click(page.getByText('Coordinates'));
  pressGamepad('DOWN', 'A');
  // Lets a second pass at once on the held clock, so that a delayed press would show up too.
  vi.advanceTimersByTime(1000);
  expect(onChange).not.toHaveBeenCalled();
});

test('the square alone can be pressed once it has something to do', async () => {
  const onClick = vi.fn();
  showScreen(
    <>
      <CheckboxIndicator value />
      <CheckboxIndicator value onClick={onClick} />
    </>,
  );
  const squares = document.querySelectorAll('.checkbox-indicator');
  for (const square of squares) await userEvent.click(square);
  // The first square has no handler; the second shows `true` and so asks for `false`.
  expect(onClick.mock.calls).toEqual([[false]]);
  expect([...squares].map((square) => square.matches('.interactive-primitive'))).toEqual([false, true]);
});
