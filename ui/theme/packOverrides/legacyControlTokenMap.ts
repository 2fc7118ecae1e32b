/*
 * Translates a legacy control, its state and a pack variable into the component token that takes
 * the pack's value. The table is built once on load: a look gives property, component and element,
 * and inStates adds both button roles and the state or states of its branch. findTokenTarget walks
 * the three levels and gives undefined when one of them has no entry.
 */
import type { ColorRole, State, TokenComponent } from '../tokens/vocabulary';

/** Where a variable of an older control's pack style ends up among the component tokens. */
export interface TokenTarget {
  readonly property: 'borderImageSource' | 'color' | 'filter';
  readonly component: TokenComponent;
  readonly element: string;
  readonly role: ColorRole | readonly ColorRole[] | 'all';
  readonly modifier: State | readonly State[];
}

type Look = Omit<TokenTarget, 'role' | 'modifier'>;
type TargetsByVariable = Readonly<Record<string, TokenTarget>>;

const buttonRoles = ['primary', 'secondary'] as const;

function inStates(
  looks: Readonly<Record<string, Look>>,
  modifier: TokenTarget['modifier'],
): TargetsByVariable {
  // The spread makes a new target on each call, so one look serves several states: under "hover",
  // $text_color becomes the button text in hovered and focused, for primary and secondary.
  return Object.fromEntries(
    Object.entries(looks).map(([variable, look]) => [variable, { ...look, role: buttonRoles, modifier }]),
  );
}

const textButton: Readonly<Record<string, Look>> = {
  $text_color: { property: 'color', component: 'button', element: 'text' },
  $new_ui_button_texture: { property: 'borderImageSource', component: 'pressable', element: 'main' },
  $border_color: { property: 'filter', component: 'pressable', element: 'border' },
};

/**
 * This control's table spells the state "press" and has no "locked", so a look-up of "pressed"
 * finds nothing here.
 */
const focusBorder: Readonly<Record<string, Look>> = {
  texture: { property: 'borderImageSource', component: 'pressable', element: 'border' },
};

/** Legacy control, then its state, then the variable that a pack sets. */
export const legacyControlTokenMap: Readonly<Record<string, Readonly<Record<string, TargetsByVariable>>>> = {
  'common_buttons.light_text_button': {
    default: inStates(textButton, 'default'),
    hover: inStates(textButton, ['hovered', 'focused']),
    pressed: inStates(textButton, ['pressed', 'selected']),
    locked: inStates(textButton, 'disabled'),
  },
  'common_buttons.focus_border': {
    default: inStates(focusBorder, 'default'),
    hover: inStates(focusBorder, ['hovered', 'focused']),
    press: inStates(focusBorder, ['pressed', 'selected']),
  },
};

/** Only own entries count: a pack may name its control "constructor". */
function getOwn<Value>(table: Readonly<Record<string, Value>> | undefined, key: string): Value | undefined {
  return table && Object.hasOwn(table, key) ? table[key] : undefined;
}

export function findTokenTarget(
  identifier: string,
  control: string,
  variable: string,
): TokenTarget | undefined {
  // A miss at an outer level becomes the undefined table of the next call, so no level needs a
  // check of its own.
  return getOwn(getOwn(getOwn(legacyControlTokenMap, identifier), control), variable);
}
