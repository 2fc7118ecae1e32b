/*
 * Passes down whether a subtree is the route shown, and takes away its means to navigate while it
 * is not. RouteStateProvider turns its props into facets, gives them out by context and hands the
 * negated one to DisabledRouterApiProvider. That one wraps the enclosing router and navigate, so
 * nested providers add up: a call gets through only if each level lets it.
 */
import { type PropsWithChildren, useContext, useMemo } from 'react';
import type { RouterApi } from '#runtime/catalogue/runtimeServices';
import { type FacetOr, useFacetCallback, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import {
  NavigateContext,
  RouteActiveContext,
  RouteInBackgroundContext,
  RouterApiContext,
  useNavigate,
  useRouterApi,
} from '#runtime/services/routing';

interface RouteStateProviderProps {
  /** Whether the subtree is the route shown. */
  value: FacetOr<boolean>;
  /**
   * Left out or null, the enclosing value holds; false is a value of its own and does not fall
   * back.
   */
  isInBackground?: FacetOr<boolean> | null;
}

/** What is inside can navigate only while it is the route shown. */
export function RouteStateProvider({
  value,
  isInBackground,
  children,
}: PropsWithChildren<RouteStateProviderProps>) {
  const isShown = useFacetWrap(value);
  const enclosingInBackground = useContext(RouteInBackgroundContext);
  return (
    <DisabledRouterApiProvider disabled={useFacetMap((shown) => !shown, [], [isShown])}>
      <RouteActiveContext value={isShown}>
        <RouteInBackgroundContext value={useFacetWrap(isInBackground ?? enclosingInBackground)}>
          {children}
        </RouteInBackgroundContext>
      </RouteActiveContext>
    </DisabledRouterApiProvider>
  );
}

export function DisabledRouterApiProvider({
  disabled,
  children,
}: PropsWithChildren<{ disabled: Facet<boolean> }>) {
  const router = useRouterApi();
  const enclosingNavigate = useNavigate();
  // Drops an action silently while disabled; the caller gets no sign of it, as the methods below
  // return undefined either way.
  const runIfEnabled = useFacetCallback(
    (isDisabled) => (action: () => void) => {
      if (!isDisabled) action();
    },
    [],
    [disabled],
  );
  const api = useMemo<RouterApi>(
    () => ({
      push: (path) => void runIfEnabled(() => router.push(path)),
      replace: (path) => void runIfEnabled(() => router.replace(path)),
      goBack: () => void runIfEnabled(() => router.goBack()),
      go: (delta) => void runIfEnabled(() => router.go(delta)),
    }),
    [router, runIfEnabled],
  );
  // Asked once for the whole run: `steps` gets the router that the enclosing navigate hands over,
  // not `api`, so a first step that hides this route does not stop the later ones.
  const navigate = useMemo(
    () => (steps: (router: RouterApi) => void) => void runIfEnabled(() => enclosingNavigate(steps)),
    [enclosingNavigate, runIfEnabled],
  );
  return (
    <RouterApiContext value={api}>
      <NavigateContext value={navigate}>{children}</NavigateContext>
    </RouterApiContext>
  );
}
