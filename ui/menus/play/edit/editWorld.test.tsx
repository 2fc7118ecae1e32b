/*
 * Drives the whole edit page through a simulated game and checks what the player hears, where they
 * end up and what the worlds are called afterwards. Most tests open world w1, change the game's
 * state by hand or choose how an operation ends, and then press buttons. The pace of the game is
 * part of the setup: a long or endless step holds an operation in the middle, so that a test can
 * act before it is over. The later tests are about packs and about loads that end late, in the
 * wrong order or without a usable id.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { TaskState } from '#runtime/catalogue/enums';
import { testEngine } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, report, world } from '../../../../host/testing/showScreen';
import { frames, holdTimers } from '../../../../host/testing/time';
import { EditWorldRoute } from './editWorldRoute';

/**
 * A function, so that each use reads the state as it is at that moment.
 */
const editor = () => world.read('zodired.worldEditor');
const names = () => world.read('zodired.localWorldList').localWorlds.map(({ name }) => name);
/**
 * Waits, since the page changes only after the game has answered.
 */
const isAtPath = (path: string) => vi.waitFor(() => expect(currentPath()).toBe(path));
/**
 * Exact, because a loose search for Save would also find "Don't save".
 */
const press = (text: string) => userEvent.click(page.getByText(text, { exact: true }));

/** Opens Harbour Town, and gives it another name if it is to have changes. */
async function open(newName?: string) {
  showRoute('/edit-world/:id/:tab/:worldTemplateId?', EditWorldRoute, '/edit-world/w1/general');
  await hear(/Play . Button/);
  // The name is changed only once the page is ready, so that it counts as a change the player
  // hasn't saved.
  if (newName)
    world.change('zodired.worldEditor', ({ worldData }) => {
      worldData.general.worldName = newName;
    });
}

// The answers are the buttons pressed after stepping back. An unchanged world has none, so leaving
// it must not ask anything.
test.each([
  ['an unchanged world', undefined, [], 'Harbour Town'],
  ['saved changes', 'Port', ['Save'], 'Port'],
  ['changes that are not wanted', 'Port', ["Don't save"], 'Harbour Town'],
])('the player leaves %s', async (_, newName, answers, name) => {
  await open(newName);
  pressGamepad('B');
  for (const answer of answers) await press(answer);
  await isAtPath('/before');
  // Leaving the page has to close the world in the game too, not just change the path.
  await vi.waitFor(() => expect(editor().currentWorldId).toBe('uninitialized'));
  expect(names()).toContain(name);
});

test('a change counts before the game has told of it', async () => {
  await open();
  // Keeps the game from answering, so the page has to know of the change from the press alone.
  vi.spyOn(testEngine, 'answerSoon').mockImplementation(() => {});
  await press('Creative');
  pressGamepad('B');
  await hear(/^Save your changes/);
});

test('a warning on top of the page doesn’t keep the player there once all is saved', async () => {
  holdTimers();
  await open('Port');
  // Makes the save slow enough for another page to be opened while it runs.
  world.stepMs = 1000;
  pressGamepad('B');
  await hear(/Save . Button/);
  pressGamepad('A');
  await vi.waitFor(() => expect(editor().saveLocalWorldTaskState).toBe(TaskState.RUNNING));
  const { history } = world.read('core.router');
  // The save ends while the warning covers the page. Once the player is back, the page has to
  // leave on its own, without another press.
  history.push('/warning');
  await vi.waitFor(() => expect(editor().saveLocalWorldTaskState).toBe(TaskState.IDLE));
  history.goBack();
  await isAtPath('/before');
});

test('who comes for the same world again finds it as it is now, with what they haven’t saved', async () => {
  await open();
  const { history } = world.read('core.router');
  // Wraps the real function, so the world still loads while the calls are counted. The load made
  // by `open` came earlier and isn't in the count.
  const loadWorld = vi.fn(editor().loadWorld);
  world.change('zodired.worldEditor', (data) => {
    data.loadWorld = loadWorld;
  });
  // Pushes the page anew instead of going back, as a player would who picks the same world from a
  // list.
  const comeAgain = async () => {
    history.push('/elsewhere');
    history.push('/edit-world/w1/general');
    await frames(3);
    await expect.element(page.getByTestId('edit-world')).toBeVisible();
  };
  await comeAgain();
  expect(loadWorld).toHaveBeenCalledOnce();
  // From here on there is something to lose, so the next visit must not load: the count stays at 1
  // and the name stays Port.
  world.change('zodired.worldEditor', ({ worldData }) => {
    worldData.general.worldName = 'Port';
  });
  await comeAgain();
  expect(editor().worldData.general.worldName).toBe('Port');
  expect(loadWorld).toHaveBeenCalledOnce();
  history.push('/elsewhere');
  // With the world closed in the game there is nothing left to keep, and going back has to load
  // it, which makes 2.
  editor().closeWorld('w1');
  history.goBack();
  await expect.element(page.getByTestId('edit-world')).toBeVisible();
  expect(loadWorld).toHaveBeenCalledTimes(2);
});

