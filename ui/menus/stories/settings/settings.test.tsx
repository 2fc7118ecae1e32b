import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { FetchStatus, PostStatus } from '#runtime/catalogue/enums';
import { holdAnswers, testEngine } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { focusedText, hear, pressGamepad, spoken, world } from '../../../../host/testing/showScreen';
import { frames, holdTimers } from '../../../../host/testing/time';
import { VelkorsStoriesSettingsRoute } from './velkorsStoriesSettingsRoute';

const show = (velkorId: string) =>
  showRoute(
    '/velkors-stories-settings/:velkorId?',
    VelkorsStoriesSettingsRoute,
    `/velkors-stories-settings/${velkorId}`,
  );
/**
 * A function and not a value, so that each try inside `waitFor` reads the record again.
 */
const settings = () => world.read('zodired.velkorsStories.settings');

test('an owner who demands the timeline turns it on, and can’t turn it off meanwhile', async () => {
  show('71');
  // Without this flag the switch for demanding the timeline is not rendered at all.
  world.change('core.featureFlags', ({ flags }) => {
    (flags as string[]).push('zodired.velkorsOwnerCanRequireOptIn');
  });
  // Off first, for the demand sends the command that turns the timeline on only if it finds it
  // off.
  await userEvent.click(page.getByText('Timeline', { exact: true }));
  await vi.waitFor(() => expect(settings().velkorTimelineStatus).toBe(false));
  await userEvent.click(page.getByText('Only play on the timeline'));
  await vi.waitFor(() =>
    expect(settings()).toMatchObject({ velkorTimelineStatus: true, timelineRequiredStatus: true }),
  );
  await hear(/^On ./);
  // This click lands on a disabled switch: the status read at the end must still be true.
  await userEvent.click(page.getByText('Timeline', { exact: true }));
  await hear(/^Timeline . Switch . Disabled/);
  expect(settings().velkorTimelineStatus).toBe(true);
});

test('a member has only their own settings, which are kept once on leaving', async () => {
  show('72');
  await hear(/Count new stories . Switch . On/);
  // Events belong to the group that is mounted for owners only.
  await vi.waitFor(() => expect(page.getByText('Events').query()).toBeNull());
  pressGamepad('A');
  await hear(/^Off/);
  const commands = vi.spyOn(world, 'onCommand');
  // Answers are held until both presses are in, so the second comes while the first save is still
  // unanswered. Two presses, one command: that is what the count below proves.
  const answer = holdAnswers();
  pressGamepad('B', 'B');
  answer();
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  expect(commands.mock.calls.filter(([, command]) => command === 'postSettingsOnExit')).toHaveLength(1);
  await vi.waitFor(() => expect(settings()).toMatchObject({ currentPostState: PostStatus.Success }));
  expect(settings().velkorNotificationsStatus).toBe(false);
});

test('what has been changed is kept also by a player who leaves while the game loads the settings again', async () => {
  show('71');
  await hear(/Count new stories . Switch . On/);
  const postSettingsOnExit = vi.fn();
  world.change('zodired.velkorsStories.actions', (actions) => Object.assign(actions, { postSettingsOnExit }));
  // A fetch that the screen has not asked for. The settings count as not loaded now, yet they have
  // been loaded in this visit, and the latter decides whether leaving saves.
  world.change('zodired.velkorsStories.settings', (data) =>
    Object.assign(data, { currentFetchState: FetchStatus.InProgress }),
  );
  await hear('Loading');
  pressGamepad('B');
  await vi.waitFor(() => expect(postSettingsOnExit).toHaveBeenCalledWith('71'));
});

test('the game forgets the stories of another Velkor, which would be shown to who looks after this one', async () => {
  show('72');
  await hear(/Count new stories . Switch . On/);
  expect(world.read('zodired.velkorsStories.stories').storiesFirstPageReady).toBe(false);
});

