/*
 * Checks where a panel takes the focus, what is heard there, and how its kind changes borders and
 * room. The first two tests move the focus and press with a gamepad, and change the state while a
 * panel or field is focused. The last compares computed styles of three panels side by side.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { createFacet } from '#runtime/facets/values';
import { hear, pressGamepad, showScreen, spoken, world } from '../../../host/testing/showScreen';
import { FormField } from '../formField/formField';
import { SurfacePanel } from './surfacePanel';

const focused = () => document.querySelector('.focused');

test('a panel takes the focus only where it can be pressed or is meant to be heard', async () => {
  const onClick = vi.fn();
  const disabled = createFacet({ initialValue: false });
  showScreen(
    <>
      <SurfacePanel narrationText="Ground">A</SurfacePanel>
      <SurfacePanel data-testid="press" narrationText="Press me" disabled={disabled} onClick={onClick}>
        B
      </SurfacePanel>
      <SurfacePanel data-testid="hear" narrationText="Hear me" disabled focusable onClick={onClick}>
        C
      </SurfacePanel>
    </>,
  );
  // The first panel has a narration but can't be pressed and isn't focusable, so the focus starts
  // on the second.
  await vi.waitFor(() => expect(spoken).toEqual(['Press me']));
  pressGamepad('A');
  await vi.waitFor(() => expect(onClick).toHaveBeenCalledTimes(1));
  // Once disabled, the focused panel is no longer a stop, and the focus moves to the third, which
  // is disabled as well but focusable.
  disabled.set(true);
  await vi.waitFor(() => expect(focused()).toBe(page.getByTestId('hear').element()));
  // Waiting for the narration after the press leaves time for an unwanted click to arrive; the
  // count must still be 1.
  pressGamepad('A');
  await hear('Hear me');
  expect(onClick).toHaveBeenCalledTimes(1);
});

test('a disabled form field can be heard, but only where the page is read aloud', async () => {
  showScreen(
    <FormField label="Seed" disabled disabledNarrationText="Seed . locked">
      control
    </FormField>,
  );
  pressGamepad('DOWN');
  await vi.waitFor(() => expect(spoken).toContain('Seed . locked'));
  expect(focused()?.textContent).toContain('Seed');
  // Being heard is the one reason to stop at a disabled field, so with text-to-speech off nothing
  // on the screen keeps the focus.
  world.change('core.screenReader', (reader) => {
    reader.isUITextToSpeechEnabled = false;
  });
  expect(focused()).toBeNull();
});

test('borders and room follow the kind of the panel', () => {
  showScreen(
    <fast-div id="panels">
      <SurfacePanel>A</SurfacePanel>
      <SurfacePanel compact border>
        B
      </SurfacePanel>
      <SurfacePanel indented isTransparent>
        C
      </SurfacePanel>
    </fast-div>,
  );
  const panels = [...(document.querySelector('#panels')?.children ?? [])] as HTMLElement[];
  const looks = panels.map((panel) => {
    // Top and left borders are read separately because an indented panel has only the first of
    // them. The spacings count the room above and below: 2 normally, 0 when compact.
    const { borderTopWidth, borderLeftWidth, backgroundColor } = getComputedStyle(panel);
    const isBevelled = panel.querySelector('.lighting-effect-edge') !== null;
    return [
      borderTopWidth,
      borderLeftWidth,
      backgroundColor,
      isBevelled,
      panel.querySelectorAll('.spacing').length,
    ];
  });
  // Only the first panel is bevelled; compact rules it out for the second and indented for the
  // third, which keeps its room but has a clear background.
  expect(looks).toEqual([
    ['0px', '0px', 'rgb(72, 73, 74)', true, 2],
    ['2px', '2px', 'rgb(72, 73, 74)', false, 0],
    ['2px', '0px', 'rgba(0, 0, 0, 0)', false, 2],
  ]);
});
