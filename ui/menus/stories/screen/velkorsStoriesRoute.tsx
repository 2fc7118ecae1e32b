/*
 * Builds the stories screen: a navigation bar with the Velkor's name, the tab bar and a panel for
 * each tab. Showing it also starts the loading of what the tabs need. The tab in the path decides
 * about the selection and the spacing, so the parts of the screen share the route instead of a
 * state of their own. The settings button is there for the primary user only, and the tab bar only
 * while the device is online.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { TabPanel } from '#kit/controls/tabs/tabPanel';
import { Grid } from '#kit/layout/grid';
import { NavigationBarLayout } from '#kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '#kit/layout/overlay';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { useIsPrimaryUser } from '#menus/shared/velkorRights';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { path } from '#router/routePatterns';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { velkorsStoriesStoriesFacet } from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsRouteActive, useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { VelkorsStoriesFeedTab } from '../feed/velkorsStoriesFeedTab';
import { VelkorsStoriesMembersTab } from '../members/velkorsStoriesMembersTab';
import { MissingVelkorModal } from '../missingVelkorModal';
import { useVelkorName } from '../preparation';
import { storiesScreen } from '../storiesScreen';
import { markStoriesViewed } from '../storyPlayers';
import { VelkorsStoriesTimelineTab } from '../timeline/velkorsStoriesTimelineTab';
import { useStoriesLoading } from './storiesLoading';
import { StoriesTabBar } from './storiesTabBar';
import { VelkorsStoriesTab } from './velkorsStoriesTab';

/**
 * Doesn't check who the player is; the Mount around it in Stories does that.
 */
function SettingsButton() {
  const { t } = useTranslation('VelkorsStories');
  const { push } = useRouterApi();
  const openSettings = useFacetCallback(
    (velkorId, { stories }) =>
      () => {
        // Opening the settings marks the stories as viewed, just as a change of tab does.
        markStoriesViewed(stories);
        // Pushes where the tab bar replaces, so that going back from the settings leads here
        // again.
        push(path`/velkors-stories-settings/${velkorId}`);
      },
    [push],
    [useRouteVelkorId(), useSharedFacet(velkorsStoriesStoriesFacet)],
  );
  return (
    <NavigationBarLayout.MenuButton
      type="filter"
      narrationText={t('.narration.settings')}
      onClick={openSettings}
    />
  );
}

/** What the members of a Velkor have written, when they play there, and who they are. */
function Stories() {
  const { t } = useTranslation('VelkorsStories');
  const { goBack } = useRouterApi();
  const isActive = useIsRouteActive();
  // Stays empty as long as the name is, so no header with a gap in it is shown. The narration of
  // the screen is made from this title in the same way and is empty just as long.
  const title = useFacetMap((name) => name && t('.header', [name]), [t], [useVelkorName()]);
  // Called for the whole screen and not within a tab, so that the data for all tabs is asked for,
  // whichever one the path opens.
  useStoriesLoading();
  // Only the tab bar depends on being online; the panels lie outside that Mount. The extra space
  // above the panels is for Timeline and Members: the feed goes without, and so does a path whose
  // tab is undefined, which the tab bar shows as the feed.
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <Overlay>
        <NavigationBarLayout
          gamepadAlias="velkors-stories-route"
          delegateFocusFromMemory
          narrationText={useFacetMap((text) => text && t('.screen', [text]), [t], [title])}
          onBackButton={goBack}
          center={<Text type="header5A">{title}</Text>}
          right={
            <Mount when={useIsPrimaryUser()}>
              <SettingsButton />
            </Mount>
          }
        >
          <MissingVelkorModal />
          <Grid>
            <Mount
              when={useFacetMap(({ isOnline }) => isOnline, [], [useSharedFacet(deviceInformationFacet)])}
            >
              <Grid.Row>
                <Grid.Column wideSize={12} narrowSize={8}>
                  <Spacing size={2} />
                  <StoriesTabBar />
                </Grid.Column>
              </Grid.Row>
            </Mount>
            <Mount
              when={useFacetMap(
                ({ tab }) => tab !== undefined && tab !== VelkorsStoriesTab.Feed,
                [],
                [useRouteParams()],
              )}
            >
              <Spacing size={2} />
            </Mount>
            <TabPanel tab={VelkorsStoriesTab.Feed}>
              <VelkorsStoriesFeedTab />
            </TabPanel>
            <TabPanel tab={VelkorsStoriesTab.Timeline}>
              <VelkorsStoriesTimelineTab />
            </TabPanel>
            <TabPanel tab={VelkorsStoriesTab.Members}>
              <VelkorsStoriesMembersTab isStoriesRouteActive={isActive} />
            </TabPanel>
            <InputLegend.Space addSafeZone={false} />
          </Grid>
        </NavigationBarLayout>
      </Overlay>
    </SemanticTokenCollectionProvider>
  );
}

/**
 * Hands over the tab as the path has it; without one it is '' and not the feed, although the tab
 * bar would select that.
 */
export const VelkorsStoriesRoute = storiesScreen(Stories, { entryTab: ({ tab = '' }) => tab });
