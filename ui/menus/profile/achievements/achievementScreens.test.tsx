/*
 * Drives the achievement pages in a browser as a player would, with clicks, gamepad and narration,
 * and checks the figures of the summary. Each screen test opens a route first, then changes the
 * simulated game through world.change and waits for the page to follow. The last one holds the
 * timers, to show that looking everything up again does not rebuild the page.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { AchievementsStatus } from '#runtime/catalogue/progress';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, world } from '../../../../host/testing/showScreen';
import { holdTimers, passTime } from '../../../../host/testing/time';
import { Achievements } from './achievementsRoute';
import { AchievementDetailsRoute } from './details/achievementDetailsRoute';
import { bookImageForProgress, completionPercentage, shownPercentage } from './summary/summaryFigures';

// The ends are kept for the true ends: 1 of 1000 is 0.1 % but shown as 1, and 199 of 200 is 99.5 %
// but shown as 99. The book goes in quarters and lags behind the number: 75 % still has the half
// book, 76 % the one for 75, and the full one takes 100 %.
test.each([
  [0, 0, 0, 0],
  [1, 1000, 1, 25],
  [7, 100, 7, 25],
  [50, 100, 50, 50],
  [75, 100, 75, 50],
  [76, 100, 76, 75],
  [199, 200, 99, 75],
  [100, 100, 100, 100],
])('%i of %i achievements are shown as %i %% and a book filled to %i %%', (unlocked, total, shown, book) => {
  const percentage = completionPercentage(unlocked, total);
  expect(shownPercentage(percentage)).toBe(shown);
  expect(bookImageForProgress(percentage)).toContain(`book-${book}.png`);
});

/**
 * The tab is optional in the pattern, so the default path opens the page without one.
 */
const showAchievements = (path = '/achievements') => showRoute('/achievements/:tab?', Achievements, path);

test('a row opens the page of its achievement', async () => {
  showAchievements('/achievements/locked');
  await userEvent.click(page.getByText('Over troubled water'));
  expect(currentPath()).toBe('/achievement-detail/ten_bridges');
});

test('the time played is told once the game has counted it', async () => {
  showAchievements();
  const time = page.getByText('Time played');
  // Seen first on purpose: without this the later check for its absence would also pass on a page
  // that had not drawn yet.
  await expect.element(time).toBeVisible();
  world.change('zodired.playerStatistics', (statistics) => Object.assign(statistics, { data: [] }));
  await expect.element(time).not.toBeInTheDocument();
  pressGamepad('LEFT');
  // Ties the pattern to the end of what is said: after Renown nothing but signs may follow, so no
  // time played is read out.
  await hear(/Renown\W*$/);
});

test('a preview has no achievements, and says so', async () => {
  showAchievements();
  world.change('zodired.buildSettings', (settings) => Object.assign(settings, { isAnyBeta: true }));
  await expect.element(page.getByText('Not in previews')).toBeVisible();
});

test('an achievement that nobody knows leads back', async () => {
  showRoute('/achievement-detail/:id', AchievementDetailsRoute, '/achievement-detail/unknown');
  // Nothing is pressed here; the page leaves by itself, and the path has to be waited for.
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

test('the card tells how far the player has come', async () => {
  showRoute('/achievement-detail/:id', AchievementDetailsRoute, '/achievement-detail/ten_bridges');
  // 7 of 20 is 0.35, hence 35 %.
  await hear(/Progress . 7 of 20 . 35%/);
});

test('an achievement stays on the screen while the game looks all of them up again', async () => {
  showRoute('/achievement-detail/:id', AchievementDetailsRoute, '/achievement-detail/ten_bridges');
  const name = page.getByText('Over troubled water');
  await expect.element(name).toBeVisible();
  // Keeps the element itself and not its text, so that the toBe below also fails when the same
  // name is drawn anew.
  const before = name.element();
  // Held after the name is visible, so the page has loaded by then and the time that passes
  // belongs to the two changes of status.
  holdTimers();
  for (const status of [AchievementsStatus.LOADING, AchievementsStatus.LOADED]) {
    world.change('zodired.achievements', (achievements) => Object.assign(achievements, { status }));
    await passTime(11_000);
    expect(name.query()).toBe(before);
  }
});
