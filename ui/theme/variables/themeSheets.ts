/*
 * Writes each theme as the text of a style sheet, once, when the module loads. A theme is
 * flattened first; its plain values then become custom properties under `:root`, and each mode
 * becomes a class that declares only its overrides.
 */
import { type FlatTheme, flattenThemeTokens, type ThemeValue } from './flattenTheme';
import { gameplayTheme } from './gameplayTheme';
import { themeVariables } from './themeVariables';

/**
 * Splits at dots, before a capital that follows a small letter, and between letters and digits.
 */
const wordLimits = /\.|(?<=[a-z])(?=[A-Z])|(?<=[A-Za-z])(?=\d)|(?<=\d)(?=[A-Za-z])/;

/**
 * Different keys can meet in one name: `fonts.subHeading` and `fonts.sub.heading` both give
 * `--fontsSubHeading`.
 */
export function getVariableName(key: string): string {
  const words = key.split(wordLimits).map((word) => word.toLowerCase());
  return `--${words.map((word, index) => (index === 0 ? word : word.charAt(0).toUpperCase() + word.slice(1))).join('')}`;
}

function block(selector: string, values: readonly (readonly [string, ThemeValue])[]): string {
  return `${selector} {\n${values.map(([key, value]) => `  ${getVariableName(key)}: ${value};\n`).join('')}}\n`;
}

function themeSheetText(flat: FlatTheme): string {
  const entries = Object.entries(flat);
  const plain = entries.filter((entry): entry is [string, ThemeValue] => typeof entry[1] !== 'object');
  const modes = entries.flatMap(([name, values]) =>
    typeof values === 'object' ? [block(`.${name}`, Object.entries(values))] : [],
  );
  // `:root` and a class weigh the same in CSS, so modes must come later to win on the root
  // element.
  return block(':root', plain) + modes.join('');
}

/** Sheet texts by file name. */
export const themeSheets = {
  'menus-theme.css': themeSheetText(flattenThemeTokens(themeVariables)),
  'gameplay-theme.css': themeSheetText(flattenThemeTokens(gameplayTheme)),
};
