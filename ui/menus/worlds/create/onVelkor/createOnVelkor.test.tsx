/*
 * Tests the way of a new world to a Velkor on two levels. The table calls `nextStep` directly,
 * with a full set of circumstances and a few changes to it. The other tests show the whole route,
 * change the game's records through `world`, and watch dialogs, calls and commands. Two of them
 * build on `createOnVelkor`, which returns only after the creation on the preview Velkor has been
 * called for.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { TaskState, VelkorsListState } from '#runtime/catalogue/enums';
import { CreateOnVelkorsError } from '#runtime/catalogue/worldCreation';
import { showRoute } from '../../../../../host/testing/showRoute';
import { find, hear, pressGamepad, world } from '../../../../../host/testing/showScreen';
import { frames, holdTimers } from '../../../../../host/testing/time';
import { CreateNewWorldRoute } from '../createNewWorldRoute';
import { CreateOnVelkorState, nextStep } from './createOnVelkorSteps';

const {
  IDLE,
  START,
  VERIFYING_ACCOUNT,
  LOADING_VELKORS_LIST,
  SUBSCRIPTION_NEEDED,
  AWAITING_CONFIRMATION,
  CONFIRMED,
  AWAITING_WORLD_CREATION,
} = CreateOnVelkorState;
const { Idle, Loading, Error } = VelkorsListState;

/**
 * Nothing here holds the flow back: the page is shown, the account is fine, and no list is
 * loading. A list in the state `Error` belongs to that, because only `Loading` makes the flow
 * wait. Each row overrides just what it is about.
 */
const ready = {
  hasFailed: false,
  isActive: true,
  isAccountVerified: true,
  listStates: [Idle, Error],
  velkorCount: 0,
  subscriptionCount: 0,
  previewTask: TaskState.IDLE,
};

// A row holds the state, the changed circumstances and the expected step, where undefined means
// that the flow stays put. Some rows pin down precedence: with one Velkor and one subscription the
// Velkor wins, and a failure wins over the single subscription that would otherwise lead to
// `create-preview`.
test.each([
  [START, {}, { to: VERIFYING_ACCOUNT, action: 'ask-game' }],
  [START, { isActive: false }, undefined],
  [VERIFYING_ACCOUNT, { isAccountVerified: false }, undefined],
  [VERIFYING_ACCOUNT, {}, { to: LOADING_VELKORS_LIST }],
  [LOADING_VELKORS_LIST, { listStates: [Idle, Loading], velkorCount: 1 }, undefined],
  [LOADING_VELKORS_LIST, {}, { to: SUBSCRIPTION_NEEDED }],
  [LOADING_VELKORS_LIST, { subscriptionCount: 1 }, { to: AWAITING_CONFIRMATION, action: 'create-preview' }],
  [LOADING_VELKORS_LIST, { subscriptionCount: 2 }, { to: IDLE, action: 'choose-subscription' }],
  [LOADING_VELKORS_LIST, { subscriptionCount: 1, velkorCount: 1 }, { to: IDLE, action: 'choose-velkor' }],
  [AWAITING_CONFIRMATION, { previewTask: TaskState.DONE }, undefined],
  [CONFIRMED, { previewTask: TaskState.RUNNING }, undefined],
  [CONFIRMED, { previewTask: TaskState.DONE }, { to: AWAITING_WORLD_CREATION, action: 'create-world' }],
  [AWAITING_WORLD_CREATION, {}, undefined],
  [AWAITING_WORLD_CREATION, { isActive: false }, { to: IDLE, action: 'reset' }],
  [LOADING_VELKORS_LIST, { hasFailed: true, subscriptionCount: 1 }, { to: IDLE, action: 'give-up' }],
  [IDLE, { hasFailed: true }, undefined],
])('from state %s with %j it goes on with %j', (state, changes, step) => {
  expect(nextStep(state, { ...ready, ...changes })).toEqual(step);
});

/** On a test build, by a player who has one subscription and no Velkor. */
async function createOnVelkor() {
  showRoute('/create-new-world/:tab', CreateNewWorldRoute, '/create-new-world/general');
  // Takes the place of the game's function, so that the id handed over can be checked at the end.
  const create = vi.fn();
  world.change('zodired.createNewWorld', (creation) => {
    creation.createWorldOnPreviewVelkor = create;
    creation.worldData.multiplayer.multiplayerGame = true;
  });
  // These flags make the button start the page's own flow instead of only asking the game.
  world.change('zodired.buildSettings', (build) =>
    Object.assign(build, { isAnyBeta: true, isBetaBuild: true }),
  );
  // No Velkor and exactly one subscription is the combination that leads to the confirmation
  // dialog. A second subscription would send the player to a choice on another screen.
  world.change('zodired.velkorsListFacet', (list) => Object.assign(list, { velkors: [] }));
  world.change('zodired.unpairedVelkorsListFacet', (list) =>
    Object.assign(list, { velkors: list.velkors?.slice(0, 1) }),
  );
  await userEvent.click(find('[data-testid="create-world-on-velkor"]'));
  // The button pressed next belongs to this dialog, so the dialog has to be there first.
  await hear(/^Activate a beta Velkor/);
  await userEvent.click(find('.modal-buttons .button'));
  // Comparing the whole list of calls also proves that there was only one, and that the id arrives
  // as a string.
  await vi.waitFor(() => expect(create.mock.calls).toEqual([['78']]));
}

test('a new world of a test build goes to the preview Velkor that is made from the only subscription', async () => {
  await createOnVelkor();
  await hear(/^Creating the Velkor/);
});

test('a world that could not be made on the Velkor leaves the page as it was', async () => {
  await createOnVelkor();
  // The failure arrives while the flow waits for the world to be made, the last state before it is
  // idle again.
  world.change('zodired.createNewWorld', (creation) => {
    creation.createOnVelkorsError = CreateOnVelkorsError.CANNOT_CONNECT_TO_VELKOR;
  });
  await hear(/^We can't reach the Velkor/);
  pressGamepad('A');
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  // The start of the flow has set this mark to true; false shows that the failure made the flow
  // give up.
  expect(world.read('zodired.createNewWorld').inWorldCreation).toBe(false);
});

test('the game is asked once where the new world shall go, and anew as soon as the player has turned back', async () => {
  // after a second without an answer, a press asks again
  holdTimers();
  showRoute('/create-new-world/:tab', CreateNewWorldRoute, '/create-new-world/general');
  world.change('zodired.createNewWorld', ({ worldData }) => {
    worldData.multiplayer.multiplayerGame = true;
  });
  const button = find('[data-testid="create-world-on-velkor"]');
  // A press on a disabled button would send nothing and spoil the count.
  await vi.waitFor(() => expect(button.className).not.toContain('disabled'));
  const commands = vi.spyOn(world, 'onCommand');
  const asked = () => commands.mock.calls.filter(([, command]) => command === 'createOnVelkors');
  for (const _press of [1, 2]) {
    button.click();
    // Gives the page time to react to a press while the held timers keep the second from running
    // out, so the second press has to be dropped.
    await frames(3);
  }
  expect(asked()).toHaveLength(1);
  // The cleared mark counts as an answer, which frees the button at once although no second has
  // passed. The next press brings the count from 1 to 2.
  world.change('zodired.createNewWorld', (creation) => {
    creation.inWorldCreation = false;
  });
  button.click();
  expect(asked()).toHaveLength(2);
});
