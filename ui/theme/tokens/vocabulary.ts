/**
 * Fixes the words that theme tokens are built from, along with the shapes they nest into. The
 * lists exist at runtime and the types are derived from them, so a word added to a list widens its
 * type and the guard that reads it together. The guards narrow plain strings to these types, and a
 * small table translates between a state and its modifier in both directions.
 */
export const colorRoles = [
  'neutral',
  'neutral20',
  'neutral50',
  'neutral60',
  'neutral80',
  'neutral100',
  'primary',
  'primaryTint',
  'secondary',
  'tertiary',
  'success',
  'successTint',
  'destructive',
  'destructiveTint',
  'informative',
  'informativeTint',
  'notice',
  'noticeTint',
  'PDPCore',
  'PDPPlus',
  'dataViz01',
  'dataViz02',
  'dataViz03',
  'dataViz04',
  'dataViz05',
  'dataViz06',
  'dataViz07',
  'dataVizLine',
  'paper',
  'neutralAlpha60',
] as const;
export type ColorRole = (typeof colorRoles)[number];
/** What a control may be asked to wear: a role, or the role of the subtree it stands in. */
export type RoleName = ColorRole | 'inherit';

const intensityVariants = ['dimmest', 'dimmer', 'stronger', 'strongest', 'reversed'] as const;
export type IntensityVariant = (typeof intensityVariants)[number];
export const intensities = ['regular', ...intensityVariants] as const;
export type Intensity = (typeof intensities)[number];

/**
 * Colours of these elements are split by intensity before state, as in `text.dimmer.hovered`; the
 * other elements go straight to their states.
 */
const intensityElements = ['text', 'icon', 'border', 'caret'] as const;
type IntensityElement = (typeof intensityElements)[number];
const lightingElements = ['specular', 'bevel'] as const;
export type LightingElement = (typeof lightingElements)[number];
export const colorElements = [
  ...intensityElements,
  'background',
  'shadow',
  'outline',
  'overlay',
  'dropShadow',
  'specular',
  'bevel',
  'highlight',
] as const;
export type ColorElement = (typeof colorElements)[number];
/**
 * A new colour element lands here, with one string for a state, unless it also joins one of the
 * two lists above.
 */
type PlainElement = Exclude<ColorElement, IntensityElement | LightingElement>;

export const states = ['default', 'selected', 'focused', 'hovered', 'pressed', 'disabled'] as const;
export type State = (typeof states)[number];

/**
 * 'interactive' pairs with no state; the other six pair with one each.
 */
export const modifiers = ['hover', 'press', 'disable', 'select', 'focus', 'base', 'interactive'] as const;
export type Modifier = (typeof modifiers)[number];

export const componentParts = {
  button: ['text'],
  pressable: ['main', 'border', 'text'],
  panel: ['main'],
  inputLegend: ['sideContainer', 'inputHint'],
} as const;
export type TokenComponent = keyof typeof componentParts;
export type ComponentPart<C extends TokenComponent> = (typeof componentParts)[C][number];

export const soundEvents = [
  'reject',
  'click',
  'press',
  'focus',
  'hover',
  'hoverExit',
  'contract',
  'expand',
  'toggle',
  'lift',
] as const;
export type SoundEvent = (typeof soundEvents)[number];

export type StateMap<Value> = { readonly [S in State]?: Value };
/** The colours of a lit edge: `top` for the top and left sides, `bottom` for the others. */
export type LightingEffectType = { readonly top: string; readonly bottom: string };
export type StyleObject = Readonly<Record<string, string>>;

export type RoleColors = {
  readonly [E in IntensityElement]?: { readonly [I in Intensity]?: StateMap<string> };
} & { readonly [E in LightingElement]?: StateMap<LightingEffectType> } & {
  readonly [E in PlainElement]?: StateMap<string>;
};

/**
 * Nested by component, role, part and state. The first three keys are plain strings, so the
 * compiler does not check them against the lists above.
 */
type ComponentStyles = {
  readonly [component: string]: {
    readonly [role: string]: { readonly [part: string]: StateMap<StyleObject> };
  };
};

export interface SemanticTokenCollection {
  readonly id: string;
  readonly color: { readonly [R in ColorRole]?: RoleColors };
  readonly sound?: { readonly [R in ColorRole]?: { readonly [E in SoundEvent]?: string } };
  readonly component?: ComponentStyles;
}

/**
 * Typed over State, so a new state does not compile until it has a modifier here. Modifiers must
 * stay distinct, because getState reads the table backwards and takes the first match.
 */
const modifierOfState: Readonly<Record<State, Modifier>> = {
  default: 'base',
  selected: 'select',
  focused: 'focus',
  hovered: 'hover',
  pressed: 'press',
  disabled: 'disable',
};

export function getModifier(state: State): Modifier {
  return modifierOfState[state];
}

/**
 * Searches the table by its values: 'hover' gives 'hovered', while 'interactive' or an unknown
 * word gives undefined.
 */
export function getState(modifier: string): State | undefined {
  return states.find((state) => modifierOfState[state] === modifier);
}

/**
 * The list is widened to strings because `includes` on the narrow type would not accept an
 * arbitrary word at compile time.
 */
function isOneOf<Word extends string>(words: readonly Word[], word: string): word is Word {
  return (words as readonly string[]).includes(word);
}

export const isColorRole = (word: string): word is ColorRole => isOneOf(colorRoles, word);
export const isColorElement = (word: string): word is ColorElement => isOneOf(colorElements, word);
export const isIntensity = (word: string): word is Intensity => isOneOf(intensities, word);
export const isIntensityElement = (word: string): word is IntensityElement =>
  isOneOf(intensityElements, word);
export const isLightingElement = (word: string): word is LightingElement => isOneOf(lightingElements, word);
/**
 * Looks at own keys only; with `in`, inherited names such as 'toString' would pass as components.
 */
export const isTokenComponent = (word: string): word is TokenComponent => Object.hasOwn(componentParts, word);

/**
 * Judges by keys alone: `{ default, hovered }` passes and `{ regular }` does not. The values stay
 * unknown to the caller.
 */
export function isStateMap(value: unknown): value is StateMap<unknown> {
  if (typeof value !== 'object' || value === null) return false;
  const keys = Object.keys(value);
  // `every` holds for an empty list, so without the length check `{}` would count as a state map.
  return keys.length > 0 && keys.every((key) => isOneOf(states, key));
}
