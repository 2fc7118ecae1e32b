/*
 * Decides how a key or a mouse button is drawn: as a whole picture, or as a blank cap with text on
 * it. `keyGlyph` gives the class and `keyCapText` the text, and both consult `keyPictures`, so a
 * pictured key never gets text as well. Mouse buttons have a table of their own.
 */
import { KeyboardKey } from '#runtime/catalogue/deviceEnums';
import type { ScopedTranslate } from '#runtime/services/translation';

type GlyphClasses = { readonly [key in KeyboardKey]?: string };

const mouseGlyphs: GlyphClasses = {
  [KeyboardKey.MOUSE_MOVEMENT]: 'mouse-glyph mouse-glyph-movement',
  [KeyboardKey.MOUSE_BUTTON_LEFT]: 'mouse-glyph mouse-glyph-left',
  [KeyboardKey.MOUSE_BUTTON_RIGHT]: 'mouse-glyph mouse-glyph-right',
  [KeyboardKey.MOUSE_BUTTON_MIDDLE]: 'mouse-glyph mouse-glyph-middle',
  [KeyboardKey.MOUSE_WHEEL]: 'mouse-glyph mouse-glyph-wheel',
};

/**
 * A code that isn't a mouse input gives an empty class.
 */
export const mouseGlyph = (code: KeyboardKey): string => mouseGlyphs[code] ?? '';

/** Keys that are drawn whole. */
const keyPictures: GlyphClasses = {
  [KeyboardKey.BRACKET_OPEN]: 'key-glyph-picture key-glyph-bracket-open',
  [KeyboardKey.BRACKET_CLOSE]: 'key-glyph-picture key-glyph-bracket-close',
  [KeyboardKey.F2]: 'key-glyph-picture key-glyph-f2',
};

/** Keys that have a name in the player's language. */
const namedKeys: ReadonlySet<KeyboardKey> = new Set([
  KeyboardKey.BACKSPACE,
  KeyboardKey.TAB,
  KeyboardKey.ENTER,
  KeyboardKey.SHIFT,
  KeyboardKey.CTRL,
  KeyboardKey.ALT,
  KeyboardKey.CAPS_LOCK,
  KeyboardKey.ESCAPE,
  KeyboardKey.SPACE,
  KeyboardKey.PG_UP,
  KeyboardKey.PG_DOWN,
  KeyboardKey.END,
  KeyboardKey.HOME,
  KeyboardKey.LEFT,
  KeyboardKey.UP,
  KeyboardKey.RIGHT,
  KeyboardKey.DOWN,
  KeyboardKey.INSERT,
  KeyboardKey.DELETE,
  KeyboardKey.F1,
  KeyboardKey.F3,
  KeyboardKey.F4,
  KeyboardKey.F5,
  KeyboardKey.F6,
  KeyboardKey.F7,
  KeyboardKey.F8,
  KeyboardKey.F9,
  KeyboardKey.F10,
  KeyboardKey.F11,
  KeyboardKey.F12,
]);

/**
 * Every key without a picture gets the blank cap, which relies on `keyCapText` for its label.
 */
export const keyGlyph = (key: KeyboardKey): string => keyPictures[key] ?? 'key-glyph-cap';

/** What stands on the key; `translate` knows the names of keys. */
export function keyCapText(key: KeyboardKey, translate: ScopedTranslate): string {
  // Escape has the code 27 and asks for the name '.27', while the code 88 becomes 'X'. A key that
  // is neither a letter nor a digit must stand in `namedKeys` or `keyPictures`, or its code is
  // shown as an unrelated character.
  if (keyPictures[key]) return '';
  // the codes of letters and digits are those of their characters
  return namedKeys.has(key) ? translate(`.${key}`) : String.fromCharCode(key);
}
