import type { FacetOr } from '../facets/hooks';
import { useMappedSettings } from '../facets/mappedSettings';

const showIf = ({ isShown }: { isShown: boolean }) => (isShown ? '' : 'none');
const showUnless = ({ isHidden }: { isHidden: boolean }) => (isHidden ? 'none' : '');

/** The `display` style of an element that stays mounted while it isn't shown. */
export const useDisplayIf = (isShown: FacetOr<boolean>): FacetOr<string> =>
  useMappedSettings({ isShown }, showIf);

/** The `display` style of an element that stays mounted while it is hidden. */
export const useDisplayUnless = (isHidden: FacetOr<boolean>): FacetOr<string> =>
  useMappedSettings({ isHidden }, showUnless);
