/*
 * Checks the showcase from three sides: the order of its slots, the player's own changes to it,
 * and what is seen of somebody else's. The route tests drive the real screens by gamepad, mouse
 * and narration against a simulated game, whose state they read and change through `world`. The
 * last ones deal with a game that holds one player's gallery at a time, while the history can lead
 * back to the screens of another.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { playerShowcasedGalleryFacet, type Screenshot } from '#runtime/catalogue/progress';
import { showMenus } from '../../../../../host/testing/showMenus';
import { currentPath, showRoute } from '../../../../../host/testing/showRoute';
import { hear, pressGamepad, world } from '../../../../../host/testing/showScreen';
import { frames } from '../../../../../host/testing/time';
import { setOwner } from '../../recordOfPlayer';
import { ManageShowcaseRoute } from './manageShowcaseRoute';
import { ScreenshotShowcaseRoute } from './screenshotShowcaseRoute';
import { arrangeShowcase, listShowcase } from './showcase';
import { ShowcaseDetailsRoute } from './showcaseDetailsRoute';

test('the featured screenshot comes first, then the oldest change', () => {
  // Carries just the fields that the sorting reads, which is why it needs the cast.
  const changed = (id: string, lastModifiedTime: number, featured = false) =>
    ({ id, lastModifiedTime, featured }) as Screenshot;
  // The featured one is neither the oldest nor the first in the list, so it can lead the result
  // only because it is featured.
  const screenshots = [changed('new', 3), changed('featured', 2, true), changed('old', 1)];
  expect(listShowcase(arrangeShowcase(screenshots)).map(({ id }) => id)).toEqual(['featured', 'old', 'new']);
  expect(listShowcase(arrangeShowcase([changed('new', 3), changed('old', 1)])).map(({ id }) => id)).toEqual([
    'old',
    'new',
  ]);
});

/**
 * Takes the last match, because the same words can stand on several slots and again in a dialog
 * over them.
 */
const press = (text: string) => userEvent.click(page.getByText(text, { exact: true }).last());
const cards = () => document.querySelectorAll('.card-face');
/**
 * Keeps the order of the game's own list, which is not that of the slots.
 */
const showcased = () =>
  world
    .read('zodired.screenshotGallery')
    .screenshots.filter((each) => each.showcased)
    .map(({ id }) => id);

test('the player fills a slot, and empties others after a question that is asked once', async () => {
  showRoute('/manage-showcase', ManageShowcaseRoute, '/manage-showcase');
  // Slot 0 is read out as 1 of 5.
  await hear(/Take out . Featured . Button . 1 of 5/);
  await press('Choose a screenshot');
  await hear(/^Choose a screenshot . /);
  // Going back has to return the focus to the slot that opened the list, so that A opens it again
  // without any move between.
  pressGamepad('B');
  await hear(/Choose a screenshot . Button . 4 of 5/);
  pressGamepad('A');
  await hear(/^Choose a screenshot . /);
  await vi.waitFor(() => expect(cards()).toHaveLength(48));
  // the featured one comes first, and can be chosen again
  await userEvent.click(cards()[1] as Element);
  await vi.waitFor(() => expect(showcased()).toEqual(['s1', 's2', 's4', 's8']));

  // The slots follow the game's state a little later; pressing at once could hit a button of the
  // old arrangement.
  await vi.waitFor(() => expect(page.getByText('Take out', { exact: true }).all()).toHaveLength(4));
  await press('Take out');
  await hear(/^Take this screenshot out\?/);
  // The tick takes effect together with the answer, so the dialog still has to be confirmed.
  await press("Don't ask again");
  await press('Take out');
  await vi.waitFor(() => expect(showcased()).toEqual(['s1', 's4', 's8']));
  await vi.waitFor(() => expect(page.getByText('Take out', { exact: true }).all()).toHaveLength(3));
  // One press is enough now. If the question came up again, s4 would still be in the showcase.
  await press('Take out');
  await vi.waitFor(() => expect(showcased()).toEqual(['s1', 's8']));
});

/**
 * The ampersand of the name is encoded as %26; a bare one would end the name after the R.
 */
const player = 'zuid=2&playerName=R%26B&relation=1';

test('the player opens what another one shows', async () => {
  showRoute('/screenshot-showcase', ScreenshotShowcaseRoute, `/screenshot-showcase?${player}`);
  await hear(/Featured . In the showcase . 1 of 5$/);
  // Moves from the featured slot to the first small one, then opens it.
  pressGamepad('RIGHT', 'A');
  await vi.waitFor(() => expect(currentPath()).toBe(`/showcase-details/s24?${player}`));
});

