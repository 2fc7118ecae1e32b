/*
 * Keeps a navigation history as a list that is replaced, not altered, by each command.
 * historyCommands only says how a command edits the list; its caller's change function decides
 * where the list lives, and keepHistory supplies one that publishes it as a facet.
 */
import type { HistoryEntry, RouterApi } from '#runtime/catalogue/runtimeServices';
import type { GameEngine } from './gameEngine';

type Entries = readonly HistoryEntry[];

export function toHistoryEntry(path: string): HistoryEntry {
  const { pathname, search, hash } = new URL(path, 'http://page');
  return { pathname, search, hash, state: '' };
}

/** The commands of a navigation history, whose first entry always stays. */
export function historyCommands(
  change: (action: string, edit: (list: Entries) => Entries) => void,
): RouterApi {
  // With three entries, go(-1) leaves two and go(-5) leaves one. A positive delta leaves the list
  // as it is, since entries gone back over are not kept.
  const go = (delta: number) => change('POP', (list) => list.slice(0, Math.max(1, list.length + delta)));
  return {
    push: (path) => change('PUSH', (list) => [...list, toHistoryEntry(path)]),
    replace: (path) => change('REPLACE', (list) => [...list.slice(0, -1), toHistoryEntry(path)]),
    goBack: () => go(-1),
    go,
  };
}

/** Keeps the page's navigation history and shows it to the page after every change. */
export function keepHistory(engine: GameEngine, ...paths: readonly string[]) {
  let list: Entries = [];
  const change = (action: string, edit: (list: Entries) => Entries) => {
    list = edit(list);
    engine.setFacet('core.router', { history: { ...commands, action, list, length: list.length } });
  };
  // change reads commands when it runs, so its first call has to come after this line.
  const commands = historyCommands(change);
  change('PUSH', () => paths.map(toHistoryEntry));
  return { ...commands, paths: () => list.map(({ pathname, search }) => pathname + search) };
}
