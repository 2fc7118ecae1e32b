/*
 * Draws a single glyph for a button outside the bar. The legends that are in force, the device and
 * the hint settings together choose between a key, a gamepad button and nothing.
 */
import { useInputHints, useInputLegends } from '#focus/contexts';
import type { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useIsFocusInputKeyboard } from '#runtime/services/devices/deviceContexts';
import { GamepadButtonIcon, KeyboardKeyIcon } from '../buttonGlyphs/buttonIcon';
import { useButtonKey, useSwappedButton } from './legendButtons';

/** The glyph of a button that does something where focus is, whether or not it has a legend. */
export function LegendIcon({ button }: { button: GamepadButton }) {
  const swappedButton = useSwappedButton(button);
  const keyCode = useButtonKey(button);
  // Unwrapped because the choice is between different components, which takes a render.
  const kind = useFacetUnwrap(
    useFacetMap(
      (legends, isKeyboard, { isKeyboardHintsEnabled, isControllerHintsEnabled }) => {
        // Tests for the entry, not its text: a shortcut registered without a legend still counts,
        // whereas the bar hides its hint.
        if (!Object.hasOwn(legends, button)) return undefined;
        if (isKeyboard) return isKeyboardHintsEnabled ? 'key' : undefined;
        return isControllerHintsEnabled ? 'button' : undefined;
      },
      [button],
      [useInputLegends(), useIsFocusInputKeyboard(), useInputHints()],
    ),
  );
  if (kind === 'key') return <KeyboardKeyIcon keyCode={keyCode} />;
  return kind === 'button' && <GamepadButtonIcon button={swappedButton} />;
}
