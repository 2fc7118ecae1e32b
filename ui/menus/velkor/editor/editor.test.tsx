/*
 * Runs the editor's route against a simulated game and checks when it asks, saves, fetches and
 * leaves. The tests change the game's records through `world.change`, press keys or click, and
 * then wait for what is read out, the path or the recorded calls. `show` replaces the save command
 * with a mock, so a save gets no answer unless a test gives one, mostly with `endWork`. Where a
 * test counts fetches, it puts its mock in after `show`, which leaves the first loading out of the
 * count.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { TaskState } from '#runtime/catalogue/enums';
import {
  SaveVelkorWorldExitAction,
  VelkorWorldEditorState,
  VelkorWorldEditorStateStatus,
  VelkorWorldFetchState,
} from '#runtime/catalogue/velkorWorlds';
import { testEngine } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, hear, pressGamepad, report, world } from '../../../../host/testing/showScreen';
import { frames, holdTimers, passTime } from '../../../../host/testing/time';
import { EditVelkorWorldRoute } from './editVelkorWorldRoute';

/** Opens the editor on the Velkor 71, or on 75, which is closed. */
async function show(path = '/edit-velkor-world/71/general') {
  // The route pattern names the tab and an optional template, as the editor reads its tab from the
  // path.
  showRoute('/edit-velkor-world/:id/:tab/:worldTemplateId?', EditVelkorWorldRoute, path);
  const save = vi.fn();
  world.change('zodired.worldVelkorEditorCommands', (commands) => {
    commands.saveVelkorWorld = save;
  });
  // The button is read out as "Play" for 71 and "Open again" for 75. Waiting for it makes sure
  // that the world has loaded before a test changes anything.
  await hear(/(Play|Open again) . Button/);
  return save;
}

/**
 * Writes to the game's record directly, which is enough for the editor to see an unsaved change.
 */
const changeWorld = () =>
  world.change('zodired.worldVelkorEditorQueries', ({ velkorWorldData }) => {
    velkorWorldData.general.worldName = 'Hill';
  });

/** The game has done its work, and leaves the player there. */
const endWork = (work: keyof typeof VelkorWorldEditorState) =>
  world.change('zodired.worldVelkorEditorQueries', (editor) => {
    // State and status are set in one change, so the editor never sees the new work with the old
    // status.
    editor.velkorWorldEditorState = VelkorWorldEditorState[work];
    editor.velkorWorldEditorStateStatus = VelkorWorldEditorStateStatus.Done;
  });

test('whoever leaves a changed world saves it or gives it up, and the game leads on after saving', async () => {
  const save = await show();
  changeWorld();
  pressGamepad('B');
  await hear(/^Save your changes/);
  pressGamepad('A');
  // The path stays as it was after the save: leading the player out is now the game's part, and
  // the mock doesn't do it.
  await vi.waitFor(() => expect(save.mock.calls).toEqual([['71', SaveVelkorWorldExitAction.ExitToMenu]]));
  expect(currentPath()).toBe('/edit-velkor-world/71/general');
  // The name is still "Hill" after this, so the next press of B asks again.
  endWork('Posting');
  pressGamepad('B');
  await hear(/^Save your changes/);
  // One step down is the button that gives up the changes; this time the editor itself goes back.
  pressGamepad('DOWN', 'A');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  expect(save).toHaveBeenCalledOnce();
});

test('a world is saved once, and nothing else leads on, until the game tells of its work or never does', async () => {
  const save = await show();
  // Held before the save begins, so that the time limit on the wait runs on the test's clock.
  holdTimers();
  changeWorld();
  pressGamepad('B');
  await hear(/^Save your changes/);
  pressGamepad('A');
  await vi.waitFor(() => expect(save).toHaveBeenCalled());
  // A further change and a further press of B during the save must neither ask nor save again.
  changeWorld();
  pressGamepad('B');
  await frames(5);
  expect(find('.modal').textContent).toContain('Saving');
  // The game stays silent; after ten seconds the dialog is gone and the player can act again.
  vi.advanceTimersByTime(10_000);
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  pressGamepad('B');
  await hear(/^Save your changes/);
  expect(save).toHaveBeenCalledOnce();
});

