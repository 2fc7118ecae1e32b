/*
 * Drives the whole play screen through its route with gamepad and mouse, while the simulated game
 * changes its lists underneath. The tests follow the focus, the narration and the path to see that
 * tabs, pages and open dialogs survive such changes. Others look at the commands and reports that
 * reach the game, to see that the right world is entered and that an import runs as often as it
 * should. Most steps wait for the focus or a text before the next press, as the screen updates
 * asynchronously.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { GameMode } from '#runtime/catalogue/enums';
import { WorldLayoutMode } from '#runtime/catalogue/gameOptions';
import type { LocalWorld } from '#runtime/catalogue/localWorlds';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { focusedText, hear, pressGamepad, report, world } from '../../../../host/testing/showScreen';
import { frames, holdTimers } from '../../../../host/testing/time';
import { newLocalWorld } from '../../../../host/ui/world/localWorlds/samples';
import { PlayScreenRoute } from './playScreenRoute';

const show = (path = '/play/all') => showRoute('/play/:tab/:id?/:type?', PlayScreenRoute, path);

const focusIsOn = (name: string) => vi.waitFor(() => expect(focusedText()).toContain(name));

/** By way of the buttons above them. */
async function goToWorlds(): Promise<void> {
  // While placeholders for loading items are there, the presses could land somewhere other than on
  // the worlds.
  await vi.waitFor(() => expect(document.querySelector('.scroll-view-loading-item')).toBeNull());
  pressGamepad('DOWN', 'DOWN');
}

/**
 * Replaces the whole list. Ids count from 0 and names from 1, so 'w0' is 'World 1'.
 */
function storeWorlds(count: number): void {
  const worlds = Array.from({ length: count }, (_, index) =>
    newLocalWorld(`w${index}`, `World ${index + 1}`, GameMode.SURVIVAL),
  );
  world.change('zodired.localWorldList', (list) => Object.assign(list, { localWorlds: worlds }));
}

test('the bumpers turn to the next tab, and stop at the last one', async () => {
  show();
  await hear(/^Play .* Worlds \(15\) . Tab . 1 of 3 . Selected$/);
  // The first press has no tab to its left and changes nothing; the second turns to the Velkors.
  pressGamepad('LEFT_BUMPER', 'RIGHT_BUMPER');
  await vi.waitFor(() => expect(currentPath()).toBe('/play/velkors/71'));
  await focusIsOn('Velkors');
  // One press reaches the servers, and the other shows that the last tab does not wrap round to
  // the first.
  pressGamepad('RIGHT_BUMPER', 'RIGHT_BUMPER');
  await vi.waitFor(() => expect(currentPath()).toBe('/play/servers'));
  await focusIsOn('Servers');
  // Turning a tab replaces the entry in the history, so the two turns have not made it longer.
  expect(world.read('core.router').history.list).toHaveLength(2);
});

// The number is the last world on the first page. Later pages hold 12 in both layouts, so in the
// grid page two runs from World 12 to 23, and in the list from 13 to 24.
test.each([
  ['a grid', WorldLayoutMode.Grid, 11],
  ['a list', WorldLayoutMode.List, 12],
])('a page of %s ends with its last world, and the next one begins with the focus', async (_, mode, last) => {
  show();
  storeWorlds(30);
  // Worlds from the network would take places on the pages and shift the numbers.
  world.change('zodired.lanWorldList', (list) => Object.assign(list, { lanWorlds: [] }));
  world.change('zodired.screenSpecificOptions', (options) =>
    Object.assign(options, { playScreenWorldLayoutMode: mode }),
  );
  await goToWorlds();
  await focusIsOn('World 1');
  pressGamepad('RIGHT_TRIGGER');
  await focusIsOn(`World ${last + 1}`);
  expect(currentPath()).toBe('/play/all/?page=2');
  await hear(new RegExp(`^World ${last + 1} . World . ${last + 1} of 30`));

  pressGamepad('RIGHT_TRIGGER');
  // The first world of page three: 11 + 13 = 24 in the grid, 12 + 13 = 25 in the list.
  await focusIsOn(`World ${last + 13}`);
  // Twenty worlds fill only two pages, so the third one vanishes under the focus, which must move
  // to the first world of page two.
  storeWorlds(20);
  await focusIsOn(`World ${last + 1}`);
  await vi.waitFor(() => expect(currentPath()).toBe('/play/all'));
});

test('the pages can be turned also after the list was shorter behind another screen', async () => {
  show();
  storeWorlds(30);
  world.change('zodired.lanWorldList', (list) => Object.assign(list, { lanWorlds: [] }));
  await goToWorlds();
  await focusIsOn('World 1');
  pressGamepad('RIGHT_TRIGGER');
  await focusIsOn('World 12');
  const { history } = world.read('core.router');
  // Leaves the play screen on its second page, so that the list shrinks while another screen is in
  // front.
  history.push('/elsewhere');
  storeWorlds(3);
  // The short list has to reach the hidden screen before it grows again; otherwise the screen
  // might never see that page two was gone.
  await vi.waitFor(() => expect(document.body.textContent).toContain('Worlds (3)'));
  storeWorlds(30);
  history.goBack();
  await focusIsOn('World 12');
  pressGamepad('RIGHT_TRIGGER');
  // The next page after the one that starts with World 12, which holds twelve worlds.
  await focusIsOn('World 24');
});

