/*
 * Holds the English texts of the shared controls, such as buttons, dialogs, check boxes and text
 * fields, and the names of keys and gamepad buttons. The names that are read aloud are generated
 * from the enums when the module loads, by way of `spoken`. Gamepad buttons get one entry for each
 * glyph family, with the same words in all of them.
 */
import { GamepadButton, GlyphFamily, KeyboardKey } from '#runtime/catalogue/deviceEnums';

/**
 * Takes out the first "KEY_" and turns underscores into spaces: "KEY_PAGE_UP" would be read as
 * "page up".
 */
const spoken = (name: string) => name.replace('KEY_', '').replace(/_/g, ' ').toLowerCase();

/** Buttons and keys as they are read aloud. */
const buttonNames = Object.fromEntries([
  ...Object.keys(KeyboardKey).map((key) => [`Keyboard.${key}`, spoken(key)]),
  ...Object.values(GamepadButton).flatMap((button) =>
    Object.keys(GlyphFamily).map((family) => [
      `Gamepad.${button}.${family}`,
      `${spoken(`${button}`)} button`,
    ]),
  ),
]);

/**
 * In `progressPercentage` just the `%s` is replaced and the last percent sign stays, so 40 reads
 * "40 %". The test of `textOf` expects the wording of `BaseTextField.hint`, so both change
 * together.
 */
export const controlTexts = {
  ErrorModal: {
    title: 'Something went wrong',
    goBack: 'Go back',
    goingBack: "This screen has stopped working. We'll take you back in a moment.",
  },
  Button: { button: 'Button' },
  Modal: { narrationModalComponentType: 'Dialog', progressPercentage: '%s %', select: 'Select' },
  ScrollView: { narrationScrollViewComponentType: 'Scroll view', loadingState: 'Loading' },
  'TitleBar.Buttons.Back': { inputLegend: 'Back', narration: 'Back . Button' },
  'TitleBar.Buttons.Close': { inputLegend: 'Close', narration: 'Close . Button' },
  Checkbox: {
    elementType: 'Check box',
    labelChecked: 'checked',
    labelUnChecked: 'not checked',
    toggle: 'Toggle',
  },
  BaseTextField: {
    select: 'Edit',
    deselect: 'Done',
    selected: 'Editing',
    hint: 'Type to change %s',
    addedNarration: 'added',
    removedNarration: 'removed',
    replacedNarration: 'replaced by',
    invalidNarration: 'not allowed',
  },
  TextField: { narrationComponentType: 'Text field', empty: 'empty', disabled: 'disabled' },
  TextFieldWithButton: { navigationHint: 'A button is beside it' },
  ControllerSpecificButtonNarration: buttonNames,
  'ButtonIcon.Keyboard': {
    8: 'Backspace',
    9: 'Tab',
    13: 'Enter',
    16: 'Shift',
    17: 'Ctrl',
    18: 'Alt',
    20: 'Caps',
    27: 'Esc',
    32: 'Space',
    33: 'PgUp',
    34: 'PgDn',
    35: 'End',
    36: 'Home',
    37: '←',
    38: '↑',
    39: '→',
    40: '↓',
    45: 'Ins',
    46: 'Del',
    112: 'F1',
    ...Object.fromEntries(Array.from({ length: 10 }, (_, index) => [114 + index, `F${index + 3}`])),
  },
};
