import { type FacetOr, useFacetEffect, useFacetWrap } from '#runtime/facets/hooks';
import { useNarrateText } from '#runtime/services/narration/narration';

const INTERVAL_MS = 10_000;

/** Reads the text again and again, so that players who can't see know that they still have to wait. */
export function useRepeatedNarration(text: FacetOr<string>): void {
  const { narrateText } = useNarrateText();
  useFacetEffect(
    (current) => {
      const timer = setInterval(narrateText, INTERVAL_MS, current);
      return () => clearInterval(timer);
    },
    [narrateText],
    [useFacetWrap(text)],
  );
}
