/*
 * Tests the way from a pack's override data to what a screen wears. The first tests compare the
 * built collection directly, with good, unknown and broken entries. The next parses the generated
 * rules in a real style sheet, to see that text from a pack adds none of its own. The last renders
 * the provider with a driver that the test controls, and sends it three states of the overrides in
 * turn.
 */
import { expect, test, vi } from 'vitest';
import type { ResourcePackOverridesData } from '#runtime/catalogue/deviceActions';
import { type SharedFacetDriver, SharedFacetDriverProvider } from '#runtime/facets/sharedFacets';
import { render } from '#runtime/renderer/render';
import { zodiredTokenCollection } from '../collections/zodired';
import { useComponentTokens } from '../tokens/tokenAccess';
import { SemanticTokenCollectionProvider, SemanticTokenRegistryProvider } from '../tokens/tokenRegistry';
import { collectionStyleText } from '../tokens/tokenStyleRules';
import { buildPackOverrideCollection } from './packOverrideCollection';
import { ResourcePackOverridesProvider } from './resourcePackOverridesProvider';

const button = 'common_buttons.light_text_button';
const texture = { identifier: '$new_ui_button_texture', uvSize: '[16, 16]', uvScale: '[1, 1]' };

const styleOf = (overrides: ResourcePackOverridesData) => buildPackOverrideCollection(overrides)?.component;

test('colours and textures of a pack dress the buttons in its states', () => {
  const overrides = styleOf({
    definitions: [
      { identifier: button, control: '', propertyData: [{ name: '$text_color', value: '[1, 0.5, 0]' }] },
      {
        identifier: button,
        control: 'hover',
        propertyData: [{ name: '$border_color', value: '[1, 0, 0.5]' }],
      },
      {
        identifier: button,
        control: 'locked',
        textureData: [
          { ...texture, path: 'textures/ui/button', sliceSize: '[1, 2, 3, 4]', uvScale: '[2, 1]' },
        ],
      },
      {
        identifier: 'common_buttons.focus_border',
        control: 'press',
        textureData: [{ ...texture, identifier: 'texture', path: 'textures/ui/focus', sliceSize: '3' }],
      },
    ],
  });
  // The pack's [1, 0, 0.5] stands at positions 0, 6 and 12 of the matrix, and the 1 at position 18
  // keeps alpha.
  const red = 'coh-color-matrix(1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 0, 1, 0)';
  const focus = {
    borderImageSource: 'pack://textures/ui/focus.png?filtering=point',
    borderImageSlice: '3 3 3 3 fill',
    borderImageWidth: '0.6rem',
  };
  // Slice sizes [1, 2, 3, 4] are left, top, right, bottom, and a fifth of each is its width in
  // rem: top 2 gives 0.4, right 3 gives 0.6, bottom 4 gives 0.8, left 1 gives 0.2.
  const pressable = {
    main: {
      disabled: {
        borderImageSource: 'pack://textures/ui/button.png?filtering=point',
        borderImageSlice: '4 3 8 1 fill',
        borderImageWidth: '0.4rem 0.6rem 0.8rem 0.2rem',
      },
    },
    border: { hovered: { filter: red }, focused: { filter: red }, pressed: focus, selected: focus },
  };
  const text = { text: { default: { color: 'rgb(255,127.5,0)' } } };
  // One entry in the pack has to reach both roles, and "hover" and "press" two states each.
  expect(overrides).toEqual({
    button: { primary: text, secondary: text },
    pressable: { primary: pressable, secondary: pressable },
  });
});

// "constructor" and "toString" are names that plain objects inherit, so the look-up must not take
// them for entries of the map.
test.each([
  ['an unknown control', { identifier: 'constructor', control: 'name' }],
  ['an unknown state', { identifier: button, control: 'toString' }],
  ['a value that is no colour', { identifier: button, control: '' }],
  ['a texture without a size', { identifier: button, control: '', textureData: [{ ...texture, path: 'a' }] }],
])('%s is passed over', (_, definition) => {
  // The bare word red and the missing sliceSize fail in JSON.parse, which logs an error; the spy
  // keeps that out of the test output.
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Each value fails for its own reason: a string instead of a list, two channels instead of
  // three, a number that overflows to Infinity, and text that isn't JSON.
  const propertyData = ['"red"', '[1, 1]', '[1, 1, 1e999]', 'red'].map((value) => ({
    name: '$text_color',
    value,
  }));
  expect(styleOf({ definitions: [{ propertyData, ...definition }] })).toBeUndefined();
  logged.mockRestore();
});

