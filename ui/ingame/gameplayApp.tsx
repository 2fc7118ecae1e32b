/*
 * Puts together the page shown over a running world: the shell, its providers and one route per
 * screen. The path in the history picks the route, with the death screen as the default. That
 * route stays mounted, so its stage outlives a visit to the game menu, and its transition only
 * handles focus.
 */
import type { PropsWithChildren } from 'react';
import { AppShell, UiScope } from '#app/appShell';
import { ErrorModal } from '#controls/modal/errorModal';
import { Route, RouteMode } from '#router/route';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { ResourcePackOverridesProvider } from '#theme/packOverrides/resourcePackOverridesProvider';
import { BedtimeScreen } from './bedtime/bedtimeScreen';
import { ChestScreen } from './containers/chestScreen';
import { FurnaceScreen } from './containers/furnaceScreen';
import { DeathScreenRoute } from './death/deathScreen';
import { DeathScreenTransition } from './death/deathScreenTransition';
import { GameplayTooltip } from './gameplayTooltip';

/**
 * The tooltip provider sits inside the pack overrides, so tooltips are rendered within them too.
 */
const Wrapper = ({ children }: PropsWithChildren) => (
  <ResourcePackOverridesProvider>
    <GameplayTooltip.Provider>{children}</GameplayTooltip.Provider>
  </ResourcePackOverridesProvider>
);

/**
 * These lists live outside the component, so each render passes the same arrays and not new ones
 * that would look like changed props.
 */
const scope = [UiScope.InGame];
const overlay = [RouteMode.Overlay];
const gamepadGrid = [RouteMode.GameplayGridGamepad];

/** The page over a running world. The game shows a screen by the path that it puts into the history. */
export const GameplayApp = () => (
  <AppShell
    scalingMode="legacy"
    defaultRoute="/gameplay/death"
    scope={scope}
    errorComponent={ErrorModal}
    semanticCollection={zodiredTokenCollection}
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
    <Route route="/gameplay/furnace" component={FurnaceScreen} modes={gamepadGrid} />
    <Route route="/gameplay/block-actors/chest" component={ChestScreen} modes={gamepadGrid} />
  </AppShell>
);
