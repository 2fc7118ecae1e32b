import { GamepadButton, GlyphFamily, KeyboardKey } from '../../../ui/focus/enums';
import { choosingTexts } from './choosingTexts';
import { kitTexts } from './kitTexts';
import { listTexts } from './listTexts';

const spoken = (name: string) => name.replace('KEY_', '').replaceAll('_', ' ').toLowerCase();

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

/** English texts by component; `%s` or `%1$s` takes a parameter. */
const textsByScope: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  ...kitTexts,
  ...choosingTexts,
  ...listTexts,
  'gameplay.DeathScreen': {
    youDied: 'You died!',
    gameOverTitle: 'Game over!',
    narrationTitle: 'You died',
    gameOverNarrationTitle: 'Game over',
    respawn: 'Respawn',
    respawnInputLegend: 'Respawn',
    exitWorldButton: 'Leave world',
    exitWorldButtonInputLegend: 'Leave world',
    gameMenu: 'Game menu',
    spectateWorldButton: 'Spectate world',
    respawning: 'Respawning...',
    savingWorld: 'Saving world...',
  },
  Bedtime: {
    sleepingNotPossibleWorldOwner: "The night can't be skipped. You can allow it in the world's settings.",
    sleepingNotPossibleNotWorldOwner: "The night can't be skipped in this world.",
    messageWaitingForOthersSingularNight: 'One more player must go to bed to skip the night',
    messageWaitingForOthersSingularThunderstorm: 'One more player must go to bed to skip the thunderstorm',
    messageWaitingForOthersPluralNight: '%s more players must go to bed to skip the night',
    messageWaitingForOthersPluralThunderstorm: '%s more players must go to bed to skip the thunderstorm',
    messageAllPlayersSleepingNight: 'Sleeping through the night...',
    messageAllPlayersSleepingThunderstorm: 'Sleeping through the thunderstorm...',
    leaveBedButton: 'Leave bed',
    openChatButton: 'Open chat',
    chatButtonInputLegend: 'Open chat',
    enumeration: '%1$s of %2$s',
    chattingDisabled: 'You can read the chat, but not write in it',
    chatScreenDisabled: 'Chat is switched off',
  },
  ErrorModal: {
    title: 'Something went wrong',
    goBack: 'Go back',
    goingBack: "This screen has stopped working. We'll take you back in a moment.",
  },
  Button: { button: 'Button' },
  Modal: { narrationModalComponentType: 'Dialog', progressPercentage: '%s %' },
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

/** The same by the key that a page asks for. A missing key shows itself. */
export const texts: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(textsByScope).flatMap(([scope, scopeTexts]) =>
    Object.entries(scopeTexts).map(([key, text]) => [`kwui.${scope}.${key}`, text]),
  ),
);
