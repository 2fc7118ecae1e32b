/*
 * Plays by gamepad through the screens where a world gets its Velkor, its subscription or its
 * slot, and follows them by what is spoken. Each test opens one of three routes against a
 * simulated game, swaps members of that game with world.change, then presses buttons and checks
 * paths, calls and task states. A press goes to whatever has the focus, so the tests mostly wait
 * for the right words before they press. Several tests leave something behind on purpose, such as
 * a finished task or an open world, to check that a later visit does not act on it.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { TaskState, VelkorsListState } from '#runtime/catalogue/enums';
import { CreateOnVelkorsError } from '#runtime/catalogue/worldCreation';
import { testEngine } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, focusedText, hear, pressGamepad, spoken, world } from '../../../../host/testing/showScreen';
import { frames, holdTimers } from '../../../../host/testing/time';
import { ChooseVelkorRoute } from './chooseVelkorRoute';
import { CreatePreviewVelkorWithOnlyOneSubscriptionRoute } from './createPreviewVelkorWithOnlyOneSubscriptionRoute';
import { ChooseSlotRoute } from './slots/chooseSlotRoute';

const subscriptions = '/velkors-choose-velkor/velkor-subscriptions';

/**
 * Opens the subscriptions while the game is in the middle of creating a world, and returns the
 * mock that stands for making that world on a Velkor. The mock does nothing by itself, so a test
 * that needs an outcome has to give it one.
 */
function showSubscriptions() {
  showRoute('/velkors-choose-velkor/:tab', ChooseVelkorRoute, subscriptions);
  const createWorld = vi.fn();
  world.change('zodired.createNewWorld', (creation) => {
    creation.inWorldCreation = true;
    creation.createWorldOnPreviewVelkor = createWorld;
  });
  return createWorld;
}

test('a subscription becomes a preview Velkor, and the new world goes onto it, once', async () => {
  const createWorld = showSubscriptions();
  await hear(/^Subscription 1/);
  pressGamepad('A');
  await hear(/^Activate a preview Velkor .* Not now/);
  // The question is read out up to "Not now", where the focus rests. UP moves to the button that
  // agrees, and A presses it.
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(createWorld).toHaveBeenCalled());
  // Changes nothing, but makes the game tell of the creation once more. A screen that acted on
  // each such notice would add a second call to the list below.
  world.change('zodired.createNewWorld', () => {});
  expect(createWorld.mock.calls).toEqual([['78']]);
});

test('the player stays at a subscription, and at what they are asked about it, while the game looks all up again', async () => {
  showSubscriptions();
  // Takes the list through Loading and back to Idle, with five frames for each so that the screen
  // really draws both states.
  const lookUpAgain = async () => {
    for (const state of [VelkorsListState.Loading, VelkorsListState.Idle]) {
      world.change('zodired.unpairedVelkorsListFacet', (list) => Object.assign(list, { state }));
      await frames(5);
    }
  };
  await hear(/^Subscription 1/);
  pressGamepad('DOWN');
  await hear(/^Subscription 2/);
  await lookUpAgain();
  // The list may take a moment to give the focus back, so this waits. Under the open question the
  // focus is checked at once, with no such allowance.
  await vi.waitFor(() => expect(focusedText()).toContain('Subscription 2'));
  pressGamepad('A');
  await hear(/^Activate a preview Velkor .* Not now/);
  pressGamepad('UP');
  await hear(/^Activate/);
  await lookUpAgain();
  expect(focusedText()).toContain('Activate');
});

test('a new world goes onto the Velkor also while a stored one is still open below', async () => {
  const createWorld = showSubscriptions();
  world.change('zodired.worldEditor', (editor) => {
    editor.currentWorldId = 'w1';
  });
  const { history } = world.read('core.router');
  // The page for a new world lies above that of the stored one, so the new world is the one meant,
  // although the editor still holds w1. It has to be created on 78 and not uploaded.
  for (const path of ['/edit-world/w1/general', '/create-new-world/general', subscriptions])
    history.push(path);
  await hear(/^Subscription 1/);
  pressGamepad('A');
  await hear(/^Activate a preview Velkor .* Not now/);
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(createWorld.mock.calls).toEqual([['78']]));
});

