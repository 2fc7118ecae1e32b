import { type ButtonSwap, useButtonSwap, useInputLegends, useKeyboardGamepadMap } from '#focus/contexts';
import { GamepadButton, type KeyboardKey } from '#runtime/catalogue/deviceEnums';
import { useFacetMap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';

const counterparts: { readonly [button in GamepadButton]?: readonly [keyof ButtonSwap, GamepadButton] } = {
  [GamepadButton.A]: ['swapABButtons', GamepadButton.B],
  [GamepadButton.B]: ['swapABButtons', GamepadButton.A],
  [GamepadButton.X]: ['swapXYButtons', GamepadButton.Y],
  [GamepadButton.Y]: ['swapXYButtons', GamepadButton.X],
};

/** The button that the player presses for what the page knows as `button`. */
function swapButton(button: GamepadButton, swap: ButtonSwap): GamepadButton {
  const [setting, counterpart] = counterparts[button] ?? [];
  return setting && counterpart && swap[setting] ? counterpart : button;
}

export const useSwappedButton = (button: GamepadButton): Facet<GamepadButton> =>
  useFacetMap((swap) => swapButton(button, swap), [button], [useButtonSwap()]);

/** The key to show for a button; no value where the keyboard has none. */
export function useButtonKey(button: GamepadButton): Facet<KeyboardKey> {
  const [keyboardMap] = useKeyboardGamepadMap();
  return useFacetMap(
    (map, swapped) => map[swapped]?.[0] ?? NO_VALUE,
    [],
    [keyboardMap, useSwappedButton(button)],
  );
}

/** What a button does where focus is, for the hint that tells it. */
export function useButtonLegend(button: GamepadButton) {
  const legends = useInputLegends();
  return {
    label: useFacetMap((current) => current[button] ?? '', [button], [legends]),
    hidden: useFacetMap((current) => current[button] == null, [button], [legends]),
  };
}
