/*
 * Runs the details screen in a browser against a simulated game, from the player's presses to the
 * commands and notices that follow. Some tests show the route alone, with '/before' as the place
 * to go back to; those about news of a deletion show the whole menus, since that news must reach
 * the player on another screen. Many steps change the state of the `world` directly, to bring
 * about an order of events that presses alone would not.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { GalleryLoadError } from '#runtime/catalogue/progress';
import { testEngine } from '../../../../../host/testing/engine';
import { showMenus } from '../../../../../host/testing/showMenus';
import { currentPath, showRoute } from '../../../../../host/testing/showRoute';
import { hear, pressGamepad, world } from '../../../../../host/testing/showScreen';
import { frames } from '../../../../../host/testing/time';
import { ScreenshotDetailsRoute } from './screenshotDetailsRoute';

/**
 * `exact` keeps 'Delete' from also matching 'Delete this screenshot?'. Where a text occurs more
 * than once, the last one in the document is pressed.
 */
const press = (text: string) => userEvent.click(page.getByText(text, { exact: true }).last());
/**
 * Tries again until the path fits, as a press need not have changed the route by the time it
 * returns.
 */
const isAtPath = (path: string) => vi.waitFor(() => expect(currentPath()).toBe(path));

const open = (query: string) =>
  showRoute('/screenshot-details/:id', ScreenshotDetailsRoute, `/screenshot-details/s4${query}`);

test('the player pages through what the gallery showed, and goes back to it', async () => {
  open('?sort=1&filter=1');
  // In this order and group s4 is the second of three, whereas without a query it is the fourth of
  // 60.
  await hear(/Screenshot 2 of 3 .* Share . Button . 1 of 5/);
  pressGamepad('RIGHT_TRIGGER');
  await isAtPath('/screenshot-details/s1?sort=1&filter=1');
  // Two pages have been turned by now, yet a single B leads out: turning replaces the entry in the
  // history instead of adding one.
  pressGamepad('RIGHT_TRIGGER', 'B');
  await isAtPath('/before');
});

test('a menu is about the screenshot that is shown when the player chooses', async () => {
  open('');
  await hear(/Screenshot 4 of 60/);
  const did = vi.spyOn(world, 'onCommand');
  // as when the game is late to answer a press on the pager
  const turnTo = (id: string) => world.read('core.router').history.replace(`/screenshot-details/${id}`);
  // The menu opens on s4 and the page turns to s5 beneath it, so the file that is shared has to be
  // that of s5.
  await press('Share');
  turnTo('s5');
  await press('With another app');
  const file = world.read('zodired.screenshotGallery').screenshots[4]?.filePath;
  expect(did).toHaveBeenCalledWith('zodired.share', 'shareFile', expect.anything(), expect.anything(), file);
  // The same for deleting, with a turn at each stage: the menu opens on s5, the question on s6,
  // and the answer is given on s4. Only s4 may be deleted.
  await press('More');
  turnTo('s6');
  await press('Delete');
  await hear(/^Delete this screenshot\?/);
  turnTo('s4');
  // the question waits while the game leads elsewhere
  const { history } = world.read('core.router');
  // Leaving hides the question and going back brings it up again, so the next press on 'Delete'
  // answers it.
  history.push('/elsewhere');
  await expect.element(page.getByText('Delete this screenshot?')).not.toBeInTheDocument();
  history.goBack();
  await press('Delete');
  expect(did).toHaveBeenCalledWith('zodired.screenshotGallery', 'deleteScreenshots', ['s4']);
});

/**
 * Waits for the narration of the right place first, so that the presses don't go to a screen that
 * is still on its way. The first 'Delete' is the option of the menu, the second the answer to the
 * question.
 */
async function deleteShown(place = 4) {
  await hear(new RegExp(`Screenshot ${place} of 60`));
  await press('More');
  await press('Delete');
  await hear(/^Delete this screenshot\?/);
  await press('Delete');
}

test('a deleted screenshot is left at once', async () => {
  open('');
  await deleteShown();
  await isAtPath('/before');
  // The path has changed already; the gallery loses the screenshot only when the game has done its
  // part, hence the waiting.
  await vi.waitFor(() =>
    expect(world.read('zodired.screenshotGallery').screenshots.map(({ id }) => id)).not.toContain('s4'),
  );
});

// The first value only completes the name of the test. The second picks how the deletion ends;
// undefined leaves the simulated game at its usual ending.
test.each([
  ['success', undefined],
  ['failure', 'HttpError'],
] as const)('the player hears of the %s of a deletion also far from the gallery', async (_, end) => {
  showMenus('/inbox/news');
  world.stepMs = 10;
  if (end) world.endings.choose('Deleting screenshots', end);
  const tell = vi.fn();
  world.change('zodired.notifications', (notifications) => {
    notifications.queueSnackbar = tell;
  });
  // Pushed on top of the inbox, so that going back after the deletion leads there and the news has
  // to appear far from the gallery.
  world.read('core.router').history.push('/screenshot-details/s4');
  await deleteShown();
  await isAtPath('/inbox/news');
  if (end) await hear(/^Nothing was deleted/);
  else await vi.waitFor(() => expect(tell).toHaveBeenCalledExactlyOnceWith('Screenshot deleted'));
});

