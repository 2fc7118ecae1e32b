/*
 * Runs the play screen in a browser against a simulated game and checks mainly which path the
 * player ends on after choosing, joining, leaving or renewing a Velkor. The tests steer the game
 * through world: they change its facets, choose how a task ends and set the pace of its steps.
 * Several of them change the path or the list while a question or a task is still open, so the
 * order of their steps is what is being tested. Results arrive late, hence the waiting with
 * vi.waitFor and hear.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { JoinVelkorSource, TaskState, VelkorsListState } from '#runtime/catalogue/enums';
import { LeaveVelkorResult, SubscriptionsState, type VelkorsListData } from '#runtime/catalogue/velkors';
import { testEngine } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, hear, pressGamepad, world } from '../../../../host/testing/showScreen';
import { frames, holdTimers } from '../../../../host/testing/time';
import { JoinNews } from '../join/joinNews';
import { PlayScreenRoute } from '../playScreen/playScreenRoute';

/**
 * The id is optional in the pattern, so '/play/velkors' matches as well as '/play/velkors/71'.
 */
const show = (path: string) => showRoute('/play/:tab/:id?/:type?', PlayScreenRoute, path, <JoinNews />);
/**
 * Writes into the existing list, so members that are not named keep their values.
 */
const changeList = (members: Partial<VelkorsListData>) =>
  world.change('zodired.velkorsListFacet', (list) => Object.assign(list, members));
const click = (testId: string) => userEvent.click(page.getByTestId(testId));

test('a path without a Velkor leads to the first one, but only while the tab is shown', async () => {
  // Starting on another tab allows the list to be emptied before the Velkors tab first reads it.
  show('/play/all');
  const { velkors } = world.read('zodired.velkorsListFacet');
  changeList({ state: VelkorsListState.Loading, velkors: [] });
  const { history } = world.read('core.router');
  history.replace('/play/velkors');
  // With an empty list there is no first Velkor, so the path ends in an empty id.
  await vi.waitFor(() => expect(currentPath()).toBe('/play/velkors/'));
  history.replace('/play/all');
  // The first Velkor becomes known only now, while another tab is shown, and must not pull the
  // path over.
  changeList({ state: VelkorsListState.Idle, velkors });
  expect(currentPath()).toBe('/play/all');
  history.replace('/play/velkors');
  await vi.waitFor(() => expect(currentPath()).toBe('/play/velkors/71'));
});

test('the Velkor whose button was pressed is joined, though another is shown by the time the player agrees', async () => {
  show('/play/velkors/71');
  // Stands in for the real join, so the test can read its arguments and no task starts.
  const join = vi.fn();
  world.change('zodired.networkWorldJoiner', (joiner) => Object.assign(joiner, { joinVelkorWorld: join }));
  // Makes the play button ask about mobile data first, which leaves a question open while the path
  // changes.
  world.change('core.deviceInformation', (device) =>
    Object.assign(device, { onlyCellularAvailable: true, showCellularDataFee: true }),
  );
  await click('play-velkor-button');
  await hear(/^Mobile data/);
  world.read('core.router').history.replace('/play/velkors/72');
  // Waits until the other Velkor is on screen; agreeing earlier would not test the mix-up.
  await vi.waitFor(() => expect(find('.velkor-card').textContent).toContain('Fernwick'));
  await click('play-once-with-data');
  // Comparing the whole list of calls proves that there was one join, and that it was for 71 and
  // not 72.
  await vi.waitFor(() => expect(join.mock.calls).toEqual([['71', JoinVelkorSource.PlayScreen]]));
});

test('why a Velkor could not be joined is told of that one, though another was chosen meanwhile', async () => {
  holdTimers();
  show('/play/velkors/71');
  // Without this the safety warning could stand between the press and the join.
  world.change('zodired.notificationOptions', (options) => {
    options.doNotShowMultiplayerOnlineSafetyWarning = true;
  });
  world.endings.choose('Joining a Velkor', 'UnassignedDevVersion');
  world.stepMs = 200;
  await click('play-velkor-button');
  // The path may change only once the join of 71 is under way; before that there would be no
  // failure to tell of.
  await vi.waitFor(() =>
    expect(world.read('zodired.networkWorldJoiner').joinVelkorTaskState).toBe(TaskState.RUNNING),
  );
  world.read('core.router').history.replace('/play/velkors/72');
  await hear(/^No version chosen .* Go to the settings/);
  pressGamepad('A');
  // The settings opened are those of 71, although 72 is the one shown.
  await vi.waitFor(() => expect(currentPath()).toBe('/velkors-slot-settings/71/dev-options'));
});

/**
 * Sets progress and result in one change, so nobody sees a finished task with an old result.
 */
const endLeaving = () =>
  world.change('zodired.velkorsMembership', (membership) =>
    Object.assign(membership, {
      leaveVelkorProgress: TaskState.DONE,
      leaveVelkorResult: LeaveVelkorResult.Success,
    }),
  );

