/*
 * Lays out the play screen: a tab bar on top and one panel for each of the three tabs, tied to its
 * tab by the route value. The layout hands its children whether a drawer is open, and the tab bar
 * uses that to switch off its gamepad shortcuts, so the bumpers do not turn tabs behind an open
 * drawer.
 */
import { CenteredTabPanel } from '#kit/controls/tabs/tabPanel';
import { Grid } from '#kit/layout/grid';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { Spacing } from '#primitives/spacing';
import { useTranslation } from '#runtime/services/translation';
import { AllWorldsTab } from '../allWorlds/allWorldsTab';
import { ServersTab } from '../servers/serversTab';
import { VelkorsTab } from '../velkors/velkorsTab';
import { PlayScreenTab } from './playScreenTab';
import { PlayScreenTabBar } from './playScreenTabBar';

/**
 * Shared by the tab bar and all panels, so that their edges stay in line; a change here moves them
 * together.
 */
const fullWidth = { wideSize: 12, narrowSize: 8 };

/** All that can be played: the player's own worlds and those in reach, Velkors, and servers. */
export function PlayScreenRoute() {
  const { t } = useTranslation('PlayScreen');
  return (
    <ZodiredScreenLayout
      title={t('.title')}
      screenAnalyticsId="Play"
      friendsDrawer
      debugDrawer={['create-test-world', 'debug-import-worlds', 'hide-lan-worlds']}
      gamepadAlias="play-layout-content"
      delegateByAlias="play-screen-tab-bar-wrapper"
    >
      {({ isAnyDrawerOpen }) => (
        <Grid>
          <Grid.Row>
            <Grid.Column {...fullWidth}>
              <Spacing size={2} />
              <PlayScreenTabBar disableShortcuts={isAnyDrawerOpen} />
            </Grid.Column>
          </Grid.Row>
          <CenteredTabPanel {...fullWidth} route={PlayScreenTab.All} Component={AllWorldsTab} />
          <CenteredTabPanel {...fullWidth} route={PlayScreenTab.Velkors} Component={VelkorsTab} />
          <CenteredTabPanel {...fullWidth} route={PlayScreenTab.Servers} Component={ServersTab} />
        </Grid>
      )}
    </ZodiredScreenLayout>
  );
}