test('nobody waits for a save that the game has forgotten before it tells of it', async () => {
  const save = await show();
  // The name is noted before the change, so that it can be put back exactly.
  const { general } = world.read('zodired.worldVelkorEditorQueries').velkorWorldData;
  const { worldName } = general;
  changeWorld();
  pressGamepad('B');
  await hear(/^Save your changes/);
  pressGamepad('A');
  await vi.waitFor(() => expect(save).toHaveBeenCalled());
  // nothing is left to save
  world.change('zodired.worldVelkorEditorQueries', () => {
    general.worldName = worldName;
  });
  // No `endWork` here: the dialog has to go merely because the world no longer differs from what
  // was loaded.
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
});

test('a closed Velkor is opened again, without a save if the player gives up the changes', async () => {
  const save = await show('/edit-velkor-world/75/general');
  // The mock keeps the Velkor closed, so the button can be used a second time.
  const open = vi.fn();
  world.change('zodired.openAndCloseVelkorCommandsFacet', (commands) => {
    commands.openVelkor = open;
  });
  changeWorld();
  await userEvent.click(find('[data-testid="reopen-velkor-button"]'));
  await hear(/^Save your changes/);
  pressGamepad('A');
  // The save carries the wish to open the Velkor again, which leaves the opening to the game.
  await vi.waitFor(() => expect(save.mock.calls).toEqual([['75', SaveVelkorWorldExitAction.ReOpenWorld]]));
  endWork('Posting');
  await userEvent.click(find('[data-testid="reopen-velkor-button"]'));
  await hear(/^Save your changes/);
  pressGamepad('DOWN', 'A');
  // A single call proves that the save before it did not open the Velkor as well. The id arrives
  // as a number.
  await vi.waitFor(() => expect(open.mock.calls).toEqual([[75]]));
});

// from a slow game, the records that the join needs come one by one
test.each([true, false])('a path can lead straight onto the Velkor, with a slow game: %s', async (isSlow) => {
  const told = vi.spyOn(report, 'telemetry');
  testEngine.answersLater = isSlow;
  // The engine is shared between tests, so its delay has to be taken back even if this one fails.
  onTestFinished(() => {
    told.mockRestore();
    testEngine.answersLater = false;
  });
  // Not through `show`, which would wait for a play button on a screen that is left at once.
  showRoute(
    '/edit-velkor-world/:id/:tab/:worldTemplateId?',
    EditVelkorWorldRoute,
    '/edit-velkor-world/71/general?joinVelkor',
  );
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  // One entry means one join, also when the records come one after another and the effect could
  // run several times.
  expect(told.mock.calls).toEqual([['EditVelkorWorldScreen_PlayVelkorButton_ZirvoUI pressed']]);
  expect(world.read('zodired.networkWorldJoiner').joinVelkorTaskState).not.toBe(TaskState.IDLE);
});

test('changed settings stay while the player looks at the packs', async () => {
  await show();
  const fetchWorld = vi.fn();
  world.change('zodired.velkorsWorldContextCommands', (commands) => {
    commands.fetchVelkorsWorld = fetchWorld;
  });
  await userEvent.click(page.getByText('Resource packs', { exact: true }));
  await vi.waitFor(() => expect(currentPath()).toMatch(/resource-packs/));
  // A few frames give an unwanted fetch the time to happen; without them the check would pass too
  // early.
  await frames(3);
  expect(fetchWorld).not.toHaveBeenCalled();
});

const velkor = () => world.read('zodired.velkorsWorldContextQueries');

