/*
 * Drives DeviceInformationProvider with a test engine and window events, and checks what a screen
 * below it reads from the contexts. showDevice fills both engine records, renders, and returns an
 * object that effects keep up to date, so a test acts first and then looks at that same object.
 * The cursor is read from the document body, where the provider writes it.
 */
import { useContext } from 'react';
import { expect, test, vi } from 'vitest';
import { testEngine } from '../../../../host/testing/engine';
import { showWithEngine } from '../../../../host/testing/showWithEngine';
import { GlyphFamily, InputMethod, Platform, ScreenType } from '../../catalogue/deviceEnums';
import { useFacetEffect } from '../../facets/hooks';
import { GlyphFamilyContext, InputMethodContext, ScreenTypeContext } from './deviceContexts';
import { DeviceInformationProvider } from './deviceInformation';

const { GAMEPAD, MOUSE, TOUCH } = InputMethod;

/** What a screen sees: the flags that are set, the screen type and the glyph family. */
function showDevice(platform: Platform, inputMethods: InputMethod[], currentInputType?: InputMethod) {
  const device = { flags: new Set<string>(), look: [] as unknown[] };
  testEngine.setFacet('core.deviceInformation', { platform, inputMethods });
  // Null stands for no input so far, which leaves the platform's usual methods to decide the
  // flags.
  testEngine.setFacet('core.input', { currentInputType: currentInputType ?? null });
  function Screen() {
    const flags = Object.entries(useContext(InputMethodContext));
    useFacetEffect(
      (...values) => {
        // The facets were taken from the same entries, so the value at an index belongs to the
        // name at that index. The set keeps the order of the provider's record, and the expected
        // lists below rely on it.
        device.flags = new Set(flags.flatMap(([name], index) => (values[index] ? [name] : [])));
      },
      [flags],
      flags.map(([, facet]) => facet),
    );
    useFacetEffect(
      (...look) => {
        device.look = look;
      },
      [],
      [useContext(ScreenTypeContext), useContext(GlyphFamilyContext)],
    );
    return null;
  }
  showWithEngine(
    <DeviceInformationProvider>
      <Screen />
    </DeviceInformationProvider>,
  );
  return device;
}

/**
 * One number serves as both coordinates: from 100 to 107 is a distance of about 9.9 pixels, from
 * 100 to 108 about 11.3, and the limit is 10.
 */
const mouse = (type: string, x = 0, init: MouseEventInit = {}) =>
  window.dispatchEvent(new MouseEvent(type, { clientX: x, clientY: x, ...init }));
const releaseKey = () => window.dispatchEvent(new KeyboardEvent('keyup'));
const cursor = () => document.body.style.cursor;

// The list of supported methods is empty in each case, so no flag for support is set. Platform 99
// has no traits of its own and gets those of DOV32.
test.each([
  [
    Platform.NX_HANDHELD,
    [ScreenType.HANDHELD_SCREEN_TYPE, GlyphFamily.SWITCH],
    ['isPointerInputTouch', 'isPointerInputAvailable', 'isFocusInputGamepad', 'isFocusInputAvailable'],
  ],
  [
    Platform.IOS,
    [ScreenType.HANDHELD_SCREEN_TYPE, GlyphFamily.ZELL],
    ['isPointerInputTouch', 'isPointerInputAvailable'],
  ],
  [
    Platform.PS5,
    [ScreenType.TV_SCREEN_TYPE, GlyphFamily.PS],
    ['isFocusInputGamepad', 'isFocusInputAvailable'],
  ],
  [
    99 as Platform,
    [ScreenType.DESKTOP_SCREEN_TYPE, GlyphFamily.ZELL],
    ['isPointerInputMouse', 'isPointerInputAvailable', 'isFocusInputKeyboard', 'isFocusInputAvailable'],
  ],
])('platform %i before any input', (platform, look, flags) => {
  const device = showDevice(platform, []);
  expect([device.look, [...device.flags]]).toEqual([look, flags]);
});

test('a released key makes the keyboard the last input, a moved or pressed mouse takes it back', () => {
  // The engine's list lacks the keyboard, which counts as supported from the first released key
  // on.
  const device = showDevice(Platform.DOV32, [MOUSE, GAMEPAD], MOUSE);
  expect([cursor(), device.flags.has('isKeyboardSupported')]).toEqual(['auto', false]);
  releaseKey();
  expect(cursor()).toBe('none');
  expect(device.flags).toContain('isLastInputKeyboard');
  expect(device.flags).toContain('isKeyboardSupported');

  // The record is new but its method is the same, so the keyboard has to remain the last input.
  testEngine.setFacet('core.input', { currentInputType: MOUSE, swapABButtons: true });
  mouse('mousemove', 100);
  mouse('mousemove', 107);
  // Button 3 is the back button, which does not count as use of the mouse. The move to 107 stayed
  // within the limit, so the cursor is still hidden.
  mouse('mousedown', 100, { button: 3 });
  expect(cursor()).toBe('none');
  mouse('mousemove', 108);
  expect([cursor(), device.flags.has('isLastInputMouse')]).toEqual(['auto', true]);

  releaseKey();
  // Any other button takes over at once, without a movement.
  mouse('mousedown');
  expect(cursor()).toBe('auto');
});

test('the mouse events that browsers make of a touch are not the mouse', () => {
  const device = showDevice(Platform.DOV32, [MOUSE, TOUCH], MOUSE);
  releaseKey();
  const at = (event: Event, timeStamp: number) => {
    // The time of an event is a getter without a setter, so a property of the event itself has to
    // cover it.
    Object.defineProperty(event, 'timeStamp', { value: timeStamp });
    window.dispatchEvent(event);
  };
  // This only leaves its time behind: the keyboard took over from the mouse, so touch is not being
  // watched.
  at(new Event('touchend'), 7);
  // The same time as the end of the touch marks this press as made by it; the one at 8 is a real
  // press.
  at(new MouseEvent('mousedown'), 7);
  expect(device.flags).toContain('isLastInputKeyboard');
  at(new MouseEvent('mousedown'), 8);
  expect(device.flags).toContain('isLastInputMouse');
});

test('after the keyboard, the gamepad is back with its next press, and nothing else is watched', () => {
  const device = showDevice(Platform.DOV32, [MOUSE, GAMEPAD], GAMEPAD);
  releaseKey();
  // Spied on after the first key, so that the calls counted are those that follow the switch to
  // the keyboard.
  const listen = vi.spyOn(window, 'addEventListener');
  // Ignored, since the keyboard took over from the gamepad and not from the mouse.
  mouse('mousedown');
  releaseKey();
  expect(device.flags).toContain('isLastInputKeyboard');
  testEngine.send('engine:gamepad:onPress', 0);
  expect(device.flags).toContain('isLastInputGamepad');
  // Once the gamepad is back, the one listener added is that for the next key.
  expect(listen.mock.calls.map(([name]) => name)).toEqual(['keyup']);
});
