/*
 * Brings token collections into force for a part of the tree and their style rules into the page.
 * The collection provider works out the tokens while rendering and registers the rules afterwards,
 * in an effect, through the registry context. Two module-level maps, one of style elements and one
 * of built tokens, are keyed by collection id, and in both the first entry for an id wins. The
 * document must exist when the module loads, because its head is searched at once.
 */
import { createContext, type PropsWithChildren, type ReactNode, useContext, useEffect, useMemo } from 'react';
import { SemanticTokensContext } from './tokenAccess';
import { buildTokenClassNames, type SemanticTokens } from './tokenClassNames';
import { collectionStyleId, collectionStyleText, styleIdPrefix } from './tokenStyleRules';
import type { SemanticTokenCollection } from './vocabulary';

/**
 * Style elements already in the head count as registered, so registerCollection leaves them as
 * they are. The key is the element id without its prefix.
 */
const styleElements = new Map(
  [...document.head.querySelectorAll<HTMLStyleElement>(`style[id^="${styleIdPrefix}"]`)].map((element) => [
    element.id.slice(styleIdPrefix.length),
    element,
  ]),
);

/** Puts the collection's rules into the document; the first collection of an id stays for good. */
export function registerCollection(collection: SemanticTokenCollection): void {
  if (styleElements.has(collection.id)) return;
  const element = document.createElement('style');
  element.id = collectionStyleId(collection.id);
  element.textContent = collectionStyleText(collection);
  // Compared by id rather than by selector, so special characters in an id need no escaping.
  for (const stale of document.head.querySelectorAll('style')) {
    if (stale.id === element.id) stale.remove();
  }
  document.head.append(element);
  styleElements.set(collection.id, element);
}

interface SemanticTokenRegistry {
  readonly registerCollection: (collection: SemanticTokenCollection) => void;
}

/**
 * Without a registry provider, collections still supply class names but add no rules.
 */
export const SemanticTokenRegistryContext = createContext<SemanticTokenRegistry>({
  registerCollection: () => {},
});

const pageRegistry: SemanticTokenRegistry = { registerCollection };

export function SemanticTokenRegistryProvider({ children }: PropsWithChildren) {
  return <SemanticTokenRegistryContext value={pageRegistry}>{children}</SemanticTokenRegistryContext>;
}

const tokenCache = new Map<string, SemanticTokens>();

function getTokens(collection: SemanticTokenCollection, parent: SemanticTokens): SemanticTokens {
  const tokens = tokenCache.get(collection.id) ?? buildTokenClassNames(collection, parent);
  tokenCache.set(collection.id, tokens);
  return tokens;
}

interface CollectionProviderProps {
  collection?: SemanticTokenCollection;
  children?: ReactNode;
}

/** Without a collection the enclosing one stays in force. */
export function SemanticTokenCollectionProvider({ collection, children }: CollectionProviderProps) {
  const enclosing = useContext(SemanticTokensContext);
  const registry = useContext(SemanticTokenRegistryContext);
  const inForce = useMemo(
    () =>
      collection === undefined
        ? enclosing
        : { id: collection.id, tokens: getTokens(collection, enclosing.tokens) },
    [collection, enclosing],
  );
  useEffect(() => {
    if (collection !== undefined) registry.registerCollection(collection);
  }, [collection, registry]);
  return <SemanticTokensContext value={inForce}>{children}</SemanticTokensContext>;
}