test('an unusable entry leaves the others in force', () => {
  const red = { name: '$text_color', value: '[1, 0, 0]' };
  // Three kinds of damage: no definition at all, a single record where a list belongs, and null
  // inside a list. The cast is needed because the type rules them out.
  const definitions = [
    null,
    { identifier: button, control: 'hover', propertyData: red },
    { identifier: button, control: '', propertyData: [null, red], textureData: [null] },
  ] as unknown as ResourcePackOverridesData['definitions'];
  // The hover entry had the same colour but no list around it, so only the default state can be
  // relied on here.
  expect(styleOf({ definitions })).toMatchObject({
    button: { primary: { text: { default: { color: 'rgb(255,0,0)' } } } },
  });
});

/**
 * Would end the declaration and open rules of its own if it stood in a sheet outside quotes.
 */
const escape = ') fill; } .respawn { display: none } p { color: red } q { content: url(';

// The starts are characters with a meaning in CSS or HTML: quotes, a backslash, line breaks, the
// end of a comment and a closing tag.
test.each(['', '"', "'", '\\', '\n', '\f*/', '</style>'])(
  'a hostile path after %j stays inside its address',
  (start) => {
    const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
    const path = start + escape;
    // Four strings have the right count for slice sizes, so only the check on each number can turn
    // them down.
    const texts = JSON.stringify([escape, escape, escape, escape]);
    const collection = buildPackOverrideCollection({
      definitions: [
        {
          identifier: button,
          control: '',
          propertyData: [{ name: '$text_color', value: JSON.stringify([escape, escape, escape]) }],
          textureData: [
            { ...texture, path, sliceSize: '4' },
            { ...texture, path, sliceSize: texts },
            { ...texture, path, sliceSize: '4', uvScale: JSON.stringify([escape, escape]) },
          ],
        },
      ],
    });
    const sheet = new CSSStyleSheet();
    // The sheet is parsed as a browser would do it, so anything that broke out of its value would
    // show up as another rule.
    sheet.replaceSync(collection ? collectionStyleText(collection) : '');
    const rules = [...sheet.cssRules] as CSSStyleRule[];
    // Exactly one rule for each role of "pressable"; a rule for "button" would mean that the
    // strings got through as a colour.
    expect(rules.map((rule) => rule.selectorText)).toEqual(
      ['primary', 'secondary'].map((role) => {
        const name = `.resourcePackOverrides-pressable-${role}-main`;
        return `${name}, ${name}-interactive`;
      }),
    );
    // The address must still run to its own ending, with the pack's text in the middle.
    expect(rules[0]?.style.borderImageSource).toMatch(/^url\("pack:.*respawn.*filtering=point"\)$/);
    // The parser shortens "4 4 4 4 fill". It comes from the first texture; the two after it are
    // dropped and must not replace it.
    expect(rules[0]?.style.borderImageSlice).toBe('4 fill');
    logged.mockRestore();
  },
);

test('screens wait for overrides that there are, and then wear them', () => {
  // Set when the provider subscribes during render, so the test can send values only after that.
  let send: ((overrides: ResourcePackOverridesData) => void) | undefined;
  const driver: SharedFacetDriver = (_name, onChange) => {
    send = onChange as typeof send;
    return () => {};
  };
  function Screen() {
    return <fast-div id="screen" className={useComponentTokens('button', 'primary').text.interactive} />;
  }
  const unmount = render(
    <SharedFacetDriverProvider value={driver}>
      <SemanticTokenRegistryProvider>
        <SemanticTokenCollectionProvider collection={zodiredTokenCollection}>
          <ResourcePackOverridesProvider>
            <Screen />
          </ResourcePackOverridesProvider>
        </SemanticTokenCollectionProvider>
      </SemanticTokenRegistryProvider>
    </SharedFacetDriverProvider>,
    document.body,
  );
  const screen = () => document.getElementById('screen');
  const definitions = [
    { identifier: button, control: '', propertyData: [{ name: '$text_color', value: '[1, 1, 0]' }] },
  ];
  // An update time of 0 together with definitions means that the styles are still on their way, so
  // nothing is rendered.
  send?.({ lastUpdated: 0, definitions });
  expect(screen()).toBeNull();

  // The time is still 0, but with no definitions there is nothing to wait for, and the screen
  // mounts without a pack collection.
  send?.({ lastUpdated: 0, definitions: [] });
  const shown = screen();
  expect(shown?.className).toBe('');

  send?.({ lastUpdated: 2, definitions });
  expect(screen()).toBe(shown); // a screen keeps its state when the packs change
  // The computed colour shows that the rule itself reached the document, not just a class name:
  // [1, 1, 0] times 255.
  expect(shown && getComputedStyle(shown).color).toBe('rgb(255, 255, 0)');
  unmount();
});