test('the player hears of each deletion, also when the next one begins before the game has done the first', async () => {
  showMenus('/inbox/news');
  const notices: string[] = [];
  world.change('zodired.notifications', (notifications) => {
    notifications.queueSnackbar = (text) => void notices.push(text);
  });
  // The command does nothing here, so both deletions stay open until the test itself takes the
  // screenshots away.
  world.change('zodired.screenshotGallery', (gallery) => {
    gallery.deleteScreenshots = () => {};
  });
  for (const place of [4, 5]) {
    world.read('core.router').history.push(`/screenshot-details/s${place}`);
    await deleteShown(place);
    await isAtPath('/inbox/news');
  }
  // The first round removes s4 and expects one notice, the second removes s5 and expects two.
  // Waiting within the loop shows that each deletion is told by itself and not only once both are
  // over.
  for (const told of [1, 2]) {
    world.change('zodired.screenshotGallery', (gallery) => {
      gallery.screenshots = gallery.screenshots.filter(({ id }) => id !== `s${3 + told}`);
    });
    await vi.waitFor(() => expect(notices).toHaveLength(told));
  }
});

test('the player hears also of a deletion that the game has done before it takes notices', async () => {
  testEngine.answersLater = true;
  // The engine is shared with the other tests, so the switch is turned back even if this one
  // fails.
  onTestFinished(() => {
    testEngine.answersLater = false;
  });
  showMenus('/inbox/news');
  const tell = vi.fn();
  world.change('zodired.notifications', (notifications) => {
    notifications.queueSnackbar = tell;
  });
  // Here the screenshots vanish within the command itself, the earliest a deletion can be done.
  world.change('zodired.screenshotGallery', (gallery) => {
    gallery.deleteScreenshots = (ids) =>
      world.change('zodired.screenshotGallery', (changed) => {
        changed.screenshots = changed.screenshots.filter(({ id }) => !ids.includes(id));
      });
  });
  world.read('core.router').history.push('/screenshot-details/s4');
  await deleteShown();
  await vi.waitFor(() => expect(tell).toHaveBeenCalledExactlyOnceWith('Screenshot deleted'));
});

test('nothing counts as deleted that the gallery lacks while the game loads it again', async () => {
  showMenus('/inbox/news');
  const tell = vi.fn();
  world.change('zodired.notifications', (notifications) => {
    notifications.queueSnackbar = tell;
  });
  world.change('zodired.screenshotGallery', (gallery) => {
    gallery.deleteScreenshots = () => {};
  });
  world.read('core.router').history.push('/screenshot-details/s4');
  await deleteShown();
  // Kept before the list is emptied below, so that the same screenshots can come back.
  const { screenshots } = world.read('zodired.screenshotGallery');
  const others = screenshots.filter(({ id }) => id !== 's4');
  // The states build on each other, as `Object.assign` leaves alone what it isn't given. The list
  // is first empty while loading, then still empty after a failed load, and at last complete again
  // with s4 in it. None of this means that s4 was deleted.
  for (const state of [
    { isLoadGalleryInProgress: true, screenshots: [] },
    { isLoadGalleryInProgress: false, loadGalleryError: GalleryLoadError.HttpError },
    { loadGalleryError: GalleryLoadError.None, screenshots },
  ]) {
    world.change('zodired.screenshotGallery', (gallery) => Object.assign(gallery, state));
    // Gives the effects time to run; without it, the check that nothing was told could pass too
    // early.
    await frames();
  }
  expect(tell).not.toHaveBeenCalled();
  // Now the gallery is loaded and lacks only s4, which does count as deleted.
  world.change('zodired.screenshotGallery', (gallery) => Object.assign(gallery, { screenshots: others }));
  await vi.waitFor(() => expect(tell).toHaveBeenCalledExactlyOnceWith('Screenshot deleted'));
});

test('there is nothing to look at in an empty gallery, once the game has counted', async () => {
  open('');
  await hear(/Screenshot 4 of 60/);
  // A count of 0 is not to be relied on while the game is still counting, so the screen has to
  // stay.
  world.change('zodired.screenshotGallery', (gallery) =>
    Object.assign(gallery, { count: 0, isLoadingCount: true }),
  );
  await frames();
  expect(currentPath()).toBe('/screenshot-details/s4');
  world.change('zodired.screenshotGallery', (gallery) =>
    Object.assign(gallery, { screenshots: [], isLoadingCount: false }),
  );
  await isAtPath('/before');
});
