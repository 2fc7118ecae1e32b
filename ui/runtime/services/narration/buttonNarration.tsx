/*
 * Builds the spoken names of gamepad buttons and keyboard keys from translations and hands them
 * down in a facet context. The enums are turned into lists of name and value once, when the module
 * loads. The component then translates each pair of button and glyph family, and each key that has
 * a name, and keeps the result until the translate function changes.
 */
import { type PropsWithChildren, useMemo } from 'react';
import { GamepadButton, GlyphFamily, KeyboardKey } from '../../catalogue/deviceEnums';
import { createFacetContext } from '../../facets/hooks';
import { createStaticFacet } from '../../facets/values';
import { type ScopedTranslate, useTranslation } from '../translation';

type GamepadNames = { readonly [B in GamepadButton]?: { readonly [F in GlyphFamily]?: string } };
type KeyboardNames = { readonly [K in KeyboardKey]?: string };

/** What buttons and keys are called when read aloud. */
export interface ButtonNames {
  gamepad: GamepadNames;
  keyboard: KeyboardNames;
}

export const ControllerNarrationContext = createFacetContext<ButtonNames>({ gamepad: {}, keyboard: {} });

type EnumEntry<T> = [name: string, value: T];

/** Numeric enums also map their values back to the names; those entries are left out. */
const enumEntries = <T,>(members: Record<string, unknown>): EnumEntry<T>[] =>
  Object.entries(members).filter(([name]) => Number.isNaN(Number(name))) as EnumEntry<T>[];

const buttons = enumEntries<GamepadButton>(GamepadButton);
const glyphFamilies = enumEntries<GlyphFamily>(GlyphFamily);

/**
 * Left out of the keyboard names, so no translation is requested for them and looking one up gives
 * undefined.
 */
const unnamedKeys = new Set([
  KeyboardKey.CAPS_LOCK,
  KeyboardKey.PG_UP,
  KeyboardKey.PG_DOWN,
  KeyboardKey.END,
  KeyboardKey.HOME,
  KeyboardKey.SEMICOLON,
  KeyboardKey.EQUALS,
  KeyboardKey.NUMPAD_0,
  KeyboardKey.NUMPAD_1,
  KeyboardKey.NUMPAD_2,
  KeyboardKey.NUMPAD_3,
  KeyboardKey.NUMPAD_4,
  KeyboardKey.NUMPAD_5,
  KeyboardKey.NUMPAD_6,
  KeyboardKey.NUMPAD_7,
  KeyboardKey.NUMPAD_8,
  KeyboardKey.NUMPAD_9,
  KeyboardKey.MINUS,
  KeyboardKey.COMMA,
  KeyboardKey.PERIOD,
  KeyboardKey.SLASH,
  KeyboardKey.GRAVE,
  KeyboardKey.PSEUDO_KEY_5,
  KeyboardKey.PSEUDO_KEY_6,
  KeyboardKey.PSEUDO_KEY_7,
  KeyboardKey.PSEUDO_KEY_8,
  KeyboardKey.PSEUDO_KEY_9,
  KeyboardKey.PSEUDO_KEY_10,
  KeyboardKey.BACKSLASH,
  KeyboardKey.APOSTROPHE,
]);
const namedKeys = enumEntries<KeyboardKey>(KeyboardKey).filter(([, key]) => !unnamedKeys.has(key));

/** On this family's controllers the two buttons stand in each other's place. */
const switchLabels: { readonly [B in GamepadButton]?: string } = {
  [GamepadButton.X]: 'Y',
  [GamepadButton.Y]: 'X',
};

/**
 * Gives the middle part of the translation key. A button with a numeric value goes by its enum
 * name, one with a text value by that text. Where X has a text value, it asks for `.Gamepad.Y.` in
 * the SWITCH family, and for its own value in the others.
 */
function buttonLabel(name: string, button: GamepadButton, family: GlyphFamily): string {
  if (typeof button === 'number') return name;
  return (family === GlyphFamily.SWITCH && switchLabels[button]) || button;
}

/**
 * The result is read as gamepad[button][family] and keyboard[key], by enum value and not by name.
 */
const translateNames = (t: ScopedTranslate): ButtonNames => ({
  gamepad: Object.fromEntries(
    buttons.map(([name, button]) => [
      button,
      Object.fromEntries(
        glyphFamilies.map(([familyName, family]) => [
          family,
          t(`.Gamepad.${buttonLabel(name, button, family)}.${familyName}`),
        ]),
      ),
    ]),
  ),
  keyboard: Object.fromEntries(namedKeys.map(([name, key]) => [key, t(`.Keyboard.${name}`)])),
});

export function ControllerSpecificButtonNarration({ children }: PropsWithChildren) {
  const { t } = useTranslation('ControllerSpecificButtonNarration');
  // Without the memo each render would make a new facet and so draw the readers of the context
  // again.
  const names = useMemo(() => createStaticFacet(translateNames(t)), [t]);
  return <ControllerNarrationContext value={names}>{children}</ControllerNarrationContext>;
}
