import type { ComponentType, ReactNode } from 'react';
import { AppShell } from '#app/appShell';
import { Route } from '#router/route';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { toHistoryEntry } from '../ui/navigationHistory';
import { everything } from '../ui/world/everything';
import { testEngine } from './engine';
import { report, showPage, world } from './showScreen';

/**
 * Shows the screen of a route with the whole stand-in game, which works fast; one step back, nothing is shown. `beside`
 * it stands what the page has on every screen, if the test needs that.
 */
export function showRoute(route: string, component: ComponentType, path: string, beside?: ReactNode): void {
  const { values, commands } = everything(world, testEngine, report, () => {});
  Object.assign(values['core.router'].history, { list: [toHistoryEntry('/before'), toHistoryEntry(path)] });
  Object.assign(values['core.screenReader'], { isUITextToSpeechEnabled: true });
  window.__commands__ = commands;
  world.stepMs = 10;
  showPage(
    <AppShell defaultRoute={path} semanticCollection={zodiredTokenCollection}>
      <Route route={route} component={component} />
      {beside}
    </AppShell>,
    values,
  );
}

/** The path of the screen that is shown. */
export const currentPath = (): string | undefined => {
  const entry = world.read('core.router').history.list.at(-1);
  return entry && `${entry.pathname}${entry.search}`;
};
