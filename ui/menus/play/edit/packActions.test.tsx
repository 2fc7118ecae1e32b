/*
 * Runs the pack actions in a small screen of buttons against the test engine and checks which
 * packs end up active. Each test opens the route anew, presses buttons or moves through the
 * history, and then reads the game's record instead of the screen. The first tests cover the
 * dialogs and refusals on the way to an active pack, the last three the pack that comes with the
 * path. The module under test remembers paths it has dealt with, so the choice of world ids
 * matters between tests.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { PackErrorCode, PackType } from '#runtime/catalogue/templatesAndPacks';
import { createFacet, createStaticFacet } from '#runtime/facets/values';
import { testEngine } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, world } from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { usePacksLoading } from '../dialogs/packsLoading';
import { useBehaviorPackFromPath, useStoredWorldPackActions } from './packActions';

const name = createStaticFacet('The pack');
const copyWorld = vi.fn();
/**
 * Shared by the tests in place of the real state of the world. Whoever sets it to false has to
 * restore it, or the following tests would wait for a world that doesn't open.
 */
const isOpen = createFacet({ initialValue: true });

/**
 * Both hooks sit in one component, as the path's pack and the buttons act on the same world.
 */
function Packs() {
  const { onActivatePack, onDeactivatePack } = useStoredWorldPackActions(usePacksLoading(), copyWorld);
  useBehaviorPackFromPath(isOpen);
  return (
    <>
      {['paper', 'tides', 'reefs', 'gulls', 'future'].map((id) => (
        <Button key={id} onClick={() => onActivatePack(id, PackType.Resource, name, name)}>
          {`Use ${id}`}
        </Button>
      ))}
      <Button onClick={() => onDeactivatePack('carts', PackType.Behavior)}>Drop carts</Button>
    </>
  );
}

/**
 * The spy outlives a test. Without the reset, the one copy counted in the first row of the removal
 * test would make the second row, which expects 0, fail.
 */
function show(query = '') {
  copyWorld.mockClear();
  showRoute('/edit-world/:id/:tab', Packs, `/edit-world/w1/resource-packs${query}`);
}

const press = (text: string) => userEvent.click(page.getByText(text, { exact: true }));
/**
 * Texture and behaviour packs are put in one list, so a test needs only the id and not the kind of
 * pack.
 */
const activePacks = () => {
  const { activeTexturePacks, activeBehaviorPacks } = world.read('zodired.worldPackages').worldPacksData;
  return [...activeTexturePacks, ...activeBehaviorPacks].map(({ id }) => id);
};
/**
 * Polls, because a pack changes its state only after the task has run on from the answer. Pass
 * false to wait until it is gone.
 */
const isActive = (id: string, expected = true) =>
  vi.waitFor(() => expect(activePacks().includes(id)).toBe(expected));

test.each([
  ['tides', ['Download and activate']],
  ['reefs', ['Activate anyway']],
  ['gulls', ['Add it']],
])('%s is active after the answer %s, and not without it', async (id, answers) => {
  show();
  await press(`Use ${id}`);
  await vi.waitFor(() => expect(document.querySelector('.modal')).not.toBeNull());
  // Gamepad B dismisses the dialog without an answer. The wait before it matters: pressed too
  // early, the button would reach the page instead.
  pressGamepad('B');
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  expect(activePacks()).not.toContain(id);
  await press(`Use ${id}`);
  for (const answer of answers) await press(answer);
  await isActive(id);
});

test('what the game still objects to after the warning of many add-ons is a refusal', async () => {
  show();
  // Moves all but the first available behaviour pack over to the active ones, so that the count
  // reaches the limit of two for the warning of many add-ons. The replaced method then objects
  // again with the same code, which has to end in an error and not in a second question.
  world.change('zodired.worldPackages', (packages) => {
    const { activeBehaviorPacks, availableBehaviorPacks } = packages.worldPacksData;
    activeBehaviorPacks.push(...availableBehaviorPacks.splice(1));
    packages.continuePackActivation = () => PackErrorCode.PackDataWarning;
  });
  await press('Use gulls');
  await press('I understand');
  await hear(/^Something went wrong/);
});

test('a pack that can’t be used is refused with a reason', async () => {
  show();
  await press('Use future');
  await hear(/newer version/);
  expect(activePacks()).not.toContain('future');
});

test.each([
  ['Copy the world and go on', 1],
  ['Go on without a copy', 0],
])('a behaviour pack is taken out: %s', async (answer, copies) => {
  show();
  await press('Drop carts');
  await press(answer);
  // Both answers take the pack out. This wait comes first because the copy is started only after
  // the removal has gone through.
  await isActive('carts', false);
  await vi.waitFor(() => expect(copyWorld).toHaveBeenCalledTimes(copies));
});

test('the pack in the path is activated each time that it is asked for, not on the way back', async () => {
  show('?packid=bees');
  await isActive('bees');
  // The same two calls that the page makes around its question, here without the dialog.
  const { deactivatePack, continuePackDeactivation } = world.read('zodired.worldPackages');
  deactivatePack('w1', 'bees', PackType.Behavior, false);
  continuePackDeactivation('w1');
  const { history } = world.read('core.router');
  history.push('/elsewhere');
  await vi.waitFor(() => expect(currentPath()).toBe('/elsewhere'));
  history.goBack();
  // Once the page is read out again, the step back has arrived; only then does the check for
  // absence mean anything.
  await hear(/Use paper . Button/);
  expect(activePacks()).not.toContain('bees');
  history.push('/elsewhere');
  history.push('/edit-world/w1/resource-packs?packid=bees');
  await isActive('bees');
});

test('the pack in the path is activated on the way back if the player has not been there yet, and once', async () => {
  show();
  await hear(/Use paper . Button/);
  // the page hears of both steps at once
  testEngine.answersLater = true;
  onTestFinished(() => {
    testEngine.answersLater = false;
  });
  const { history } = world.read('core.router');
  const comeBackFrom = async (path: string) => {
    history.push(path);
    await frames(3);
    history.goBack();
    await frames(3);
  };
  // Uses w2 because the earlier test has already recorded w1 with bees, and a recorded pair is
  // skipped on a step back.
  history.push('/edit-world/w2/resource-packs?packid=bees');
  await comeBackFrom('/warning');
  await isActive('bees');
  const { deactivatePack, continuePackDeactivation } = world.read('zodired.worldPackages');
  deactivatePack('w2', 'bees', PackType.Behavior, false);
  continuePackDeactivation('w2');
  // The path of w3 brings no pack. Coming back from it meets the recorded pair of w2 and bees, so
  // the pack stays off.
  await comeBackFrom('/edit-world/w3/resource-packs');
  expect(activePacks()).not.toContain('bees');
});

test('the pack in the path is activated though a warning has covered the screen until the world was open', async () => {
  isOpen.set(false);
  onTestFinished(() => isOpen.set(true));
  show('?packid=bees');
  const { history } = world.read('core.router');
  await hear(/Use paper . Button/);
  history.push('/warning');
  await vi.waitFor(() => expect(currentPath()).toBe('/warning'));
  // The world opens while the warning is on top, so the request has to be still pending when the
  // player returns.
  isOpen.set(true);
  history.goBack();
  await isActive('bees');
});
