import { useRef } from 'react';
import { type FacetOr, useFacetEffect, useFacetWrap } from '#runtime/facets/hooks';
import { useNarrateById, useNarrationNode } from '#runtime/services/narration/narration';

interface NarrateTextProps {
  text: FacetOr<string>;
  /** Whether later readings may cut this one off. */
  interruptible?: boolean;
}

/** Reads a text aloud when it is shown and whenever it changes. */
export function NarrateText({ text, interruptible = true }: NarrateTextProps) {
  const current = useRef('');
  // asked for late: a node with a text that changes would be read twice
  const id = useNarrationNode(() => current.current);
  const { narrateById, preventNarrateById } = useNarrateById();
  useFacetEffect(
    (value) => {
      current.current = value;
      narrateById(id, interruptible);
      return preventNarrateById;
    },
    [id, interruptible, narrateById, preventNarrateById],
    [useFacetWrap(text)],
  );
  return null;
}
