/** English texts by scope, and in it by key; `%s` or `%1$s` takes a parameter. Several files may add to a scope. */
type TextsByScope = Readonly<Record<string, Readonly<Record<string, string>>>>;

const files = import.meta.glob<Record<string, TextsByScope>>('./texts/*.ts', { eager: true });

/** Each text by the whole key that a page asks for. A missing one shows its key. */
export const texts: Readonly<Record<string, string>> = Object.fromEntries(
  Object.values(files)
    .flatMap((file) => Object.values(file).flatMap(Object.entries<TextsByScope[string]>))
    .flatMap(([scope, scopeTexts]) =>
      Object.entries(scopeTexts).map(([key, text]) => [`kwui.${scope}.${key}`, text]),
    ),
);
