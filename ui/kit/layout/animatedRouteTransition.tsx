/*
 * Lets Transition decide when a route's screen enters and leaves, and derives everything else from
 * the one state facet that it reports: the class name that moves the screen, the focus, the route
 * state and the pause on deferred mounts. A screen is active from the start of its entry, but what
 * it defers waits until the slide is over.
 */
import { type ComponentType, memo, type ReactNode, useMemo } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import { Transition, type TransitionState } from '#primitives/transition';
import type { RouteTransitionProps } from '#router/defaultRouteTransition';
import { RouteStateProvider } from '#router/routeState';
import { PauseMountProvider } from '#runtime/facets/deferredMount';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useScreenAnimationEnabled } from '#runtime/services/screenAnimation';
import { PaintBlocker } from '#runtime/services/telemetry/paintTelemetry';
import './animatedRouteTransition.css';

const DURATION_MS = 400;

/**
 * Slides the new screen in while the old one slides out; the other way when the player goes back. A player who switches
 * animations off or on keeps what they have begun on the screen.
 */
export function AnimatedRouteTransition(props: RouteTransitionProps) {
  const { visible, unmountOnExit, alwaysMounted, inverse, contentComponent } = props;
  const isAnimated = useFacetUnwrap(useScreenAnimationEnabled());
  // Nothing is mounted until the setting is known, so the first appearance already has the right
  // timeout.
  if (isAnimated === NO_VALUE) return null;
  // Both settings use the same Transition and differ only in the timeout; separate branches of
  // different components would mount the screen anew when the player switches.
  return (
    <Transition
      appear
      timeout={isAnimated ? DURATION_MS : undefined}
      visible={visible}
      alwaysMounted={alwaysMounted}
      inverse={inverse ?? false}
      unmountOnExit={unmountOnExit ?? false}
    >
      {(state) => <AnimatedRouteLayer state={state} contentComponent={contentComponent} />}
    </Transition>
  );
}

interface AnimatedRouteLayerProps {
  state: Facet<TransitionState>;
  contentComponent: ComponentType;
}

function AnimatedRouteLayer({ state, contentComponent }: AnimatedRouteLayerProps) {
  // Already true during the slide, so the new screen can be used at once, and false as soon as the
  // old one starts to leave.
  const isActive = useFacetMap(([status]) => status === 'entering' || status === 'entered', [], [state]);
  const isInactive = useFacetMap((isShown) => !isShown, [], [isActive]);
  const hasEntered = useFacetMap(([status]) => status === 'entered', [], [state]);
  // For example, 'entering' on the way back gives 'animated-route animated-route-entering-back'.
  const className = useFacetMap(
    ([status, isInverse]) => `animated-route animated-route-${status}${isInverse ? '-back' : ''}`,
    [],
    [state],
  );
  // a screen must not render again because it moves
  const Content = useMemo(() => memo(contentComponent), [contentComponent]);
  // Content is given no props, so memo skips it when this layer renders again. A different
  // contentComponent makes a new type and mounts the screen afresh.
  return (
    <RouteStateProvider value={isActive}>
      <FocusGroup disabled={isInactive}>
        <fast-div className={className}>
          <PauseUntil isReady={hasEntered}>
            <PaintBlocker type="contentful" renderingCompleted={hasEntered} />
            <Content />
          </PauseUntil>
        </fast-div>
      </FocusGroup>
    </RouteStateProvider>
  );
}

/**
 * Unwraps the facet in a component of its own, so that the end of the slide does not render the
 * whole layer. Anything but true, a missing value included, keeps the mounts paused.
 */
const PauseUntil = ({ isReady, children }: { isReady: Facet<boolean>; children: ReactNode }) => (
  <PauseMountProvider paused={useFacetUnwrap(isReady) !== true}>{children}</PauseMountProvider>
);
