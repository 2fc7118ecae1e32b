/*
 * Checks the tokens from the collection to the computed style. Some tests register a collection,
 * put markup into the body and read the style computed for it; others render a control inside
 * providers through readTokens and compare the names it gets. The token cache and the registered
 * style elements outlive a single test, so the collections made here carry ids of their own.
 */
import { expect, test } from 'vitest';
import { render } from '#runtime/renderer/render';
import { partyTabOpenPartyCollection } from '../collections/partyTabOpenParty';
import { velkorTokenCollection } from '../collections/velkors';
import { zodiredTokenCollection } from '../collections/zodired';
import { normalizeTokenCollection } from './normalizeTokenCollection';
import { RoleProvider, useColorTokens, useComponentTokens, useSoundTokens } from './tokenAccess';
import {
  registerCollection,
  SemanticTokenCollectionProvider,
  SemanticTokenRegistryProvider,
} from './tokenRegistry';
import { tokenPathToCss } from './tokenStyleRules';
import type { RoleName, SemanticTokenCollection } from './vocabulary';

const prefix = 'semantic-tokens-collection-id-';

function useTokens() {
  return {
    color: useColorTokens('inherit'),
    all: useColorTokens(),
    sound: useSoundTokens('inherit'),
    pressable: useComponentTokens('pressable', 'inherit'),
  };
}

/** What a control reads inside the given collections and roles, outermost first. */
function readTokens(collections: readonly SemanticTokenCollection[], ...roles: readonly RoleName[]) {
  // Assigned from inside the rendered control, because hooks can run only during rendering.
  let tokens: ReturnType<typeof useTokens> | undefined;
  function Control() {
    tokens = useTokens();
    return null;
  }
  let tree = <Control />;
  // Wrapped from the inside out, so the list is reversed to leave its first role outermost. The
  // roles end up inside all the collections.
  for (const role of [...roles].reverse()) tree = <RoleProvider role={role}>{tree}</RoleProvider>;
  for (const collection of [...collections].reverse()) {
    tree = <SemanticTokenCollectionProvider collection={collection}>{tree}</SemanticTokenCollectionProvider>;
  }
  render(
    <SemanticTokenRegistryProvider>{tree}</SemanticTokenRegistryProvider>,
    document.createElement('div'),
  )();
  if (!tokens) throw new Error('The control did not render');
  return tokens;
}

// Rows give the title, the classes of the element, the property and its computed value. A colour
// class without a suffix ignores hovered, since the hovered rule names just the hover and
// interactive classes. Where an element has two states at once, the order of the rules decides.
test.each([
  ['its own colour', 'zodired-primary-background', 'background-color', 'rgb(60, 133, 39)'],
  ['an intensity', 'zodired-neutral-text dimmer', 'color', 'rgb(208, 209, 212)'],
  ['the default look only', 'zodired-primary-background hovered', 'background-color', 'rgb(60, 133, 39)'],
  ['one state', 'zodired-primary-background-press pressed', 'background-color', 'rgb(29, 77, 19)'],
  [
    'hovered over focused',
    'zodired-neutral-background-interactive focused hovered',
    'background-color',
    'rgb(88, 88, 90)',
  ],
  [
    'pressed over hovered',
    'zodired-neutral-background-interactive hovered pressed',
    'background-color',
    'rgb(49, 50, 51)',
  ],
  [
    "regular's disabled colour",
    'zodired-neutral-text-interactive dimmest disabled',
    'color',
    'rgb(88, 88, 90)',
  ],
  [
    "neutral's disabled colour",
    'zodired-primary-background-interactive disabled',
    'background-color',
    'rgb(177, 178, 181)',
  ],
  ['a lit edge', 'zodired-neutral80-bevel-interactive pressed', 'border-left-color', 'rgba(0, 0, 0, 0.8)'],
  [
    'a sunken edge',
    'zodired-neutral80-bevel-interactive pressed reversed',
    'border-left-color',
    'rgba(255, 255, 255, 0.1)',
  ],
])('a class shows %s', (_, className, property, color) => {
  // Once the id is registered, further calls do nothing. The rules stay in the head while the body
  // is replaced.
  registerCollection(zodiredTokenCollection);
  document.body.innerHTML = `<p class="${className}"></p>`;
  const element = document.querySelector('p');
  expect(element && getComputedStyle(element).getPropertyValue(property)).toBe(color);
});

test('a control shows the state of the control around it', () => {
  registerCollection(zodiredTokenCollection);
  // The hovered class is on the ancestor alone, which the second form of the state selector
  // matches.
  document.body.innerHTML =
    '<div class="hovered"><p class="zodired-primary-background-interactive"></p></div>';
  const label = document.querySelector('p');
  expect(label && getComputedStyle(label).backgroundColor).toBe('rgb(42, 100, 28)');
});

