import { type ComponentType, createContext, type ReactNode, useContext } from 'react';
import { FocusGroup } from '../../../focus/focusGroup';
import { Mount } from '../../../runtime/facets/components';
import { useFacetLayoutEffect, useFacetMap, useFacetState } from '../../../runtime/facets/hooks';
import type { Facet } from '../../../runtime/facets/values';
import { RouteParamsContext, useIsRouteActive } from '../../../runtime/router/routeContexts';
import { RouteStateProvider } from '../../../runtime/router/routeState';
import { PaintMarker } from '../../../runtime/services/paintTelemetry';
import { MiddleColumn } from '../../layout/middleColumn';
import './tabPanel.css';

const ScreenActiveContext = createContext<Facet<boolean> | undefined>(undefined);

/** Whether the screen is shown, whichever of its tabs is; inside a tab `useIsRouteActive` asks for both. */
export function useIsScreenActive(): Facet<boolean> {
  const isRouteActive = useIsRouteActive();
  return useContext(ScreenActiveContext) ?? isRouteActive;
}

interface TabPanelProps {
  /** The route's parameter `tab` while the panel is shown; absent for a path without one. */
  tab?: string;
  children?: ReactNode;
}

/** What belongs to one tab: made when it is first shown, and then kept. */
export function TabPanel({ tab, children }: TabPanelProps) {
  const isScreenActive = useIsScreenActive();
  // The parameters have no value while the route is hidden. The panel keeps its place then, for it may still be
  // seen going.
  const [isCurrent, setIsCurrent] = useFacetState(false);
  useFacetLayoutEffect(
    (params) => setIsCurrent(params.tab === tab),
    [setIsCurrent, tab],
    [useContext(RouteParamsContext)],
  );
  const isActive = useFacetMap(
    (current, isRouteActive) => current && isRouteActive,
    [],
    [isCurrent, useIsRouteActive()],
  );
  const [wasActive, setWasActive] = useFacetState(false);
  useFacetLayoutEffect(
    (active) => {
      if (active) setWasActive(true);
    },
    [setWasActive],
    [isActive],
  );
  return (
    <Mount when={wasActive}>
      <ScreenActiveContext value={isScreenActive}>
        <RouteStateProvider value={isActive}>
          <FocusGroup disabled={useFacetMap((active) => !active, [], [isActive])}>
            <fast-div
              className={useFacetMap(
                (current) => (current ? 'tab-panel' : 'tab-panel tab-panel-hidden'),
                [],
                [isCurrent],
              )}
            >
              <PaintMarker type="contentful" renderingCompleted />
              {children}
            </fast-div>
          </FocusGroup>
        </RouteStateProvider>
      </ScreenActiveContext>
    </Mount>
  );
}

interface CenteredTabPanelProps {
  Component: ComponentType;
  /** The tab's value. */
  route: string | undefined;
  /** Columns of the content, of 12. */
  wideSize: number;
  /** On narrow grids, of 8. */
  narrowSize: number;
}

/** A tab whose content stands in the middle of the grid. */
export const CenteredTabPanel = ({ Component, route, wideSize, narrowSize }: CenteredTabPanelProps) => (
  <TabPanel tab={route}>
    <MiddleColumn fullHeight wideSize={wideSize} narrowSize={narrowSize}>
      <Component />
    </MiddleColumn>
  </TabPanel>
);
