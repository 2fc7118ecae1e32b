import { useContext } from 'react';
import { useFacetMap, useFacetUnwrap } from '../facets/hooks';
import { type Facet, NO_VALUE } from '../facets/values';
import {
  type RouteParams,
  RouteParamsContext,
  RouterHistoryContext,
  useIsRouteActive,
} from './routeContexts';

// Not one of these facets caches: while its screen is hidden, reading it must give no value.
const useWhileShown = <T>(facet: Facet<T>): Facet<T> =>
  useFacetMap((value, isActive) => (isActive ? value : NO_VALUE), [], [facet, useIsRouteActive()]);

const noParams: RouteParams = {};

/** The parameters in the path of the enclosing route, as written there; no value while it is hidden. */
export const useRouteParams = (): Facet<RouteParams> => useWhileShown(useContext(RouteParamsContext));

/** The same as a plain record, empty while the route is hidden. */
export function useRouteParamsValue(): RouteParams {
  const params = useFacetUnwrap(useContext(RouteParamsContext));
  const isActive = useFacetUnwrap(useIsRouteActive());
  return isActive === true && params !== NO_VALUE ? params : noParams;
}

export const useCurrentPathname = (): Facet<string> =>
  useWhileShown(
    useFacetMap(({ list }) => list.at(-1)?.pathname ?? NO_VALUE, [], [useContext(RouterHistoryContext)]),
  );

export function useSearchParams(): Facet<URLSearchParams> {
  const search = useFacetMap(({ list }) => list.at(-1)?.search ?? '', [], [useContext(RouterHistoryContext)]);
  return useFacetMap(
    (text, isActive) => (isActive ? new URLSearchParams(text) : NO_VALUE),
    [],
    [search, useIsRouteActive()],
  );
}
