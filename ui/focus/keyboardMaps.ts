/*
 * Lists which keys press each gamepad button and turns such a list round for lookup by key. The
 * maps go from button to keys, so the order of a button's keys can tell glyphs which to show. A
 * key event brings only a key code, so the input driver needs the opposite direction, which
 * invertKeyboardMap builds. The map for full keyboards copies the standard one and replaces whole
 * entries: a button listed again loses its old keys unless they are repeated.
 */
import { GamepadButton, KeyboardKey } from '#runtime/catalogue/deviceEnums';

/** For each button the keys that press it; glyphs show the first. */
export type KeyboardGamepadMap = { readonly [button in GamepadButton]?: readonly KeyboardKey[] };

/**
 * No key is listed under two buttons, so inverting this map loses none. Tab is left out because
 * its button depends on the shift key, which the driver checks itself.
 */
export const standardKeyboardGamepadMap: KeyboardGamepadMap = {
  [GamepadButton.UP]: [KeyboardKey.UP],
  [GamepadButton.DOWN]: [KeyboardKey.DOWN],
  [GamepadButton.LEFT]: [KeyboardKey.LEFT],
  [GamepadButton.RIGHT]: [KeyboardKey.RIGHT],
  [GamepadButton.X]: [KeyboardKey.KEY_X],
  [GamepadButton.Y]: [KeyboardKey.KEY_Y],
  [GamepadButton.A]: [KeyboardKey.ENTER, KeyboardKey.SPACE],
  [GamepadButton.B]: [KeyboardKey.ESCAPE, KeyboardKey.BACKSPACE],
  [GamepadButton.LEFT_TRIGGER]: [KeyboardKey.KEY_Q],
  [GamepadButton.RIGHT_TRIGGER]: [KeyboardKey.KEY_Z],
  [GamepadButton.LEFT_BUMPER]: [KeyboardKey.BRACKET_OPEN],
  [GamepadButton.RIGHT_BUMPER]: [KeyboardKey.BRACKET_CLOSE],
  [GamepadButton.LEFT_ANALOG_LEFT]: [KeyboardKey.KEY_9],
  [GamepadButton.RIGHT_ANALOG_LEFT]: [KeyboardKey.KEY_0],
  [GamepadButton.START]: [KeyboardKey.F10],
  [GamepadButton.SELECT]: [KeyboardKey.F11],
  [GamepadButton.ZELL]: [KeyboardKey.F1],
  [GamepadButton.L3]: [KeyboardKey.F2],
  [GamepadButton.R3]: [KeyboardKey.F3],
  [GamepadButton.PSEUDO_BUTTON_1]: [KeyboardKey.PSEUDO_KEY_1],
  [GamepadButton.PSEUDO_BUTTON_2]: [KeyboardKey.PSEUDO_KEY_2],
  [GamepadButton.PSEUDO_BUTTON_3]: [KeyboardKey.PSEUDO_KEY_3],
  [GamepadButton.PSEUDO_BUTTON_4]: [KeyboardKey.PSEUDO_KEY_4],
  [GamepadButton.PSEUDO_BUTTON_5]: [KeyboardKey.PSEUDO_KEY_5],
  [GamepadButton.PSEUDO_BUTTON_6]: [KeyboardKey.PSEUDO_KEY_6],
  [GamepadButton.PSEUDO_BUTTON_7]: [KeyboardKey.PSEUDO_KEY_7],
  [GamepadButton.PSEUDO_BUTTON_8]: [KeyboardKey.PSEUDO_KEY_8],
  [GamepadButton.PSEUDO_BUTTON_9]: [KeyboardKey.PSEUDO_KEY_9],
  [GamepadButton.PSEUDO_BUTTON_10]: [KeyboardKey.PSEUDO_KEY_10],
};

/** For full keyboards: letters next to the left hand, page keys as triggers. */
export const fullKeyboardGamepadMap: KeyboardGamepadMap = {
  ...standardKeyboardGamepadMap,
  [GamepadButton.X]: [KeyboardKey.KEY_X, KeyboardKey.KEY_E],
  [GamepadButton.A]: [KeyboardKey.ENTER, KeyboardKey.SPACE, KeyboardKey.KEY_Q],
  [GamepadButton.LEFT_TRIGGER]: [KeyboardKey.PG_UP],
  [GamepadButton.RIGHT_TRIGGER]: [KeyboardKey.PG_DOWN],
};

/** The mouse button that does what a gamepad button does. */
export const mouseGamepadMap: KeyboardGamepadMap = {
  [GamepadButton.A]: [KeyboardKey.MOUSE_BUTTON_LEFT],
};

/**
 * The numbers are compared with the keyCode of key events; a key without an entry gives undefined.
 */
export type ButtonByKey = ReadonlyMap<number, GamepadButton>;

/** A key listed under two buttons belongs to the later one. */
export function invertKeyboardMap(map: KeyboardGamepadMap): ButtonByKey {
  // Filled in the order of the map's entries, each set replacing an earlier one. If the full map
  // kept Q under the left trigger as well, Q would end up there, since that entry comes after A;
  // with the trigger's keys replaced, Q belongs to A.
  const buttons = new Map<number, GamepadButton>();
  for (const [button, keys] of Object.entries(map))
    for (const key of keys) buttons.set(key, button as GamepadButton);
  // Several keys may lead to one button, as Enter and Space do to A.
  return buttons;
}
