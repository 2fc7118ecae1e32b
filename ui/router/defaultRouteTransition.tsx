import { type ComponentType, memo, useMemo } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import { Mount } from '#runtime/facets/components';
import { useKeptCurrent } from '#runtime/facets/currentValue';
import { useFacetLayoutEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { PaintBlocker } from '#runtime/services/telemetry/paintTelemetry';
import './defaultRouteTransition.css';
import { RouteStateProvider } from './routeState';

/** What a route gives to the component that shows and hides its screen. */
export interface RouteTransitionProps {
  visible: Facet<boolean>;
  alwaysMounted?: boolean;
  unmountOnExit?: Facet<boolean>;
  contentComponent: ComponentType;
  /** The player goes back: for animations that run the other way then. */
  inverse?: Facet<boolean>;
}

export const routeTransitionClasses = {
  base: 'route-transition',
  inlineLayout: 'route-transition-inline',
  exited: 'route-transition-exited',
};

const no = createStaticFacet(false);

/** Mounts the screen when it is first shown and then only hides it, unless it is left by going back. */
export function DefaultRouteTransition({
  visible,
  unmountOnExit = no,
  alwaysMounted = false,
  inlineLayout = false,
  contentComponent,
}: RouteTransitionProps & { inlineLayout?: boolean }) {
  const [isMounted, setIsMounted] = useFacetState(alwaysMounted || visible.get() === true);
  useKeptCurrent(unmountOnExit);
  // decided when the screen is shown or left, and not again when the player goes back elsewhere
  useFacetLayoutEffect(
    (isVisible) =>
      setIsMounted((wasMounted) => {
        const isKept = wasMounted === true && unmountOnExit.get() !== true;
        return alwaysMounted || isVisible || isKept;
      }),
    [alwaysMounted, unmountOnExit, setIsMounted],
    [visible],
  );

  const isHidden = useFacetMap((isVisible) => !isVisible, [], [visible]);
  const shownClass = inlineLayout ? routeTransitionClasses.inlineLayout : routeTransitionClasses.base;
  const className = useFacetMap(
    (isVisible) => (isVisible ? shownClass : `${shownClass} ${routeTransitionClasses.exited}`),
    [shownClass],
    [visible],
  );
  const Content = useMemo(() => memo(contentComponent), [contentComponent]);

  return (
    <Mount when={isMounted}>
      <RouteStateProvider value={visible}>
        <FocusGroup disabled={isHidden}>
          <fast-div className={className}>
            <PaintBlocker type="contentful" renderingCompleted={visible} />
            <Content />
          </fast-div>
        </FocusGroup>
      </RouteStateProvider>
    </Mount>
  );
}
