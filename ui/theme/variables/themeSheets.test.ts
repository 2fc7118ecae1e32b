/*
 * Checks the generated sheets by letting the browser parse them, then checks the helpers beneath
 * them: variable names, border images and shorthands. The totals cover the whole theme, so adding
 * or removing a token or texture changes them.
 */
import { expect, test, vi } from 'vitest';
import { expandBoxShorthand, nineSliceBorderImage } from './nineSlice';
import { getVariableName, themeSheets } from './themeSheets';
import { themeTextureAddresses } from './themeTextures';

/**
 * The cast holds because the sheets consist of plain style rules only.
 */
function readSheet(text: string): CSSStyleRule[] {
  const sheet = new CSSStyleSheet();
  sheet.replaceSync(text);
  return [...sheet.cssRules] as CSSStyleRule[];
}

test('the menus theme declares every variable, and in each mode those that differ', () => {
  const rules = readSheet(themeSheets['menus-theme.css']);
  // The mode counts can be worked out by hand. A texture border has 8 properties, so five states
  // of two pressables make 80, and the primary colour makes 81; `inGame` overrides four values of
  // the input legend.
  expect(rules.map(({ selectorText, style }) => [selectorText, style.length])).toEqual([
    [':root', 701],
    ['.velkors', 81],
    ['.inGame', 4],
  ]);
  const [root, velkors] = rules;
  expect(root?.style.getPropertyValue('--fontSizes7')).toBe('64');
  // A slice of 0 with a width of 1 draws no edge but still keeps a border of 0.2rem.
  expect(root?.style.getPropertyValue('--listItemActionDisabledBorderImageWidth')).toBe('0 0 0 0');
  expect(root?.style.getPropertyValue('--listItemActionDisabledBorderTopWidth')).toBe('0.2rem');
  expect(velkors?.style.getPropertyValue('--colorsPrimary')).toBe('#7345E5');
});

test('a container wears the look of its mode', () => {
  const rules = readSheet(themeSheets['gameplay-theme.css']);
  expect(rules.map((rule) => rule.selectorText)).toEqual([
    ':root',
    '.dark',
    '.chest',
    '.enderChest',
    '.shulkerBox',
    '.barrel',
  ]);
  const slotOf = (rule: CSSStyleRule | undefined) =>
    rule?.style.getPropertyValue('--containerItemDefaultBorderImageSource');
  expect(slotOf(rules[0])).toContain('item_slot_default');
  expect(slotOf(rules[5])).toContain('item_slot_barrels');
});

test('all textures are listed for preloading', () => {
  // Repeats are expected: the list item's two actions share five textures, for example.
  expect(themeTextureAddresses).toHaveLength(95);
  expect(new Set(themeTextureAddresses).size).toBe(75);
});

// The cases cover a list index, a capital inside a name, and a digit that follows a capital.
test.each([
  ['colors.muted.0', '--colorsMuted0'],
  ['fonts.subHeading', '--fontsSubHeading'],
  ['buttonIconKeyboardF2.width', '--buttonIconKeyboardF2Width'],
])('%s is the variable %s', (key, name) => expect(getVariableName(key)).toBe(name));

// At scale 0.5 one pixel is 0.2rem, so slices of 3 and 4 give 0.6rem and 0.8rem while the width of
// 2 gives 0.4rem.
test('a texture is drawn as wide as its slices, around a border of its own width', () => {
  const options = { src: 'a.png', slice: [3, 4], width: [2], outset: [1, 0], scale: 0.5 };
  expect(nineSliceBorderImage(options)).toEqual({
    borderImageSource: 'url("a.png")',
    borderImageSlice: '3 4 3 4 fill',
    borderTopWidth: '0.4rem',
    borderRightWidth: '0.4rem',
    borderBottomWidth: '0.4rem',
    borderLeftWidth: '0.4rem',
    borderImageWidth: '0.6rem 0.8rem 0.6rem 0.8rem',
    borderImageOutset: '0.2rem 0 0.2rem 0',
  });
});

test('a shorthand of too many values counts as zero', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(expandBoxShorthand([1, 2, 3, 4, 5])).toEqual([0, 0, 0, 0]);
  expect(expandBoxShorthand([1, 2, 3])).toEqual([1, 2, 3, 2]);
  // Exactly one warning: the three-value shorthand is valid and must stay silent.
  expect(warn.mock.calls).toEqual([['Failed to parse shorthand: [1,2,3,4,5]']]);
  warn.mockRestore();
});
