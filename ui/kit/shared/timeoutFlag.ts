import { useFacetEffect, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

/** Turns true for good once the watched facet has been false for so many milliseconds. */
export function useTimeoutFlag(watched: Facet<boolean>, milliseconds: number): Facet<boolean> {
  const [hasTimedOut, setHasTimedOut] = useFacetState(false);
  useFacetEffect(
    (isDone) => {
      if (isDone) return undefined;
      const timer = setTimeout(() => setHasTimedOut(true), milliseconds);
      return () => clearTimeout(timer);
    },
    [milliseconds, setHasTimedOut],
    [watched],
  );
  return hasTimedOut;
}
