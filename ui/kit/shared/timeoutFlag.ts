import { useFacetEffect, useFacetState } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';

const always = createStaticFacet(true as boolean);

/**
 * Turns true once the watched facet has been false for so many milliseconds, and stays so. It begins anew each time that
 * `isCounting` turns true.
 */
export function useTimeoutFlag(
  watched: Facet<boolean>,
  milliseconds: number,
  isCounting = always,
): Facet<boolean> {
  const [hasTimedOut, setHasTimedOut] = useFacetState(false);
  useFacetEffect(
    (isDone, counts) => {
      if (!counts) setHasTimedOut(false);
      if (isDone || !counts) return undefined;
      const timer = setTimeout(() => setHasTimedOut(true), milliseconds);
      return () => clearTimeout(timer);
    },
    [milliseconds, setHasTimedOut],
    [watched, isCounting],
  );
  return hasTimedOut;
}
