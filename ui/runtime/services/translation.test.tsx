/*
 * Tests the translation hooks and the spoken button names with the test engine. A fake locale
 * record answers from a small table, and probe components push what they receive on each render
 * into arrays, which are compared afterwards. The names in the second test are expected as full
 * keys, since the table has no texts for them.
 */
import { useContext } from 'react';
import { expect, test, vi } from 'vitest';
import { testEngine } from '../../../host/testing/engine';
import { showWithEngine } from '../../../host/testing/showWithEngine';
import { GamepadButton, GlyphFamily, KeyboardKey } from '../catalogue/deviceEnums';
import {
  type ButtonNames,
  ControllerNarrationContext,
  ControllerSpecificButtonNarration,
} from './narration/buttonNarration';
import {
  TranslationContext,
  TranslationProvider,
  useTranslation,
  useTranslationWithPrefix,
} from './translation';

/**
 * The empty text checks that '' is not taken for a missing one; the key without 'kwui' serves the
 * empty prefix.
 */
const texts: Record<string, string> = {
  'kwui.Bed.title': 'Bedtime',
  'kwui.Bed.empty': '',
  'Bed.title': 'In full',
};
const speak = (locale: string) =>
  testEngine.setFacet('core.locale', {
    locale,
    // Gives undefined for an unknown key, which makes `t` fall back to the full key.
    translate: (key: string) => texts[key],
    // Echoes its input, so that the result shows which of the two methods was called.
    translateWithParameters: (key: string, params: string[]) => `${key}(${params})`,
    formatDate: (date: number) => `day ${date}`,
    getHowLongAgoAsString: (date: number) => `${date} ago`,
  });

test('nothing is shown before the locale arrives; then texts follow it', () => {
  const rows: string[][] = [];
  function Texts() {
    const { t, f } = useTranslation('Bed');
    const { t: full } = useTranslationWithPrefix('Bed', '');
    const { locale, isRtl } = useContext(TranslationContext);
    // An empty list of params still goes to the method with parameters, hence 'kwui.Bed.title()'
    // below.
    rows.push([t('.title'), t('.empty'), t('.gone'), t('.title', []), full('.title')]);
    rows.push([f.formatDate(5), f.getHowLongAgoAsString(6), locale, String(isRtl)]);
    return null;
  }
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  showWithEngine(
    <TranslationProvider>
      <Texts />
    </TranslationProvider>,
  );
  // The provider renders null without a locale, so the child has not run at all.
  expect(rows).toEqual([]);
  speak('en-US');
  // `splice(0)` empties the array as it reads it, so the rows of the next locale start at index 0.
  expect(rows.splice(0)).toEqual([
    ['Bedtime', '', 'kwui.Bed.gone', 'kwui.Bed.title()', 'In full'],
    ['day 5', '6 ago', 'en-US', 'false'],
  ]);
  testEngine.setFacet('core.locale', null);
  speak('ar_SA');
  // Had the null caused a render with the old texts, this row would still be 'en-US'. The code has
  // an underscore, which the right-to-left check must accept too.
  expect(rows[1]).toEqual(['day 5', '6 ago', 'ar_SA', 'true']);
});

test('buttons and keys have spoken names, with X and Y exchanged on the Switch family', () => {
  const seen: ButtonNames[] = [];
  function Names() {
    seen.push(useContext(ControllerNarrationContext).get() as ButtonNames);
    return null;
  }
  showWithEngine(
    <ControllerSpecificButtonNarration>
      <Names />
    </ControllerSpecificButtonNarration>,
  );
  const { gamepad, keyboard } = seen[0] as ButtonNames;
  const scope = 'kwui.ControllerSpecificButtonNarration';
  // The counts catch a name lost from or added to the tables.
  expect([Object.keys(gamepad).length, Object.keys(keyboard).length]).toEqual([41, 73]);
  expect(gamepad[GamepadButton.X]).toMatchObject({
    [GlyphFamily.SWITCH]: `${scope}.Gamepad.Y.SWITCH`,
    [GlyphFamily.PS]: `${scope}.Gamepad.X.PS`,
  });
  expect(gamepad[GamepadButton.Y]?.[GlyphFamily.SWITCH]).toBe(`${scope}.Gamepad.X.SWITCH`);
  // The trigger's key has the short form RT, whereas the axis below keeps its enum name in full.
  expect(gamepad[GamepadButton.RIGHT_TRIGGER]?.[GlyphFamily.ZELL]).toBe(`${scope}.Gamepad.RT.ZELL`);
  expect(gamepad[GamepadButton.LEFT_VERTICAL_AXIS]?.[GlyphFamily.QUEST]).toBe(
    `${scope}.Gamepad.LEFT_VERTICAL_AXIS.QUEST`,
  );
  expect(keyboard[KeyboardKey.MOUSE_WHEEL]).toBe(`${scope}.Keyboard.MOUSE_WHEEL`);
  // A key without a spoken name gives undefined, not a key to translate.
  expect(keyboard[KeyboardKey.PG_UP]).toBeUndefined();
});
