import { flattenThemeTokens, type ThemeValue } from './flattenTheme';
import { themeVariables } from './themeVariables';

const textureReference = /url\(["']?.+\.png["']?\)/;

/** Every texture of the page's theme, in the theme's order and with repeats. */
export const themeTextureAddresses: readonly string[] = Object.values(flattenThemeTokens(themeVariables))
  .flatMap((value): ThemeValue[] => (typeof value === 'object' ? Object.values(value) : [value]))
  .filter((value): value is string => typeof value === 'string' && textureReference.test(value));
