import {
  Children,
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  useContext,
  useMemo,
} from 'react';
import { Mount } from '../runtime/facets/components';
import { useFacetEffect, useFacetMap, useFacetMemo } from '../runtime/facets/hooks';
import { createStaticFacet, type Facet, NO_VALUE } from '../runtime/facets/values';
import { type RouteMatch, RouterHistoryContext, useRouterApi } from '../runtime/services/routing';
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
  from?: string;
}

type SwitchChild = ReactElement<SwitchChildProps>;

const isElement = (child: ReactNode): child is SwitchChild => isValidElement(child);

function patternsOf(child: ReactNode): string[] {
  if (!isElement(child)) return [];
  const { route, component, from } = child.props;
  return [component && route, from].filter((pattern): pattern is string => !!pattern);
}

interface RouteSwitchProps {
  children?: ReactNode;
  onNotFound?: () => void;
}

/** Tells the first child whose pattern matches the current path; the others stay, without a match. */
export function RouteSwitch({ children, onNotFound }: RouteSwitchProps) {
  const history = useContext(RouterHistoryContext);
  const pathname = useFacetMap(({ list }) => list.at(-1)?.pathname ?? NO_VALUE, [], [history]);
  const action = useFacetMap((value) => value.action, [], [history]);

  const childList = Children.toArray(children);
  // as text, so that rendering anew with the same routes leaves every facet below as it is
  const routeTable = JSON.stringify(childList.map(patternsOf));
  const matchers = useMemo(
    () => (JSON.parse(routeTable) as string[][]).map((patterns) => patterns.map(compileRoutePattern)),
    [routeTable],
  );
  const result = useFacetMemo(
    (path): RouteSwitchResult => {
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

  useFacetEffect(
    (value) => {
      if (!value) onNotFound?.();
    },
    [onNotFound],
    [isMatched],
  );

  return childList.map((child, index) => {
    if (!isElement(child)) return null;
    return patternsOf(child).length > 0 ? (
      <RouteSwitchEntry key={child.key} index={index} result={result} action={action}>
        {child}
      </RouteSwitchEntry>
    ) : (
      <Mount key={child.key} when={isMatched}>
        {child}
      </Mount>
    );
  });
}

interface RouteSwitchEntryProps {
  children: SwitchChild;
  index: number;
  result: Facet<RouteSwitchResult>;
  action: Facet<string>;
}

function RouteSwitchEntry({ children, index, result, action }: RouteSwitchEntryProps) {
  const match = useFacetMap(
    (value) => (value !== false && value.index === index ? value.match : false),
    [index],
    [result],
  );
  return cloneElement(children, { match, action });
}

interface RedirectProps extends SwitchedProps {
  from: string;
  /** May name parameters of `from`. */
  to: string;
  keepQuery?: boolean;
}

const noMatch: Facet<RouteMatch | false> = createStaticFacet(false);

export function Redirect({ to, keepQuery = false, match = noMatch }: RedirectProps) {
  const history = useContext(RouterHistoryContext);
  const { replace } = useRouterApi();
  useFacetEffect(
    (value) => {
      if (!value) return;
      const current = history.get();
      const search = (keepQuery && current !== NO_VALUE && current.list.at(-1)?.search) || '';
      const query = search.replace(/^\?/, '');
      replace(fillRoutePattern(to, value.params) + (query && `?${query}`));
    },
    [to, keepQuery, history, replace],
    [match],
  );
  return null;
}
