import { reportFacetError } from '../facets/gameFacet';
import type { SharedFacetDriver } from '../facets/sharedFacets';
import { engine } from './engineBinding';

const NOT_FOUND = 'activate-facet-not-found';

/** Users of each facet name: the first asks the engine for it, the last releases it. */
const sharedFacetRefCounts = new Map<string, number>();
/** The last value of each facet in use, so that a later user need not wait for the next one. */
const sharedFacetValueCache = new Map<string, unknown>();
/** What stands in for facets that the engine does not know, for the page's life. */
const sharedFacetFallbackCache = new Map<string, unknown>();

export const sharedFacetDriver: SharedFacetDriver = <T>(
  name: string,
  onChange: (value: T) => void,
  fallback?: T | null,
  onError?: (error: string) => void,
) => {
  if (sharedFacetFallbackCache.has(name)) {
    onChange(sharedFacetFallbackCache.get(name) as T);
    return () => {};
  }

  const updated = (value: T) => {
    sharedFacetValueCache.set(name, value);
    onChange(value);
  };
  const failed = (error: string) => {
    if (error === NOT_FOUND && fallback !== undefined && fallback !== null) {
      sharedFacetFallbackCache.set(name, fallback);
      onChange(fallback);
    } else if (onError) onError(error);
    else reportFacetError(name, error);
  };

  const users = sharedFacetRefCounts.get(name) ?? 0;
  const cached = sharedFacetValueCache.get(name) as T | null | undefined;
  // Everything is in place before the request: the engine may answer while it is being asked.
  sharedFacetRefCounts.set(name, users + 1);
  engine.on(`facet:updated:${name}`, updated);
  engine.on(`facet:error:${name}`, failed);
  if (users === 0) engine.trigger('facet:request', name, name, {});
  else if (cached !== null && cached !== undefined) onChange(cached);

  return () => {
    const left = (sharedFacetRefCounts.get(name) ?? 0) - 1;
    engine.off(`facet:updated:${name}`, updated);
    engine.off(`facet:error:${name}`, failed);
    sharedFacetRefCounts.set(name, Math.max(left, 0));
    if (left !== 0) return;
    sharedFacetValueCache.delete(name);
    engine.trigger('facet:discard', name);
  };
};
