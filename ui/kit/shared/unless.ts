import type { FacetOr } from '../../runtime/facets/hooks';
import { useMappedSettings } from '../../runtime/facets/mappedSettings';

type OptionalText = string | undefined;

const unless = ({ isOff, text }: { isOff: boolean | undefined; text: OptionalText }) =>
  isOff ? undefined : text;

/** A legend, or the name of a sound, that a control does without while `isOff` is true. */
export const useUnless = (
  isOff: FacetOr<boolean | undefined>,
  text: FacetOr<OptionalText>,
): FacetOr<OptionalText> => useMappedSettings({ isOff, text }, unless);
