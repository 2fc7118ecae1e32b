import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { createGameFacet } from '../facets/gameFacet';
import { createFacet, type Facet, NO_VALUE } from '../facets/values';
import { engine } from './engineBinding';
import { afterLastPress } from './lastPress';

export type QueryParameter = number | string | boolean;
type QueryLookup = (name: string, parameters: readonly QueryParameter[]) => Facet<unknown>;
type QueryFacetDriver = (name: string, parameters: readonly QueryParameter[], id: number) => Facet<unknown>;

const withoutValue = createFacet<unknown>({ initialValue: NO_VALUE });
export const QueryContext = createContext<QueryLookup>(() => withoutValue);

/** Parameters keep the caller's order: the same two in another order are another query. */
export const queryKeyText = (name: string, parameters: readonly QueryParameter[]): string =>
  [name, ...parameters].join('-');

/** The engine computes the same number. Only the shifted operand is cut to 32 bits, so ids can be larger. */
export function queryId(keyText: string): number {
  let hash = 0;
  for (let i = 0; i < keyText.length; i += 1) hash = keyText.charCodeAt(i) + (hash << 5) - hash;
  return Math.abs(hash);
}

/** A facet that the engine feeds while somebody observes it. */
export const queryFacetDriver: QueryFacetDriver = (name, parameters, id) =>
  createGameFacet<unknown>(name, (update) => {
    const events = [`query:subscribed/${id}`, `query:updated/${id}`];
    const receive = afterLastPress(update);
    for (const event of events) engine.on(event, receive);
    engine.trigger(`query:subscribe/${name}`, id, ...parameters);
    return () => {
      for (const event of events) engine.off(event, receive);
      engine.trigger('query:unsubscribe', id);
    };
  });

/**
 * Gives equal queries one facet. It keeps that facet for its whole life: a second one under the same id would
 * lose the engine's feed as soon as the first is left.
 */
export function QueryCacheProvider({
  driver,
  children,
}: {
  driver: QueryFacetDriver;
  children?: ReactNode;
}): ReactNode {
  const lookup = useMemo((): QueryLookup => {
    const facets = new Map<number, Facet<unknown>>();
    return (name, parameters) => {
      const id = queryId(queryKeyText(name, parameters));
      let facet = facets.get(id);
      if (!facet) {
        facet = driver(name, parameters, id);
        facets.set(id, facet);
      }
      return facet;
    };
  }, [driver]);
  return <QueryContext value={lookup}>{children}</QueryContext>;
}

export function useQuery<T>(name: string, ...parameters: readonly QueryParameter[]): Facet<T> {
  const lookup = useContext(QueryContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: parameters count one by one, not their array
  return useMemo(() => lookup(name, parameters) as Facet<T>, [lookup, name, ...parameters]);
}
