import type { ReactNode } from 'react';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { noWorldActions, type WorldActions, WorldActionsContext } from '#menus/worlds/page/worldActions';
import { WorldSettingsModeContext } from '#menus/worlds/page/worldSettingsMode';
import type { WorldData } from '#runtime/catalogue/worldCreation';
import { everything } from '../ui/world/everything';
import type { State } from '../ui/world/world';
import { testEngine } from './engine';
import { report, showScreen, world } from './showScreen';

/** Shows some of the tabs in which a world gets its settings, with the whole stand-in game. */
export const showWorldTab = (
  tab: ReactNode,
  mode = WorldSettingsMode.CREATE,
  actions: Partial<WorldActions> = {},
): void =>
  showScreen(
    <WorldSettingsModeContext value={mode}>
      <WorldActionsContext value={{ ...noWorldActions, ...actions }}>{tab}</WorldActionsContext>
    </WorldSettingsModeContext>,
    everything(world, testEngine, report, () => {}).values,
  );

/** Changes the settings of the world, whatever the page is open for. */
export function changeWorldData(edit: (data: State<WorldData>) => void): void {
  world.change('zodired.createNewWorld', ({ worldData }) => edit(worldData));
  world.change('zodired.worldEditor', ({ worldData }) => edit(worldData));
  world.change('zodired.worldVelkorEditorQueries', ({ velkorWorldData }) => edit(velkorWorldData));
}
