/*
 * Writes a token collection as the text of one style sheet. tokenPaths flattens the nested colours
 * and components into pairs of path and value, tokenPathToCss sends each pair to colorRules or
 * componentRule, and the rules are joined in the same order. That order matters: the rules for two
 * states of one element, default aside, have equal weight, so the later one wins when both states
 * hold. A pair that fits neither kind throws, so the sheet is written whole or not at all.
 */
import { cssUrl } from './cssUrl';
import {
  type ColorElement,
  getModifier,
  getState,
  isColorElement,
  isColorRole,
  isIntensity,
  isIntensityElement,
  isLightingElement,
  isStateMap,
  isTokenComponent,
  type LightingElement,
  type SemanticTokenCollection,
  states,
} from './vocabulary';

type TokenPath = readonly string[];

/**
 * Lighting elements are not here because they colour their four edges through litEdges.
 */
const colorProperty: Readonly<Record<Exclude<ColorElement, LightingElement>, string>> = {
  text: 'color',
  icon: 'background-color',
  border: 'border-color',
  caret: 'caret-color',
  background: 'background-color',
  shadow: 'background-color',
  outline: 'border-color',
  overlay: 'background-color',
  dropShadow: 'background-color',
  highlight: 'background-color',
};

const kebabCase = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

function declaration([property, value]: [string, unknown]): string {
  switch (property) {
    case 'borderImageSource':
      return `border-image-source:${cssUrl(String(value))};image-rendering:pixelated;border-width:0`;
    case 'backgroundImage':
      return `background-image:${cssUrl(String(value))};image-rendering:pixelated`;
    case 'color':
      return `color:${value};text-shadow:none`;
    default:
      return `${kebabCase(property)}:${value}`;
  }
}

/** Matches elements with any of the classes in the given state, set on themselves or on an ancestor. */
function selector(classNames: readonly string[], state: string, extraClass: string | undefined): string {
  const extra = extraClass === undefined ? '' : `.${extraClass}`;
  // Both forms for a state count the same number of classes, so a state on the element and one on
  // an ancestor weigh the same.
  return classNames
    .flatMap((name) =>
      state === 'default'
        ? [`.${name}${extra}`]
        : [`.${name}${extra}.${state}`, `.${state} .${name}${extra}`],
    )
    .join(',');
}

function isLightingEffect(value: unknown): value is { top: unknown; bottom: unknown } {
  return typeof value === 'object' && value !== null && 'top' in value && 'bottom' in value;
}

const litEdges = (topLeft: unknown, bottomRight: unknown) =>
  `border-top-color:${topLeft};border-left-color:${topLeft};` +
  `border-bottom-color:${bottomRight};border-right-color:${bottomRight}`;

/**
 * The path [zodired, primary, background, press] with the value red gives background-color:red to
 * zodired-primary-background-press and zodired-primary-background-interactive while pressed.
 * Undefined means that no rule fits, which tokenPathToCss turns into an error.
 */
function colorRules(path: TokenPath, value: unknown): string | undefined {
  const [id, role, element = '', ...rest] = path;
  if (!isColorElement(element)) return undefined;
  // Shifting takes the intensity out, so for both kinds of element exactly the modifier must
  // remain.
  const intensity = isIntensityElement(element) ? (rest.shift() ?? '') : 'regular';
  const modifier = rest[0] ?? '';
  const state = getState(modifier);
  if (rest.length !== 1 || state === undefined || !isIntensity(intensity)) return undefined;

  const base = `${id}-${role}-${element}`;
  // Classes that name a state show that state alone; the interactive class shows them all.
  const classNames = [state === 'default' ? base : `${base}-${modifier}`, `${base}-interactive`];
  // The reversed rule swaps the two colours and wins through its one extra class.
  if (isLightingElement(element)) {
    if (!isLightingEffect(value)) return undefined;
    return (
      `${selector(classNames, state, undefined)}{${litEdges(value.top, value.bottom)}}` +
      `${selector(classNames, state, 'reversed')}{${litEdges(value.bottom, value.top)}}`
    );
  }
  if (typeof value !== 'string') return undefined;
  const variant = intensity === 'regular' ? undefined : intensity;
  return `${selector(classNames, state, variant)}{${colorProperty[element]}:${value}}`;
}

function componentRule(path: TokenPath, value: object): string | undefined {
  const modifier = path[4] ?? '';
  const state = getState(modifier);
  if (state === undefined) return undefined;
  const base = path.slice(0, 4).join('-');
  return `${selector([base, `${base}-interactive`], state, undefined)}{${Object.entries(value).map(declaration).join(';')}}`;
}

export function tokenPathToCss(path: TokenPath, value: unknown): string {
  const subject = path[1] ?? '';
  let rules: string | undefined;
  // A component path has five entries: id, component, role, part and modifier. A colour path with
  // an intensity has five too, so the second entry decides the kind.
  if (isTokenComponent(subject) && path.length === 5 && typeof value === 'object' && value !== null) {
    rules = componentRule(path, value);
  } else if (isColorRole(subject)) {
    if (typeof value !== 'string' && !isLightingEffect(value)) {
      throw new Error(
        `Expected ${JSON.stringify(path)}'s value "${value}" to be of type "string" or "LightingEffectType"`,
      );
    }
    rules = colorRules(path, value);
  }
  if (rules === undefined) {
    throw new Error(`Unknown path ${JSON.stringify(path)} and value "${JSON.stringify(value)}"`);
  }
  return rules;
}

function* tokenPaths(path: TokenPath, value: unknown): Generator<[TokenPath, unknown]> {
  // Plain values outside a state map yield nothing, and neither does an absent component table.
  if (typeof value !== 'object' || value === null) return;
  if (isStateMap(value)) {
    // The order of states becomes the order of the rules, which is what lets pressed win over
    // hovered and hovered over focused.
    for (const state of states) {
      if (value[state] !== undefined) yield [[...path, getModifier(state)], value[state]];
    }
    return;
  }
  for (const [key, inner] of Object.entries(value)) yield* tokenPaths([...path, key], inner);
}

export const styleIdPrefix = 'semantic-tokens-collection-id-';

export const collectionStyleId = (id: string): string => styleIdPrefix + id;

export function collectionStyleText({ id, color, component }: SemanticTokenCollection): string {
  return [...tokenPaths([id], color), ...tokenPaths([id], component)]
    .map(([path, value]) => tokenPathToCss(path, value))
    .join('');
}
