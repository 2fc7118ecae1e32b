/*
 * Runs the switches in a browser and checks what a player would notice: the narration, the sounds,
 * the place of the thumb and the focus. The rows are worked by mouse, gamepad, keyboard and touch,
 * and some are changed through their facets to stand for changes from elsewhere. Two of the tests
 * hold the timers, so that they can let time pass and show that nothing happened.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { ScrollView } from '#primitives/scrollView';
import { createFacet } from '#runtime/facets/values';
import { finger } from '../../../../host/testing/pointers';
import {
  find,
  hear,
  played,
  pressGamepad,
  showScreen,
  spoken,
  world,
} from '../../../../host/testing/showScreen';
import { holdTimers } from '../../../../host/testing/time';
import { BaseSwitch } from './baseSwitch';
import { Switch } from './switch';
import { SwitchAccordion } from './switchAccordion';

const focused = () => document.querySelector('.focused');

test('a switch asks for the other value by every device, slides there and says it', async () => {
  const value = createFacet({ initialValue: false });
  // Hands the new value back as a screen would; without that the thumb would stay and no outcome
  // would be read.
  const onChange = vi.fn((isOn: boolean) => value.set(isOn));
  showScreen(
    <Switch
      title="Rain"
      description="Wet"
      value={value}
      onNarrationText="Take a coat"
      onChange={onChange}
      data-testid="rain"
    />,
  );
  const row = page.getByTestId('rain');
  const thumb = find('.thumb');
  // Taken before the first press, as the mark that the later positions are compared with.
  const off = thumb.getBoundingClientRect().left;
  await hear('Rain . Switch . Off . Wet');
  await userEvent.click(row);
  await hear('On . Take a coat');
  // The outcome is read at the end of the slide, so the thumb has arrived by now.
  expect(thumb.getBoundingClientRect().left).toBeGreaterThan(off);
  pressGamepad('A');
  // There is no `offNarrationText`, so only the pause follows the state.
  await hear('Off . ');
  await vi.waitFor(() => expect(thumb.getBoundingClientRect().left).toBe(off));
  await userEvent.keyboard(' ');
  await hear('On . Take a coat');
  // Three presses so far, by click, button A and space, and three sounds.
  expect(played).toHaveLength(3);
  await finger.tap(row.element());
  await hear('Off . ');
  expect(onChange.mock.calls).toEqual([[true], [false], [true], [false]]);

  holdTimers();
  // Emptied, or the outcomes of the earlier presses would still be found below.
  spoken.length = 0;
  // No press comes before this change, and the last slide has cleared the ref, so the thumb rests
  // at once and stays silent.
  value.set(true);
  expect(thumb.classList).toContain('switch-thumb-resting-on');
  vi.advanceTimersByTime(1000);
  expect(spoken).not.toContain('On . Take a coat');
});

test('a disabled switch can be heard, and only that', async () => {
  holdTimers();
  const onChange = vi.fn();
  showScreen(
    <>
      <Switch title="Cheats" value disabled disabledNarrationSuffix="Locked" onChange={onChange} />
      <BaseSwitch value />
    </>,
  );
  await hear('Cheats . Switch . Disabled . On . Locked');
  pressGamepad('A');
  await userEvent.click(page.getByText('Cheats'));
  vi.advanceTimersByTime(1000);
  expect(onChange).not.toHaveBeenCalled();
  expect(played).toEqual([]);
  // Without the screen reader the disabled row is out of reach, and the `BaseSwitch` has no
  // `onChange`, so nothing is left to focus.
  world.change('core.screenReader', (reader) => {
    reader.isUITextToSpeechEnabled = false;
  });
  expect(focused()).toBeNull();
});

test('the focus comes back to a switch that was disabled for a moment', () => {
  const disabled = createFacet({ initialValue: false });
  showScreen(
    <ScrollView delegateFocusFromMemory>
      <Switch title="Snow" value />
      <Switch title="Rain" value disabled={disabled} />
    </ScrollView>,
  );
  world.change('core.screenReader', (reader) => {
    reader.isUITextToSpeechEnabled = false;
  });
  // Moves from Snow to Rain, so that the row about to be disabled has the focus.
  pressGamepad('DOWN');
  disabled.set(true);
  expect(focused()?.textContent).toBe('Snow');
  disabled.set(false);
  expect(focused()?.textContent).toBe('Rain');
});

test('a switch opens what belongs to it', async () => {
  const value = createFacet({ initialValue: false });
  showScreen(
    <SwitchAccordion
      title="Flat world"
      value={value}
      onExpandNarrationHint="Layers below"
      onChange={(isOn) => value.set(isOn)}
    >
      <Switch title="Grass" value={false} />
    </SwitchAccordion>,
  );
  const height = () => page.getByTestId('switch-accordion-content').element().clientHeight;
  pressGamepad('DOWN');
  expect(focused()?.textContent).toContain('Flat world');
  expect(height()).toBe(0);
  pressGamepad('A');
  // The two pauses in a row come from the `onNarrationText` that is not given; its place stays
  // empty.
  await hear('On .  . Layers below . Expanded');
  expect(height()).toBeGreaterThan(30);
  pressGamepad('DOWN');
  expect(focused()?.textContent).toContain('Grass');
  // Closes the box while the focus is in it, which has to send the focus back to the row above.
  value.set(false);
  expect(focused()?.textContent).toContain('Flat world');
  await vi.waitFor(() => expect(height()).toBe(0));
});
