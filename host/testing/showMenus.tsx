import { MenusApp } from '#menus/shell/menusApp';
import { toHistoryEntry } from '../ui/navigationHistory';
import { everything } from '../ui/world/everything';
import { testEngine } from './engine';
import { pressGamepad, report, showPage, world } from './showScreen';

/**
 * Shows the whole menus page with the whole stand-in game, whose work takes long enough to be seen. `did` hears of
 * what the game does, and of what it lacks, such as texts. What it returns loads the page anew.
 */
export function showMenus(path: string, did: (what: string) => unknown = () => {}): () => void {
  const { values, commands } = everything(world, testEngine, { ...report, did }, () => {});
  window.__commands__ = commands;
  world.stepMs = 1000;
  const { history } = values['core.router'];
  Object.assign(history, { list: [toHistoryEntry(path)] });
  const reload = showPage(<MenusApp />, { ...values, 'core.animation': { screenAnimationEnabled: false } });
  world.change('core.screenReader', (reader) => {
    reader.isUITextToSpeechEnabled = true;
  });
  pressGamepad();
  return reload;
}
