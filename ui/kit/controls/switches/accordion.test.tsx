/*
 * Shows accordions on a screen and checks what is read aloud, where the focus goes and when
 * onChange is called. The first cases cover the header's spoken text, the others a press by
 * gamepad or mouse, with and without leave to open.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { focusedText, hear, pressGamepad, showScreen, spoken } from '../../../../host/testing/showScreen';
import { holdTimers } from '../../../../host/testing/time';
import { Accordion, type AccordionProps } from './accordion';

// A count of 100 is read in full, 101 as "100+", and a text unchanged. The third row leaves out
// the hint because the accordion is open; the fourth keeps it through alwaysShowHint.
test.each<[Partial<AccordionProps>, string]>([
  [{}, 'Packs . Section . Collapsed .'],
  [{ count: 100, narrationHint: 'Open me' }, 'Packs, 100 . Section . Collapsed . Open me'],
  [
    { count: 101, narrationHint: 'Open me', expandedDefaultState: true },
    'Packs, 100+ . Section . Expanded .',
  ],
  [
    { count: 'many', narrationHint: 'Look', alwaysShowHint: true, expandedDefaultState: true },
    'Packs, many . Section . Expanded . Look',
  ],
])('an accordion with %o says "%s"', async (props, text) => {
  showScreen(<Accordion label="Packs" {...props} />);
  await hear(text);
});

test('an accordion opens and closes, and hides its content from the focus meanwhile', async () => {
  const onChange = vi.fn();
  showScreen(
    <Accordion label="Packs" onChange={onChange} onExpandNarrationHint="Two packs">
      <Button>Remove</Button>
    </Accordion>,
  );
  pressGamepad('DOWN');
  expect(focusedText()).toBe('Packs');
  pressGamepad('A');
  await hear('Expanded . Two packs');
  // The same press would find no button inside a closed accordion.
  pressGamepad('DOWN');
  expect(focusedText()).toBe('Remove');
  await userEvent.click(page.getByTestId('accordion-pressable'));
  await hear('Collapsed');
  expect(onChange.mock.calls).toEqual([[true], [false]]);
});

test('one that stays as it is has no arrow, and a press changes nothing', async () => {
  holdTimers();
  const onChange = vi.fn();
  showScreen(<Accordion label="Packs" collapsible={false} onChange={onChange} />);
  await hear('Packs . Section . Collapsed .');
  await userEvent.click(page.getByTestId('accordion-pressable'));
  // Gives speech that waits on a timer the chance to come, so the checks below don't pass merely
  // by being early.
  vi.advanceTimersByTime(1000);
  expect(onChange).not.toHaveBeenCalled();
  // A set, since the header's text may be spoken more than once.
  expect(new Set(spoken)).toEqual(new Set(['Packs . Section . Collapsed .']));
  expect(document.querySelector('img')).toBeNull();
});