test('who is banned plays the world that they have pressed, though another one now stands first', async () => {
  const did = vi.spyOn(report, 'did');
  show();
  // Taken before the list changes, as index 0 belongs to another world later on.
  const { id } = world.read('zodired.localWorldList').localWorlds[0] as LocalWorld;
  world.change('zodired.userAccount', (account) => Object.assign(account, { isBanned: true }));
  // Makes the pressed world a multiplayer one, so that the ban matters and the offer to play
  // offline comes up.
  world.change('zodired.localWorldList', ({ localWorlds }) =>
    Object.assign(localWorlds[0] as object, { isMultiplayerEnabled: true }),
  );
  await userEvent.click(page.getByTestId('multiplayer-world-card-primary-action-0'));
  await hear(/Play offline . Button/);
  // The dialog is open by now. If it remembered a position and not the world, its answer would
  // start the newcomer.
  world.change('zodired.localWorldList', ({ localWorlds }) =>
    localWorlds.unshift(newLocalWorld('new', 'Newcomer', GameMode.SURVIVAL)),
  );
  await vi.waitFor(() => expect(document.body.textContent).toContain('Newcomer'));
  pressGamepad('A');
  // Compares all calls, so a second entry or another world's id would fail the test.
  await vi.waitFor(() => expect(did.mock.calls).toEqual([[`enters the world ${id}`]]));
});

test('the player can answer about a world though the game reads all worlds again meanwhile', async () => {
  const did = vi.spyOn(report, 'did');
  show();
  const { localWorlds } = world.read('zodired.localWorldList');
  world.change('zodired.lanWorldList', (list) => Object.assign(list, { lanWorlds: [] }));
  await userEvent.click(page.getByText('Floating Gardens'));
  await hear(/Go back . Button/);
  // First the list is empty, then the same worlds are back, as when the game reads them again. The
  // open question must outlive the moment in which its world is missing.
  for (const worlds of [[], localWorlds]) {
    world.change('zodired.localWorldList', (list) => Object.assign(list, { localWorlds: worlds }));
    // Gives the screen time to react to each list, so that the empty one is not skipped.
    await frames(3);
  }
  await userEvent.click(page.getByText('Play anyway'));
  await vi.waitFor(() => expect(did.mock.calls).toEqual([['enters the world w5']]));
});

test('a world keeps the focus when others come and go in the network', async () => {
  show();
  await goToWorlds();
  pressGamepad('RIGHT', 'RIGHT');
  await focusIsOn('Full House');
  // Takes away the first world of the network, which brings the count on the tab from 15 to 14.
  world.change('zodired.lanWorldList', (list) =>
    Object.assign(list, { lanWorlds: list.lanWorlds?.slice(1) }),
  );
  await vi.waitFor(() => expect(document.body.textContent).toContain('Worlds (14)'));
  await focusIsOn('Full House');
});

test('the world played last keeps the focus when another one takes the first place', async () => {
  show();
  await goToWorlds();
  await focusIsOn('Harbour Town');
  // Moves the focused world from the first place to the second; the focus should go with the world
  // and not stay with the place.
  world.change('zodired.localWorldList', ({ localWorlds }) =>
    localWorlds.unshift(newLocalWorld('new', 'Newcomer', GameMode.SURVIVAL)),
  );
  await vi.waitFor(() => expect(document.body.textContent).toContain('Newcomer'));
  await focusIsOn('Harbour Town');
});

test('a double click imports one world', async () => {
  show();
  const importWorld = page.getByText('Import world');
  await vi.waitFor(() => expect(importWorld.query()).not.toBeNull());
  world.stepMs = Number.POSITIVE_INFINITY;
  const commands = vi.spyOn(world, 'onCommand');
  await userEvent.dblClick(importWorld);
  // Other commands may pass through the same method, so only those named 'run' are counted.
  expect(commands.mock.calls.filter(([, command]) => command === 'run')).toHaveLength(1);
});

test('who has closed the choice of files can import a world all the same, though the game tells nothing', async () => {
  show();
  const importWorld = page.getByText('Import world');
  await expect.element(importWorld).toBeVisible();
  // Timers are held only once the button is visible; from here on the test moves the time itself.
  holdTimers();
  const run = vi.fn();
  // Stands in for a choice of files that was closed: the command arrives, but no change of state
  // follows.
  world.change('zodired.worldTransfer', (transfer) => Object.assign(transfer.importWorld, { run }));
  await userEvent.click(importWorld);
  // After a second the button must take a click again, even without word from the game, whereas
  // the two clicks of a double click above import just once.
  vi.advanceTimersByTime(1000);
  await userEvent.click(importWorld);
  expect(run).toHaveBeenCalledTimes(2);
});