test('stays with changes that can’t be saved, and can try again', async () => {
  await open('Port');
  world.endings.choose('Saving a world', 'InsufficientDiskSpace');
  pressGamepad('B');
  await press('Save');
  await hear(/^Not enough room/);
  pressGamepad('A');
  // Closing the message clears the error in the game, and the player is still on the page.
  await vi.waitFor(() => expect(editor().saveLocalWorldError).toBe(null));
  expect(currentPath()).toBe('/edit-world/w1/general');
  // The chosen ending held for one save only, so the same steps now succeed.
  pressGamepad('B');
  await press('Save');
  await isAtPath('/before');
  expect(names()).toContain('Port');
});

test('warns once of lost achievements, and plays the world as it is changed', async () => {
  const did = vi.spyOn(report, 'did');
  onTestFinished(() => did.mockRestore());
  await open('Port');
  // Cheats are what brings up the warning about achievements.
  world.change('zodired.worldEditor', ({ worldData }) => {
    worldData.cheats.cheatsEnabled = true;
  });
  pressGamepad('A');
  await hear(/^No achievements in this world/);
  // Nothing is saved while the warning waits for an answer; the second press saves and starts
  // without asking about the changes.
  expect(names()).not.toContain('Port');
  pressGamepad('A');
  await vi.waitFor(() => expect(did).toHaveBeenCalledWith('enters the world w1'));
  expect(names()).toContain('Port');
});

