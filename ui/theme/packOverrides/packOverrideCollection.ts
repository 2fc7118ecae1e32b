/*
 * Turns the override definitions of resource packs into one token collection, or undefined when
 * nothing usable is left. buildPackOverrideCollection looks up a target for each variable, parses
 * the JSON text of its value and hands both to applyPackOverride, which merges the style into one
 * nested map: component, role, element, state. Entries are applied in order, so a later value for
 * the same property in the same state replaces an earlier one.
 */
import type { ResourcePackOverridesData } from '#runtime/catalogue/deviceActions';
import { normalizeTokenCollection } from '../tokens/normalizeTokenCollection';
import {
  colorRoles,
  type SemanticTokenCollection,
  type StateMap,
  type StyleObject,
} from '../tokens/vocabulary';
import { findTokenTarget, type TokenTarget } from './legacyControlTokenMap';
import { packOverrideStyle } from './packOverrideStyle';

type ComponentMap = Record<string, Record<string, Record<string, StateMap<StyleObject>>>>;

/**
 * Malformed text is logged and comes back as undefined, so one bad value doesn't stop the entries
 * after it.
 */
export function parseJsonSafely(text: string | null | undefined): unknown {
  try {
    return JSON.parse(text ?? '');
  } catch (error) {
    console.error(error);
    return undefined;
  }
}

export function applyPackOverride(
  components: ComponentMap,
  { component, role, element, modifier, property }: TokenTarget,
  value: unknown,
  disablePackProtocol = false,
): void {
  const style = packOverrideStyle(property, value, disablePackProtocol);
  // An empty entry would strip the control of its own look and give it none.
  if (Object.keys(style).length === 0) return;
  const roles = components[component] ?? {};
  components[component] = roles;
  // A role may be one name, a list or "all"; flat() brings the first two to the same shape.
  for (const styledRole of role === 'all' ? colorRoles : [role].flat()) {
    const parts = roles[styledRole] ?? {};
    roles[styledRole] = parts;
    for (const state of [modifier].flat()) {
      const states = parts[element];
      // Both spreads keep what earlier entries set: a border colour and a focus texture can meet
      // in the pressed border of "pressable", one as filter, the other as image.
      parts[element] = { ...states, [state]: { ...states?.[state], ...style } };
    }
  }
}

/** Packs come from many hands: what is no list counts as an empty one, and what is no record is passed over. */
const recordsIn = <T>(list: readonly T[] | null | undefined): readonly T[] =>
  Array.isArray(list) ? list.filter((entry) => typeof entry === 'object' && entry !== null) : [];

export function buildPackOverrideCollection(
  { definitions }: ResourcePackOverridesData,
  disablePackProtocol = false,
): SemanticTokenCollection | undefined {
  const components: ComponentMap = {};
  for (const { identifier, control, propertyData, textureData } of recordsIn(definitions)) {
    const find = (variable: string) => findTokenTarget(identifier, control || 'default', variable);
    for (const { name, value } of recordsIn(propertyData)) {
      const target = find(name);
      if (target) applyPackOverride(components, target, parseJsonSafely(value), disablePackProtocol);
    }
    for (const { identifier: variable, path, sliceSize, uvSize, uvScale } of recordsIn(textureData)) {
      const target = find(variable);
      if (!target || !path) continue;
      const texture = {
        path,
        sliceSize: parseJsonSafely(sliceSize),
        uvSize: parseJsonSafely(uvSize),
        uvScale: parseJsonSafely(uvScale),
      };
      // A uvScale that failed to parse arrives as undefined and counts as [1, 1], while a failed
      // sliceSize or uvSize drops the whole texture.
      applyPackOverride(components, target, texture, disablePackProtocol);
    }
  }
  if (Object.keys(components).length === 0) return undefined;
  return normalizeTokenCollection({ id: 'resourcePackOverrides', color: {}, component: components });
}
