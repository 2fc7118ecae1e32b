import { useFacetEffect, useFacetState } from '../runtime/facets/hooks';
import type { Facet } from '../runtime/facets/values';
import { useIsLastInputMouse } from '../runtime/services/devices/deviceContexts';
import { PointerState, usePointerState } from '../runtime/services/devices/pointerState';
import { useIsNarrationEnabled } from '../runtime/services/narration/narration';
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

/** Follows the mouse, and the finger of a player who has the page read aloud. */
export function useHover(
  { soundEffectHovered, onHoverChanged }: HoverProps,
  { isDisabled, isHidden, byMouse, byTouch }: Conditions,
  { isFocused, takeFocus, narrate, stopNarration }: HoverEffects,
) {
  const isNarrationEnabled = useIsNarrationEnabled();
  const pointerState = usePointerState();
  const [hovered, setHovered] = useFacetState(false);
  const playSound = usePlayCurrentSound();

  useFacetEffect(
    (isMouse) => {
      if (!isMouse) setHovered(false);
    },
    [setHovered],
    [useIsLastInputMouse()],
  );

  const handlers: ElementHandlers = {
    // not on entering: a control that appears under a resting mouse must not take focus
    mousemove() {
      if (!byMouse() && !(byTouch() && isNarrationEnabled)) return;
      if (isDisabled() || isHidden() || pointerState.get() === PointerState.DRAGGING) return;
      const hasFocus = isFocused.get() === true;
      if (hovered.get() !== true) {
        setHovered(true);
        if (!hasFocus) playSound(soundEffectHovered);
        narrate();
        onHoverChanged?.(true);
      }
      if (!hasFocus) takeFocus();
    },
    mouseleave() {
      setHovered(false);
      if (isDisabled()) return;
      onHoverChanged?.(false);
      stopNarration();
    },
  };
  return { hovered, handlers };
}