test('a nested collection dresses what it gives and leaves the rest to the enclosing one', () => {
  // The party collection gives neutral80 a background but no bevel or icon, so those two names
  // keep the outer collection's id.
  const party = readTokens([zodiredTokenCollection, partyTabOpenPartyCollection], 'neutral80').color;
  expect(party.background.base).toBe('partyTabOpenPartyCollection-neutral80-background');
  expect(party.bevel.base).toBe('zodired-neutral80-bevel');
  expect(party.icon.interactive).toBe('zodired-neutral80-icon-interactive');

  const velkors = readTokens([zodiredTokenCollection, velkorTokenCollection]);
  expect(velkors.all.primary.text.hover).toBe('velkors-primary-text-hover');
  expect(velkors.all.success.background.base).toBe('zodired-success-background');
  expect(velkors.sound.reject).toBe('note.bass');
});

test('absent tokens leave every key in place', () => {
  const { all, pressable } = readTokens([zodiredTokenCollection]);
  // Reading base would throw if the role or the element had no entry, so this checks the keys as
  // well as the value.
  expect(all.tertiary.background.base).toBeUndefined();
  expect(all.neutralAlpha60.border.interactive).toBeUndefined();
  expect(pressable.main.base).toBeUndefined();
});

test('roles come from the nearest provider that names one', () => {
  const collections = [zodiredTokenCollection];
  expect(readTokens(collections).color.text.base).toBe('zodired-neutral-text');
  // The inner provider passes on the role that encloses it, so inherit ends at destructive.
  expect(readTokens(collections, 'destructive', 'inherit').color.text.base).toBe('zodired-destructive-text');
  expect(readTokens(collections, 'primary').all.inherit.text.base).toBe('zodired-primary-text');
  expect(readTokens(collections, 'primary').sound).toMatchObject({ press: 'random.click', click: undefined });
});

test('the first collection of an id stays in force', () => {
  const plain = (id: string, background: string) =>
    normalizeTokenCollection({ id, color: { neutral: { background: { default: background } } } });
  readTokens([plain('twice', 'red')]);
  const second = normalizeTokenCollection({
    id: 'twice',
    color: { neutral: { shadow: { default: 'blue' } } },
  });
  // The tokens come from the cache entry made by the first collection, which gave a background but
  // no shadow.
  expect(readTokens([second]).color.shadow.base).toBeUndefined();

  const textOf = (id: string) =>
    [...document.head.querySelectorAll(`#${prefix}${id}`)].map((element) => element.textContent);
  expect(textOf('twice')).toEqual([expect.stringContaining('red')]);
});

test('a collection whose rules the page was served with has them', async () => {
  const style = `<style id="${prefix}served">i{}</style>`;
  document.head.insertAdjacentHTML('beforeend', style);
  // The query makes this a different module to the loader, so its top-level code runs again and
  // finds the style element inserted above.
  const registryOfNewPage = './tokenRegistry.tsx?new-page';
  const registry: typeof import('./tokenRegistry') = await import(/* @vite-ignore */ registryOfNewPage);
  registry.registerCollection(normalizeTokenCollection({ id: 'served', color: {} }));
  const served = document.head.querySelectorAll(`#${prefix}served`);
  // The rule i{} cannot come from the collection, which has no colours, so finding it unchanged
  // shows that nothing was rewritten.
  expect(Array.from(served, ({ outerHTML }) => outerHTML)).toEqual([style]);
});

test('a component token styles its states', () => {
  const collection = normalizeTokenCollection({
    id: 'textured',
    color: {},
    component: {
      pressable: {
        primary: {
          main: {
            default: { borderImageSource: 'a.png', borderImageSlice: '2 fill' },
            hovered: { color: 'red' },
          },
          border: { color: { left: 'red' } } as never,
        },
      },
    },
  });
  const { pressable } = readTokens([collection], 'primary');
  expect(pressable.main).toMatchObject({
    base: 'textured-pressable-primary-main',
    hover: 'textured-pressable-primary-main-hover',
    press: undefined,
  });
  // The value given for border is no state map: it gets no class name, and tokenPaths passes over
  // it instead of causing an error.
  expect(pressable.border.interactive).toBeUndefined();

  // The interactive class matches both the default and the hovered rule, so the border image stays
  // while hovering adds the text colour.
  document.body.innerHTML = `<p class="${pressable.main.interactive} hovered"></p>`;
  const element = document.querySelector('p');
  const style = element && getComputedStyle(element);
  // Just the end is compared, because the computed address may be made absolute.
  expect(style?.borderImageSource).toMatch(/a\.png"\)$/);
  expect(style?.imageRendering).toBe('pixelated');
  expect(style?.color).toBe('rgb(255, 0, 0)');
});

test('a path that no rule can be made of is an error', () => {
  expect(() => tokenPathToCss(['zodired', 'neutral', 'text', 'dimmer', 'base'], 5)).toThrow(
    `Expected ["zodired","neutral","text","dimmer","base"]'s value "5" to be of type "string" or "LightingEffectType"`,
  );
  // The subject is a component, but the path has three entries instead of five, so neither branch
  // makes a rule.
  expect(() => tokenPathToCss(['zodired', 'button', 'primary'], {})).toThrow(
    'Unknown path ["zodired","button","primary"] and value "{}"',
  );
});