test('who leaves a Velkor sees the next one, and who could not leave stays', async () => {
  show('/play/velkors/72');
  // Holds for one attempt: the second one below succeeds without another choice.
  world.endings.choose('Leaving a Velkor', 'UnknownError');
  await click('leave-velkor-button');
  await click('confirm-leave-velkor-button');
  await hear(/You haven't left the Velkor/);
  expect(currentPath()).toBe('/play/velkors/72');
  pressGamepad('A');
  await click('leave-velkor-button');
  await click('confirm-leave-velkor-button');
  await vi.waitFor(() => expect(currentPath()).toBe('/play/velkors/71'));
});

test('who has been asked about a Velkor leaves it also if the connection was gone for a moment', async () => {
  show('/play/velkors/72');
  await click('leave-velkor-button');
  // Goes offline and back, with a few frames after each change so that the screen can react to
  // both.
  for (const isOnline of [false, true]) {
    world.change('core.deviceInformation', (device) => Object.assign(device, { isOnline }));
    await frames(3);
  }
  // The question must still be there after the gap, as the button that opens it is not pressed
  // again.
  await click('confirm-leave-velkor-button');
  await vi.waitFor(() => expect(currentPath()).toBe('/play/velkors/71'));
});

test('who leaves the last Velkor is told so, though the list is empty before the game says that it is done', async () => {
  show('/play/velkors/72');
  const { velkors } = world.read('zodired.velkorsListFacet');
  // Leaves 72 as the only Velkor, so that leaving it empties the list.
  changeList({ velkors: velkors?.filter(({ world: { id } }) => id === 72) });
  // Endless steps keep the task from ending by itself; endLeaving decides when it is done.
  world.stepMs = Number.POSITIVE_INFINITY;
  await click('leave-velkor-button');
  await click('confirm-leave-velkor-button');
  changeList({ velkors: [] });
  // The header buttons belong to the page for players without a Velkor, so seeing them proves that
  // the tab has switched before the task ends.
  await vi.waitFor(() => expect(document.querySelector('.velkors-header-buttons')).not.toBeNull());
  endLeaving();
  await vi.waitFor(() => expect(currentPath()).toBe('/play/velkors/'));
});

test.each([
  ['the next one goes, too', '/play/velkors/72', '/play/velkors/74'],
  ['the game leads them to another', '/play/velkors/77', '/play/velkors/77'],
])('who leaves a Velkor while %s ends on one that is there', async (_, meanwhile, after) => {
  // In both cases 71 vanishes while 72 is being left. If the path stays on 72, the next one still
  // there is 74; if the game has already moved it to 77, it stays there.
  show('/play/velkors/72');
  world.stepMs = Number.POSITIVE_INFINITY;
  const tell = vi.fn();
  world.change('zodired.notifications', (notifications) =>
    Object.assign(notifications, { queueSnackbar: tell }),
  );
  await click('leave-velkor-button');
  await click('confirm-leave-velkor-button');
  await hear(/^Leaving the Velkor/);
  const { velkors } = world.read('zodired.velkorsListFacet');
  changeList({ velkors: velkors?.filter(({ world: { id } }) => id !== 71) });
  world.read('core.router').history.replace(meanwhile);
  endLeaving();
  // The message marks the end of the leaving. Without this wait the second case would pass at
  // once, since its path is already the expected one.
  await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
  await vi.waitFor(() => expect(currentPath()).toBe(after));
});

test('the subscriptions are loaded also when their commands come last', async () => {
  // Taken before the spy is set: calling testEngine.trigger inside the mock would call the mock
  // again without end.
  const { trigger } = testEngine;
  const spy = vi.spyOn(testEngine, 'trigger').mockImplementation((name, ...args) => {
    const answer = () => trigger.call(testEngine, name, ...args);
    // Delays just the commands, so the data can arrive before them.
    if (args[0] === 'zodired.velkorsSubscriptionsMethods') setTimeout(answer, 50);
    else answer();
  });
  // testEngine is shared, so the spy has to go even when the test fails.
  onTestFinished(() => spy.mockRestore());
  show('/play/velkors/74');
  await vi.waitFor(() =>
    expect(world.read('zodired.velkorsSubscriptionsData').state).toBe(SubscriptionsState.DONE),
  );
});

test('a Velkor is renewed as soon as its subscription is known', async () => {
  show('/play/velkors/74');
  // The subscriptions must have arrived before they are taken away, or there would be nothing to
  // put back.
  await vi.waitFor(() =>
    expect(world.read('zodired.velkorsSubscriptionsData').state).toBe(SubscriptionsState.DONE),
  );
  const { subscriptions } = world.read('zodired.velkorsSubscriptionsData');
  const change = (members: object) =>
    world.change('zodired.velkorsSubscriptionsData', (data) => Object.assign(data, members));
  // Replaces the array instead of emptying it, so the subscriptions saved above stay whole.
  change({ subscriptions: [] });
  await click('renew-velkor-button');
  await hear(/We couldn't find the subscription/);
  // Nothing is pressed after this; the earlier press has to carry on by itself once the
  // subscription is there.
  change({ subscriptions });
  await vi.waitFor(() => expect(currentPath()).toMatch(/velkorName=Last%20Summer&subscriptionId=b74$/));
  expect(document.querySelector('.modal')).toBe(null);
});

test('only members who are there count as online', async () => {
  show('/play/velkors/72');
  // The 2 counts the members whose isOnline is true, and the 10 is the most that the Velkor takes.
  await vi.waitFor(() => expect(find('.velkor-players-online').textContent).toContain('2/10'));
  await vi.waitFor(() => expect(document.querySelectorAll('.velkor-players-online .avatar')).toHaveLength(3));
});
