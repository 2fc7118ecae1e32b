import { controlTexts } from './texts/controls';
import { dialogTexts } from './texts/dialogs';
import { ingameTexts } from './texts/ingame';
import { kitTexts } from './texts/kit';

/** English texts by scope, and in it by key; `%s` or `%1$s` takes a parameter. Several files may add to a scope. */
type TextsByScope = Readonly<Record<string, Readonly<Record<string, string>>>>;

const files: readonly TextsByScope[] = [controlTexts, dialogTexts, ingameTexts, kitTexts];

/** Each text by the whole key that a page asks for. A missing one shows its key. */
export const texts: Readonly<Record<string, string>> = Object.fromEntries(
  files.flatMap((scopes) =>
    Object.entries(scopes).flatMap(([scope, scopeTexts]) =>
      Object.entries(scopeTexts).map(([key, text]) => [`kwui.${scope}.${key}`, text]),
    ),
  ),
);
