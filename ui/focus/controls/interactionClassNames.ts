import { joinClassNames } from '../../runtime/renderer/classNames';
import { modifierClassNames as words } from '../../theme/tokens/tokenClassNames';

/** Gives a control the ordinary cursor. */
export const interactiveDisabledClass = 'interactive-primitive-disabled';

export interface InteractionStates {
  hovered: boolean;
  pressed: boolean;
  focused: boolean;
  disabled: boolean;
}

type ClassName = string | undefined;

/** The control's own class names, and for each state its word with the name that the control has for it. */
export const composeClassNames = (
  { hovered, pressed, focused, disabled }: InteractionStates,
  className: ClassName,
  classNameHovered: ClassName,
  classNamePressed: ClassName,
  classNameFocused: ClassName,
  classNameDisabled: ClassName,
): string =>
  joinClassNames(
    'interactive-primitive',
    className,
    hovered && joinClassNames(words.hovered, classNameHovered),
    pressed && joinClassNames(words.pressed, classNamePressed),
    focused && classNameFocused && joinClassNames(words.focused, classNameFocused),
    disabled && joinClassNames(interactiveDisabledClass, words.disabled),
    disabled && classNameDisabled !== interactiveDisabledClass && classNameDisabled,
  );
