import { onEngineEvent } from '#runtime/bridge/engineBinding';
import { GamepadButton, KeyboardKey, type MouseButton } from '#runtime/catalogue/deviceEnums';
import { batch } from '#runtime/facets/batch';
import { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import type { InputDriver } from './engine/focusRoot';
import { buttonByMouseButton } from './enums';
import { createTypingWatch } from './typingWatch';

/** The engine sends a button's place in this list. */
export const gamepadButtonsByEngineIndex: readonly GamepadButton[] = [
  GamepadButton.A,
  GamepadButton.B,
  GamepadButton.X,
  GamepadButton.Y,
  GamepadButton.LEFT_BUMPER,
  GamepadButton.RIGHT_BUMPER,
  GamepadButton.LEFT_TRIGGER,
  GamepadButton.RIGHT_TRIGGER,
  GamepadButton.SELECT,
  GamepadButton.START,
  GamepadButton.L3,
  GamepadButton.R3,
  GamepadButton.UP,
  GamepadButton.DOWN,
  GamepadButton.LEFT,
  GamepadButton.RIGHT,
  GamepadButton.ZELL,
];

/**
 * Turns the engine's gamepad events, key presses and the mouse's back button into button presses. Swapped
 * buttons keep their logical names here; the swap shows only in glyphs.
 */
export const engineInputDriver: InputDriver = (press, onJoystickMovement, _swapAB, _swapXY, buttonByKey) => {
  const typingWatch = createTypingWatch();
  const stopPresses = onEngineEvent('engine:gamepad:onPress', (index: number) => {
    typingWatch.reset();
    const button = gamepadButtonsByEngineIndex[index];
    if (button !== undefined) press(button, FocusOrigin.FocusInput);
  });
  const stopSticks = onEngineEvent('engine:gamepad:onJoystickMovement', (...axes: number[]) =>
    batch(() => onJoystickMovement(axes)),
  );

  let isTyping = false;
  const onKeyDown = (event: KeyboardEvent) => {
    // A text field, or whatever else holds the document's own focus, gets its keys itself.
    const isInField = document.activeElement !== document.body;
    if (!event.repeat) isTyping = isInField;
    // but nothing from a key held down since it has opened the field
    if (isInField && !isTyping) event.preventDefault();
    const isTypedOn = typingWatch.isTypedOn(event, isInField);
    if (isTypedOn) event.preventDefault();
    if (isInField || isTypedOn || !buttonByKey.current) return;
    const tab = event.shiftKey ? GamepadButton.PREV : GamepadButton.NEXT;
    const button =
      buttonByKey.current.get(event.keyCode) ?? (event.keyCode === KeyboardKey.TAB ? tab : undefined);
    if (button === undefined) return;
    event.preventDefault();
    press(button, FocusOrigin.FocusInput, event.repeat);
  };
  const onMouseDown = (event: MouseEvent) => {
    typingWatch.reset();
    const button = buttonByMouseButton[event.button as MouseButton];
    if (button !== undefined) press(button, FocusOrigin.PointerInput);
  };
  document.addEventListener('keydown', onKeyDown);
  document.addEventListener('mousedown', onMouseDown);

  return () => {
    document.removeEventListener('keydown', onKeyDown);
    stopPresses();
    stopSticks();
    document.removeEventListener('mousedown', onMouseDown);
  };
};
