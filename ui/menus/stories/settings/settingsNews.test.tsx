/*
 * Checks that a failed save is told once and no more, wherever the player has gone. It shows the
 * whole menus and not one route, since the news has to outlive the settings screen. The failure
 * comes about either through a chosen ending of the save or by writing the status into the record,
 * and the tests then count the matching entries in `spoken`.
 */
import { expect, test, vi } from 'vitest';
import { PostStatus } from '#runtime/catalogue/enums';
import { comeToRest } from '../../../../host/testing/comeToRest';
import { showMenus } from '../../../../host/testing/showMenus';
import { hear, pressGamepad, spoken, world } from '../../../../host/testing/showScreen';
import { holdTimers } from '../../../../host/testing/time';

const FAILURE = /^We can't reach the Velkors . Dialog/;

/**
 * Begins at the feed, so the history has one entry left once the settings are closed; the tests
 * wait for that length before they go on.
 */
async function openSettings() {
  holdTimers();
  showMenus('/velkors-stories/feed/71');
  await hear(/^Stories of The Quarry/);
  const { history } = world.read('core.router');
  history.push('/velkors-stories-settings/71');
  await hear(/Count new stories . Switch . On/);
  return history;
}

test.each([
  ['/velkors-stories/feed/71'],
  ['/velkors-stories/timeline/71'],
  ['/inbox'],
  // the game forgets there how it has ended
  ['/velkors-story-entry-route/feed/72'],
  ['/velkors-stories-settings/72'],
])('settings that could not be saved are told of once to a player who is at %s by then', async (path) => {
  const history = await openSettings();
  pressGamepad('A');
  await hear(/^Off/);
  world.endings.choose('Writing a story, a comment or a setting', 'PostingFailed');
  spoken.length = 0;
  pressGamepad('B');
  await vi.waitFor(() => expect(history.list).toHaveLength(1));
  history.push(path);
  await hear(FAILURE);
  await comeToRest();
  pressGamepad('A');
  await comeToRest();
  expect(spoken.filter((text) => FAILURE.test(text))).toHaveLength(1);
  // what the game has, not what the player has chosen
  expect(world.read('zodired.velkorsStories.settings').velkorNotificationsStatus).toBe(true);
});

test('a player who has read it on the settings screen hears of it no more, however late the game saves again', async () => {
  const history = await openSettings();
  world.change('zodired.velkorsStories.settings', (settings) => {
    settings.currentPostState = PostStatus.PostingFailed;
  });
  await hear(FAILURE);
  // The second save now does nothing, so the record keeps its failure after the dialog is closed.
  // Only `hasReadFailure` then stops the news from being told again.
  world.change('zodired.velkorsStories.actions', (actions) =>
    Object.assign(actions, { postSettingsOnExit() {} }),
  );
  spoken.length = 0;
  pressGamepad('A');
  await vi.waitFor(() => expect(history.list).toHaveLength(1));
  await comeToRest();
  expect(spoken.filter((text) => FAILURE.test(text))).toEqual([]);
});

test('a player who opens the settings again, and leaves before they are loaded, hears of it once, too', async () => {
  holdTimers();
  showMenus('/velkors-stories/feed/71');
  await hear(/^Stories of The Quarry/);
  // The settings never finish loading, so their screen keeps silent about the failure. B leaves
  // without saving, the feed tells of it, and A closes the dialog: one telling in all.
  world.stepMs = Number.POSITIVE_INFINITY;
  world.read('core.router').history.push('/velkors-stories-settings/71');
  await hear(/Loading$/);
  spoken.length = 0;
  world.change('zodired.velkorsStories.settings', (settings) => {
    settings.currentPostState = PostStatus.PostingFailed;
  });
  await comeToRest();
  for (const button of ['B', 'A'] as const) {
    pressGamepad(button);
    await comeToRest();
  }
  expect(spoken.filter((text) => FAILURE.test(text))).toHaveLength(1);
});
