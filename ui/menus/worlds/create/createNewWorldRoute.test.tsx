/*
 * Drives the page for a new world against the simulated game. The tests open a path, change the
 * game's records through world, press or type, and then compare the records, the path, the
 * narration or the commands sent. Where timing matters, timers are held and time passes in
 * measured steps, or the engine's answerSoon is replaced to delay or hold back what the page
 * hears.
 */
import { Profiler } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { TaskState } from '#runtime/catalogue/enums';
import type { WorldData } from '#runtime/catalogue/worldCreation';
import { testEngine } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, hear, pressGamepad, switchDevice, world } from '../../../../host/testing/showScreen';
import { frames, holdTimers, passTime } from '../../../../host/testing/time';
import { CreateNewWorldRoute } from './createNewWorldRoute';

/**
 * The optional last segment is not always a template: in resource-packs/available it matches
 * "available", which must not be applied as one.
 */
const route = '/create-new-world/:tab/:worldTemplateId?';
const show = (path = '/create-new-world/general') => showRoute(route, CreateNewWorldRoute, path);

const creation = () => world.read('zodired.createNewWorld');
const changeWorld = (edit: (data: WorldData) => void) =>
  world.change('zodired.createNewWorld', ({ worldData }) => edit(worldData));

// The last column lists the warnings in the order they must be heard. With cheats on, a hardcore
// world gets only the one about achievements, and a player who has switched off the hardcore
// warning gets none.
test.each([
  ['a world as it comes', false, false, false, []],
  ['a hardcore world', true, false, false, [/^Hardcore mode/]],
  ['a hardcore world, to a player who knows', true, false, true, []],
  ['a hardcore world without achievements', true, true, false, [/^No achievements/]],
])('makes %s after its warnings', async (_, isHardcore, cheatsEnabled, knowsHardcore, warnings) => {
  show();
  // the game never ends what it begins
  world.stepMs = Number.POSITIVE_INFINITY;
  changeWorld(({ general, cheats }) => {
    general.isHardcore = isHardcore;
    cheats.cheatsEnabled = cheatsEnabled;
  });
  world.change('zodired.notificationOptions', (options) => {
    options.doNotShowHardcoreModeWarning = knowsHardcore;
  });
  await hear(/^Create new world . Menu . Create/);
  pressGamepad('A');
  // Each A confirms one warning, and the world must not be begun while one is still open. With an
  // empty list the A above is already enough.
  for (const warning of warnings) {
    await hear(warning);
    expect(creation().isCreatingWorld).toBe(false);
    pressGamepad('A');
  }
  await vi.waitFor(() => expect(creation().isCreatingWorld).toBe(true));
});

test('on a touch screen, the player chooses how to move before the world is made', async () => {
  show();
  world.change('zodired.options', (options) => {
    options.showTouchControlSelectionScreen = true;
  });
  switchDevice(InputMethod.TOUCH);
  find('[data-testid="create-world"]').click();
  await vi.waitFor(() => expect(currentPath()).toBe('/touch-control-selection'));
  // The wish for the world is recorded, but making it has not begun: that is left until the player
  // has chosen the controls.
  expect([creation().inWorldCreation, creation().isCreatingWorld]).toEqual([true, false]);
});

/** Counts how often the game begins to apply a template. */
function countTemplates() {
  let count = 0;
  let last = TaskState.IDLE;
  world.observe('zodired.createNewWorld', ({ applyTemplateTaskState: state }) => {
    // Counts only the step into RUNNING, so IDLE, RUNNING, RUNNING, DONE gives 1. Without the
    // comparison, any other change to the record during the work would count again.
    if (state === TaskState.RUNNING && last !== state) count += 1;
    last = state;
  });
  // A function, because a plain number would stay at the 0 it has now.
  return () => count;
}