const { FETCHING_WORLD, FAILED, WORLD_AVAILABLE } = VelkorWorldFetchState;

// the states in which the player may leave the other Velkor
test.each([WORLD_AVAILABLE, FETCHING_WORLD, FAILED])(
  'back from a screen of another Velkor, the editor turns to its own again: %s',
  async (state) => {
    await show();
    const { history } = world.read('core.router');
    // The mock still calls the real command, so the calls are counted and the game changes its
    // Velkor as usual.
    const fetchWorld = vi.fn(world.read('zodired.velkorsWorldContextCommands').fetchVelkorsWorld);
    world.change('zodired.velkorsWorldContextCommands', (commands) => {
      commands.fetchVelkorsWorld = fetchWorld;
    });
    // A detour that leaves the game's Velkor alone must not cause a fetch; the count at the end
    // covers it.
    history.push('/disconnected');
    await frames(3);
    history.goBack();
    await frames(3);
    history.push('/velkors/75/hub');
    // The failure has to be chosen before the lookup that it is meant for.
    if (state === FAILED) world.endings.choose('Looking up a Velkor', 'GenericError');
    // Only the editor's route is shown here, so the test makes the call for the other Velkor
    // itself.
    fetchWorld('75');
    await vi.waitFor(() => expect(velkor().state).toBe(state));
    history.goBack();
    await vi.waitFor(() => expect(velkor()).toMatchObject({ velkorId: '71', state: WORLD_AVAILABLE }));
    await hear(/(Play|Open again) . Button/);
    // The first call is the test's own, the second the editor's on its return to 71.
    expect(fetchWorld.mock.calls).toEqual([['75'], ['71']]);
  },
);

test('changed settings stay while the game looks up the Velkor again by itself', async () => {
  await show();
  const fetchVelkorsWorld = vi.fn();
  world.change('zodired.velkorsWorldContextCommands', (commands) =>
    Object.assign(commands, { fetchVelkorsWorld }),
  );
  changeWorld();
  // The state goes from fetching to failed and back to available, always for the same Velkor, so
  // the editor has no reason to load anew.
  for (const state of [FETCHING_WORLD, FAILED, FETCHING_WORLD, WORLD_AVAILABLE]) {
    world.change('zodired.velkorsWorldContextQueries', (context) => Object.assign(context, { state }));
    await frames(3);
  }
  expect(fetchVelkorsWorld).not.toHaveBeenCalled();
  // The question proves that the change has outlived all four states.
  pressGamepad('B');
  await hear(/^Save your changes/);
});

test('the question whether to save waits for its screen, and goes with the settings that it is about', async () => {
  const save = await show();
  const { history } = world.read('core.router');
  changeWorld();
  pressGamepad('B');
  await hear(/^Save your changes/);
  // On another screen the dialog is hidden but not answered: it is there again after going back.
  history.push('/disconnected');
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  history.goBack();
  await vi.waitFor(() => find('.modal'));
  // With another Velkor the changes in question are gone, so the dialog must not come along.
  history.push('/edit-velkor-world/75/general');
  await vi.waitFor(() => expect(velkor().velkorId).toBe('75'));
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  expect(save).not.toHaveBeenCalled();
});

test('the editor opens also if the game has the world already, and has nothing new to tell of it', async () => {
  await show();
  const { history } = world.read('core.router');
  // This mock does nothing, so the game's record stays as it is after each fetch and no news of a
  // loaded world ever arrives.
  const fetchVelkorsWorld = vi.fn();
  world.change('zodired.velkorsWorldContextCommands', (commands) =>
    Object.assign(commands, { fetchVelkorsWorld }),
  );
  const isLookedUp = () => vi.waitFor(() => expect(find('.modal').textContent).toContain('Looking up'));
  // `vi.waitFor` moves mocked timers along with each try, so the waits below also let the editor's
  // own time limit pass.
  holdTimers();
  history.push('/elsewhere');
  history.push('/edit-velkor-world/71/general');
  await isLookedUp();
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  // A reset makes the editor fetch the same Velkor once more, which accounts for the second "71"
  // below.
  endWork('Resetting');
  await isLookedUp();
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  // what it has is the world of 71
  history.push('/edit-velkor-world/75/general');
  // For 75 the wait must go on, however much time passes, since the record still holds the world
  // of 71.
  await passTime(3000);
  await isLookedUp();
  expect(fetchVelkorsWorld.mock.calls).toEqual([['71'], ['71'], ['75']]);
});

