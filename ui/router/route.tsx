/*
 * Connects a screen to the route switch: the match and the history action it receives become
 * facets for visibility, parameters and direction. These reach the screen through contexts, and
 * the transition component decides from them when to mount, hide or drop it. `Route` only fills in
 * the default transition before `RouteWithTransition` does the work. Apart from the match, the
 * subtree also learns whether the route lies further back in the history.
 */
import { type ComponentType, type PropsWithChildren, useContext } from 'react';
import { useFacetMap } from '#runtime/facets/hooks';
import { createStaticFacet, NO_VALUE } from '#runtime/facets/values';
import {
  RouteInBackgroundContext,
  RouteMatchedContext,
  RouteParamsContext,
  RouterHistoryContext,
} from '#runtime/services/routing';
import { DefaultRouteTransition, type RouteTransitionProps } from './defaultRouteTransition';
import { compileRoutePattern } from './routePatterns';
import { RouteStateProvider } from './routeState';
import type { SwitchedProps } from './routeSwitch';
import { VisitProvider } from './visitProvider';

export enum RouteMode {
  Overlay = 'overlay',
  Editor = 'editor',
  PassInputToGameplay = 'pass-input-to-gameplay',
  GrabMouse = 'grab-mouse',
  GameplayGridGamepad = 'gameplay-grid-gamepad',
}

export enum RoutePrerequisite {
  ZellLive = 'zell-live',
}

interface RouteWithTransitionProps extends SwitchedProps {
  /** The paths that the screen answers. */
  route: string;
  component: ComponentType;
  transitionComponent: ComponentType<RouteTransitionProps>;
  /** The screen is mounted from the start and never dropped. */
  alwaysMounted?: boolean;
  /** The screen is dropped whenever it is not shown. */
  disabledCached?: boolean;
  modes?: readonly RouteMode[];
  prerequisites?: readonly RoutePrerequisite[];
}

export type RouteProps = Omit<RouteWithTransitionProps, 'transitionComponent'> &
  Partial<Pick<RouteWithTransitionProps, 'transitionComponent'>>;

/** One screen of a page; a child of the route switch, which tells it when it is the one shown. */
export const Route = ({ transitionComponent = DefaultRouteTransition, ...props }: RouteProps) => (
  <RouteWithTransition transitionComponent={transitionComponent} {...props} />
);

/**
 * Stand in when no switch passes these props, so the route simply counts as not shown. As
 * constants they keep their identity between renders.
 */
const noMatch = createStaticFacet<false>(false);
const noAction = createStaticFacet('PUSH');

export function RouteWithTransition({
  route,
  component,
  transitionComponent: Transition,
  alwaysMounted,
  disabledCached = false,
  match = noMatch,
  action = noAction,
}: RouteWithTransitionProps) {
  // Compared with false, since a match without parameters is still a match.
  const isMatched = useFacetMap((value) => value !== false, [], [match]);
  const params = useFacetMap((value) => (value === false ? NO_VALUE : value.params), [], [match]);
  const isGoingBack = useFacetMap((value) => value === 'POP', [], [action]);
  // Going on from a screen keeps it mounted but hidden, while going back drops it. With
  // `disabledCached` it is dropped in both cases; in the default transition, `alwaysMounted`
  // outweighs this.
  const unmountOnExit = useFacetMap((isBack) => disabledCached || isBack, [disabledCached], [isGoingBack]);
  return (
    <RouteInBackgroundProvider route={route}>
      <RouteParamsContext value={params}>
        <RouteMatchedContext value={isMatched}>
          <VisitProvider match={match}>
            <RouteStateProvider value={isMatched}>
              <Transition
                visible={isMatched}
                alwaysMounted={alwaysMounted}
                unmountOnExit={unmountOnExit}
                contentComponent={component}
                inverse={isGoingBack}
              />
            </RouteStateProvider>
          </VisitProvider>
        </RouteMatchedContext>
      </RouteParamsContext>
    </RouteInBackgroundProvider>
  );
}

/** Tells the subtree whether its route is still in the history below the current location. */
export function RouteInBackgroundProvider({ route, children }: PropsWithChildren<{ route: string }>) {
  // The last entry is the current location and doesn't count. For '/play/:tab', the history
  // '/play/servers', '/settings' gives true, and the reverse order gives false. A list with fewer
  // than two entries gives false.
  const isInBackground = useFacetMap(
    ({ list }) => {
      // Compiled patterns are cached by their text, so doing this on each change of the history
      // costs a lookup.
      const matches = compileRoutePattern(route);
      return list.slice(0, -1).some(({ pathname }) => matches(pathname) !== false);
    },
    [route],
    [useContext(RouterHistoryContext)],
  );
  return <RouteInBackgroundContext value={isInBackground}>{children}</RouteInBackgroundContext>;
}
