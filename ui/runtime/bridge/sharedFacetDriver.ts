import { reportFacetError } from '../facets/gameFacet';
import type { SharedFacetDriver } from '../facets/sharedFacets';
import type { Listener } from '../facets/values';
import { engine } from './engineBinding';
import { afterLastPress } from './lastPress';

const NOT_FOUND = 'activate-facet-not-found';

/** Those who use a facet of the game: the first asks the engine for it, the last releases it. */
interface SharedFeed {
  readonly users: Set<Listener<unknown>>;
  readonly updated: Listener<unknown>;
}

const sharedFeeds = new Map<string, SharedFeed>();
/** The last value of each facet in use, so that a later user need not wait for the next one. */
const sharedFacetValueCache = new Map<string, unknown>();
/** What stands in for facets that the engine does not know, for the page's life. */
const sharedFacetFallbackCache = new Map<string, unknown>();

function feedOf(name: string): SharedFeed {
  let feed = sharedFeeds.get(name);
  if (!feed) {
    const users = new Set<Listener<unknown>>();
    const updated = afterLastPress((value: unknown) => {
      sharedFacetValueCache.set(name, value);
      // one user may make the game answer before the next one is told
      for (const tell of users) tell(sharedFacetValueCache.get(name));
    });
    feed = { users, updated };
    sharedFeeds.set(name, feed);
  }
  return feed;
}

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

  const failed = (error: string) => {
    if (error === NOT_FOUND && fallback !== undefined && fallback !== null) {
      sharedFacetFallbackCache.set(name, fallback);
      onChange(fallback);
    } else if (onError) onError(error);
    else reportFacetError(name, error);
  };

  const { users, updated } = feedOf(name);
  const tell = (value: unknown) => onChange(value as T);
  const isFirst = users.size === 0;
  const cached = sharedFacetValueCache.get(name);
  // Everything is in place before the request: the engine may answer while it is being asked.
  users.add(tell);
  engine.on(`facet:error:${name}`, failed);
  if (isFirst) {
    engine.on(`facet:updated:${name}`, updated);
    engine.trigger('facet:request', name, name, {});
  } else if (cached !== null && cached !== undefined) tell(cached);

  return () => {
    engine.off(`facet:error:${name}`, failed);
    if (!users.delete(tell) || users.size > 0) return;
    engine.off(`facet:updated:${name}`, updated);
    sharedFacetValueCache.delete(name);
    engine.trigger('facet:discard', name);
  };
};