test('only the settings of the world that didn’t start tell of it', async () => {
  await open();
  world.endings.choose('Starting a world', 'UnknownError');
  pressGamepad('A');
  await hear(/^The world didn't start/);
  // Gives w1 a second trouble on top of the failed start. On w2 neither may show; back on w1 they
  // come one after the other, the sync first and then the start.
  world.change('zodired.worldCloudSyncFacet', (sync) => {
    sync.syncWorldTaskState = TaskState.FAILED;
  });
  const { history } = world.read('core.router');
  history.push('/edit-world/w2/general');
  await hear(/Play . Button/);
  expect(document.querySelector('.modal')).toBeNull();
  history.goBack();
  await hear(/^The world didn't come/);
  pressGamepad('A');
  await hear(/^The world didn't start/);
  history.push('/edit-world/w2/general');
  await hear(/Play . Button/);
  // Now w2 has a reason of its own not to start. Exactly one dialog means that the old failure of
  // w1 doesn't join it.
  world.change('zodired.userAccount', (account) => {
    account.hasValidCrossPlatformSkin = false;
  });
  pressGamepad('A');
  await vi.waitFor(() => expect(document.querySelector('.modal')?.textContent).toContain('character'));
  expect(document.querySelectorAll('.modal')).toHaveLength(1);
});

// Each row gives the button, the answers, the path at the end and the names left over. A copy with
// saved changes stays on the page and is called Copy of Port; without them it goes back and the
// copy bears the old name. A deleted world leaves no name at all.
test.each([
  ['Copy world', ['Save'], '/edit-world/w1/general', ['Copy of Port', 'Port']],
  ['Copy world', ["Don't save"], '/before', ['Copy of Harbour Town', 'Harbour Town']],
  ['Export world', ['Save'], '/export-world/w1/regular', ['Port']],
  ['Export world', ["Don't save"], '/export-world/w1/regular', ['Harbour Town']],
  ['Delete world', ['Delete'], '/before', []],
])('%s, %s', async (action, answers, path, expected) => {
  await open('Port');
  await press(action);
  for (const answer of answers) await press(answer);
  await isAtPath(path);
  // Other worlds in the list are left out of the comparison, but the order counts: the copy stands
  // before its original.
  await vi.waitFor(() => expect(names().filter((name) => /Port|Harbour/.test(name))).toEqual(expected));
});

test('who steps back from the export finds no settings while the game still drops the unwanted changes', async () => {
  await open('Port');
  // The game never finishes dropping the changes by itself, so the test decides when that is over.
  world.stepMs = Number.POSITIVE_INFINITY;
  await press('Export world');
  await press("Don't save");
  await isAtPath('/export-world/w1/regular');
  world.read('core.router').history.goBack();
  const playButton = page.getByTestId('edit-world');
  await expect.element(playButton).not.toBeInTheDocument();
  // Stands in for the end of the reload; only now may the settings show again.
  world.change('zodired.worldEditor', (data) => {
    data.loadWorldTaskState = TaskState.DONE;
  });
  await expect.element(playButton).toBeVisible();
});

const openPacks = () =>
  showRoute(
    '/edit-world/:id/:tab/:worldTemplateId?',
    EditWorldRoute,
    '/edit-world/w1/behavior-packs/available',
  );
/**
 * Counts from 0 among the buttons that are on the page.
 */
const activatePack = (place: number) =>
  userEvent.click(page.getByText('Activate', { exact: true }).nth(place));

test('the player can answer about a pack while the game gets ready for it', async () => {
  openPacks();
  // Not being ready for downloads must not hold up the question about the pack.
  world.change('zodired.worldPackages', (packages) => {
    packages.isReadyForDownload = false;
  });
  await activatePack(0);
  await hear(/^Add this behaviour pack/);
});

test('the player need not wait for the size of a pack to use another', async () => {
  openPacks();
  await hear(/Play . Button/);
  // the game never finds it out
  world.stepMs = Number.POSITIVE_INFINITY;
  world.endings.choose('Activating a pack', 'NeedToDownloadPack');
  await activatePack(0);
  await hear(/^Loading packs/);
  // Closes the wait for the first pack, whose size never comes; the second pack must still get its
  // question.
  pressGamepad('B');
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  await activatePack(1);
  await hear(/^Add this behaviour pack/);
});

test('a pack is activated though the game reads all packs again while the player is asked', async () => {
  openPacks();
  await activatePack(0);
  await hear(/^Add this behaviour pack/);
  // Lets the packs look unread and then read again, with a few frames for the page to draw each
  // state. The open question has to outlive both.
  for (const isInitialized of [false, true]) {
    world.change('zodired.worldPackages', (packages) => Object.assign(packages, { isInitialized }));
    await frames(3);
  }
  await press('Add it');
  const active = () => world.read('zodired.worldPackages').worldPacksData.activeBehaviorPacks;
  await vi.waitFor(() => expect(active()).toHaveLength(2));
});

test('shows no settings before the game has this world open, whichever load it ends first', async () => {
  // Begins on another page, so that the state of the game can be prepared before the editor is
  // there.
  showRoute('/edit-world/:id/:tab/:worldTemplateId?', EditWorldRoute, '/before');
  // Sets what the editor data looks like when the load of the given world has ended.
  const endLoad = (currentWorldId: string) =>
    world.change('zodired.worldEditor', (data) =>
      Object.assign(data, { currentWorldId, worldIsInitialized: true, loadWorldTaskState: TaskState.DONE }),
    );
  // Leaves w2 open and fully loaded, which must not be taken for w1 when the page of w1 opens.
  endLoad('w2');
  world.read('zodired.worldPackages').loadPacksData('w2');
  world.stepMs = Number.POSITIVE_INFINITY;
  world.read('core.router').history.push('/edit-world/w1/general');
  await hear(/Loading$/);
  // A late end of the other load also says DONE, so that state alone isn't enough; the id has to
  // fit too.
  endLoad('w2');
  await frames(3);
  const playButton = page.getByTestId('edit-world');
  await expect.element(playButton).not.toBeInTheDocument();
  endLoad('w1');
  await expect.element(playButton).toBeVisible();
});

test.each(['', 'uninitialized', undefined])(
  'a world that the game calls %j can be changed all the same, and stays open for the way back',
  async (id) => {
    showRoute('/edit-world/:id/:tab/:worldTemplateId?', EditWorldRoute, '/before');
    // The id can't be changed by the game: the empty setter swallows writes, which would throw in
    // strict mode if there were only a getter.
    const nameless = { get: () => id, set() {}, enumerable: true };
    world.change('zodired.worldEditor', (data) => Object.defineProperty(data, 'currentWorldId', nameless));
    world.change('zodired.worldPackages', (packages) => {
      packages.worldPacksData.id = id;
      // Only marks the packs as read and leaves their id as odd as it was, so the page can't wait
      // for a matching one.
      packages.loadPacksData = () =>
        world.change('zodired.worldPackages', (data) => {
          data.isInitialized = true;
        });
    });
    const commands = vi.spyOn(world, 'onCommand');
    const { history } = world.read('core.router');
    const playButton = page.getByTestId('edit-world');
    history.push('/edit-world/w1/general');
    await expect.element(playButton).toBeVisible();
    history.push('/elsewhere');
    await expect.element(playButton).not.toBeVisible();
    history.goBack();
    await expect.element(playButton).toBeVisible();
    history.push('/edit-world/w2/general');
    // With the id of no use, the name is what shows that w2 has been opened.
    await vi.waitFor(() => expect(editor().worldData.general.worldName).toBe('The Long Valley'));
    await expect.element(playButton).toBeVisible();
    const loads = commands.mock.calls.filter(([, command]) => command === 'loadWorld');
    // One load for each world: going back to w1 in between didn't load it a second time.
    expect(loads.map(([, , id]) => id)).toEqual(['w1', 'w2']);
  },
);

test('tells that a world can’t be opened, and leads back', async () => {
  showRoute('/edit-world/:id/:tab/:worldTemplateId?', EditWorldRoute, '/edit-world/w1/general');
  // The load has begun but not ended by now, so the choice still applies to it.
  world.endings.choose('Opening a world for changes', 'IncorrectWorldId');
  await hear(/^Something went wrong/);
  pressGamepad('A');
  await isAtPath('/before');
});
