/*
 * Drives the export screen in a browser against a simulated game, whose shared data the tests read
 * and change through world. They check which engine call and flags a set of switches leads to,
 * what happens after a cancelled, failed or successful export, and that results don't leak from
 * one visit to another. Every test opens the screen through show first.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { ExportWorldResult, ExportWorldStatus } from '#runtime/catalogue/localWorlds';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, world } from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { ExportWorldRoute } from './exportWorldRoute';

/**
 * Takes the last match because a text such as "Export" can occur more than once on the screen.
 */
const press = (text: string) => userEvent.click(page.getByText(text, { exact: true }).last());

async function show(type: string, isHardcore = false) {
  showRoute('/export-world/:id/:type', ExportWorldRoute, `/export-world/w1/${type}`);
  world.change('zodired.worldEditor', ({ worldData }) => {
    worldData.general.isHardcore = isHardcore;
  });
  await hear(/^Export/);
}

// The number is the combined flags: clearing player data alone gives 2, and with hardcore mode
// added 2 + 4 = 6. A regular export of a hardcore world stays at 0 although the switch is pressed,
// because it is disabled there. The third row shows that the template screen still writes a plain
// world until "Export as a template" is on.
test.each([
  ['regular', false, ['Clear player data', 'Export'], 'world 2'],
  ['regular', true, ['Clear player data', 'Export'], 'world 0'],
  ['template', false, ['Export template'], 'world 0'],
  [
    'template',
    true,
    ['Clear player data', 'Hardcore mode', 'Export as a template', 'Export template'],
    'template 6',
  ],
])('a %s export of a hardcore world (%s) after %s', async (type, isHardcore, presses, expected) => {
  await show(type, isHardcore);
  // The engine calls are replaced by recorders, so no export really starts and the flags can be
  // compared.
  const exported: string[] = [];
  world.change('zodired.worldOperations', (operations) => {
    operations.exportWorld = (_id, flags) => void exported.push(`world ${flags}`);
    operations.exportWorldAsTemplate = (_id, flags) => void exported.push(`template ${flags}`);
  });
  for (const text of presses) await press(text);
  await vi.waitFor(() => expect(exported).toEqual([expected]));
});

test('a failure stays on the screen until the next export has gone well', async () => {
  await show('regular');
  world.endings.choose('Exporting a world', 'Cancelled');
  await press('Export');
  // The cancelled export must be over before the next ending is chosen and the button pressed
  // again.
  await vi.waitFor(() => expect(world.read('zodired.worldOperations').exportWorldStatus).toBe(0));
  world.endings.choose('Exporting a world', 'ZipError');
  await press('Export');
  await vi.waitFor(() => expect(document.body.textContent).toContain('could not be exported'));
  expect(currentPath()).toBe('/export-world/w1/regular');
  // No ending is chosen this time, so the export succeeds, leaves the screen and clears the
  // earlier failure.
  await press('Export');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  expect(world.read('zodired.worldOperations').exportWorldResult).toBe(null);
});

test('what came of one export says nothing about the next', async () => {
  await show('regular');
  world.endings.choose('Exporting a world', 'ZipError');
  await press('Export');
  await vi.waitFor(() => expect(document.body.textContent).toContain('could not be exported'));
  const { history } = world.read('core.router');
  // Leaving the route before opening it for w2 makes this a new visit.
  history.replace('/elsewhere');
  history.push('/export-world/w2/regular');
  await vi.waitFor(() => expect(document.body.textContent).not.toContain('could not be exported'));
  expect(world.read('zodired.worldOperations').exportWorldResult).toBe(null);
});

test('the end of one export doesn’t take the player away from the next', async () => {
  await show('regular');
  // Keeps the first export from ending by itself, so that the test can deliver its result after
  // the player has moved on to w2.
  world.stepMs = Number.POSITIVE_INFINITY;
  await press('Export');
  world.read('core.router').history.push('/export-world/w2/regular');
  await frames(3);
  world.change('zodired.worldOperations', (operations) =>
    Object.assign(operations, {
      exportWorldStatus: ExportWorldStatus.Idle,
      exportWorldResult: ExportWorldResult.Ok,
    }),
  );
  // Gives a wrong step back the time to happen; checked at once, the path would prove nothing.
  await frames(3);
  expect(currentPath()).toBe('/export-world/w2/regular');
});

test('while the system asks for a place, the page answers no button', async () => {
  await show('regular');
  world.change('zodired.worldOperations', (operations) => {
    operations.exportWorldStatus = ExportWorldStatus.SelectingFileDestination;
  });
  // Without this wait, B could reach the page before the cover is there.
  await vi.waitFor(() => expect(document.querySelector('.modal-overlay')).not.toBeNull());
  pressGamepad('B');
  expect(currentPath()).toBe('/export-world/w1/regular');
});
