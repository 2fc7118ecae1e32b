/*
 * Plays the opt-in question through in a browser against a simulated game, and checks when the
 * player is led into the world of Velkor 71 and where they end up otherwise. The tests open the
 * screen through one shared helper and then let the simulated game answer, or swap its actions
 * with world.change to steer the answer. Between them they hold the screen to three rules: consent
 * comes from a press made here, two quick presses count as one, and the consent stands for the
 * Velkor that was asked about.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { JoinVelkorSource, PostStatus } from '#runtime/catalogue/enums';
import { StoriesOptIn } from '#runtime/catalogue/velkorStories';
import { holdAnswers } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { world } from '../../../../host/testing/showScreen';
import { frames, holdTimers, passTime } from '../../../../host/testing/time';
import { VelkorsStoriesTimelineRequiredRoute } from './velkorsStoriesTimelineRequiredRoute';

const path = '/timeline-opt-in-required/71';
const show = () =>
  showRoute('/timeline-opt-in-required/:velkorId?', VelkorsStoriesTimelineRequiredRoute, path);

const silence = { setPlayerOptInStatusAndPostWithOptInTelemetry() {} };

// In the second case the action does nothing and the state stays Idle, so no Success can arrive.
// The join then has to come from the opt-in that the game already has.
test.each([
  ['once the choice is kept', PostStatus.Success, {}],
  ['also if the game has the choice already and says nothing', PostStatus.Idle, silence],
])('whoever agrees is led into the world, %s, and nobody before', async (_, currentPostState, actions) => {
  holdTimers();
  show();
  const join = vi.fn();
  world.change('zodired.networkWorldJoiner', (joiner) => Object.assign(joiner, { joinVelkorWorld: join }));
  world.change('zodired.velkorsStories.actions', (all) => Object.assign(all, actions));
  // The settings say OptedIn, in the first case even Success, before anything is pressed. Three
  // seconds without a join show that this old state does not count as consent.
  world.change('zodired.velkorsStories.settings', (settings) =>
    Object.assign(settings, { playerOptIn: StoriesOptIn.OptedIn, currentPostState }),
  );
  await expect.element(page.getByText('Show it')).toBeVisible();
  await passTime(3000);
  expect(join).not.toHaveBeenCalled();
  await userEvent.click(page.getByText('Show it'));
  await vi.waitFor(() =>
    expect(join).toHaveBeenCalledExactlyOnceWith('71', JoinVelkorSource.TimelineRequiredScreen),
  );
});

test('whoever agrees does so once, however late the game shows it', async () => {
  show();
  const commands = vi.spyOn(world, 'onCommand');
  const answer = holdAnswers();
  // The answer is held back across both presses, so the second one meets a command that is still
  // unanswered.
  for (const _press of [1, 2]) await userEvent.click(page.getByText('Show it'));
  answer();
  const sent = commands.mock.calls.filter(([, command]) => command.startsWith('setPlayerOptInStatus'));
  expect(sent).toHaveLength(1);
});

test('whoever agrees can do so again if the game has taken no notice', async () => {
  show();
  const setChoice = vi.fn();
  world.change('zodired.velkorsStories.actions', (actions) =>
    Object.assign(actions, { setPlayerOptInStatusAndPostWithOptInTelemetry: setChoice }),
  );
  holdTimers();
  // The mock changes no settings, so the screen hears nothing back. After the wait a second press
  // has to reach the game again, which brings the count from one to two.
  for (const times of [1, 2]) {
    await userEvent.click(page.getByText('Show it'));
    await vi.waitFor(() => expect(setChoice).toHaveBeenCalledTimes(times));
    await passTime();
  }
});

test('whoever agrees for one Velkor is not led into another one that a link has opened meanwhile', async () => {
  show();
  await userEvent.click(page.getByText('Show it'));
  const commands = vi.spyOn(world, 'onCommand');
  // The path moves to 72 after the press but before the game reports Success. The three frames
  // after Success give a mistaken join time to show.
  world.read('core.router').history.push('/timeline-opt-in-required/72');
  const settings = () => world.read('zodired.velkorsStories.settings');
  await vi.waitFor(() => expect(settings().currentPostState).toBe(PostStatus.Success));
  await frames(3);
  expect(commands.mock.calls.map(([, command]) => command)).not.toContain('joinVelkorWorld');
});

test('whoever would rather not skips the warning that has led here', async () => {
  show();
  const { history } = world.read('core.router');
  // The history is now /before, the warning, the question. Leaving must go back two entries, since
  // one would land on the warning.
  history.replace('/online-play-warning/velkor/71');
  history.push(path);
  await userEvent.click(page.getByText('Maybe later'));
  expect(currentPath()).toBe('/before');
});

test('what could not be kept earlier does not cover the question', async () => {
  show();
  world.change('zodired.velkorsStories.settings', (settings) =>
    Object.assign(settings, { currentPostState: PostStatus.PostingFailed }),
  );
  await expect.element(page.getByText('Show it')).toBeVisible();
  await frames(3);
  expect(page.getByText("We can't reach the Velkors").query()).toBeNull();
});
