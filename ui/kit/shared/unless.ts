import type { FacetOr } from '#runtime/facets/hooks';
import { useMappedSettings } from '#runtime/facets/mappedSettings';

interface Settings {
  isOff: boolean | undefined;
  text: string | undefined;
}

const unless = ({ isOff, text }: Settings) => (isOff ? undefined : text);

/** A legend, or the name of a sound, that a control does without while `isOff` is true. */
export const useUnless = (
  isOff: FacetOr<boolean | undefined>,
  text: FacetOr<string | undefined>,
): FacetOr<string | undefined> => useMappedSettings({ isOff, text }, unless);
