import { useContext, useRef } from 'react';
import { setLastPress } from '#runtime/bridge/lastPress';
import { MouseButton } from '#runtime/catalogue/deviceEnums';
import { currentValue } from '#runtime/facets/currentValue';
import { type FacetOr, useFacetState } from '#runtime/facets/hooks';
import { NO_VALUE } from '#runtime/facets/values';
import { findTouch, isMadeByTouch } from '#runtime/services/devices/touches';
import { DepartureContext, RouteMatchedContext } from '#runtime/services/routing';
import { type SoundName, usePlayCurrentSound } from './currentSound';
import { useItemClicks } from './listedItem';
import { isMeant } from './meantClicks';
import { useTimedSequence } from './timedSequence';

export const defaultPressDuration = 150;
export const defaultTouchDetectionDelay = 150;

/** Lets the pressed look show before the action changes the page. */
const ACTION_DELAY_MS = 10;
/** A finger that moves further scrolls or drags. */
const TOUCH_TOLERANCE_PX = 3;

/** Stands for the control that has acted last. */
let lastActed: object | undefined;

/** What a control does on its element's events, by their names. */
export type ElementHandlers = { [K in keyof HTMLElementEventMap]?: (event: HTMLElementEventMap[K]) => void };

/** Where a press began; a mouse gives its whole event. */
export type PressEvent = Pick<MouseEvent, 'clientX' | 'clientY'> &
  Partial<MouseEvent> & {
    /** The number of the finger that presses. */
    finger?: number;
  };

export interface PressProps {
  /** How long the pressed look lasts after a key, a gamepad button or a tap, in milliseconds. */
  pressDuration?: FacetOr<number>;
  /** Run the action after the pressed look, not at its start. */
  delayedClick?: FacetOr<boolean>;
  /** How long a finger must rest to count as a press, in milliseconds. */
  touchDetectionDelay?: number;
  soundEffectPressed?: SoundName;
  /** The action. Without it nothing shows as pressed. */
  onClick?: (event?: MouseEvent) => void;
  /** In the place of `onClick` for keys and gamepad. */
  onGamepadOrKeyboardSelect?: () => void;
  /** The right mouse button. */
  onClickSecondary?: () => void;
  onDoubleClick?: (event: MouseEvent) => void;
  onMouseDown?: (event?: PressEvent) => void;
  onPressChanged?: (isPressed: boolean, event?: PressEvent) => void;
}

/** What decides on an event, asked when it comes. */
export interface Conditions {
  isDisabled(): boolean;
  isHidden(): boolean;
  byMouse(): boolean;
  byTouch(): boolean;
}

