/*
 * Checks for each menus path that earlier visits leave no trace. A used page sees another, the
 * path itself and another again; after a reload a new page sees another once, and both records
 * must be equal. A record holds the final pathname, the commands sent and what is shown at rest.
 */
import { expect, onTestFinished, test } from 'vitest';
import { comeToRest } from '../../../host/testing/comeToRest';
import { showMenus } from '../../../host/testing/showMenus';
import { world } from '../../../host/testing/showScreen';
import { holdTimers } from '../../../host/testing/time';
import { menusPaths } from '../../../host/ui/menusPaths';

/** What belongs to the page, what it keeps for itself once it has it, and what ends the visit before. */
const OF_OTHERS =
  /^core\.|telemetry|subscribeToProfile|getTechStackForScreen|closeWorld|clearRefreshTaskState/;

/**
 * An id is swapped only as a whole part of the path: /edit-world/71/general becomes
 * /edit-world/72/general, while 710 stays.
 */
const nextOf: Readonly<Record<string, string>> = { 71: '72', 1001: '1002', w1: 'w2', s1: 's2', m1: 'm2' };

/** The same screen for something else, if its path names anything. */
const pathOfAnother = (path: string): string =>
  path.replace(/(?<=[/=])(71|1001|w1|s1|m1)(?=[/?]|$)/g, (id) => nextOf[id] ?? id);

test.each([...menusPaths.values()])('%s is for a used page what it is for a new one', async (path) => {
  holdTimers();
  const reload = showMenus('/sign-in');
  world.stepMs = 10;
  const commands = new Set<string>();
  world.onCommand = (record, member, ...values) => {
    const command = `${record}.${member} ${JSON.stringify(values)}`;
    if (!OF_OTHERS.test(command)) commands.add(command);
  };
  onTestFinished(() => {
    world.onCommand = () => {};
  });
  const { history } = world.read('core.router');
  const visit = async (target: string, leave: 'push' | 'replace') => {
    // Drops what was sent while the last screen was being left.
    commands.clear();
    history.push(target);
    const shown = await comeToRest();
    // Sorting and the set make the order and the repetition of commands irrelevant.
    const seen = [history.list.at(-1)?.pathname, ...[...commands].sort(), shown].join('\n');
    history[leave]('/first-time-sign-in');
    await comeToRest();
    return seen;
  };
  const another = pathOfAnother(path);
  await visit(another, 'push');
  await visit(path, 'replace');
  const ofUsedPage = await visit(another, 'push');
  reload();
  await comeToRest();
  expect(ofUsedPage).toBe(await visit(another, 'push'));
});
