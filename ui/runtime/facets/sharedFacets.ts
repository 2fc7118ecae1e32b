import { createContext, useContext } from 'react';
import { createGameFacet } from './gameFacet';
import { useFacetCallback } from './hooks';
import { type Inputs, type Mapping, mapFacetsCached } from './mapping';
import { type Facet, NO_VALUE, type Unsubscribe } from './values';

/** Feeds the named facet from the engine until the returned function is called. */
export type SharedFacetDriver = <T>(
  name: string,
  onChange: (value: T) => void,
  fallback?: T | null,
  onError?: (error: string) => void,
) => Unsubscribe;

/** Declared once at module level; gives the same facet for the same driver, for ever. */
export type SharedFacetDefinition<T> = (driver: SharedFacetDriver) => Facet<T>;

function oncePerDriver<T>(make: SharedFacetDefinition<T>): SharedFacetDefinition<T> {
  const made = new WeakMap<SharedFacetDriver, Facet<T>>();
  return (driver) => {
    let facet = made.get(driver);
    if (!facet) {
      facet = make(driver);
      made.set(driver, facet);
    }
    return facet;
  };
}

/** A facet whose record belongs to the game; asked for only while somebody observes it. */
export const sharedFacet = <T>(name: string): SharedFacetDefinition<T> =>
  oncePerDriver((driver) =>
    createGameFacet(name, (update) =>
      // the game sends null while it has no record
      driver<T | null>(name, (value) => update(value ?? NO_VALUE)),
    ),
  );

type Definitions = readonly SharedFacetDefinition<unknown>[];
type SelectorOver<D extends Definitions, M> = Mapping<{ [K in keyof D]: ReturnType<D[K]> }, M>;

export const sharedSelector = <M, const D extends Definitions>(
  selector: SelectorOver<D, M>,
  inputs: D,
): SharedFacetDefinition<M> =>
  oncePerDriver((driver) =>
    mapFacetsCached(
      inputs.map((definition) => definition(driver)),
      selector as Mapping<Inputs, M>,
    ),
  );

/** A selector for each parameter, the same one for the same parameter. */
export function sharedDynamicSelector<P, M, const D extends Definitions>(
  factory: (parameter: P) => readonly [SelectorOver<D, M>, D],
): (parameter: P) => SharedFacetDefinition<M> {
  const selectors = new Map<P, SharedFacetDefinition<M>>();
  return (parameter) => {
    let selector = selectors.get(parameter);
    if (!selector) {
      selector = sharedSelector(...factory(parameter));
      selectors.set(parameter, selector);
    }
    return selector;
  };
}

const withoutEngine: SharedFacetDriver = () => () => {};

export const sharedFacetDriverContext = createContext<SharedFacetDriver>(withoutEngine);
export const SharedFacetDriverProvider = sharedFacetDriverContext.Provider;

export const useSharedFacet = <T>(definition: SharedFacetDefinition<T>): Facet<T> =>
  definition(useContext(sharedFacetDriverContext));

/** Commands the game by writing a field of the facet's record; the new value comes back from the game. */
export function useSharedFacetPropSetter<T extends object, K extends keyof T>(
  definition: SharedFacetDefinition<T>,
  key: K,
): (value: T[K]) => unknown {
  return useFacetCallback(
    (record: T) => (value: T[K]) => {
      record[key] = value;
    },
    [key],
    [useSharedFacet(definition)],
  );
}
