/*
 * Checks the input legend in a whole app shell, from registered shortcuts to the glyphs and labels
 * on screen. Each test first shows one screen through showLegend, then changes the device or the
 * input settings and reads the result from the document. The helpers read what is rendered, so the
 * expected lists also fix the order of the hints.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { AppShell } from '#app/appShell';
import { useNavigationDisabled } from '#focus/contexts';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { Shortcut } from '#primitives/shortcut';
import { Route } from '#router/route';
import { GamepadButton, InputMethod } from '#runtime/catalogue/deviceEnums';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { pressGamepad, showPage, switchDevice, world } from '../../../host/testing/showScreen';
import { InputLegend, type InputLegendProps } from './inputLegend';

const { B, X, Y, START, LEFT_TRIGGER, LEFT_BUMPER, RIGHT_BUMPER } = GamepadButton;

/**
 * The order differs from that of the bar on purpose: the legend has to sort by its own lists.
 * LEFT_BUMPER has an action but no legend, so it gets no hint in the bar, though a single icon
 * still shows it.
 */
const shortcuts: readonly (readonly [GamepadButton, string | undefined])[] = [
  [START, 'Menu'],
  [LEFT_TRIGGER, 'Page up'],
  [Y, 'Sort'],
  [B, 'Back'],
  [X, 'Delete'],
  [LEFT_BUMPER, undefined],
];

/**
 * Assigned while Probe renders, so a test can call it only after showLegend.
 */
let disableNavigation: (isDisabled: boolean) => void;

function Probe() {
  [, disableNavigation] = useNavigationDisabled();
  return null;
}

/** Shows a control with its shortcuts, and what the legend makes of them. */
function showLegend(legend: InputLegendProps, onShortcut?: (button: GamepadButton) => void): void {
  // Both icons stand outside the bar. RIGHT_BUMPER has no shortcut here, which makes it the case
  // where nothing is drawn.
  const Screen = () => (
    <>
      <Probe />
      {shortcuts.map(([button, inputLegend]) => (
        <Shortcut key={button} options={{ button, inputLegend }} onClick={() => onShortcut?.(button)} />
      ))}
      <InteractivePrimitive inputLegend="Open">Item</InteractivePrimitive>
      <fast-div className="icons">
        <InputLegend.Icon button={LEFT_BUMPER} />
        <InputLegend.Icon button={RIGHT_BUMPER} />
      </fast-div>
      <fast-div className="space">
        <InputLegend.Space />
      </fast-div>
      <InputLegend {...legend} />
    </>
  );
  showPage(
    <AppShell defaultRoute="/screen" semanticCollection={zodiredTokenCollection} isKeyboardHintsEnabled>
      <Route route="/screen" component={Screen} />
    </AppShell>,
  );
}

/** The name of a glyph's picture, or what stands on a key. */
const nameOf = (glyph: Element | null | undefined) =>
  glyph?.className.match(/(?<=ZellButton)\w+|mouse-glyph-\w+/)?.[0] ?? glyph?.textContent;

/**
 * Hints without a legend and those of the other row may be mounted but hidden; an element that
 * isn't displayed has no client rects and drops out here.
 */
const visibleHints = () =>
  [...document.querySelectorAll('.input-hint')].filter((hint) => hint.getClientRects().length > 0);

/** What the player sees: each glyph with its label. */
const readHints = () =>
  visibleHints().map((hint) => {
    const glyph = hint.querySelector('.input-hint-glyph')?.firstElementChild;
    return `${nameOf(glyph)}: ${hint.lastChild?.textContent}`;
  });

// On a gamepad Open comes before Menu, on keys after it. The keys have no hint for 'Page up',
// because the keyboard row leaves the triggers out. In the last case the list is empty since the
// keyboard legend is off by default.
test.each<[string, InputMethod, InputLegendProps, readonly string[]]>([
  [
    'a gamepad',
    InputMethod.GAMEPAD,
    {},
    ['B: Back', 'LT: Page up', 'X: Delete', 'Y: Sort', 'A: Open', 'Start: Menu'],
  ],
  [
    'keys',
    InputMethod.KEYBOARD,
    { enableKeyboardInputLegend: true },
    ['Esc: Back', 'X: Delete', 'Y: Sort', 'F10: Menu', 'Enter: Open'],
  ],
  [
    'keys and a mouse',
    InputMethod.KEYBOARD,
    { enableKeyboardInputLegend: true, enableMouseInputLegend: true },
    ['Esc: Back', 'X: Delete', 'Y: Sort', 'F10: Menu', 'mouse-glyph-left: Open'],
  ],
  ['keys, where only a gamepad has hints', InputMethod.KEYBOARD, {}, []],
])('the hints for %s', (_devices, device, legend, hints) => {
  showLegend(legend);
  switchDevice(device);
  expect(readHints()).toEqual(hints);
});

test('swapped buttons change the glyphs, and a click on a hint does what it says', async () => {
  const onShortcut = vi.fn();
  showLegend({ isClickable: true }, onShortcut);
  // Swapping changes the glyph and leaves the action alone: Back stays the shortcut of B but is
  // shown as A.
  world.change('core.input', (input) => {
    input.currentInputType = InputMethod.GAMEPAD;
    input.swapABButtons = true;
    input.swapXYButtons = true;
  });
  expect(readHints()).toEqual(['A: Back', 'LT: Page up', 'Y: Delete', 'X: Sort', 'B: Open', 'Start: Menu']);
  // The second hint, 'LT: Page up', is skipped. The clicks then have to report B and X, the
  // buttons the page registered, not the A and Y that the glyphs show.
  const [back, , remove] = visibleHints();
  if (back) await userEvent.click(back);
  if (remove) await userEvent.click(remove);
  expect(onShortcut.mock.calls).toEqual([[B], [X]]);
});

test('a single glyph stands for a shortcut without a legend, too', () => {
  showLegend({});
  // One name in the list means that RIGHT_BUMPER has left no element behind.
  const readIcons = () => [...document.querySelectorAll('.icons > *')].map(nameOf);
  switchDevice(InputMethod.GAMEPAD);
  expect(readIcons()).toEqual(['LB']);
  switchDevice(InputMethod.KEYBOARD);
  expect(document.querySelector('.icons > .key-glyph-bracket-open')).not.toBeNull();
});

test('the bar goes with the hints and with navigation, and its place stays', () => {
  showLegend({});
  // Dividing by the root font size gives the height in rem, so the result doesn't depend on the
  // size of the test page.
  const look = () => {
    const rem = Number.parseFloat(getComputedStyle(document.documentElement).fontSize);
    const space = document.querySelector('.space')?.getBoundingClientRect().height ?? 0;
    return { bars: document.querySelectorAll('.input-legend-bar').length, space: space / rem };
  };
  // No gamepad has been used yet, so neither the bar nor its space shows. The first press brings
  // both; 4 is the fixed height in rem, with nothing added for a safe zone.
  expect(look()).toEqual({ bars: 0, space: 0 });
  pressGamepad('A');
  expect(look()).toEqual({ bars: 1, space: 4 });
  disableNavigation(true);
  expect(look()).toEqual({ bars: 0, space: 4 });
  disableNavigation(false);
  // Turning the hints off hides the bar but not the space, which depends only on whether a gamepad
  // is in use.
  world.change('core.input', (input) => {
    input.enableControllerHints = false;
  });
  expect(look()).toEqual({ bars: 0, space: 4 });
});
