/*
 * Turns mouse movement over a control into hover state, sound, narration and focus. The first
 * accepted move sets the hover state and announces it; each accepted move takes the focus if the
 * control lacks it. Leaving undoes the hover state and stops the narration.
 */
import { type RefObject, useContext } from 'react';
import { useFacetEffect, useFacetRef, useFacetState } from '../../runtime/facets/hooks';
import type { Facet } from '../../runtime/facets/values';
import { useIsNarrationEnabled } from '../../runtime/services/narration';
import { PointerState, usePointerState } from '../../runtime/services/pointerState';
import { InputMethodContext } from '../inputContexts';
import type { ElementHandlers } from './interactivePress';
import { type SoundName, useSoundEffect } from './soundEffect';

export interface HoverProps {
  soundEffectHovered?: SoundName;
  onHoverChanged?: ((isHovered: boolean) => void) | undefined;
}

interface HoverState {
  isDisabled: RefObject<boolean>;
  isHidden: RefObject<boolean>;
  isFocused: Facet<boolean>;
  takeFocus(): void;
  narrate(): void;
  stopNarration(): void;
}

/** Follows the mouse, and the finger of a player who has the page read aloud. */
export function useHover(
  { soundEffectHovered, onHoverChanged }: HoverProps,
  { isDisabled, isHidden, isFocused, takeFocus, narrate, stopNarration }: HoverState,
) {
  const { isLastInputMouse, isLastInputTouch } = useContext(InputMethodContext);
  const byMouse = useFacetRef(isLastInputMouse, false);
  const byTouch = useFacetRef(isLastInputTouch, false);
  const isNarrationEnabled = useIsNarrationEnabled();
  const pointerState = usePointerState();
  const [hovered, setHovered] = useFacetState(false);
  const playSound = useSoundEffect(soundEffectHovered);

  // When another device takes over, the mouse may rest on the control without ever sending
  // mouseleave, so the hover state is cleared here.
  useFacetEffect(
    (isMouse) => {
      if (!isMouse) setHovered(false);
    },
    [setHovered],
    [isLastInputMouse],
  );

  const handlers: ElementHandlers = {
    // not on entering: a control that appears under a resting mouse must not take focus
    mousemove() {
      if (!byMouse.current && !(byTouch.current && isNarrationEnabled)) return;
      if (isDisabled.current || isHidden.current || pointerState.get() === PointerState.DRAGGING) return;
      // Read before focus is taken below, so that the hover sound is left out only for a control
      // that had the focus already.
      const hasFocus = isFocused.get() === true;
      if (hovered.get() !== true) {
        setHovered(true);
        if (!hasFocus) playSound();
        narrate();
        onHoverChanged?.(true);
      }
      // Stands outside the block above: if the focus has gone elsewhere while the mouse stayed on
      // the control, the next move brings it back.
      if (!hasFocus) takeFocus();
    },
    mouseleave() {
      // Cleared before the check, so a control that was disabled under the mouse doesn't stay
      // hovered.
      setHovered(false);
      if (isDisabled.current) return;
      onHoverChanged?.(false);
      stopNarration();
    },
  };
  return { hovered, handlers };
}
