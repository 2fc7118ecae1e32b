import { useCallback, useRef } from 'react';
import { useFacetEffect, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useIsLastInputMouse } from '#runtime/services/devices/deviceContexts';
import { PointerState, usePointerState } from '#runtime/services/devices/pointerState';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { type SoundName, usePlayCurrentSound } from './currentSound';
import type { Conditions, ElementHandlers } from './interactivePress';

export interface HoverProps {
  soundEffectHovered?: SoundName;
  onHoverChanged?: (isHovered: boolean) => void;
}

interface HoverEffects {
  isFocused: Facet<boolean>;
  takeFocus(): void;
  narrate(): void;
  stopNarration(): void;
}

/** The moves of the pointer that a control took: those around it get the same event later. */
const takenMoves = new WeakSet<MouseEvent>();

/** Follows the mouse, and the finger of a player who has the page read aloud. */
export function useHover(
  { soundEffectHovered, onHoverChanged }: HoverProps,
  { isDisabled, isHidden, byMouse, byTouch }: Conditions,
  { isFocused, takeFocus, narrate, stopNarration }: HoverEffects,
) {
  const isNarrationEnabled = useIsNarrationEnabled();
  const pointerState = usePointerState();
  const [hovered, setHovered] = useFacetState(false);
  const isInnermost = useRef(false);
  const playSound = usePlayCurrentSound();

  const leave = useCallback(() => {
    setHovered(false);
    isInnermost.current = false;
  }, [setHovered]);
  useFacetEffect(
    (isMouse) => {
      if (!isMouse) leave();
    },
    [leave],
    [useIsLastInputMouse()],
  );

  const handlers: ElementHandlers = {
    // not on entering: a control that appears under a resting mouse must not take focus
    mousemove(event) {
      if (!byMouse() && !(byTouch() && isNarrationEnabled)) return;
      if (isDisabled() || isHidden() || pointerState.get() === PointerState.DRAGGING) return;
      if (hovered.get() !== true) {
        setHovered(true);
        onHoverChanged?.(true);
      }
      const wasInnermost = isInnermost.current;
      isInnermost.current = !takenMoves.has(event);
      takenMoves.add(event);
      if (!isInnermost.current) {
        if (wasInnermost) stopNarration();
        return;
      }
      const hasFocus = isFocused.get() === true;
      if (!wasInnermost) {
        if (!hasFocus) playSound(soundEffectHovered);
        narrate();
      }
      if (!hasFocus) takeFocus();
    },
    mouseleave() {
      const wasHovered = hovered.get() === true;
      leave();
      if (isDisabled()) return;
      onHoverChanged?.(false);
      // else a page that scrolls under a resting mouse would silence what keys or a gamepad have focused
      if (wasHovered) stopNarration();
    },
  };
  return { hovered, handlers };
}
