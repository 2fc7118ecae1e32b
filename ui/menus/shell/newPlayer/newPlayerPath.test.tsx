/*
 * Runs the steps of the new player's path in a browser against a simulated game, whose state the
 * tests read and change through `world`. Most tests concern the first world: failed starts,
 * leaving in the middle of a save, and which world a further try takes. They choose an ending or
 * stop the simulated time before the click, then wait for the state or the modal that follows. The
 * others cover the choice of a character and the tags of the summary.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { TaskState } from '#runtime/catalogue/enums';
import { StartWorldResult } from '#runtime/catalogue/localWorlds';
import { showMenus } from '../../../../host/testing/showMenus';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, hear, pressGamepad, switchDevice, world } from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { NewPlayerPathCharacterSelectorRoute } from './newPlayerPathCharacterSelectorRoute';
import { NewPlayerPathModeRoute } from './newPlayerPathModeRoute';
import { NewPlayerPathSummaryRoute } from './newPlayerPathSummaryRoute';
import { NewPlayerPathVariant } from './steps';

/**
 * Replaces the whole list of flags, so that the variant given is the only one switched on.
 */
const setFlags = (...flags: string[]) =>
  world.change('core.featureFlags', (features) => {
    features.flags = flags;
  });

test('a failed first start can be read, closed and tried again, and leaves one world', async () => {
  showRoute('/new-player-path/mode', NewPlayerPathModeRoute, '/new-player-path/mode');
  // The spy still calls the real method, so the simulated start runs and can end as chosen below.
  const started = vi.spyOn(world.read('zodired.worldStartup'), 'startLocalWorld');
  const worlds = () => world.read('zodired.localWorldList').localWorlds.length;
  const before = worlds();
  const create = async () => {
    switchDevice(InputMethod.MOUSE);
    await userEvent.click(page.getByText('Creative', { exact: true }));
  };
  // as another screen may have left it
  world.change('zodired.worldEditor', (editor) => {
    // Only a save that is RUNNING holds a new try back; a leftover CANCELLED has to be cleared and
    // must not stop the first click.
    Object.assign(editor, { saveLocalWorldTaskState: TaskState.CANCELLED, currentWorldId: '' });
  });
  // The first ending fails in the save, before any start; the other two fail in the start itself.
  for (const [operation, ending] of [
    ['Saving a world', 'UnknownError'],
    ['Starting a world', 'GameServerStarterNotReady'],
    ['Starting a world', 'UnknownError'],
  ] as const) {
    world.endings.choose(operation, ending);
    await create();
    await vi.waitFor(() => expect(document.querySelector('.modal')?.textContent).toContain('Close'));
    pressGamepad('A');
    await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  }
  // Three tries have failed, but one of them never got past the save, which leaves 3 - 1 = 2
  // starts.
  expect(started).toHaveBeenCalledTimes(2);
  await create();
  await vi.waitFor(() => expect(started).toHaveBeenCalledTimes(3));
  expect(started).not.toHaveBeenCalledWith('');
  const { gameMode, difficulty } = world.read('zodired.worldEditor').worldData.general;
  // Four tries leave a single new world: the failed save adds none to the list, the second try
  // makes it, and the third and fourth find its id remembered and take it again.
  expect({ gameMode, difficulty, worlds: worlds() }).toEqual({
    gameMode: 1,
    difficulty: 2,
    worlds: before + 1,
  });
});

test('says nothing of a start that has come too late for another one', async () => {
  const path = '/new-player-path/summary/0/3';
  showRoute('/new-player-path/summary/:mode/:difficulty', NewPlayerPathSummaryRoute, path);
  // The result is set and then cleared to null, so a later read would show only the null; the
  // observer keeps both in their order.
  const results: unknown[] = [];
  world.observe('zodired.worldStartup', ({ startLocalWorldResult }) => results.push(startLocalWorldResult));
  world.endings.choose('Starting a world', 'StartupAlreadyInProgress');
  await userEvent.click(page.getByTestId('play-brickmoor'));
  await vi.waitFor(() =>
    expect(results.slice(-2)).toEqual([StartWorldResult.StartupAlreadyInProgress, null]),
  );
  // Checked after the failure is known to have come and gone, as the lack of a modal would prove
  // nothing earlier.
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
});

