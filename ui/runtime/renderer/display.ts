import type { FacetOr } from '../facets/hooks';
import { useMapped } from '../facets/mapped';

const showIf = (isShown: boolean) => (isShown ? '' : 'none');
const showUnless = (isHidden: boolean) => (isHidden ? 'none' : '');

/** The `display` style of an element that stays mounted while it isn't shown. */
export const useDisplayIf = (isShown: FacetOr<boolean>): FacetOr<string> => useMapped(showIf, [], [isShown]);

/** The `display` style of an element that stays mounted while it is hidden. */
export const useDisplayUnless = (isHidden: FacetOr<boolean>): FacetOr<string> =>
  useMapped(showUnless, [], [isHidden]);
