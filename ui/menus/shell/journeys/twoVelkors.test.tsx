/*
 * Moves between the stories of two Velkors, 71 (The Quarry) and 72 (Fernwick), by links and by the
 * way back, and checks that the screen and the game's data belong to the same one. The data is
 * shared by all these screens, so a screen that is returned to must have its own Velkor prepared
 * again if another was open meanwhile. The tests follow this through the list of prepared ids and
 * through what is read aloud.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { comeToRest } from '../../../../host/testing/comeToRest';
import { showMenus } from '../../../../host/testing/showMenus';
import { currentPath } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, spoken, world } from '../../../../host/testing/showScreen';
import { holdTimers } from '../../../../host/testing/time';

/** The page with a way to each path, and the Velkors that the game has had to prepare. */
function showStories() {
  holdTimers();
  showMenus('/play/velkors');
  const prepared: string[] = [];
  // The real init is taken out before it is replaced; the new one notes the id and calls it, so
  // the screens still get their data.
  const { init } = world.read('zodired.velkorsStories.actions');
  world.change('zodired.velkorsStories.actions', (actions) => {
    actions.init = (id) => {
      prepared.push(id);
      init(id);
    };
  });
  return { history: world.read('core.router').history, prepared };
}

/** Follows a link to the Velkor that the player owns. */
async function openSharedStories() {
  // Can be called from any screen. Afterwards a single goBack leads to the screen that was open
  // before the link, not to the link's own.
  world.read('core.router').history.push('/velkors-story-share-link-modal-route/71');
  await hear(/^Come and play . .* Play now/);
  pressGamepad('DOWN', 'A');
  await hear(/^Stories of The Quarry, screen/);
}

test('each Velkor has its own stories, also on the way back from another one', async () => {
  const { history, prepared } = showStories();
  history.push('/velkors-story-entry-route/feed/71');
  await hear(/^Stories of The Quarry, screen/);
  history.goBack();
  history.push('/velkors-story-entry-route/members/72');
  await hear(/^Stories of Fernwick, screen/);
  await openSharedStories();
  // splice(0) also empties the list, so the next check counts only what comes after it. The two
  // entry links give 71 and 72, the shared link gives 71 twice.
  expect(prepared.splice(0)).toEqual(['71', '72', '71', '71']);
  history.goBack();
  await hear(/^Stories of Fernwick, screen/);
  // The entry path has given way to the path of the stories, with the tab for members kept.
  expect(currentPath()).toBe('/velkors-stories/members/72');
  expect(prepared.splice(0)).toEqual(['72']);

  // Watched only from here on: the settings belong to the Velkor whose stories are loaded, so
  // going there and back must not fetch them anew.
  const fetchStories = vi.spyOn(world.read('zodired.velkorsStories.actions'), 'fetchStories');
  history.push('/velkors-stories-settings/72');
  await hear(/Count new stories/);
  history.goBack();
  await hear(/^Stories of Fernwick, screen/);
  expect(fetchStories).not.toHaveBeenCalled();
});

test('the settings are there also on the way back from a shared link to the stories of the same Velkor', async () => {
  const { history } = showStories();
  history.push('/velkors-stories-settings/71');
  await hear(/Count new stories/);
  await openSharedStories();
  history.goBack();
  await hear(/Count new stories/);
});

test('a shared link has the game prepare the stories once, also for who has them open', async () => {
  const { history, prepared } = showStories();
  // while it slides out, the link's screen is still there
  world.change('core.animation', (animation) => Object.assign(animation, { screenAnimationEnabled: true }));
  history.push('/velkors-stories/feed/71');
  await hear(/^Stories of The Quarry, screen/);
  // Empties the same array that init writes to; a new one would stay empty.
  prepared.length = 0;
  await openSharedStories();
  // A needless second call could come after the title was heard, so the count waits until nothing
  // moves any more.
  await comeToRest();
  // and the link itself looks the Velkor up
  expect(prepared).toEqual(['71', '71']);
});

test('a story goes to the Velkor that it was begun for', async () => {
  const { history, prepared } = showStories();
  history.push('/velkors-story-entry-route/new-story/72?screenshotId=s2');
  await hear(/^New story/);
  await openSharedStories();
  history.goBack();
  await hear(/^New story/);
  // The shared link had prepared 71 in between, so 72 must be the last one when the draft is back.
  expect(prepared.at(-1)).toBe('72');
  await expect.element(page.getByText('Remove')).toBeVisible();
});

test('whoever looks after a Velkor sees the page of its stories, by a link and on the way back', async () => {
  const { history } = showStories();
  const first = () => world.read('zodired.velkorsStories.stories').stories[0]?.id;
  history.push('/moderate-velkors-feed/72?page=2');
  await hear(/^Stories on Fernwick/);
  await vi.waitFor(() => expect(first()).toBe('s11'));
  await openSharedStories();
  // Cleared before going back, so that the last check hears only what was said on the return.
  spoken.length = 0;
  history.goBack();
  await hear(/^Stories on Fernwick/);
  await vi.waitFor(() => expect(first()).toBe('s11'));
  expect(spoken.join()).not.toContain('The Quarry');
});