test('the first world starts only while the player is there', async () => {
  const path = '/new-player-path/summary/0/3';
  showRoute('/new-player-path/summary/:mode/:difficulty', NewPlayerPathSummaryRoute, path);
  const started = vi.spyOn(world.read('zodired.worldStartup'), 'startLocalWorld');
  const play = () => userEvent.click(page.getByTestId('play-brickmoor'));
  const editor = () => world.read('zodired.worldEditor');
  // With endless steps the save stays RUNNING until the test sets DONE itself, which leaves room
  // to go elsewhere in between.
  world.stepMs = Number.POSITIVE_INFINITY;
  await play();
  await vi.waitFor(() => expect(editor().saveLocalWorldTaskState).toBe(TaskState.RUNNING));
  const { history } = world.read('core.router');
  // The player has to be gone before the save is done: the creation asks whether the screen is
  // shown between saving and starting.
  history.push('/elsewhere');
  world.change('zodired.worldEditor', (data) => {
    data.saveLocalWorldTaskState = TaskState.DONE;
  });
  await vi.waitFor(() => expect(editor().saveLocalWorldTaskState).toBe(TaskState.IDLE));
  // A few more frames give an unwanted start the time to show up before the check that there was
  // none.
  await frames(3);
  expect(started).not.toHaveBeenCalled();
  // Steps end by themselves again, so the second try can get through its save to the start.
  world.stepMs = 10;
  history.goBack();
  await play();
  await vi.waitFor(() => expect(started).toHaveBeenCalledOnce());
});

test('a world that did not start is the one of the next step, too, but not of a new beginning', async () => {
  // All menus are shown here, not one route, because the test moves between several steps and the
  // inbox.
  showMenus('/new-player-path/mode');
  world.stepMs = 10;
  const started = vi.spyOn(world.read('zodired.worldStartup'), 'startLocalWorld');
  const { history } = world.read('core.router');
  const fail = async (choice: string) => {
    world.endings.choose('Starting a world', 'UnknownError');
    await userEvent.click(page.getByText(choice, { exact: true }).first());
    await vi.waitFor(() => expect(document.querySelector('.modal')?.textContent).toContain('Close'));
    pressGamepad('B');
  };
  switchDevice(InputMethod.MOUSE);
  history.push('/new-player-path/survival/difficulty');
  await fail('Hard');
  history.goBack();
  await fail('Creative');
  // Going to the inbox and entering the path again counts as a new beginning, after which the
  // unstarted world must not be taken again.
  history.push('/inbox/news');
  history.push('/new-player-path/mode');
  await fail('Creative');
  // The calls stand in the order of the tries: Hard, Creative, and Creative after the new
  // beginning.
  const [ofDifficulty, ofMode, ofNewBeginning] = started.mock.calls.map(([id]) => id);
  expect(ofMode).toBe(ofDifficulty);
  expect(ofNewBeginning).not.toBe(ofMode);
});

test('a character is chosen by the gamepad, and the next step follows', async () => {
  const path = '/new-player-path/character-selector/0/3';
  showRoute(
    '/new-player-path/character-selector/:mode/:difficulty',
    NewPlayerPathCharacterSelectorRoute,
    path,
  );
  // In this variant the character step leads straight to the summary, as the last check expects.
  setFlags(NewPlayerPathVariant.NoControlScreen);
  // Focus begins on the first character, so one step to the right reaches index 1, which is read
  // as 2 of 9.
  pressGamepad('RIGHT');
  await hear(/^Bram . Option . 2 of 9 . Not selected . Character$/);
  pressGamepad('A');
  // Only the shown doll has a test id, so this finds the selected character; the digits begin
  // Bram's id in the default table.
  await vi.waitFor(() => expect(find('[data-testid^=character-doll-]').dataset.testid).toMatch(/2e662265/));
  await userEvent.click(page.getByTestId('character-selector-next'));
  await vi.waitFor(() => expect(currentPath()).toBe('/new-player-path/summary/0/3'));
});

// Each choice is the mode and the difficulty as they stand in the route. Creative has no tag for
// the difficulty, though its path carries one.
test.each([
  ['0/3', ['Survival', 'Hard', 'Classic']],
  ['1/2', ['Creative', 'Classic']],
])('the summary of %s names %s', async (choice, names) => {
  showRoute(
    '/new-player-path/summary/:mode/:difficulty',
    NewPlayerPathSummaryRoute,
    `/new-player-path/summary/${choice}`,
  );
  setFlags(NewPlayerPathVariant.NoSignInScreen);
  switchDevice(InputMethod.TOUCH);
  world.change('zodired.options', (options) => {
    options.touchControlScheme = 2;
  });
  // A function, so that `waitFor` reads the tags anew on each try until the changes above have
  // reached the screen.
  const tags = () =>
    [...document.querySelectorAll('.new-player-summary-tags .tag')].map(({ textContent }) => textContent);
  await vi.waitFor(() => expect(tags()).toEqual(names));
});
