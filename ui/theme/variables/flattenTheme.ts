/**
 * Turns a nested theme into one flat record by walking it depth first and joining names with dots,
 * while overrides under `$modes` go to a separate record for their mode.
 */
export type ThemeValue = string | number;
type FlatMode = Record<string, ThemeValue>;
/** Values by dotted key, and one record for each mode under the mode's name. */
export type FlatTheme = Record<string, ThemeValue | FlatMode>;

function isBranch(value: unknown): value is object {
  return typeof value === 'object' && value !== null;
}

function collect(flat: FlatTheme, path: readonly string[], value: unknown): void {
  const key = path.at(-1);
  if (key === '$modes' && isBranch(value)) {
    for (const [mode, overrides] of Object.entries(value)) {
      // Several branches may name the same mode, so a record already begun is continued rather
      // than replaced.
      const held = flat[mode];
      const modeValues: FlatMode = isBranch(held) ? held : {};
      flat[mode] = modeValues;
      collect(modeValues, path.slice(0, -1), overrides);
    }
  } else if (isBranch(value)) {
    // A name with a leading underscore only groups: `_components.listItem` is keyed as `listItem`.
    const parent = key?.startsWith('_') ? path.slice(0, -1) : path;
    for (const [name, inner] of Object.entries(value)) collect(flat, [...parent, name], inner);
  } else {
    flat[path.join('.')] = value as ThemeValue;
  }
}

export function flattenThemeTokens(tree: object): FlatTheme {
  const flat: FlatTheme = {};
  collect(flat, [], tree);
  return flat;
}
