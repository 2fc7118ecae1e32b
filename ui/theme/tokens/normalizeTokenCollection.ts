/*
 * Completes a token collection from its neutral role. normalizeTokenCollection walks the roles and
 * normalizeRole the elements of a role, and both rebuild their objects in the order of the
 * vocabulary lists. Elements with intensities take a path of their own; in both paths withDisabled
 * adds a missing disabled value last.
 */
import {
  type ColorElement,
  colorElements,
  colorRoles,
  type Intensity,
  intensities,
  isIntensityElement,
  isStateMap,
  type RoleColors,
  type SemanticTokenCollection,
  type StateMap,
} from './vocabulary';

/**
 * The first map with a disabled value wins, in argument order: { default: 'a' } with the fallbacks
 * undefined and { disabled: 'g' } gives { default: 'a', disabled: 'g' }. The input map is not
 * changed.
 */
function withDisabled<Value>(
  value: StateMap<Value>,
  ...fallbacks: readonly (StateMap<Value> | undefined)[]
): StateMap<Value> {
  const disabled = [value, ...fallbacks].find((map) => map?.disabled !== undefined)?.disabled;
  return disabled === undefined ? value : { ...value, disabled };
}

type IntensityColors = { readonly [I in Intensity]?: StateMap<string> };

function normalizeIntensityElement(
  own: IntensityColors | undefined,
  neutral: IntensityColors | undefined,
): IntensityColors | undefined {
  // A role silent on the element takes neutral's regular alone; otherwise just the intensities it
  // names are kept, so { dimmer } does not gain a regular.
  const named = own === undefined ? ['regular' as const] : intensities.filter((name) => name in own);
  const entries = named.flatMap((name) => {
    const neutralColors = neutral?.[name] ?? neutral?.regular;
    const colors = own?.[name] ?? own?.regular ?? neutralColors;
    return colors === undefined ? [] : [[name, withDisabled(colors, own?.regular, neutralColors)]];
  });
  // Left out when empty, so that the enclosing collection's classes apply.
  return entries.length === 0 ? undefined : Object.fromEntries(entries);
}

function normalizeElement(element: ColorElement, own: RoleColors, neutral: RoleColors | undefined) {
  if (isIntensityElement(element)) return normalizeIntensityElement(own[element], neutral?.[element]);
  // Own states replace neutral's as a whole; disabled alone is filled in afterwards.
  const colors: StateMap<unknown> | undefined = own[element] ?? neutral?.[element];
  return isStateMap(colors) ? withDisabled(colors, neutral?.[element]) : undefined;
}

function normalizeRole(own: RoleColors, neutral: RoleColors | undefined): RoleColors {
  return Object.fromEntries(
    colorElements.flatMap((element) => {
      const colors = normalizeElement(element, own, neutral);
      return colors === undefined ? [] : [[element, colors]];
    }),
  );
}

/** Fills what a role leaves out from the neutral role, in the order in which style rules are written. */
export function normalizeTokenCollection({
  id,
  color,
  sound,
  component,
}: SemanticTokenCollection): SemanticTokenCollection {
  return {
    id,
    color: Object.fromEntries(
      colorRoles.flatMap((role) => {
        const own = color[role];
        return own === undefined ? [] : [[role, normalizeRole(own, color.neutral)]];
      }),
    ),
    sound: Object.fromEntries(colorRoles.map((role) => [role, sound?.[role] ?? sound?.neutral ?? {}])),
    component,
  };
}
