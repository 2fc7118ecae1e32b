import { joinClassNames } from '#runtime/renderer/classNames';
import { modifierClassNames as words } from '#theme/tokens/tokenClassNames';

/** Gives a control the ordinary cursor. */
export const interactiveDisabledClass = 'interactive-primitive-disabled';

interface InteractionLook {
  hovered: boolean;
  pressed: boolean;
  isFocused: boolean;
  byFocusInput: boolean;
  disabled: boolean;
  className: string | undefined;
  classNameHovered: string | undefined;
  classNamePressed: string | undefined;
  classNameFocused: string | undefined;
  classNameDisabled: string | undefined;
}

/** The control's own class names, and for each state its word with the name that the control has for it. */
export const composeClassNames = (look: InteractionLook): string =>
  joinClassNames(
    'interactive-primitive',
    look.className,
    look.hovered && joinClassNames(words.hovered, look.classNameHovered),
    look.pressed && joinClassNames(words.pressed, look.classNamePressed),
    look.classNameFocused &&
      look.isFocused &&
      look.byFocusInput &&
      joinClassNames(words.focused, look.classNameFocused),
    look.disabled && joinClassNames(interactiveDisabledClass, words.disabled),
    look.disabled && look.classNameDisabled !== interactiveDisabledClass && look.classNameDisabled,
  );
