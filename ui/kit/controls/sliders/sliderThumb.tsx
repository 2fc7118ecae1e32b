/*
 * Draws the thumb of a slider at a given percent and turns mouse and touch events on it into a
 * hovered look, sounds and calls to its owner. The hover is the one state it keeps; the place and
 * the focus come from outside, and whoever gets onHold has to follow the pointer from there.
 * Entering and leaving work as a pair, so the exit sound plays only after a hover has begun.
 */
import { useControlSound } from '#primitives/controlSound';
import { type SoundName, usePlayCurrentSound } from '#primitives/currentSound';
import { focusOutlineClassName } from '#primitives/layoutPrimitives';
import { MouseButton } from '#runtime/catalogue/deviceEnums';
import { type FacetOr, useFacetMap, useFacetRef, useFacetState, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useIsLastInputFocus, useIsLastInputMouse } from '#runtime/services/devices/deviceContexts';
import { PointerState, usePointerState } from '#runtime/services/devices/pointerState';
import { useTokenModifiers } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { Thumb } from '../parts/thumb';
import './sliderThumb.css';

interface SliderThumbProps {
  role: RoleName;
  disabled: FacetOr<boolean>;
  /** Where its middle stands. */
  percent: Facet<number>;
  isFocused: Facet<boolean>;
  hoverSound: SoundName;
  hoverExitSound: SoundName;
  /** Called when the mouse comes over it. */
  onHover: () => void;
  /** Called when the mouse takes it, or a finger, which has a number. */
  onHold: (finger?: number) => void;
}

export function SliderThumb({
  role,
  disabled,
  percent,
  isFocused,
  hoverSound,
  hoverExitSound,
  onHover,
  onHold,
}: SliderThumbProps) {
  const modifiers = useTokenModifiers();
  const playSound = usePlayCurrentSound();
  const enterSound = useControlSound(hoverSound, role, 'hover');
  const leaveSound = useControlSound(hoverExitSound, role, 'hoverExit');
  const [isHovered, setIsHovered] = useFacetState(false);
  // Refs let the event handlers below read the state at the moment of the event.
  const isDisabled = useFacetRef(useFacetWrap(disabled), true);
  const isLastInputMouse = useFacetRef(useIsLastInputMouse(), false);
  const pointerState = useFacetRef(usePointerState());
  return (
    <Thumb
      role={role}
      disabled={disabled}
      className={useFacetMap(
        (hovered, focused, byFocusInput) =>
          joinClassNames(
            'slider-thumb slider-moving',
            hovered && modifiers.hovered,
            focused && byFocusInput && focusOutlineClassName,
          ),
        [modifiers],
        [isHovered, isFocused, useIsLastInputFocus()],
      )}
      style={{ left: useFacetMap((share) => `calc(${share}% - 1.6rem)`, [], [percent]) }}
      onMouseMove={() => {
        // Hover starts on a move, not on entry, so a mouse already over the thumb can still start
        // it once a drag has ended. The last check keeps the sound and onHover to once per visit.
        if (!isLastInputMouse.current || isDisabled.current || isHovered.get() === true) return;
        // ThumbDrag sets this state with the first move of a drag.
        if (pointerState.current === PointerState.DRAGGING) return;
        setIsHovered(true);
        playSound(enterSound);
        onHover();
      }}
      onMouseLeave={() => {
        // There is no check for disabled here, so a thumb that is disabled under the mouse still
        // loses its hover.
        if (isHovered.get() !== true) return;
        setIsHovered(false);
        playSound(leaveSound);
      }}
      onMouseDown={({ button }) => {
        // No number is passed, which marks the mouse as the holder. Other buttons start no drag.
        if (button === MouseButton.Left) onHold();
      }}
      onTouchStart={({ changedTouches: [touch] }) => onHold(touch?.identifier)}
    />
  );
}