// The last column is how often a template is applied. Success takes its id out of the path,
// failure leaves it there.
test.each([
  ['a template', 'general/o2', undefined, '/create-new-world/general', 1],
  ['a template that fails', 'general/o2', 'FAILED', '/create-new-world/general/o2', 1],
  ['a tab of packs', 'resource-packs/available', undefined, '/create-new-world/resource-packs/available', 0],
])('%s in the path', async (_, path, ending, pathAfterwards, count) => {
  holdTimers();
  // Observes before the page opens, so that the first start is not missed.
  const templates = countTemplates();
  show(`/create-new-world/${path}`);
  if (ending) world.endings.choose('Applying a template', ending);
  await passTime(200);
  expect([currentPath(), templates(), creation().worldData.isUsingTemplate]).toEqual([
    pathAfterwards,
    count,
    count === 1 && !ending,
  ]);
  // Without a chosen ending both sides are undefined, which means that no modal may be there at
  // all.
  expect(document.querySelector('.modal')?.textContent).toEqual(
    ending && expect.stringMatching(/^Something went wrong/),
  );
});

test('a template leaves the path also if another screen lies on top when it is there', async () => {
  holdTimers();
  const templates = countTemplates();
  show('/create-new-world/general/o2');
  // Waits until the template is being applied, so that the other screen covers the page in the
  // middle of the work.
  await vi.waitFor(() => expect(templates()).toBe(1));
  const { history } = world.read('core.router');
  history.push('/warning');
  await passTime(200);
  history.goBack();
  await passTime(100);
  expect([currentPath(), templates()]).toEqual(['/create-new-world/general', 1]);
});

test('what the player has set after a template has failed stays when they come back from another screen', async () => {
  holdTimers();
  const templates = countTemplates();
  show('/create-new-world/general/o2');
  world.endings.choose('Applying a template', 'FAILED');
  await passTime(200);
  pressGamepad('A');
  changeWorld(({ general }) => {
    general.worldName = 'Home';
  });
  const { history } = world.read('core.router');
  // The failed template is still in the path, so coming back opens general/o2 again. Applying it a
  // second time would replace the name "Home", hence the check for a count of 1.
  history.push('/touch-control-selection');
  await passTime(100);
  history.goBack();
  await passTime(200);
  expect([templates(), creation().worldData.general.worldName]).toEqual([1, 'Home']);
});

test.each([
  ['create-world', 'createWorld'],
  ['create-world-on-velkor', 'createOnVelkors'],
])('%s pressed before the page tells of the template makes no world without it', async (button, command) => {
  show();
  changeWorld(({ multiplayer }) => {
    multiplayer.multiplayerGame = true;
  });
  await hear(/^Create new world . Menu . Create/);
  // Collects the engine's answers instead of running them, so the test decides when the page hears
  // of a change.
  const answers: (() => void)[] = [];
  const answerSoon = vi
    .spyOn(testEngine, 'answerSoon')
    .mockImplementation((answer) => void answers.push(answer));
  const onCommand = vi.spyOn(world, 'onCommand');
  // Registered as a clean-up so that the spies are undone even if an expectation below fails.
  onTestFinished(() => {
    answerSoon.mockRestore();
    onCommand.mockRestore();
  });
  const { history } = world.read('core.router');
  history.push('/create-new-world/general/o2');
  // splice empties the list first, so the loop runs only the answers waiting now. Those queued
  // afterwards stay held, and the page sends applyTemplate without hearing that it is running.
  for (const answer of answers.splice(0)) answer();
  await vi.waitFor(() =>
    expect(onCommand).toHaveBeenCalledWith('zodired.createNewWorld', 'applyTemplate', 'o2'),
  );
  find(`[data-testid="${button}"]`).click();
  // Gives a wrongly sent command time to turn up; checked at once, its absence would prove little.
  await frames(3);
  expect(onCommand).not.toHaveBeenCalledWith('zodired.createNewWorld', command);
});

