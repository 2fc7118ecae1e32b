import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import { createNarrationParts, noNarrationParts, useNarrationPart } from '#primitives/narrationParts';
import type { FacetOr, FacetSetter } from '#runtime/facets/hooks';

export const CardNarrationContext = createContext(noNarrationParts);

interface CardNarrationProviderProps extends PropsWithChildren {
  /** Sets the list of what the parts of the card say. */
  setNarrationTextState: FacetSetter<readonly string[]>;
}

export function CardNarrationProvider({ setNarrationTextState, children }: CardNarrationProviderProps) {
  const [parts] = useState(() => createNarrationParts(setNarrationTextState));
  return <CardNarrationContext value={parts}>{children}</CardNarrationContext>;
}

/** Has the card around say a text, in the place of the part that calls this. */
export const useCardNarration = (text: FacetOr<string | false>): void =>
  useNarrationPart(useContext(CardNarrationContext), text);
