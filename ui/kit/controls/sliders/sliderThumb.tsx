import { type SoundName, usePlayCurrentSound } from '../../../focus/controls/currentSound';
import { focusOutlineClassName } from '../../../focus/controls/layoutPrimitives';
import { MouseButton } from '../../../focus/enums';
import { useIsLastInputFocus, useIsLastInputMouse } from '../../../focus/inputContexts';
import {
  type FacetOr,
  useFacetMap,
  useFacetRef,
  useFacetState,
  useFacetWrap,
} from '../../../runtime/facets/hooks';
import type { Facet } from '../../../runtime/facets/values';
import { joinClassNames } from '../../../runtime/renderer/classNames';
import { PointerState, usePointerState } from '../../../runtime/services/pointerState';
import { useControlSound } from '../../../theme/controls/shared/controlSound';
import { useTokenModifiers } from '../../../theme/tokens/tokenAccess';
import type { RoleName } from '../../../theme/tokens/vocabulary';
import { Thumb } from '../shared/thumb';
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
  /** Called when a pointer takes it. */
  onHold: (byMouse: boolean) => void;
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
        if (!isLastInputMouse.current || isDisabled.current || isHovered.get() === true) return;
        if (pointerState.current === PointerState.DRAGGING) return;
        setIsHovered(true);
        playSound(enterSound);
        onHover();
      }}
      onMouseLeave={() => {
        if (isHovered.get() !== true) return;
        setIsHovered(false);
        playSound(leaveSound);
      }}
      onMouseDown={({ button }) => {
        if (button === MouseButton.Left) onHold(true);
      }}
      onTouchStart={() => onHold(false)}
    />
  );
}