test('closing a question of the game gives the answer that changes nothing', async () => {
  show('/create-new-world/resource-packs/active?packid=reefs');
  await hear(/^This pack needs another one/);
  pressGamepad('B');
  await hear(/^Create new world/);
  // The prompt must be gone and the pack still among the available ones, so closing did not
  // activate it.
  const { prompt, availableTexturePacks } = world.read('zodired.resourcePacks');
  expect([prompt.active, availableTexturePacks.some(({ id }) => id === 'reefs')]).toEqual([false, true]);
});

test('the player is asked before changed settings are lost, and with them the wish for the world', async () => {
  show();
  await hear(/^Create new world . Menu . Create/);
  world.change('zodired.createNewWorld', (record) => {
    record.worldData.general.worldName = 'Hill';
    // as if the game had not got round to the Velkor that it shall be on
    record.inWorldCreation = true;
  });
  pressGamepad('B');
  await hear(/^Leave without creating/);
  pressGamepad('A');
  await hear(/^Create new world/);
  pressGamepad('B');
  await hear(/^Leave without creating/);
  // The first A chose to stay, which must leave the wish as it was. DOWN then moves to the button
  // that leaves, and only that clears it.
  expect(creation().inWorldCreation).toBe(true);
  pressGamepad('DOWN', 'A');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  expect(creation().inWorldCreation).toBe(false);
});

test('another seed takes away the picture of the last one', async () => {
  show('/create-new-world/advanced');
  // Sets picture and seed together, so the picture belongs to seed 42. Typing 43 must then bring
  // back the default one.
  world.change('zodired.createNewWorld', (record) => {
    record.worldPreviewImagePath = 'river.png';
    record.worldData.advanced.worldSeed = '42';
  });
  const preview = () => find('.world-preview .image').style.backgroundImage;
  expect(preview()).toContain('river.png');
  // the fields come one after the other, and this is the first
  await userEvent.fill(page.getByRole('textbox').first(), '43');
  await vi.waitFor(() => expect(creation().worldData.advanced.worldSeed).toBe('43'));
  expect(preview()).toContain('world-preview-default');
});

test('a game that answers late takes back no letter', async () => {
  holdTimers();
  show();
  // Answers take 300 ms while a letter comes about every 60, so several letters are typed before
  // the first is answered.
  const answerSoon = vi
    .spyOn(testEngine, 'answerSoon')
    .mockImplementation((answer) => void setTimeout(answer, 300));
  onTestFinished(() => answerSoon.mockRestore());
  const name = await vi.waitFor(() => find<HTMLInputElement>('.tab-panel input'));
  await userEvent.fill(name, '');
  const shown = [''];
  // Notes the field's value each time it differs from the last one noted, so a letter that
  // vanishes briefly is caught as well.
  const watch = setInterval(() => shown.at(-1) !== name.value && shown.push(name.value), 5);
  for (const letter of 'Hilltop') {
    await userEvent.keyboard(letter);
    await passTime(60);
  }
  await passTime(400);
  clearInterval(watch);
  expect([shown.at(-1), creation().worldData.general.worldName]).toEqual(['Hilltop', 'Hilltop']);
  // The beginnings of one word sort by length: "H", "Hi", "Hil". A late answer that put "Hi" back
  // after "Hil" would break that order.
  expect(shown).toEqual([...shown].sort());
});

test('typing runs no component again', async () => {
  holdTimers();
  const onRender = vi.fn();
  const Profiled = () => (
    <Profiler id="page" onRender={onRender}>
      <CreateNewWorldRoute />
    </Profiler>
  );
  showRoute(route, Profiled, '/create-new-world/general');
  const name = await vi.waitFor(() => find<HTMLInputElement>('.tab-panel input'));
  await userEvent.fill(name, 'H');
  await passTime(); // until the spinner has gone, too
  // Shows that the profiler reports at all, without which the last check would pass for nothing.
  // The count is then cleared, so only the letters that follow are judged.
  expect(onRender).toHaveBeenCalled();
  onRender.mockClear();
  await userEvent.keyboard('ill');
  await vi.waitFor(() => expect(creation().worldData.general.worldName).toBe('Hill'));
  expect(onRender).not.toHaveBeenCalled();
});
