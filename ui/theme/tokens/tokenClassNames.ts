/*
 * Turns a token collection into lookup tables of class names, raw colours and sounds, with an
 * entry for each key of the vocabulary. buildTokenClassNames derives the names from the
 * collection's id and falls back to the parent's tables for colours and sounds the collection
 * leaves out. The names must be spelled as the style rules spell their selectors, since the two
 * are built separately. tabulate makes the tables complete, and partClassNames decides which
 * component names exist.
 */
import {
  type ColorElement,
  type ColorRole,
  type ComponentPart,
  colorElements,
  colorRoles,
  componentParts,
  getState,
  type IntensityVariant,
  isStateMap,
  type Modifier,
  modifiers,
  type RoleColors,
  type SemanticTokenCollection,
  type SoundEvent,
  type State,
  type StateMap,
  soundEvents,
  type TokenComponent,
} from './vocabulary';

export type ModifierTokens = Readonly<Record<Modifier, string | undefined>>;
export type ColorTokens = Readonly<Record<ColorElement, ModifierTokens>>;
export type RawColorTokens = RoleColors;
export type SoundTokens = Readonly<Record<SoundEvent, string | undefined>>;
export type ComponentTokens<C extends TokenComponent> = Readonly<Record<ComponentPart<C>, ModifierTokens>>;

/** Class names and sounds by meaning. Every key of the vocabulary is there; only values may be absent. */
export interface SemanticTokens {
  readonly color: Readonly<Record<ColorRole, ColorTokens>>;
  readonly rawColor: Readonly<Record<ColorRole, RawColorTokens>>;
  readonly component: { readonly [C in TokenComponent]: Readonly<Record<ColorRole, ComponentTokens<C>>> };
  readonly sound: Readonly<Record<ColorRole, SoundTokens>>;
  readonly variant: Readonly<Record<IntensityVariant, string>>;
  readonly modifier: Readonly<Record<Exclude<State, 'default'>, string>>;
}

export const variantClassNames = {
  dimmest: 'dimmest',
  dimmer: 'dimmer',
  stronger: 'stronger',
  strongest: 'strongest',
  reversed: 'reversed',
} as const;

export const modifierClassNames = {
  selected: 'selected',
  focused: 'focused',
  hovered: 'hovered',
  pressed: 'pressed',
  disabled: 'disabled',
} as const;

function tabulate<Key extends string, Value>(
  keys: readonly Key[],
  entryOf: (key: Key) => Value,
): Record<Key, Value> {
  // The cast holds once the loop is done, provided that keys lists the whole of Key.
  const table = {} as Record<Key, Value>;
  for (const key of keys) table[key] = entryOf(key);
  return table;
}

const className = (base: string, modifier: Modifier) => (modifier === 'base' ? base : `${base}-${modifier}`);

const noClassNames: ModifierTokens = tabulate(modifiers, () => undefined);

/**
 * Names a class just where the part has a style for it. With default and hovered given, the name
 * for hover exists and the one for press is undefined; a modifier that stands for no single state,
 * such as interactive, needs the part to be a state map.
 */
function partClassNames(base: string, styles: StateMap<unknown> | undefined): ModifierTokens {
  if (styles === undefined) return noClassNames;
  return tabulate(modifiers, (modifier) => {
    const state = getState(modifier);
    const isGiven = state === undefined ? isStateMap(styles) : styles[state] !== undefined;
    return isGiven ? className(base, modifier) : undefined;
  });
}

export function buildTokenClassNames(
  collection?: SemanticTokenCollection,
  parent?: SemanticTokens,
): SemanticTokens {
  // Undefined without a collection, but no name is then made from it: colours come from the parent
  // or noClassNames, and parts have no styles.
  const id = collection?.id;
  const ownColors = (role: ColorRole, element: ColorElement) => collection?.color[role]?.[element];

  const componentTokens = <C extends TokenComponent>(component: C) =>
    tabulate(colorRoles, (role): ComponentTokens<C> => {
      const styles = collection?.component?.[component]?.[role];
      return tabulate<ComponentPart<C>, ModifierTokens>(componentParts[component], (part) =>
        partClassNames(
          `${id}-${component}-${role}-${part}`,
          styles && Object.hasOwn(styles, part) ? styles[part] : undefined,
        ),
      );
    });

  // Colours fall back to the parent element by element, sounds event by event, and component parts
  // not at all. A colour element that the collection gives gets names for all modifiers, whatever
  // states it has, as in zodired-primary-text-hover.
  return {
    color: tabulate(colorRoles, (role) =>
      tabulate(colorElements, (element) =>
        ownColors(role, element) === undefined
          ? (parent?.color[role][element] ?? noClassNames)
          : tabulate(modifiers, (modifier) => className(`${id}-${role}-${element}`, modifier)),
      ),
    ),
    rawColor: tabulate(
      colorRoles,
      (role) =>
        tabulate(
          colorElements,
          (element) => ownColors(role, element) ?? parent?.rawColor[role][element],
        ) as RawColorTokens,
    ),
    component: {
      button: componentTokens('button'),
      pressable: componentTokens('pressable'),
      panel: componentTokens('panel'),
      inputLegend: componentTokens('inputLegend'),
    },
    sound: tabulate(colorRoles, (role) =>
      tabulate(soundEvents, (event) => collection?.sound?.[role]?.[event] ?? parent?.sound[role][event]),
    ),
    variant: variantClassNames,
    modifier: modifierClassNames,
  };
}