test.each(['Resetting', 'Replacing'] as const)('settings are gone with their world: %s', async (work) => {
  await show();
  // Shows that the backups are fetched again after the work, exactly once and for this Velkor.
  const fetchBackups = vi.fn();
  world.change('zodired.velkorBackupsCommands', (commands) => {
    commands.fetchBackups = fetchBackups;
  });
  changeWorld();
  pressGamepad('B');
  await hear(/^Save your changes/);
  // The work ends while the question is still open, and the dialog has to make way for the editor.
  endWork(work);
  await hear(/(Play|Open again) . Button/);
  expect(fetchBackups.mock.calls).toEqual([['71']]);
  // Going back without a question proves that the change was dropped.
  pressGamepad('B');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

test('a change counts before the game has told of it', async () => {
  await show();
  // The world has to be there before the engine falls silent, as nothing would arrive afterwards.
  await vi.waitFor(() => expect(velkor().state).toBe(WORLD_AVAILABLE));
  // From here on the game doesn't tell of changes, so the question can only come from what the
  // editor itself has noted.
  vi.spyOn(testEngine, 'answerSoon').mockImplementation(() => {});
  await userEvent.click(page.getByText('Creative', { exact: true }));
  pressGamepad('B');
  await vi.waitFor(() => expect(find('.modal').textContent).toContain('Save your changes'));
});

test('the rules of a world come from one of two places, and go back there', async () => {
  await show('/edit-velkor-world/71/advanced');
  const rule = page.getByText('Show coordinates', { exact: true });
  await userEvent.click(rule);
  // The pair holds the same rule from both places: first the world's own data, then the separate
  // record of game rules.
  const isSet = () => [
    world.read('zodired.worldVelkorEditorQueries').velkorWorldData.advanced.showCoordinates,
    world.read('zodired.velkorsWorldEditorGameRulesQueries').showCoordinates,
  ];
  // The first click reaches only the world's data.
  await vi.waitFor(() => expect(isSet()).toEqual([true, false]));
  await hear(/^On . Tells players where they are/);
  world.change('zodired.worldVelkorEditorQueries', (editor) => {
    editor.useVelkorsWorldBackend = true;
  });
  await userEvent.click(rule);
  // After the switch the rule is read from the second place, where it is still off, so the same
  // click turns it on there. The first value stays true, as it is no longer written.
  await vi.waitFor(() => expect(isSet()).toEqual([true, true]));
});

test('server builds are searched for once the player stops typing', async () => {
  await show('/edit-velkor-world/71/dev-options');
  const search = vi.fn();
  world.change('dev.velkorsCommitCommandsFacet', (commands) => {
    commands.searchCommits = search;
  });
  const field = await vi.waitFor(() => find<HTMLInputElement>('.commit-search input'));
  // Held only once the field is there, so that the screen loads in real time.
  holdTimers();
  await userEvent.fill(field, 'ma');
  await passTime(400);
  await userEvent.fill(field, 'main');
  // 800 ms have gone by since "ma" but only 400 since "main", so the second input must have
  // started the wait afresh.
  await passTime(400);
  expect(search).not.toHaveBeenCalled();
  // Now 600 ms have passed since the last input, and the one search is for "main"; "ma" was never
  // sent.
  await passTime(200);
  expect(search.mock.calls).toEqual([['main']]);
});