/** Turns mouse, touch and the select button into presses and clicks. */
export function usePress(
  {
    pressDuration = defaultPressDuration,
    delayedClick = false,
    touchDetectionDelay = defaultTouchDetectionDelay,
    soundEffectPressed,
    onClick,
    onGamepadOrKeyboardSelect,
    onClickSecondary,
    onDoubleClick,
    onMouseDown,
    onPressChanged,
  }: PressProps,
  { isDisabled, byMouse, byTouch }: Conditions,
) {
  const [pressed, setPressed] = useFacetState(false);
  const playSound = usePlayCurrentSound();
  const runSequence = useTimedSequence();
  const touchStart = useRef<PressEvent>(undefined);
  const { beginClick, isForItem, isSelectForItem } = useItemClicks();

  const isAtLocation = useContext(RouteMatchedContext);
  const getDeparture = useContext(DepartureContext);
  const ownDeparture = useRef<number>(undefined);
  /**
   * What leads to another screen is done once, however often it is pressed before the game answers. The game may also
   * refuse: after anything else that the player does, it is done again. When it has answered, a press that was made
   * before still comes to the screen that was left.
   */
  const act = (action: () => void) => {
    if (isAtLocation.get() === false) return;
    const before = getDeparture();
    if (before !== undefined && before === ownDeparture.current && lastActed === ownDeparture) return;
    lastActed = ownDeparture;
    action();
    const after = getDeparture();
    ownDeparture.current = after === before ? undefined : after;
  };

  const show = (event?: PressEvent) => {
    setPressed(true);
    playSound(soundEffectPressed);
    onPressChanged?.(true, event);
  };
  const start = (event?: PressEvent) => {
    if (isDisabled()) return;
    onMouseDown?.(event);
    if (event?.button === MouseButton.Right) onClickSecondary?.();
    if (!event?.button) show(event);
  };
  const end = (event?: PressEvent) => {
    setPressed(false);
    if (!isDisabled() && !event?.button) onPressChanged?.(false, event);
  };
  const run = (begin: () => void, action: () => void) => {
    const current = currentValue(pressDuration);
    const duration = current === NO_VALUE ? defaultPressDuration : current;
    const isDelayed = currentValue(delayedClick) === true;
    const hurry = runSequence(
      isDelayed
        ? [begin, ACTION_DELAY_MS + duration, end, action]
        : [begin, ACTION_DELAY_MS, action, duration, end],
    );
    setLastPress((isBeforeNews) => hurry(ACTION_DELAY_MS + (isDelayed && isBeforeNews ? duration : 0)));
  };

  const findHolder = (touches: TouchList) => findTouch(touches, touchStart.current?.finger);
  const endTouch = ({ changedTouches }: TouchEvent) => {
    if (!findHolder(changedTouches)) return;
    touchStart.current = undefined;
    if (!byTouch()) return;
    // also for a control that was disabled under the finger
    runSequence([end]);
    if (!isDisabled()) onPressChanged?.(false);
  };

  const handlers: ElementHandlers = {
    mousedown(event) {
      // a tap has begun with its touch
      if (!isMadeByTouch(event)) beginClick();
      if (byMouse()) start(event);
    },
    mouseup(event) {
      if (byMouse()) end(event);
    },
    mouseleave() {
      setPressed(false);
    },
    click(event) {
      if (byMouse()) event.stopPropagation();
      if (!isForItem(event) || !isMeant(event) || isDisabled() || !onClick) return;
      if (byMouse() && !event.button) act(() => onClick(event));
      else if (byTouch()) {
        event.stopPropagation();
        run(start, () => act(onClick));
      }
    },
    dblclick(event) {
      event.stopPropagation();
      if (!isDisabled() && !event.button) onDoubleClick?.(event);
    },
    touchstart({ touches, changedTouches: [touch] }) {
      beginClick();
      if (!byTouch() || isDisabled() || !touch) return;
      const { clientX, clientY, identifier: finger } = touch;
      // another finger has the control already
      if (touchStart.current?.finger !== finger && findHolder(touches)) return;
      const point = { clientX, clientY, finger };
      touchStart.current = point;
      if (touchDetectionDelay > 0) runSequence([touchDetectionDelay, () => start(point)]);
      else {
        runSequence([]);
        // not by a timer: browsers hold those back after a touch, and the finger would have moved on
        start(point);
      }
      onPressChanged?.(true);
    },
    touchmove({ changedTouches }) {
      const touch = findHolder(changedTouches);
      if (!byTouch() || isDisabled() || !touch || !touchStart.current) return;
      const { clientX, clientY } = touchStart.current;
      const distance = Math.max(Math.abs(touch.clientX - clientX), Math.abs(touch.clientY - clientY));
      if (distance > TOUCH_TOLERANCE_PX) runSequence([end]);
    },
    touchend: endTouch,
    // the device has taken the finger, such as for its own menu
    touchcancel: endTouch,
  };

  /** What the select button does. */
  const select = () => {
    if (isDisabled() || !onClick || !isSelectForItem(pressed.get() === true)) return;
    const action = onGamepadOrKeyboardSelect ?? onClick;
    run(
      () => !isDisabled() && show(),
      () => act(action),
    );
  };
  return { pressed, select, handlers };
}