test('the settings of a second Velkor are its own, and nothing is kept before they have come', async () => {
  show('71');
  await hear(/Count new stories . Switch . On/);
  const postSettingsOnExit = vi.fn();
  world.change('zodired.velkorsStories.actions', (actions) => Object.assign(actions, { postSettingsOnExit }));
  // From here on the settings of 72 do not arrive, so leaving has nothing to save but must still
  // lead back to 71.
  world.stepMs = Number.POSITIVE_INFINITY;
  world.read('core.router').history.push('/velkors-stories-settings/72');
  await vi.waitFor(() => expect(page.getByText('Count new stories').query()).toBeNull());
  pressGamepad('B');
  await vi.waitFor(() => expect(currentPath()).toBe('/velkors-stories-settings/71'));
  expect(postSettingsOnExit).not.toHaveBeenCalled();
});

test('nobody has the settings of an owner while the game looks up the Velkor and still tells of another', async () => {
  show('71');
  const events = page.getByText('Events', { exact: true });
  await vi.waitFor(() => expect(events.query()).not.toBeNull());
  // Reports the settings as loaded while the Velkor is still being looked up, so whatever the game
  // says about ownership is still about 71.
  const init = () => {
    world.change('zodired.velkorsStories.settings', (latest) => {
      latest.currentFetchState = FetchStatus.Success;
    });
    world.change('zodired.velkorsStories.velkorData', (velkor) => {
      velkor.isFetchingVelkorWorld = true;
    });
  };
  world.change('zodired.velkorsStories.actions', (actions) => Object.assign(actions, { init }));
  // Emptied so that the same words, spoken before for 71, can't pass for those of 72.
  spoken.length = 0;
  world.read('core.router').history.push('/velkors-stories-settings/72');
  await hear(/Count new stories . Switch . On/);
  expect(events.query()).toBeNull();
});

test('nobody meets the name or the settings of the Velkor before while the first answers are on their way', async () => {
  testEngine.answersLater = true;
  show('72');
  world.stepMs = Number.POSITIVE_INFINITY;
  await hear(/Loading$/);
  // The name and the owner's group both belong to 71, the Velkor before.
  for (const text of ['Stories of The Quarry: settings', 'Events'])
    expect(page.getByText(text, { exact: true }).query()).toBeNull();
});

test('an owner keeps their place among the settings while the game looks up them or the Velkor again by itself', async () => {
  show('71');
  await hear(/Count new stories . Switch . On/);
  // Moves on to a switch that only owners have: if that group were mounted anew, the focus would
  // be lost.
  pressGamepad('DOWN');
  await hear(/Events . Switch/);
  for (const isFetchingVelkorWorld of [true, false]) {
    world.change('zodired.velkorsStories.velkorData', (velkor) =>
      Object.assign(velkor, { isFetchingVelkorWorld }),
    );
    await frames(3);
  }
  // Checked at once, for looking up the Velkor may not move the focus even briefly. After the
  // settings have been fetched again, it is given time to return.
  expect(focusedText()).toContain('Events');
  for (const currentFetchState of [FetchStatus.InProgress, FetchStatus.Success]) {
    world.change('zodired.velkorsStories.settings', (data) => Object.assign(data, { currentFetchState }));
    await frames(3);
  }
  await vi.waitFor(() => expect(focusedText()).toContain('Events'));
});

test('the settings are there also if the game has them already, and nothing new to tell of them', async () => {
  holdTimers();
  // Starts elsewhere, so that the actions can be replaced before the settings screen is entered.
  showRoute('/velkors-stories-settings/:velkorId?', VelkorsStoriesSettingsRoute, '/before');
  // With these three doing nothing, the screen can rest only on what the records hold already.
  const keepStill = { reset() {}, clearSettingsStatus() {}, init() {} };
  world.change('zodired.velkorsStories.actions', (actions) => Object.assign(actions, keepStill));
  world.read('core.router').history.push('/velkors-stories-settings/71');
  await hear(/Count new stories . Switch . On/);
  for (const text of ['Stories of The Quarry: settings', 'Events'])
    await vi.waitFor(() => expect(page.getByText(text, { exact: true }).query()).not.toBeNull());
});
