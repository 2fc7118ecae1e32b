/*
 * Puts the side menu and the panels of the tabs next to each other in one screen layout. The two
 * columns are not wired together here: a row of the menu changes the route, and the route's `tab`
 * decides about the panels. The mode comes from a context, so the same page serves new and stored
 * worlds. The confirmation of experiments is mounted beside the page, not within it, and so does
 * not depend on `renderPage`.
 */
import type { ComponentType } from 'react';
import { TabPanel } from '#kit/controls/tabs/tabPanel';
import { DragOverlayProvider } from '#kit/dragAndDrop/dragOverlay';
import { Grid } from '#kit/layout/grid';
import { ZodiredScreenLayout, type ZodiredScreenLayoutProps } from '#menus/shared/frame/zodiredScreenLayout';
import { isDevBuildSelector } from '#runtime/catalogue/selectors';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useTranslation } from '#runtime/services/translation';
import { BehaviorPacksTab } from '../packs/behaviorPacksTab';
import { ResourcePacksTab } from '../packs/resourcePacksTab';
import { AdvancedTab } from '../tabs/advanced/advancedTab';
import { CheatsTab } from '../tabs/cheats/cheatsTab';
import { DebugTab } from '../tabs/debug/debugTab';
import { ExperimentalTab } from '../tabs/experimental/experimentalTab';
import {
  ExperimentsConfirmationModal,
  useExperimentsConfirmationPending,
} from '../tabs/experimental/experimentsConfirmationModal';
import { GeneralTab } from '../tabs/general/generalTab';
import { MultiplayerTab } from '../tabs/multiplayer/multiplayerTab';
import { WorldSettingsSideMenu, type WorldSettingsSideMenuProps } from './sideMenu/worldSettingsSideMenu';
import { useIsEditorWorld } from './worldSettingsData';
import { useIsCreatingWorld } from './worldSettingsMode';
import { debugTab } from './worldSettingsTabs';

/** By the route's parameter `tab`. */
const tabs: Readonly<Record<string, ComponentType>> = {
  general: GeneralTab,
  experimental: ExperimentalTab,
  cheats: CheatsTab,
  advanced: AdvancedTab,
  multiplayer: MultiplayerTab,
  'resource-packs': ResourcePacksTab,
  'behavior-packs': BehaviorPacksTab,
  debug: DebugTab,
};

/**
 * Makes a panel for each entry of `tabs`. The keys there must equal the `value` of the menu's
 * entries, since that value becomes the route's `tab`; a row without such a key would lead to no
 * panel. The debug panel is made on all builds, and just its row in the menu depends on the build.
 */
const DefaultTabs = () =>
  Object.entries(tabs).map(([tab, Tab]) => (
    <TabPanel key={tab} tab={tab}>
      <Tab />
    </TabPanel>
  ));

/**
 * Kept outside the component so that the facet of additional items gives the same array each time
 * on a development build.
 */
const debugTabs = [debugTab];

/**
 * `additionalMenuItems` is taken out because the page itself decides about them.
 */
interface WorldSettingsPageProps
  extends Pick<ZodiredScreenLayoutProps, 'onBack' | 'disableBackButton'>,
    Omit<WorldSettingsSideMenuProps, 'additionalMenuItems'> {
  /** While this is false, nothing of the page is there; afterwards all of it is made anew. */
  renderPage?: Facet<boolean>;
}

/**
 * The settings of a world in tabs, beside what can be done with it. The screen around says what the page is open
 * for, and gives the actions that the tabs offer.
 */
export const WorldSettingsPage = ({ renderPage, ...page }: WorldSettingsPageProps) => (
  <>
    <Mount when={useExperimentsConfirmationPending()}>
      <ExperimentsConfirmationModal.Component />
    </Mount>
    <Mount when={renderPage ?? true}>
      <Page {...page} />
    </Mount>
  </>
);

/**
 * A component of its own, so that its hooks start and end with the `Mount` around it. What it does
 * not use for the layout goes on to the side menu untouched.
 */
function Page({ onBack, disableBackButton, ...sideMenu }: Omit<WorldSettingsPageProps, 'renderPage'>) {
  const { t } = useTranslation('CreateNewWorld');
  const isCreating = useIsCreatingWorld();
  // The mode is asked first: a stored editor world gets `.editTitle` like any other, and
  // `.editor.title` is for a new one.
  const title = useFacetMap(
    (isEditorWorld) => t(!isCreating ? '.editTitle' : isEditorWorld ? '.editor.title' : '.title'),
    [t, isCreating],
    [useIsEditorWorld()],
  );
  // The menu appends these to its fixed tabs, so the debug tab comes last.
  const additionalMenuItems = useFacetMap(
    (isDevBuild) => (isDevBuild ? debugTabs : []),
    [],
    [useSharedFacet(isDevBuildSelector)],
  );
  // `delegateByAlias` must match the `gamepadAlias` that the side menu gives itself; the menu in
  // turn delegates to one of its first two buttons. The column sizes add up to 12 when wide and 8
  // when narrow, so change both columns together.
  return (
    <DragOverlayProvider>
      <ZodiredScreenLayout
        screenAnalyticsId={isCreating ? 'CreateNewWorld' : 'Edit'}
        onBack={onBack}
        disableBackButton={disableBackButton}
        title={title}
        gamepadAlias="cnw-layout-content"
        delegateByAlias="cnw-side-menu"
        debugDrawer={isCreating ? ['create-test-world'] : []}
        friendsDrawer={useFeatureFlag('zodired.friendsDrawerOnMultipleScreens')}
      >
        <Grid noGutters>
          <Grid.Row fullHeight>
            <Grid.Column wideSize={4} narrowSize={3}>
              <WorldSettingsSideMenu {...sideMenu} additionalMenuItems={additionalMenuItems} />
            </Grid.Column>
            <Grid.Column wideSize={8} narrowSize={5}>
              <DefaultTabs />
            </Grid.Column>
          </Grid.Row>
        </Grid>
      </ZodiredScreenLayout>
    </DragOverlayProvider>
  );
}
