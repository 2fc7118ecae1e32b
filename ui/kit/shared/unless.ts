import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';

const unless = (isOff: boolean | undefined, text: string | undefined) => (isOff ? undefined : text);

/** A legend, or the name of a sound, that a control does without while `isOff` is true. */
export const useUnless = (
  isOff: FacetOr<boolean | undefined>,
  text: FacetOr<string | undefined>,
): FacetOr<string | undefined> => useMapped(unless, [], [isOff, text]);
