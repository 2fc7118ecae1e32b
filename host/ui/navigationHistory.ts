import type { HistoryEntry } from '../../ui/focus/routeContexts';
import type { GameEngine } from './gameEngine';

const toEntry = (path: string): HistoryEntry => {
  const { pathname, search, hash } = new URL(path, 'game://page');
  return { pathname, search, hash, state: '' };
};

/** Keeps the page's navigation history and shows it to the page after every change. */
export function keepHistory(engine: GameEngine, ...paths: readonly string[]) {
  let list = paths.map(toEntry);
  const change = (action: string, newList: HistoryEntry[]) => {
    list = newList;
    engine.setFacet('core.router', { history: { ...commands, action, list, length: list.length } });
  };
  const go = (delta: number) => change('POP', list.slice(0, Math.max(1, list.length + delta)));
  const commands = {
    push: (path: string) => change('PUSH', [...list, toEntry(path)]),
    replace: (path: string) => change('REPLACE', [...list.slice(0, -1), toEntry(path)]),
    goBack: () => go(-1),
    go,
  };
  change('PUSH', list);
  return { ...commands, paths: () => list.map(({ pathname, search }) => pathname + search) };
}
