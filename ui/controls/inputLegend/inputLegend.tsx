/*
 * Decides which of two rows of hints is visible, the one for keys or the one for a gamepad. Both
 * are rendered, and each gets a facet that combines the device in use, the navigation state and
 * the setting for its hints, so a change of device reaches the rows without a new render here.
 */
import { useInputHints, useNavigationDisabled } from '#focus/contexts';
import { useFacetMap } from '#runtime/facets/hooks';
import { useIsFocusInputGamepad, useIsFocusInputKeyboard } from '#runtime/services/devices/deviceContexts';
import { InputHint } from './inputHint';
import { LegendIcon } from './legendIcon';
import { GamepadInputLegend, KeyboardInputLegend } from './legendRows';
import { LegendSpace } from './legendSpace';
import { LegendWrapper } from './legendWrapper';

export interface InputLegendProps {
  enableMouseInputLegend?: boolean;
  enableKeyboardInputLegend?: boolean;
  /** Lets the pointer press the hints. */
  isClickable?: boolean;
  presentation?: string;
}

/** The bar at the bottom that tells which buttons or keys do something right now. */
export function InputLegend({
  enableMouseInputLegend,
  enableKeyboardInputLegend = false,
  ...row
}: InputLegendProps) {
  const hints = useInputHints();
  const [isNavigationDisabled] = useNavigationDisabled();
  // Keys need the caller's consent on top of the conditions that a gamepad has: without
  // enableKeyboardInputLegend this stays false on every device.
  const isKeyboardVisible = useFacetMap(
    (isKeyboard, isDisabled, { isKeyboardHintsEnabled }) =>
      enableKeyboardInputLegend && isKeyboard && !isDisabled && isKeyboardHintsEnabled,
    [enableKeyboardInputLegend],
    [useIsFocusInputKeyboard(), isNavigationDisabled, hints],
  );
  const isGamepadVisible = useFacetMap(
    (isGamepad, isDisabled, { isControllerHintsEnabled }) =>
      isGamepad && !isDisabled && isControllerHintsEnabled,
    [],
    [useIsFocusInputGamepad(), isNavigationDisabled, hints],
  );
  return (
    <>
      <KeyboardInputLegend {...row} visible={isKeyboardVisible} enableMouse={enableMouseInputLegend} />
      <GamepadInputLegend {...row} visible={isGamepadVisible} />
    </>
  );
}

// Attached to the component so that a page reaches all parts of the legend through one import.
InputLegend.Wrapper = LegendWrapper;
InputLegend.Space = LegendSpace;
InputLegend.InputHint = InputHint;
InputLegend.Icon = LegendIcon;