test('a screenshot of another player can be reported', async () => {
  // The details route loads no gallery itself. This stands in for the visit to the showcase that
  // would have recorded the owner.
  setOwner(playerShowcasedGalleryFacet, '2');
  // No screenshot has this id, so the route falls back to index 0, which is read out as 1 of 4 and
  // reported as s21.
  showRoute('/showcase-details/:id', ShowcaseDetailsRoute, `/showcase-details/unknown?${player}`);
  await hear(/^Screenshot of R&B . Screenshot 1 of 4 .* Full picture . Button . 1 of 4/);
  await press('Report');
  await vi.waitFor(() =>
    expect(currentPath()).toBe('/player-report?callsign=R%26B&isFriend=true&zuid=2&galleryScreenshotId=s21'),
  );
});

const other = 'zuid=3&playerName=Ada&relation=1';

test('nothing of the last player is shown under the name of the next one', async () => {
  showRoute('/screenshot-showcase', ScreenshotShowcaseRoute, `/screenshot-showcase?${player}`);
  // Cards may remain in the document while hidden, so counting elements alone would not do.
  const visible = () => [...cards()].filter((card) => card.checkVisibility({ visibilityProperty: true }));
  await vi.waitFor(() => expect(visible()).toHaveLength(4));
  const setLoading = (isLoadingScreenshots: boolean) =>
    world.change('zodired.playerShowcasedGallery', (gallery) => {
      Object.assign(gallery, { isLoadingScreenshots });
    });
  // The replaced loader only raises the loading flag, which holds the game in that state until the
  // test lowers it.
  world.change('zodired.playerShowcasedGallery', (gallery) =>
    Object.assign(gallery, { loadGallery: () => setLoading(true), loadFeaturedScreenshot() {} }),
  );
  world.read('core.router').history.push(`/screenshot-showcase?${other}`);
  await expect.element(page.getByText('Screenshots of Ada')).toBeVisible();
  // The old screenshots are still in the gallery at this point; they just must not appear under
  // Ada's name.
  expect(visible()).toHaveLength(0);
  setLoading(false);
  await vi.waitFor(() => expect(visible()).toHaveLength(4));
});

/**
 * Ends on a details screen reached by going back, so the router's last action is POP. The details
 * route treats that differently from a screen that was pushed.
 */
async function comeBackToScreenshot() {
  showMenus(`/screenshot-showcase?${player}`);
  const { history } = world.read('core.router');
  history.push(`/showcase-details/s22?${player}`);
  await hear(/^Screenshot of R&B . Screenshot/);
  history.push('/inbox/news');
  await hear(/^Inbox/);
  history.goBack();
  await hear(/^Screenshot of R&B . Screenshot/);
  return history;
}

test('a screenshot gives way to the showcase of its player if the game holds that of another one', async () => {
  const history = await comeBackToScreenshot();
  history.push(`/screenshot-showcase?${other}`);
  await hear(/^Screenshots of Ada/);
  history.push(`/showcase-details/s22?${other}`);
  await hear(/^Screenshot of Ada . Screenshot/);
  history.goBack();
  await hear(/^Screenshots of Ada/);
  history.goBack();
  // The details of s22 under the first player find Ada's gallery in the game. Having been reached
  // by going back, they go back once more, to the showcase behind them.
  await vi.waitFor(() => expect(currentPath()).toBe(`/screenshot-showcase?${player}`));
  expect(history.list).toHaveLength(1);
  // Pushed this time, with the first player's gallery loaded again, so the details are replaced by
  // Ada's showcase instead.
  history.push(`/showcase-details/s22?${other}`);
  await vi.waitFor(() => expect(currentPath()).toBe(`/screenshot-showcase?${other}`));
});

test('the player stays with a screenshot that they came back to while the game loads the showcase again', async () => {
  await comeBackToScreenshot();
  const { screenshots } = world.read('zodired.playerShowcasedGallery');
  // First an empty list that is still loading, then the full one again. The empty step gives index
  // -1 on a return, and only the loading flag keeps the route from going back.
  for (const state of [
    { isLoadingScreenshots: true, screenshots: [] },
    { isLoadingScreenshots: false, screenshots },
  ]) {
    world.change('zodired.playerShowcasedGallery', (gallery) => Object.assign(gallery, state));
    // Leaves time for a wrong navigation to happen before the path is checked.
    await frames(3);
  }
  expect(currentPath()).toBe(`/showcase-details/s22?${player}`);
});
