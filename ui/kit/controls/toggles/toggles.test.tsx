/*
 * Checks Toggles in a real page: when it changes between a row and a menu, what a press tells and
 * sounds, where the focus goes, and how a disabled group is read out. The tests share one list of
 * three options, in which only the second has a description and only the third a narration suffix,
 * so each text heard or seen points to one option.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { createFacet } from '#runtime/facets/values';
import {
  focusedText,
  hear,
  played,
  pressGamepad,
  showScreen,
  world,
} from '../../../../host/testing/showScreen';
import { Toggles, type TogglesProps } from './toggles';

const options = [
  { value: 'easy', label: 'Easy' },
  { value: 'normal', label: 'Normal', description: 'As usual' },
  { value: 'hard', label: 'Hard', narrationSuffix: 'Good luck' },
];

test('options stand side by side where each gets 15 rem, and else in a menu', async () => {
  const width = createFacet({ initialValue: '44.9rem' });
  const display = createFacet({ initialValue: 'none' });
  const onMountComplete = vi.fn();
  const show = (props?: Partial<TogglesProps<string>>) => (
    <fast-div style={{ width }}>
      <Toggles title="Difficulty" options={options} value="easy" {...props} />
    </fast-div>
  );
  showScreen(
    <fast-div style={{ display }}>
      {show({ onMountComplete })}
      {show({ lockToToggles: true })}
    </fast-div>,
  );
  const count = () => document.querySelectorAll('.choice-box').length;
  // An element inside display none measures 0 wide, so no width is set and both groups stay
  // skeletons, even the locked one.
  expect([count(), document.querySelectorAll('.toggle-group-skeleton').length]).toEqual([0, 2]);
  expect(onMountComplete).not.toHaveBeenCalled();
  display.set('');
  await vi.waitFor(() => expect(count()).toBe(3));
  // Three options need 3 * 15 = 45 rem, and exactly that much is enough. At 44.9 rem only the
  // locked group shows its 3 toggles; at 45 rem both do, which makes 6.
  width.set('45rem');
  await vi.waitFor(() => expect(count()).toBe(6));
  width.set('40rem');
  await vi.waitFor(() => expect(count()).toBe(3));
  expect(onMountComplete).toHaveBeenCalledTimes(1);
});

test('every press chooses; only a change sounds', async () => {
  const value = createFacet({ initialValue: 'normal' });
  const onChange = vi.fn((chosen: string) => value.set(chosen));
  showScreen(<Toggles title="Difficulty" options={options} value={value} onChange={onChange} />);
  await expect.element(page.getByText('As usual')).toBeVisible();
  // Normal is already chosen, so it is narrated and reported through onChange but makes no sound.
  await userEvent.click(page.getByText('Normal'));
  await hear('Selected . ');
  expect(played).toEqual([]);
  pressGamepad('RIGHT');
  await hear('Hard . Option . 3 of 3 . Not selected .');
  pressGamepad('A');
  await hear('Selected . Good luck');
  expect(played).toHaveLength(1);
  expect(onChange.mock.calls).toEqual([['normal'], ['hard']]);
  expect(document.querySelector('.choice-box-selected')?.textContent).toBe('Hard');
  expect(page.getByText('As usual').query()).toBeNull();
});

test('down leads out of a row of toggles, not to the chosen one beside', async () => {
  showScreen(
    <>
      <Toggles title="Difficulty" options={options} value="normal" />
      <Button>Below</Button>
    </>,
  );
  await userEvent.hover(page.getByText('Easy'));
  pressGamepad('DOWN');
  // Normal lies below nothing: all options share one row, so DOWN from Easy must reach the button.
  expect(focusedText()).toBe('Below');
});

test('a disabled group is heard as a whole', async () => {
  showScreen(
    <Toggles title="Difficulty" options={options} value="normal" disabled disabledNarrationSuffix="Locked" />,
  );
  pressGamepad('A');
  await hear('Difficulty . Choice . Disabled . Normal . Option . Selected . As usual . Locked');
  expect(document.querySelector('.focused')).not.toBeNull();
  // The disabled group holds the focus only so that it can be read out; once speech is turned off,
  // nothing is focused.
  world.change('core.screenReader', (reader) => {
    reader.isUITextToSpeechEnabled = false;
  });
  expect(document.querySelector('.focused')).toBeNull();
});
