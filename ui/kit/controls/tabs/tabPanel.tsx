import { type ComponentType, createContext, type ReactNode, useContext } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import { decodePathValue } from '#router/routePatterns';
import { RouteStateProvider } from '#router/routeState';
import { KeptMount } from '#runtime/facets/components';
import { useFacetLayoutEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { RouteParamsContext, useIsRouteActive } from '#runtime/services/routing';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { MiddleColumn } from '../../layout/middleColumn';
import './tabPanel.css';

const ScreenActiveContext = createContext<Facet<boolean> | undefined>(undefined);

/** Whether the screen is shown, whichever of its tabs is; inside a tab `useIsRouteActive` asks for both. */
export function useIsScreenActive(): Facet<boolean> {
  const isRouteActive = useIsRouteActive();
  return useContext(ScreenActiveContext) ?? isRouteActive;
}

interface TabContentProps {
  isCurrent: Facet<boolean>;
  children?: ReactNode;
}

/** What belongs to one of several tabs: made when it is first shown, and then kept. */
export function TabContent({ isCurrent, children }: TabContentProps) {
  const isScreenActive = useIsScreenActive();
  const isActive = useFacetMap(
    (current, isRouteActive) => current && isRouteActive,
    [],
    [isCurrent, useIsRouteActive()],
  );
  return (
    <KeptMount from={isActive}>
      <ScreenActiveContext value={isScreenActive}>
        <RouteStateProvider value={isActive}>
          {/* not while the screen alone is hidden: the player comes back to where the focus was */}
          <FocusGroup disabled={useFacetMap((current) => !current, [], [isCurrent])}>
            <fast-div
              className={useFacetMap(
                (current) => (current ? 'tab-panel' : 'tab-panel tab-panel-hidden'),
                [],
                [isCurrent],
              )}
            >
              {children}
            </fast-div>
          </FocusGroup>
        </RouteStateProvider>
      </ScreenActiveContext>
    </KeptMount>
  );
}

interface TabPanelProps {
  /** The value of the route's parameter while the panel is shown; absent for a path without one. */
  tab?: string;
  parameter?: string;
  children?: ReactNode;
}

/** The content of a tab that the route names. */
export function TabPanel({ tab, parameter = 'tab', children }: TabPanelProps) {
  // The parameters have no value while the route is hidden. The panel keeps its place then, for it may still be
  // seen going.
  const [isCurrent, setIsCurrent] = useFacetState(false);
  useFacetLayoutEffect(
    ({ [parameter]: value }) => setIsCurrent((value && decodePathValue(value)) === tab),
    [setIsCurrent, parameter, tab],
    [useContext(RouteParamsContext)],
  );
  return (
    <TabContent isCurrent={isCurrent}>
      <PaintMarker type="contentful" renderingCompleted />
      {children}
    </TabContent>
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
