import type { PropsWithChildren } from 'react';
import { RouteMode, UiScope } from '../focus/enums';
import { Route } from '../runtime/router/route';
import { AppShell } from '../runtime/shell/appShell';
import { zodiredCollection } from '../theme/collections/zodired';
import { ResourcePackOverridesProvider } from '../theme/packOverrides/resourcePackOverridesProvider';
import { BedtimeScreen } from './bedtime/bedtimeScreen';
import { DeathScreenRoute } from './death/deathScreen';
import { DeathScreenTransition } from './death/deathScreenTransition';
import { GameplayTooltip } from './gameplayTooltip';

const Wrapper = ({ children }: PropsWithChildren) => (
  <ResourcePackOverridesProvider>
    <GameplayTooltip.Provider>{children}</GameplayTooltip.Provider>
  </ResourcePackOverridesProvider>
);

const scope = [UiScope.InGame];
const overlay = [RouteMode.Overlay];

/** The page over a running world. The game shows a screen by the path that it puts into the history. */
export const GameplayApp = () => (
  <AppShell
    scalingMode="legacy"
    defaultRoute="/gameplay/death"
    scope={scope}
    semanticCollection={zodiredCollection}
    wrapperComponent={Wrapper}
    isKeyboardHintsEnabled
  >
    <Route
      route="/gameplay/death"
      component={DeathScreenRoute}
      modes={overlay}
      alwaysMounted
      transitionComponent={DeathScreenTransition}
    />
    <Route route="/gameplay/bedtime" component={BedtimeScreen} />
  </AppShell>
);
