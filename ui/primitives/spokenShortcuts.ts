/*
 * Turns the legends of the present focus into one string to be spoken, with a piece like "name:
 * legend . " per button. Buttons without a legend, those on the unspoken list, and those with no
 * name on the device in use add nothing.
 */
import type { InputLegends } from '#focus/engine/tree';
import type { KeyboardGamepadMap } from '#focus/keyboardMaps';
import { GamepadButton, type GlyphFamily } from '#runtime/catalogue/deviceEnums';
import type { ButtonNames } from '#runtime/services/narration/buttonNarration';

/** Every player knows these. */
const unspoken: readonly unknown[] = [
  GamepadButton.A,
  GamepadButton.B,
  GamepadButton.LEFT,
  GamepadButton.DOWN,
  GamepadButton.RIGHT,
  GamepadButton.UP,
];

/** What the buttons, or the keys in their place, do where focus is. */
export function describeShortcuts(
  legends: InputLegends,
  names: ButtonNames,
  glyphFamily: GlyphFamily,
  keyboardMap: KeyboardGamepadMap,
  isKeyboard: boolean,
): string {
  const nameOf = (button: GamepadButton) => {
    // Where several keys stand for a button, the first one is named.
    const key = keyboardMap[button]?.[0];
    if (!isKeyboard) return names.gamepad[button]?.[glyphFamily];
    return key === undefined ? undefined : names.keyboard[key];
  };
  return Object.entries(legends)
    .map(([button, legend]) => {
      // `Object.entries` gives string keys and `includes` compares strictly, so the skipping
      // relies on the enum's values being those same strings.
      const name = legend && !unspoken.includes(button) && nameOf(button as GamepadButton);
      return name ? `${name}: ${legend} . ` : '';
    })
    .join('');
}
