import { createContext, useContext } from 'react';
import { createFacetContext } from '../facets/hooks';
import { createStaticFacet } from '../facets/values';

export interface HistoryEntry {
  pathname: string;
  search: string;
  hash: string;
  state: unknown;
}

export interface RouterHistory {
  length: number;
  action: string;
  /** Oldest first; the last entry is the current location. */
  list: readonly HistoryEntry[];
}

export interface RouterApi {
  push(path: string): void;
  replace(path: string): void;
  goBack(): void;
  go(delta: number): void;
}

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

/** Whether the enclosing route is the one shown. */
export const RouteActiveContext = createContext(outsideRoutes);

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