test('who claims a preview Velkor on the play screen gets no world there that they have turned away from', async () => {
  const createWorld = showSubscriptions();
  world.change('zodired.worldEditor', (editor) => {
    editor.currentWorldId = 'w1';
  });
  const commands = vi.spyOn(world, 'onCommand');
  const { history } = world.read('core.router');
  // Here a play page lies between the creation and the subscriptions. The game is still in
  // creation and the editor still holds w1, yet the player has left both, so claiming the Velkor
  // must neither create nor upload anything.
  for (const path of ['/create-new-world/general', '/play/velkors/71', subscriptions]) history.push(path);
  await hear(/^Subscription 1/);
  pressGamepad('A');
  await hear(/^Activate a preview Velkor .* Not now/);
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(currentPath()).toBe('/play/velkors/71'));
  expect(createWorld).not.toHaveBeenCalled();
  // The upload is not mocked in this test, so it is looked for by name among the commands that the
  // game received.
  expect(commands.mock.calls.map(([, command]) => command)).not.toContain('setPreviewVelkorForUpload');
});

test('whoever presses again before the game tells of its work starts nothing else', async () => {
  showSubscriptions();
  const commands: string[] = [];
  world.onCommand = (_record, member) => {
    if (/^(create|select|activate)/.test(member)) commands.push(member);
  };
  // The world is shared by the tests, so the recorder is taken off again, also when this test
  // fails.
  onTestFinished(() => {
    world.onCommand = () => {};
  });
  await hear(/^Subscription 1/);
  pressGamepad('A');
  await hear(/^Activate a preview Velkor .* Not now/);
  // The answers stop only now, because the question about activation appears once the Velkor has
  // been made. From here the game takes the command but tells nothing of it, and the extra A below
  // falls into that silence.
  vi.spyOn(testEngine, 'answerSoon').mockImplementation(() => {});
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  pressGamepad('A');
  await frames(5);
  // The first A on the subscription sent the first command, and agreeing sent the second. The A
  // after that adds nothing.
  expect(commands).toEqual(['createPreviewVelkorFromSubscriptionId', 'activateNewPreviewVelkor']);
});

test('whoever claims a preview Velkor without a world goes back, and no later world goes onto it unasked', async () => {
  const preview = '/velkors-choose-velkor/preview-velkors';
  showRoute('/velkors-choose-velkor/:tab', ChooseVelkorRoute, subscriptions);
  await hear(/^Subscription 1/);
  pressGamepad('A');
  await hear(/^Activate a preview Velkor .* Not now/);
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  const createWorld = vi.fn();
  world.change('zodired.createNewWorld', (creation) => {
    creation.inWorldCreation = true;
    creation.createWorldOnPreviewVelkor = createWorld;
  });
  // as if another screen had left it so
  world.change('zodired.createPreviewVelkorFacet', (velkor) => {
    // A finished task together with a world in creation is what would put that world onto the
    // claimed Velkor, if the screen took the old result for a new one.
    velkor.createPreviewVelkorFromSubscriptionTaskState = TaskState.DONE;
  });
  world.read('core.router').history.push(preview);
  // Three Velkors are counted here, where the test of the way back hears two: the claimed one has
  // joined the list.
  await hear(/^Windmill Hill . 1 of 3/);
  expect(createWorld).not.toHaveBeenCalled();
});

