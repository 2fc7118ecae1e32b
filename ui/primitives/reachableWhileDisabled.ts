import { type FacetOr, useFacetMap, useFacetWrap } from '../runtime/facets/hooks';
import type { Facet } from '../runtime/facets/values';
import { useIsNarrationEnabled } from '../runtime/services/narration/narration';

/** True while a disabled control must still take focus, so that a player who can't see it hears of it. */
export function useReachableWhileDisabled(disabled: FacetOr<boolean | undefined>): Facet<boolean> {
  const isNarrationEnabled = useIsNarrationEnabled();
  return useFacetMap(
    (isDisabled) => isNarrationEnabled && isDisabled === true,
    [isNarrationEnabled],
    [useFacetWrap(disabled)],
  );
}
