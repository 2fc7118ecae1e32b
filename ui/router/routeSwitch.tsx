/*
 * Picks by the current path which child of a switch is shown, and carries out redirects. The path
 * of the last history entry runs through the compiled patterns of the children and gives one
 * shared result, a match with the place of its child. Each child that has patterns derives its own
 * match facet from that result, so a navigation reaches the screens through facets. A change of
 * place also renders the switch again, which mounts a screen reached for the first time. Redirect
 * hears of its match in the same way and then replaces the location.
 */
import {
  Children,
  cloneElement,
  isValidElement,
  memo,
  type ReactElement,
  type ReactNode,
  useContext,
  useMemo,
  useRef,
} from 'react';
import { Mount } from '#runtime/facets/components';
import { useFacetEffect, useFacetMap, useFacetMemo, useFacetUnwrap } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet, NO_VALUE } from '#runtime/facets/values';
import { type RouteMatch, RouterHistoryContext, useRouterApi } from '#runtime/services/routing';
import { compileRoutePattern, fillRoutePattern } from './routePatterns';

export type RouteSwitchResult = false | { match: RouteMatch; index: number };

/** What the switch gives to each of its routes and redirects. */
export interface SwitchedProps {
  match?: Facet<RouteMatch | false>;
  action?: Facet<string>;
}

interface SwitchChildProps extends SwitchedProps {
  route?: string;
  component?: unknown;
  alwaysMounted?: boolean;
  from?: string;
}

type SwitchChild = ReactElement<SwitchChildProps>;

const isElement = (child: ReactNode): child is SwitchChild => isValidElement(child);

/**
 * A `route` counts only beside a `component`, while `from` counts by itself. A plain element gives
 * an empty list, which marks it as an ordinary child.
 */
function patternsOf(child: ReactNode): string[] {
  if (!isElement(child)) return [];
  const { route, component, from } = child.props;
  return [component && route, from].filter((pattern): pattern is string => !!pattern);
}

interface RouteSwitchProps {
  children?: ReactNode;
  onNotFound?: () => void;
}

/** The places of all routes that have been shown so far. */
function useReachedPlaces(result: Facet<RouteSwitchResult>): ReadonlySet<unknown> {
  // Unwraps the place, not the whole result, so that other parameters for the same child, as from
  // '/world/1' to '/world/2', need no new render.
  const place = useFacetUnwrap(useFacetMap((value) => value !== false && value.index, [], [result]));
  const reached = useRef(new Set<unknown>());
  // Places are only ever added, so a reached screen stays needed. `false` for no match may get in
  // too, which does not matter, as only indexes are looked up.
  reached.current.add(place);
  return reached.current;
}

/**
 * Tells the first child whose pattern matches the current path. The others stay, without a match; a screen is only
 * a pattern until it is first reached, for a page has many.
 */
export function RouteSwitch({ children, onNotFound }: RouteSwitchProps) {
  const history = useContext(RouterHistoryContext);
  const pathname = useFacetMap(({ list }) => list.at(-1)?.pathname ?? NO_VALUE, [], [history]);
  const action = useFacetMap((value) => value.action, [], [history]);

  // toArray leaves out null and booleans and gives elements keys; the indexes used below count
  // what remains.
  const childList = useMemo(() => Children.toArray(children), [children]);
  // as text, so that other children with the same routes leave every facet below as it is
  const routeTable = useMemo(() => JSON.stringify(childList.map(patternsOf)), [childList]);
  // The text `[["/a"],[]]` gives one matcher for the first child and none for the second, in the
  // same places as in childList.
  const matchers = useMemo(
    () => (JSON.parse(routeTable) as string[][]).map((patterns) => patterns.map(compileRoutePattern)),
    [routeTable],
  );
  const result = useFacetMemo(
    (path): RouteSwitchResult => {
      // Order decides: '/profile/overview' goes to '/:any/:tab' if that child stands before
      // '/profile/:tab'.
      for (const [index, ofChild] of matchers.entries()) {
        for (const matcher of ofChild) {
          const match = matcher(path);
          if (match) return { match, index };
        }
      }
      return false;
    },
    [matchers],
    [pathname],
  );
  const isMatched = useFacetMap((value) => value !== false, [], [result]);

  // Works from the boolean, so a move from one unknown path to another is not reported again.
  useFacetEffect(
    (value) => {
      if (!value) onNotFound?.();
    },
    [onNotFound],
    [isMatched],
  );

  const reachedPlaces = useReachedPlaces(result);
  return childList.map((child, index) => {
    if (!isElement(child)) return null;
    // A child without patterns is shown as long as some route or redirect matches.
    if (matchers[index]?.length === 0)
      return (
        <Mount key={child.key} when={isMatched}>
          {child}
        </Mount>
      );
    const { component, alwaysMounted } = child.props;
    // A child with a pattern but no component, such as Redirect, must be there from the start,
    // since it acts by its own effect.
    const isNeeded = !component || alwaysMounted || reachedPlaces.has(index);
    return (
      isNeeded && (
        <RouteSwitchEntry key={child.key} index={index} result={result} action={action}>
          {child}
        </RouteSwitchEntry>
      )
    );
  });
}

interface RouteSwitchEntryProps {
  children: SwitchChild;
  index: number;
  result: Facet<RouteSwitchResult>;
  action: Facet<string>;
}

/** Rendered again only for another child, not for each navigation. */
const RouteSwitchEntry = memo(function RouteSwitchEntry({
  children,
  index,
  result,
  action,
}: RouteSwitchEntryProps) {
  const match = useFacetMap(
    (value) => (value !== false && value.index === index ? value.match : false),
    [index],
    [result],
  );
  return cloneElement(children, { match, action });
});

interface RedirectProps extends SwitchedProps {
  from: string;
  /** May name parameters of `from`. */
  to: string;
  keepQuery?: boolean;
}

/**
 * Keeps a Redirect idle when no switch hands it a match.
 */
const noMatch: Facet<RouteMatch | false> = createStaticFacet(false);

export function Redirect({ to, keepQuery = false, match = noMatch }: RedirectProps) {
  const history = useContext(RouterHistoryContext);
  const { replace } = useRouterApi();
  useFacetEffect(
    (value) => {
      if (!value) return;
      const current = history.get();
      // With keepQuery, '?zuid=5' is cut to 'zuid=5' and joined again, so '/profile' can become
      // '/profile/overview?zuid=5'. An empty query adds no question mark.
      const search = (keepQuery && current !== NO_VALUE && current.list.at(-1)?.search) || '';
      const query = search.replace(/^\?/, '');
      replace(fillRoutePattern(to, value.params) + (query && `?${query}`));
    },
    [to, keepQuery, history, replace],
    [match],
  );
  return null;
}
