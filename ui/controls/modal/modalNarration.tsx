/*
 * Collects the texts that the parts inside a dialog register and joins them into one narration for
 * the whole. Parts reach the collector through a context, and the collector writes its list into a
 * facet. The title, the body and the complete reading are all mapped from that one list and handed
 * down through contexts or to the narration group.
 */
import { createContext, type ReactNode, useContext, useState } from 'react';
import { createNarrationParts, noNarrationParts, useNarrationPart } from '#primitives/narrationParts';
import { createFacetContext, type FacetOr, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';

export const ModalNarrationContext = createContext(noNarrationParts);
export const ModalTitleNarrationContext = createFacetContext('');
export const ModalBodyNarrationContext = createFacetContext('');

/** Has a text read with the dialog around it, and its changes once in `minimumInterval` ms at most. */
export const useModalNarrationPart = (text: FacetOr<string | false>, minimumInterval = 0): void =>
  useNarrationPart(useContext(ModalNarrationContext), text, minimumInterval);

/**
 * Empty texts go before the rest is split into first and others, so ['', 'A', 'B'] is read with A
 * in the opening place.
 */
const withText = (texts: readonly string[]) => texts.filter((text) => text !== '');

interface ModalNarrationProps {
  /** Spoken after the word for a dialog. */
  typeHint?: string;
  children: ReactNode;
}

/** Reads a dialog aloud from the texts that its parts give. */
export function ModalNarration({ typeHint, children }: ModalNarrationProps) {
  const { t } = useTranslation('Modal');
  const [texts, setTexts] = useFacetState<readonly string[]>([]);
  // Made once in the state initialiser, so the context value keeps its identity when the dialog
  // renders again.
  const [parts] = useState(() => createNarrationParts(setTexts));
  const title = useFacetMap(([first = '']) => first, [], [texts]);
  const body = useFacetMap((current) => joinNarration(withText(current).slice(1)), [], [texts]);
  const whole = useFacetMap(
    (current) => {
      // The word for a dialog goes between the first text and the others: 'Quit?' and 'Progress is
      // lost' with the hint 'warning' give 'Quit?', the word, 'warning', 'Progress is lost'.
      const [first, ...others] = withText(current);
      return joinNarration([first, t('.narrationModalComponentType'), typeHint, ...others]);
    },
    [t, typeHint],
    [texts],
  );
  return (
    <ModalNarrationContext value={parts}>
      <ModalTitleNarrationContext value={title}>
        <ModalBodyNarrationContext value={body}>
          <NarrationGroup text={whole}>{children}</NarrationGroup>
        </ModalBodyNarrationContext>
      </ModalTitleNarrationContext>
    </ModalNarrationContext>
  );
}
