import { createContext, useContext } from 'react';
import type { RouterApi, RouterHistory } from '../catalogue/runtimeServices';
import { createFacetContext, useFacetMap, useFacetUnwrap } from '../facets/hooks';
import { createStaticFacet, type Facet, NO_VALUE } from '../facets/values';

export type RouteParams = Readonly<Record<string, string>>;

export interface RouteMatch {
  params: RouteParams;
}

export const RouterHistoryContext = createFacetContext<RouterHistory>({
  length: 1,
  action: 'PUSH',
  list: [{ pathname: '', search: '', hash: '', state: '' }],
});

export const RouterApiContext = createContext<RouterApi>({
  push() {},
  replace() {},
  goBack() {},
  go() {},
});

/** Runs the steps if the enclosing route is the one shown, also when the first of them leaves it. */
export type Navigate = (steps: (router: RouterApi) => void) => void;

export const NavigateContext = createContext<Navigate>(() => {});

const outsideRoutes = createStaticFacet(false as boolean);
const always = createStaticFacet(true as boolean);

/** Gives the number of the page's last step to another location, until the game answers. */
export const DepartureContext = createContext((): number | undefined => undefined);

/** Whether the enclosing route is the one shown. */
export const RouteActiveContext = createContext(outsideRoutes);

/** Whether the location is the enclosing route's. A screen that begins to slide out still counts as active. */
export const RouteMatchedContext = createFacetContext(true as boolean);

/** Whether the enclosing route lies in the history below the one shown. */
export const RouteInBackgroundContext = createFacetContext(false as boolean);

export const RouteParamsContext = createFacetContext<RouteParams>({});

export const useRouterApi = (): RouterApi => useContext(RouterApiContext);

/**
 * For several navigation steps in one handler: the calls of `useRouterApi` do nothing as soon as the first
 * step has left the route.
 */
export const useNavigate = (): Navigate => useContext(NavigateContext);

export const useIsRouteActive = () => useContext(RouteActiveContext);

/** False while the enclosing route is hidden; what stands outside of routes is always on screen. */
export function useIsOnScreen() {
  const isRouteActive = useIsRouteActive();
  return isRouteActive === outsideRoutes ? always : isRouteActive;
}

/**
 * The facet without a value while the enclosing route is hidden: an effect on it rests, and on the way back learns
 * only of what has changed. None of these facets caches, or reading one would still give the last value.
 */
export const useWhileShown = <T>(facet: Facet<T>): Facet<T> =>
  useFacetMap(
    (value, isActive, isMatched) => (isActive && isMatched ? value : NO_VALUE),
    [],
    [facet, useIsRouteActive(), useContext(RouteMatchedContext)],
  );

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
  return useFacetMap((text) => new URLSearchParams(text), [], [useWhileShown(search)]);
}
