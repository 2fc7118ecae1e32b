import { useEffect, useRef, useState } from 'react';
import { type FacetOr, type FacetSetter, useFacetEffect, useFacetWrap } from '#runtime/facets/hooks';
import { NO_VALUE } from '#runtime/facets/values';

/** Gathers what the parts of a control say, in the order in which they were first shown. */
interface NarrationParts {
  getId(): number;
  set(id: number, text: string | false): void;
}

export const noNarrationParts: NarrationParts = { getId: () => 0, set() {} };

/** Keeps each part's text at the part's place in the list. */
export function createNarrationParts(setTexts: FacetSetter<readonly string[]>): NarrationParts {
  let count = 0;
  return {
    getId: () => count++,
    set: (id, text) =>
      setTexts((current) => {
        const texts = current === NO_VALUE ? [] : [...current];
        texts[id] = text || '';
        return texts;
      }),
  };
}

/**
 * Gives one part's text and its changes. With a `minimumInterval`, a change that comes no more than so many
 * milliseconds after the last one is left out, for each is read aloud.
 */
export function useNarrationPart(
  parts: NarrationParts,
  text: FacetOr<string | false>,
  minimumInterval?: number,
): void {
  const [id] = useState(parts.getId);
  const lastStore = useRef(Number.NEGATIVE_INFINITY);
  useFacetEffect(
    (current) => {
      const now = performance.now();
      if (minimumInterval !== undefined && now - lastStore.current <= minimumInterval) return;
      lastStore.current = now;
      parts.set(id, current);
    },
    [parts, id, minimumInterval],
    [useFacetWrap(text)],
  );
  useEffect(() => () => parts.set(id, ''), [parts, id]);
}
