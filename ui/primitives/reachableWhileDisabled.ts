import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';

/** True while a disabled control must still take focus, so that a player who can't see it hears of it. */
export function useReachableWhileDisabled(disabled: FacetOr<boolean | undefined>): FacetOr<boolean> {
  const isNarrationEnabled = useIsNarrationEnabled();
  return useMapped(
    (isDisabled) => isNarrationEnabled && isDisabled === true,
    [isNarrationEnabled],
    [disabled],
  );
}
