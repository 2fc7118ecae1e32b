/*
 * Covers the two screens through which a player gets into the Velkors from outside: the entry
 * route, which deals with permission, data and an attached screenshot and then leads on to a tab,
 * and the page of a shared link, which offers to play or to see the stories. Tests replace actions
 * in world so that the game says nothing, or says what the test wants, and hold the timers where
 * waiting must not help. Several also move through the history, because what an earlier visit left
 * behind must not decide a later one.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { JoinNews } from '#menus/play/join/joinNews';
import { lastVelkorJoin } from '#menus/velkor/join/lastVelkorJoin';
import { JoinVelkorSource, TaskState } from '#runtime/catalogue/enums';
import { JoinVelkorResult } from '#runtime/catalogue/networkWorlds';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { world } from '../../../../host/testing/showScreen';
import { frames, holdTimers } from '../../../../host/testing/time';
import { VelkorsStoryEntryRoute } from './velkorsStoryEntryRoute';
import { VelkorsStoryShareLinkModalRoute } from './velkorsStoryShareLinkModalRoute';

const showEntry = (path: string) =>
  showRoute('/velkors-story-entry-route/:tab/:velkorId?', VelkorsStoryEntryRoute, path);

// The tab new-story has a screen of its own; members stays a tab of the stories.
test.each([
  ['/velkors-story-entry-route/members/71', '/velkors-stories/members/71'],
  ['/velkors-story-entry-route/new-story/71', '/velkors-new-story/71'],
])('%s leads to %s', async (path, end) => {
  showEntry(path);
  await vi.waitFor(() => expect(currentPath()).toBe(end));
});

test('leads on also if the game has the settings already, and nothing new to tell of them', async () => {
  holdTimers();
  showEntry('/before');
  // The route is not open yet, so from its first moment these actions bring no new data; with the
  // timers held too, what the game already has must be enough to lead on.
  const keepStill = { reset() {}, clearSettingsStatus() {}, init() {} };
  world.change('zodired.velkorsStories.actions', (actions) => Object.assign(actions, keepStill));
  world.read('core.router').history.push('/velkors-story-entry-route/feed/71');
  await vi.waitFor(() => expect(currentPath()).toBe('/velkors-stories/feed/71'));
});

test('the picture that is to be posted is attached', async () => {
  showEntry('/velkors-story-entry-route/new-story/71?screenshotId=s2');
  await vi.waitFor(() => expect(currentPath()).toBe('/velkors-new-story/71'));
  const chosen = world.read('zodired.screenshotGallery').screenshots.find(({ id }) => id === 's2');
  // Says plainly that s2 is missing, should it ever be, instead of leaving a puzzling comparison
  // with undefined below.
  expect(chosen).toBeDefined();
  expect(world.read('zodired.velkorsStories.persistentData').storyScreenshotSelectionFilePath).toBe(
    chosen?.filePath,
  );
});

test('players who may not use stories are let in once they may', async () => {
  showEntry('/velkors-story-entry-route/feed/71');
  world.change('zodired.privacyAndOnlineSafetyFacet', (checks) =>
    Object.assign(checks, {
      getClubCheckResult: false,
      // Stands for the game answering the new check with a yes; the click below has to cause that
      // call, as nothing else in this test sets the result to true.
      checkClubAndMultiplayerPermissions: () =>
        world.change('zodired.privacyAndOnlineSafetyFacet', (data) =>
          Object.assign(data, { getClubCheckResult: true }),
        ),
    }),
  );
  await userEvent.click(page.getByText('Try again'));
  await vi.waitFor(() => expect(currentPath()).toBe('/velkors-stories/feed/71'));
});

test('a Velkor that does not answer can be left, and is not asked again', async () => {
  showEntry('/velkors-story-entry-route/feed/71');
  world.endings.choose('Loading stories, members or sessions', 'FetchFailed');
  await expect.element(page.getByText('Close')).toBeVisible();
  // Replaced after the failure, so the requests that led to it are not counted.
  const init = vi.fn();
  world.change('zodired.velkorsStories.actions', (actions) => Object.assign(actions, { init }));
  await userEvent.click(page.getByText('Close'));
  expect(currentPath()).toBe('/before');
  // Gives a belated request the time to show up.
  await frames(3);
  expect(init).not.toHaveBeenCalled();
});

test('a shared link leads into a hardcore world only after the warning', async () => {
  showRoute(
    '/velkors-story-share-link-modal-route/:velkorId?',
    VelkorsStoryShareLinkModalRoute,
    '/velkors-story-share-link-modal-route/71',
  );
  const join = vi.fn();
  world.change('zodired.velkorsStories.actions', (actions) =>
    Object.assign(actions, { joinVelkorFromInvite: join }),
  );
  await expect.element(page.getByText('Play now')).toBeVisible();
  // Set while the question is already on the screen, so the press has to go by the current value.
  world.change('zodired.velkorsStories.velkorData', (velkor) => Object.assign(velkor, { isHardcore: true }));
  await userEvent.click(page.getByText('Play now'));
  expect(join).not.toHaveBeenCalled();
  await userEvent.click(page.getByText('Go on'));
  expect(join).toHaveBeenCalledOnce();
  expect(currentPath()).toBe('/play/all');
});

test('a shared link is not judged by what the game has said of another Velkor', async () => {
  const path = '/velkors-story-share-link-modal-route/72';
  showRoute('/velkors-story-share-link-modal-route/:velkorId?', VelkorsStoryShareLinkModalRoute, '/before');
  const tellOfVelkor = (isVelkorWorldValid: boolean) =>
    world.change('zodired.velkorsStories.velkorData', (velkor) =>
      Object.assign(velkor, { isVelkorWorldValid }),
    );
  tellOfVelkor(false);
  // Keeps the false of the earlier Velkor in the data, since asking brings no answer; the page has
  // to wait rather than take it for its own.
  world.change('zodired.velkorsStories.actions', (actions) => Object.assign(actions, { init() {} }));
  holdTimers();
  world.read('core.router').history.push(path);
  await expect.element(page.getByText('Contacting the Velkors')).toBeVisible();
  expect(page.getByText('Something went wrong').query()).toBeNull();
  tellOfVelkor(true);
  await expect.element(page.getByText('Play now')).toBeVisible();
});

test('a shared link asks again after an earlier one was answered', async () => {
  const path = '/velkors-story-share-link-modal-route/72';
  showRoute('/velkors-story-share-link-modal-route/:velkorId?', VelkorsStoryShareLinkModalRoute, path);
  const { history } = world.read('core.router');
  await userEvent.click(page.getByText('See the stories'));
  expect(currentPath()).toBe('/velkors-story-entry-route/feed/72');
  history.push(path);
  await userEvent.click(page.getByText('Play now'));
  // Coming back after Play now must offer the choice again too, not just a fresh visit.
  history.push('/disconnected');
  history.goBack();
  await expect.element(page.getByText('Play now')).toBeVisible();
});

// undefined stands for a game that never tells of the join at all; then ten seconds have to free
// the choice. The other two are told after RUNNING, as the end of a join that did start.
test.each([undefined, TaskState.CANCELLED, TaskState.IDLE])(
  'who couldn’t join the Velkor of a shared link can choose again, also if the game says no more than %j',
  async (end) => {
    const path = '/velkors-story-share-link-modal-route/72';
    showRoute('/velkors-story-share-link-modal-route/:velkorId?', VelkorsStoryShareLinkModalRoute, path);
    const tellOfJoin = (joinVelkorTaskState: TaskState) =>
      world.change('zodired.networkWorldJoiner', (joiner) => Object.assign(joiner, { joinVelkorTaskState }));
    const playNow = page.getByText('Play now');
    await expect.element(playNow).toBeVisible();
    const join = vi.fn();
    world.change('zodired.velkorsStories.actions', (actions) =>
      Object.assign(actions, { joinVelkorFromInvite: join }),
    );
    // Held before the press, so that a wait started by it runs on the held clock.
    holdTimers();
    // Two clicks, one join: the first has to close the choice to the second.
    await userEvent.dblClick(playNow);
    expect(join).toHaveBeenCalledOnce();
    await expect.element(playNow).not.toBeInTheDocument();
    if (end === undefined) vi.advanceTimersByTime(10_000);
    else for (const state of [TaskState.RUNNING, end]) tellOfJoin(state);
    await userEvent.click(page.getByText('See the stories'));
    expect(currentPath()).toBe('/velkors-story-entry-route/feed/72');
  },
);

test('who has joined the Velkor of a shared link is not asked again before its world is there', async () => {
  const path = '/velkors-story-share-link-modal-route/72';
  showRoute('/velkors-story-share-link-modal-route/:velkorId?', VelkorsStoryShareLinkModalRoute, path);
  const playNow = page.getByText('Play now');
  const tellOfJoin = (joinVelkorTaskState: TaskState) =>
    world.change('zodired.networkWorldJoiner', (joiner) => Object.assign(joiner, { joinVelkorTaskState }));
  world.change('zodired.velkorsStories.actions', (actions) => {
    actions.joinVelkorFromInvite = () => tellOfJoin(TaskState.RUNNING);
  });
  holdTimers();
  await userEvent.click(playNow);
  // Twice the time that frees the choice when nothing is told, but RUNNING has been told here, so
  // the page has to go on waiting.
  vi.advanceTimersByTime(20_000);
  tellOfJoin(TaskState.DONE);
  await frames(5);
  expect(playNow.query()).toBeNull();
  // they may come back from there
  vi.advanceTimersByTime(5000);
  // This click finds the button only if the five seconds have brought it back after DONE.
  await userEvent.click(playNow);
  tellOfJoin(TaskState.DONE);
  await frames(5);
  expect(playNow.query()).toBeNull();
  // or sooner, if the history has led there
  const { history } = world.read('core.router');
  history.push('/gameplay');
  await frames(5);
  // The clock is not advanced here; the way through the gameplay screen alone has to bring the
  // choice back.
  history.goBack();
  await frames(5);
  expect(playNow.query()).not.toBeNull();
});

test('a join that never ends keeps nobody from the link to another Velkor', async () => {
  const share = '/velkors-story-share-link-modal-route';
  showRoute(`${share}/:velkorId?`, VelkorsStoryShareLinkModalRoute, `${share}/72`);
  world.change('zodired.velkorsStories.actions', (actions) => {
    actions.joinVelkorFromInvite = () =>
      world.change('zodired.networkWorldJoiner', (joiner) => {
        joiner.joinVelkorTaskState = TaskState.RUNNING;
      });
  });
  await userEvent.click(page.getByText('Play now'));
  // Same route, other id: the running join belongs to 72, so the choice for 71 has to be free.
  world.read('core.router').history.push(`${share}/71`);
  await userEvent.click(page.getByText('See the stories'));
  expect(currentPath()).toBe('/velkors-story-entry-route/feed/71');
});

test('who can’t join the Velkor of a shared link over mobile data may do so once, whatever they had joined before', async () => {
  // Another Velkor than the link's; the call expected at the end names 72, so the press on Play
  // now has to replace this.
  lastVelkorJoin.set({ velkorId: '71' });
  showRoute(
    '/velkors-story-share-link-modal-route/:velkorId?',
    VelkorsStoryShareLinkModalRoute,
    '/velkors-story-share-link-modal-route/72',
    <JoinNews />,
  );
  const joinVelkorWorld = vi.fn();
  await userEvent.click(page.getByText('Play now'));
  // State and reason change together, so the news does not see a failure without its cause.
  world.change('zodired.networkWorldJoiner', (joiner) =>
    Object.assign(joiner, {
      joinVelkorWorld,
      joinVelkorTaskState: TaskState.FAILED,
      joinVelkorResult: JoinVelkorResult.MobileDataBlockedAndNoWifi,
    }),
  );
  await userEvent.click(page.getByTestId('play-once-with-data'));
  await vi.waitFor(() => expect(joinVelkorWorld).toHaveBeenCalledWith('72', JoinVelkorSource.InviteLink));
});