test('when a world could not be made on the Velkor, the player hears why and can choose again', async () => {
  const createWorld = showSubscriptions();
  // The error is set within the call itself, so the screen must cope with a refusal that comes
  // before the call has returned.
  createWorld.mockImplementation(() =>
    world.change('zodired.createNewWorld', (creation) => {
      creation.createOnVelkorsError = CreateOnVelkorsError.CANNOT_CONNECT_TO_VELKOR;
    }),
  );
  await hear(/^Subscription 1/);
  pressGamepad('A');
  await hear(/^Activate a preview Velkor/);
  pressGamepad('UP', 'A');
  await hear(/^We can't reach the Velkor/);
  pressGamepad('A');
  // Either the card or the title may be spoken first once the message is closed.
  await hear(/^Subscription 1|^Choose a subscription/);
});

test('a Velkor that could not be made is not offered for activation', async () => {
  showSubscriptions();
  await hear(/^Subscription 1/);
  // The ending is chosen before the press that starts the task, so that the making of the Velkor
  // runs into it.
  world.endings.choose('Making a preview Velkor', 'FAILED');
  pressGamepad('A');
  await hear(/^We can't reach the Velkors/);
  // Emptied in place, since the array is imported. The last check thus covers what is said from
  // the closing of the message on.
  spoken.length = 0;
  pressGamepad('A');
  await hear(/^Subscription 1|^Choose a subscription/);
  expect(spoken.join()).not.toContain('Activate');
});

test('back leads from the subscriptions to the Velkors, and from there out', async () => {
  showSubscriptions();
  await hear(/^Subscription 1/);
  // The subscriptions were opened directly, with /before beneath them. Still the first B leads to
  // the tab of Velkors, and it takes a second one to get out.
  pressGamepad('B');
  await hear(/^Windmill Hill . 1 of 2/);
  expect(currentPath()).toBe('/velkors-choose-velkor/preview-velkors');
  pressGamepad('B');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

/** Shows the slots of the Velkor 71, the first of which holds a world. */
async function showSlots() {
  showRoute('/velkors-choose-slot/:id', ChooseSlotRoute, '/velkors-choose-slot/71');
  await hear(/Windmill Hill . Button . Slot 1/);
}

test('a slot with a world is asked about, and given to the upload once', async () => {
  await showSlots();
  const upload = vi.fn();
  world.change('zodired.VelkorWorldUploaderFacet', (uploader) => {
    uploader.setPreviewVelkorForUpload = upload;
  });
  // the game has closed the world while the player looked at another one
  const { history } = world.read('core.router');
  // The edit page below the slots is what marks the world as a stored one; the test puts no world
  // into the editor.
  for (const path of ['/edit-world/w1/general', '/velkors-choose-slot/71']) history.push(path);
  spoken.length = 0;
  await hear(/Windmill Hill . Button . Slot 1/);
  pressGamepad('A');
  await hear(/^Replace this world/);
  // The second A follows without a wait, to show that an eager press does not start another
  // upload.
  pressGamepad('UP', 'A', 'A');
  await vi.waitFor(() => expect(upload.mock.calls).toEqual([['71']]));
});

test('a slot that was chosen on another Velkor counts for none of this one', async () => {
  await showSlots();
  world.change('zodired.velkorSlots', (slots) => {
    // The flag is set while the screen shows Velkor 71, and the path then changes to 75. If the
    // flag still counted, the world would be under way before the player had chosen; the last line
    // checks that it is not.
    slots.isSlotSelected = true;
  });
  world.read('core.router').history.replace('/velkors-choose-slot/75');
  await vi.waitFor(() => expect(spoken).toContain('Choose a place on Behind the Hedge'));
  await hear(/Windmill Hill . Button . Slot 1/);
  pressGamepad('A');
  await hear(/^Replace this world/);
  expect(world.read('zodired.createNewWorld').isCreatingWorld).toBe(false);
});

test('no slot of another Velkor can be chosen until the game tells of those of this one', async () => {
  await showSlots();
  const select = vi.fn();
  // With both calls silenced, the game keeps the slots of 71 while the path already names 75. A
  // press in that state must not choose a slot.
  world.change('zodired.velkorSlots', (slots) =>
    Object.assign(slots, { reset() {}, getSelectedVelkorDetails() {}, selectSlot: select }),
  );
  world.read('core.router').history.replace('/velkors-choose-slot/75');
  await frames(10);
  pressGamepad('A');
  await frames(3);
  expect(select).not.toHaveBeenCalled();
});

test('the slots are there also if the game has them already, and nothing new to tell of them', async () => {
  await showSlots();
  // The same silence as in the test before, but the player returns to the same Velkor. The slots
  // that the game holds are then the right ones and have to appear without any notice from it.
  world.change('zodired.velkorSlots', (slots) =>
    Object.assign(slots, { reset() {}, getSelectedVelkorDetails() {} }),
  );
  holdTimers();
  const { history } = world.read('core.router');
  for (const path of ['/before', '/velkors-choose-slot/71']) history.push(path);
  spoken.length = 0;
  await hear(/Windmill Hill . Button . Slot 1/);
});

test('whoever comes back from their new world on the Velkor sees the slots as they are now, and can go back', async () => {
  await showSlots();
  const enter = vi.spyOn(world, 'onEnter');
  // Set after the slots were first shown, so the one call expected below belongs to the return
  // from the world.
  const loadSlots = vi.spyOn(world.read('zodired.velkorSlots'), 'getSelectedVelkorDetails');
  pressGamepad('A');
  await hear(/^Replace this world/);
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(enter).toHaveBeenCalled());
  await vi.waitFor(() => expect(document.body.textContent).toContain('The Sandpit'));
  expect(loadSlots.mock.calls).toEqual([['71']]);
  pressGamepad('B');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

test('a stored world is uploaded once, and the page that it comes from tells what became of it', async () => {
  const createWorld = showSubscriptions();
  const upload = vi.fn();
  world.change('zodired.worldEditor', (editor) => {
    editor.currentWorldId = 'w1';
  });
  world.change('zodired.VelkorWorldUploaderFacet', (uploader) => {
    uploader.setPreviewVelkorForUpload = upload;
    // The upload is a mock, so the task stays RUNNING until the test ends it. That leaves time to
    // see the list gone while the path is still the same.
    uploader.uploadWorldToVelkorTaskState = TaskState.RUNNING;
  });
  await hear(/^Subscription 1/);
  pressGamepad('A');
  await hear(/^Activate a preview Velkor .* Not now/);
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(upload.mock.calls).toEqual([['78']]));
  await vi.waitFor(() => expect(document.body.textContent).not.toContain('Subscription 1'));
  expect(currentPath()).toBe(subscriptions);
  world.change('zodired.VelkorWorldUploaderFacet', (uploader) => {
    // A failure leads back just as a success would: for a stored world useArrival goes back as
    // soon as the task is no longer RUNNING. No message is expected here.
    uploader.uploadWorldToVelkorTaskState = TaskState.FAILED;
  });
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  // The game is also in creation, but no page for a new world lies in the history, so the world in
  // the editor is the one that is uploaded.
  expect(createWorld).not.toHaveBeenCalled();
});

test('whoever does not want to wait for the upload of a stored world calls it back', async () => {
  showSubscriptions();
  world.change('zodired.worldEditor', (editor) => {
    editor.currentWorldId = 'w1';
  });
  world.change('zodired.VelkorWorldUploaderFacet', (uploader) => {
    uploader.setPreviewVelkorForUpload = () => {};
    uploader.uploadWorldToVelkorTaskState = TaskState.RUNNING;
  });
  await hear(/^Subscription 1/);
  pressGamepad('A');
  await hear(/^Activate a preview Velkor .* Not now/);
  pressGamepad('UP', 'A');
  await vi.waitFor(() => find('.choose-loading'));
  pressGamepad('B');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  // The path alone would not tell a cancelled upload from a page that was merely left. IDLE shows
  // that the game's task was cleared too.
  expect(world.read('zodired.VelkorWorldUploaderFacet').uploadWorldToVelkorTaskState).toBe(TaskState.IDLE);
});

test('whoever waits in vain for their Velkors can go back', async () => {
  showRoute('/velkors-choose-velkor/:tab', ChooseVelkorRoute, '/velkors-choose-velkor/preview-velkors');
  world.change('zodired.velkorsListFacet', (list) =>
    Object.assign(list, { state: VelkorsListState.Loading }),
  );
  await hear('Loading');
  pressGamepad('B');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

test('the slots are those of the Velkor in the path, also when the screen stays for another one', async () => {
  showRoute('/velkors-choose-slot/:id', ChooseSlotRoute, '/velkors-choose-slot/71');
  await hear(/Slot 1/);
  world.read('core.router').history.replace('/velkors-choose-slot/75');
  await vi.waitFor(() => expect(spoken).toContain('Choose a place on Behind the Hedge'));
});

const ONLY_ONE = '/velkors-create-preview-with-only-one-subscription';
/**
 * Reads the state anew at each call, so that it can be polled within waitFor.
 */
const previewTask = () =>
  world.read('zodired.createPreviewVelkorFacet').createPreviewVelkorFromSubscriptionTaskState;

/** Opens the page elsewhere, for what must be otherwise before the screen is shown. */
function showOnlyOneAfter(prepare: () => void) {
  showRoute(ONLY_ONE, CreatePreviewVelkorWithOnlyOneSubscriptionRoute, '/before');
  prepare();
  world.read('core.router').history.push(ONLY_ONE);
}

test('a player without a subscription hears that one is needed', async () => {
  showOnlyOneAfter(() =>
    world.change('zodired.unpairedVelkorsListFacet', (list) => Object.assign(list, { velkors: [] })),
  );
  await hear(/^You need a Velkor/);
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

test('whoever stops waiting for their only preview Velkor hears nothing more of it', async () => {
  showOnlyOneAfter(() => {
    // Stretches the steps of the simulated game so far that the Velkor is still being made when B
    // is pressed.
    world.stepMs = 100_000;
  });
  await hear(/^Creating the Velkor/);
  await vi.waitFor(() => find('[data-testid="closeModalTestId"]'));
  pressGamepad('B');
  // Both values are compared in one go, so the wait ends when the player is back and the task is
  // reset at the same time.
  await vi.waitFor(() => expect([currentPath(), previewTask()]).toEqual(['/before', TaskState.IDLE]));
});

test('whoever has activated their only preview Velkor can leave, and no later world goes onto it', async () => {
  showRoute(ONLY_ONE, CreatePreviewVelkorWithOnlyOneSubscriptionRoute, ONLY_ONE);
  await hear(/^Activate a preview Velkor .* Not now/);
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(previewTask()).toBe(TaskState.DONE));
  await hear(/^Looking up the Velkor/);
  await vi.waitFor(() => find('[data-testid="closeModalTestId"]'));
  pressGamepad('B');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  // A task left at DONE could be taken for a fresh one by a later visit with a world, so leaving
  // has to reset it.
  await vi.waitFor(() => expect(previewTask()).toBe(TaskState.IDLE));
});

test('whoever has activated their only preview Velkor in vain can leave', async () => {
  showRoute(ONLY_ONE, CreatePreviewVelkorWithOnlyOneSubscriptionRoute, ONLY_ONE);
  await hear(/^Activate a preview Velkor .* Not now/);
  world.change('zodired.createPreviewVelkorFacet', (creation) => {
    // Swapped after the question has been heard, so that the Velkor is made as usual and the
    // activation is what ends in CANCELLED.
    creation.activateNewPreviewVelkor = () =>
      world.change('zodired.createPreviewVelkorFacet', (data) => {
        data.createPreviewVelkorFromSubscriptionTaskState = TaskState.CANCELLED;
      });
  });
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(previewTask()).toBe(TaskState.CANCELLED));
  // B is pressed once the dialog can be closed, which is when its close button is there.
  await vi.waitFor(() => find('[data-testid="closeModalTestId"]'));
  pressGamepad('B');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

test('whoever was led on to their only preview Velkor comes back to where they began', async () => {
  showRoute(ONLY_ONE, CreatePreviewVelkorWithOnlyOneSubscriptionRoute, ONLY_ONE);
  await hear(/^Activate a preview Velkor .* Not now/);
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(previewTask()).toBe(TaskState.DONE));
  const { history } = world.read('core.router');
  history.push('/create-new-world');
  await vi.waitFor(() => expect(previewTask()).toBe(TaskState.IDLE));
  // One step back from the creation lands on this page again, which has nothing left to do and has
  // to pass the player on to /before. The task was reset on the way out, so its old result does
  // not lead them forward again.
  history.goBack();
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});
