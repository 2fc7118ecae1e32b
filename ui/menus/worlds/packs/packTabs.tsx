/*
 * Switches between the active and the available packs inside a pack tab. The route holds the
 * choice: the bar reads the parameter to mark its tab, the panels are given the same parameter,
 * and a change is made by replacing the route. Each panel carries its own paint marker, placed
 * after its content.
 */
import { type ReactNode, useContext } from 'react';
import { useSetFocus } from '#focus/contexts';
import { TabBar } from '#kit/controls/tabs/tabBar';
import { TabPanel } from '#kit/controls/tabs/tabPanel';
import { Spacing } from '#primitives/spacing';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useIsRouteActive, useRouteParams, useRouterApi } from '#runtime/services/routing';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import { WorldSettingsModeContext, worldSettingsRoutePrefix } from '../page/worldSettingsMode';
import { useTabName } from '../page/worldSettingsTabs';
import { usePackKind } from './packTab';
import './packTabs.css';

/** The route's last parameter: on these tabs no template, but a tab inside. */
const PARAMETER = 'worldTemplateId';

interface PackTabsProps {
  /** The packs that the world uses. */
  active: ReactNode;
  /** Those that it could use. */
  available: ReactNode;
}

export const PackTabs = ({ active, available }: PackTabsProps) => (
  <fast-div className="pack-tabs">
    <PackTabBar />
    <Spacing size={2} />
    <TabPanel parameter={PARAMETER} tab="active">
      {active}
      <PaintMarker type="meaningful" renderingCompleted />
    </TabPanel>
    <TabPanel parameter={PARAMETER} tab="available">
      {available}
      <PaintMarker type="meaningful" renderingCompleted />
    </TabPanel>
    <Spacing size={2} />
  </fast-div>
);

function PackTabBar() {
  const { t } = useTranslation('PackTabs');
  const { tab, label, tabsNamespace } = usePackKind();
  const { replace } = useRouterApi();
  const setFocus = useSetFocus();
  const mode = useContext(WorldSettingsModeContext);
  const params = useRouteParams();
  // Depends on the mode and on the id in the route, so that the new path stays with the same
  // world. While a world is being created, choosing the second tab leads to
  // /create-new-world/resource-packs/available.
  const show = useFacetCallback(
    ({ id = '' }) =>
      (value: string) => {
        // The namespace comes from the pack kind and is also given to the bar below. Both must
        // agree, or this alias would name no button there; aliasAfterAction builds its fallback
        // the same way.
        setFocus(TabBar.getFocusAlias(tabsNamespace, value));
        replace(`/${worldSettingsRoutePrefix(mode, id)}/${tab}/${value}`);
      },
    [setFocus, tabsNamespace, replace, mode, tab],
    [params],
  );
  return (
    <TabBar
      tabs={[
        { value: 'active', label: t('.activeTabButtonLabel') },
        { value: 'available', label: t('.availableTabButtonLabel') },
      ]}
      value={useFacetMap((current) => current[PARAMETER] ?? '', [], [params])}
      onChange={show}
      gamepadAliasNamespace={tabsNamespace}
      narrationTitle={useTabName()(label)}
      enableGamepadShortcuts={useIsRouteActive()}
    />
  );
}
