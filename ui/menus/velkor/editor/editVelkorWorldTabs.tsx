/*
 * Lays out the content beside the side menu: a switch for development builds, a notice for a
 * Velkor that is closed or expired, and one panel for each tab. Every entry of `tabs` is wrapped
 * in a `TabPanel` that carries its key. Packs and experiments have only a placeholder, while the
 * cheats tab is the one that other worlds use.
 */
import type { ReactNode } from 'react';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Switch } from '#kit/controls/switches/switch';
import { TabPanel } from '#kit/controls/tabs/tabPanel';
import { Banner } from '#kit/messages/banner/banner';
import { CheatsTab } from '#menus/worlds/tabs/cheats/cheatsTab';
import { Spacing } from '#primitives/spacing';
import { isDevBuildSelector } from '#runtime/catalogue/selectors';
import {
  velkorsWorldContextQueriesFacet,
  worldVelkorEditorCommandsFacet,
  worldVelkorEditorQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { EditVelkorWorldUnderConstruction } from './editVelkorWorldUnderConstruction';
import { EditVelkorWorldDevOptionsTab } from './tabs/devOptions/editVelkorWorldDevOptionsTab';
import { EditVelkorWorldAdvancedTab } from './tabs/editVelkorWorldAdvancedTab';
import { EditVelkorWorldGeneralTab } from './tabs/editVelkorWorldGeneralTab';
import { EditVelkorWorldMultiplayerTab } from './tabs/editVelkorWorldMultiplayerTab';

/** By the route's parameter `tab`. */
const tabs: Readonly<Record<string, ReactNode>> = {
  general: <EditVelkorWorldGeneralTab />,
  advanced: <EditVelkorWorldAdvancedTab />,
  multiplayer: <EditVelkorWorldMultiplayerTab />,
  cheats: <CheatsTab />,
  'resource-packs': <EditVelkorWorldUnderConstruction tabName="resourcePacks" />,
  'behavior-packs': <EditVelkorWorldUnderConstruction tabName="behaviorPacks" />,
  experimental: <EditVelkorWorldUnderConstruction tabName="experimental" />,
  'dev-options': <EditVelkorWorldDevOptionsTab />,
};

/** The settings of the Velkor's world, below what there is to know about the Velkor. */
export const EditVelkorWorldTabs = () => (
  <>
    <Mount when={useSharedFacet(isDevBuildSelector)}>
      <BackendSwitch />
    </Mount>
    <ClosedVelkorBanner />
    {Object.entries(tabs).map(([tab, content]) => (
      <TabPanel key={tab} tab={tab}>
        {content}
      </TabPanel>
    ))}
  </>
);

/**
 * Reads the flag from the game's queries and writes it through the commands, with no copy of its
 * own, so the switch shows what the game reports. The texts are not translated, as only
 * development builds mount it.
 */
function BackendSwitch() {
  // The flag decides where the rules of the world are read and written, as the test on the rules
  // in `editor.test.tsx` shows; turning it can therefore change the values on the advanced tab.
  const commands = useSharedFacet(worldVelkorEditorCommandsFacet);
  return (
    <Switch
      title="Use Velkors World Backend"
      description="Temporary toggle to assist migration testing for new Velkors Edit World backend"
      value={useFacetMap(
        ({ useVelkorsWorldBackend }) => useVelkorsWorldBackend,
        [],
        [useSharedFacet(worldVelkorEditorQueriesFacet)],
      )}
      onChange={useFacetCallback(
        (data) => (isUsed: boolean) => data.setUseVelkorWorldBackend(isUsed),
        [],
        [commands],
      )}
    />
  );
}

/**
 * Either flag brings up the banner. Expired is the stronger one: a Velkor that is both expired and
 * closed gets the text `.expired`, and `.closed` remains for one that is closed but still paid
 * for.
 */
function ClosedVelkorBanner() {
  const { t } = useTranslation('EditVelkorWorld.banner');
  // The spacing and the border go together and belong to the desktop layout only.
  const isDesktop = useBreakpoint() === 'desktop';
  const context = useSharedFacet(velkorsWorldContextQueriesFacet);
  return (
    <Mount when={useFacetMap(({ expired, closed }) => expired || closed, [], [context])}>
      {isDesktop && <Spacing size={2} />}
      <SurfacePanel border={isDesktop}>
        <Banner role="destructiveTint">
          <Banner.Text>
            {useFacetMap(({ expired }) => t(expired ? '.expired' : '.closed'), [t], [context])}
          </Banner.Text>
        </Banner>
      </SurfacePanel>
    </Mount>
  );
}
