/** English texts by scope, and in it by key; `%s` or `%1$s` takes a parameter. Several files may add to a scope. */
type TextsByScope = Readonly<Record<string, Readonly<Record<string, string>>>>;

const files = import.meta.glob<Record<string, TextsByScope>>('./texts/**/*.ts', { eager: true });

/** Each text by the whole key that a page asks for. */
export const texts: Readonly<Record<string, string>> = Object.fromEntries(
  Object.values(files)
    .flatMap((file) => Object.values(file).flatMap(Object.entries<TextsByScope[string]>))
    .flatMap(([scope, scopeTexts]) =>
      Object.entries(scopeTexts).map(([key, text]) => [`kwui.${scope}.${key}`, text]),
    ),
);

/** What a key says by itself: "buyButtonCore" becomes "Buy button core". A title has the name of what it stands on. */
export function wordsOf(key: string): string {
  const parts = key.split('.');
  const name = /^(title|header)$/i.test(parts.at(-1) ?? '') ? parts.at(-2) : parts.at(-1);
  const words = (name ?? '')
    .replace(/([a-z\d])([A-Z])/g, '$1 $2')
    .replace(/[-_ ]+/g, ' ')
    .toLowerCase();
  return words.charAt(0).toUpperCase() + words.slice(1);
}

const withParameters = (text: string, parameters: readonly string[]): string =>
  text.replace(/%(\d)\$s|%s/g, (_match, place = 1) => parameters[place - 1] ?? '');

/** A key without a text of its own is turned into words, and followed by its parameters. */
export const textOf = (key: string, parameters: readonly string[] = []): string =>
  texts[key] === undefined ? [wordsOf(key), ...parameters].join(' ') : withParameters(texts[key], parameters);
