import { useCallback, useRef } from 'react';
import { onEngineEvent } from '../../bridge/engineBinding';
import { InputMethod, MouseButton } from '../../catalogue/deviceEnums';
import { useFacetEffect, useFacetMap, useFacetState } from '../../facets/hooks';
import { type Facet, NO_VALUE } from '../../facets/values';
import { onWindowEvents } from '../../facets/windowEvent';
import { isMadeByTouch } from './touches';

const { GAMEPAD, KEYBOARD, MOUSE, TOUCH } = InputMethod;

/** A smaller movement is a table that was bumped, not a player who took the mouse. */
const MOUSE_DISTANCE_PX = 10;

const useIsWatched = (
  method: InputMethod,
  methodBeforeKeyboard: Facet<InputMethod | null>,
  trackAllUserInput: boolean,
) =>
  useFacetMap(
    (watched) => trackAllUserInput || watched === method,
    [trackAllUserInput, method],
    [methodBeforeKeyboard],
  );

interface InputMethodOptions {
  /** Watch mouse, touch and gamepad all the time, not only after the keyboard took over from them. */
  trackAllUserInput?: boolean;
}

/**
 * The method last used and those supported, as the engine reports them and as the page sees them: the
 * engine does not tell of keys pressed in the page, nor of the return from the keyboard to the method before.
 */
export function useInputMethods(
  engineLastMethod: Facet<InputMethod | null>,
  engineSupportedMethods: Facet<readonly InputMethod[]>,
  { trackAllUserInput = false }: InputMethodOptions,
) {
  const [lastInputMethodUsed, setLastMethod] = useFacetState<InputMethod | null>(null);
  const previousMethodRef = useRef<InputMethod | null>(null);
  const [supportedInputMethods, setSupportedMethods] = useFacetState<readonly InputMethod[]>([]);
  const isKeyboardSeenRef = useRef(false);

  const changeMethod = useCallback(
    (method: InputMethod) => {
      const current = lastInputMethodUsed.get();
      if (method === current) return;
      previousMethodRef.current = current === NO_VALUE ? null : current;
      setLastMethod(method);
    },
    [lastInputMethodUsed, setLastMethod],
  );

  useFacetEffect(
    (method) => {
      if (method !== null) changeMethod(method);
    },
    [changeMethod],
    [engineLastMethod],
  );

  useFacetEffect(
    (fromEngine, own) => {
      const ownCount = own.length - (isKeyboardSeenRef.current ? 1 : 0);
      if (ownCount === fromEngine.length && fromEngine.every((method) => own.includes(method))) return;
      setSupportedMethods(isKeyboardSeenRef.current ? [...fromEngine, KEYBOARD] : [...fromEngine]);
    },
    [setSupportedMethods],
    [engineSupportedMethods, supportedInputMethods],
  );

  /** The method that the keyboard has just taken over from. */
  const methodBeforeKeyboard = useFacetMap(
    (last, supported) => {
      const previous = previousMethodRef.current;
      return previous !== null && last === KEYBOARD && supported.includes(previous) ? previous : null;
    },
    [],
    [lastInputMethodUsed, supportedInputMethods],
  );

  useFacetEffect(
    (isWatched) => {
      if (!isWatched) return undefined;
      const changeToMouse = (event: MouseEvent) => {
        const supported = supportedInputMethods.get();
        // where touch isn't supported, these events are all that tells of it
        const isTouchKnown = supported !== NO_VALUE && supported.includes(TOUCH);
        if (!isTouchKnown || !isMadeByTouch(event)) changeMethod(MOUSE);
      };
      let start: { x: number; y: number } | null = null;
      return onWindowEvents({
        mousemove: (event) => {
          start ??= { x: event.clientX, y: event.clientY };
          if (Math.hypot(event.clientX - start.x, event.clientY - start.y) <= MOUSE_DISTANCE_PX) return;
          start = null;
          changeToMouse(event);
        },
        mousedown: (event) => {
          // the back button acts as a gamepad's B
          if (event.button !== MouseButton.Back) changeToMouse(event);
        },
        wheel: () => changeMethod(MOUSE),
      });
    },
    [changeMethod, supportedInputMethods],
    [useIsWatched(MOUSE, methodBeforeKeyboard, trackAllUserInput)],
  );

  useFacetEffect(
    (isWatched) => {
      if (!isWatched) return undefined;
      const changeToTouch = () => changeMethod(TOUCH);
      return onWindowEvents({ touchstart: changeToTouch, touchend: changeToTouch });
    },
    [changeMethod],
    [useIsWatched(TOUCH, methodBeforeKeyboard, trackAllUserInput)],
  );

  useFacetEffect(
    (isWatched) => {
      if (!isWatched) return undefined;
      const changeToGamepad = () => changeMethod(GAMEPAD);
      const stops = [
        onEngineEvent('engine:gamepad:onPress', changeToGamepad),
        onEngineEvent('engine:gamepad:onJoystickMovement', changeToGamepad),
      ];
      return () => {
        for (const stop of stops) stop();
      };
    },
    [changeMethod],
    [useIsWatched(GAMEPAD, methodBeforeKeyboard, trackAllUserInput)],
  );

  useFacetEffect(
    (isWatched) => {
      if (!isWatched) return undefined;
      return onWindowEvents({
        keyup: () => {
          if (!isKeyboardSeenRef.current) {
            isKeyboardSeenRef.current = true;
            setSupportedMethods((own) => (own === NO_VALUE ? own : [...own, KEYBOARD]));
          }
          changeMethod(KEYBOARD);
        },
      });
    },
    [changeMethod, setSupportedMethods],
    [useFacetMap((last) => last !== KEYBOARD, [], [lastInputMethodUsed])],
  );

  return { lastInputMethodUsed, supportedInputMethods };
}
