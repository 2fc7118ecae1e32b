/*
 * Checks the gallery in a browser, from the rules for errors, selection and room to whole
 * deletions by click. The first tests call plain functions; the later ones open the route against
 * a simulated game, whose state they change through world. They build on a sample of 60
 * screenshots with one featured, shown 48 to a page. Helpers run in order: open comes first, then
 * selectTwo or deleteTwo.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { GalleryLoadError } from '#runtime/catalogue/progress';
import type { FeatureFlag } from '#runtime/services/features/featureFlagNames';
import { testEngine } from '../../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../../host/testing/showRoute';
import { find, hear, report, world } from '../../../../../host/testing/showScreen';
import { galleryErrorType, ScreenshotGalleryErrorType } from '../container/galleryErrorType';
import { toggleSelected, UNLIMITED } from '../container/selection';
import { DeletionNews } from '../deletion';
import { sampleIndex } from '../sampleScreenshot';
import { countExcess } from './galleryFullness';
import { ScreenshotGalleryRoute } from './screenshotGalleryRoute';

const { NotSignedIn, LoadError, NoError, NoShowcaseable, EmptyGallery } = ScreenshotGalleryErrorType;

// The cases also settle which state wins: being signed out beats loading, and loading keeps an
// empty gallery from being reported as empty.
test.each([
  ['signed out', { isLoggedInWithOrvantaAccount: false, isLoading: true }, NotSignedIn],
  ['not loaded', { loadGalleryError: GalleryLoadError.HttpError }, LoadError],
  ['loading', { isLoading: true }, NoError],
  ['without more to show', { filterType: 'noShowcased' }, NoShowcaseable],
  ['empty', {}, EmptyGallery],
] as const)('a gallery that is %s', (_, state, expected) => {
  // A signed-in, loaded gallery without a filter that holds nothing; each case overrides just the
  // fields it is about.
  const empty = {
    isLoggedInWithOrvantaAccount: true,
    loadGalleryError: GalleryLoadError.None,
    isLoading: false,
    isEmpty: true,
    filterType: 'all',
  } as const;
  expect(galleryErrorType({ ...empty, ...state })).toBe(expected);
});

// At a limit of 2, a third id is refused and the selection stays as it was, but an id already in
// it can still be removed.
test('a full selection only gets smaller', () => {
  expect(toggleSelected(['a', 'b'], 'c', UNLIMITED)).toEqual(['a', 'b', 'c']);
  expect(toggleSelected(['a', 'b'], 'c', 2)).toEqual(['a', 'b']);
  expect(toggleSelected(['a', 'b'], 'a', 2)).toEqual(['b']);
});

// 5 to come and 98 present make 103, which is 3 over the limit of 100. With nothing to come, even
// 101 present counts as no excess.
test('only what is still to come can find no room', () => {
  expect(countExcess({ undownloadedCount: 5, count: 98, maxScreenshots: 100 })).toBe(3);
  expect(countExcess({ undownloadedCount: 0, count: 101, maxScreenshots: 100 })).toBe(0);
});

test('each player has a sample picture', () => {
  expect(['', 'abc'].map(sampleIndex)).toEqual([0, 6]);
});

/**
 * Takes the last match, because the same words can stand on the page and in a dialog or menu.
 */
const press = (text: string) => userEvent.click(page.getByText(text, { exact: true }).last());
/**
 * Queried anew on each call, as the cards change with page, filter and deletions.
 */
const cards = () => document.querySelectorAll<HTMLElement>('.card-face');
const pressCard = (index: number) => userEvent.click(cards()[index] as HTMLElement);
const haveCards = (count: number) => vi.waitFor(() => expect(cards()).toHaveLength(count));

/**
 * The news of deletions is a component of its own, so it has to be rendered beside the route for
 * the notices and error dialogs to appear.
 */
const GalleryWithNews = () => (
  <>
    <ScreenshotGalleryRoute />
    <DeletionNews />
  </>
);

/**
 * Returns the array that collects the snackbar texts, which keeps filling after this function has
 * returned.
 */
async function open(flags: FeatureFlag[] = ['zodired.screenshotsShowcase']) {
  showRoute('/screenshot-gallery', GalleryWithNews, '/screenshot-gallery');
  const notices: string[] = [];
  world.change('zodired.notifications', (notifications) => {
    notifications.queueSnackbar = (text) => void notices.push(text);
  });
  world.change('core.featureFlags', (features) => {
    features.flags = flags;
  });
  // Waiting for the title and the 48 cards of the first page makes sure that a test doesn't click
  // before the gallery is there.
  await hear(/^Screenshots \(60\/100\)/);
  await haveCards(48);
  return notices;
}

test('the player looks at the featured screenshot among those of its group', async () => {
  await open();
  await press('All screenshots (60)');
  await press('Featured (1)');
  await haveCards(1);
  await pressCard(0);
  await vi.waitFor(() => expect(currentPath()).toBe('/screenshot-details/s1?sort=0&filter=3'));
});

// The second page holds the remaining 12 of 60. Cut down to 47, the list fits on one page, so the
// gallery has to go back to it.
test('a page that deletions leave empty gives way to the last one', async () => {
  await open();
  await userEvent.click(find('[data-testid="pagination-index-1"]'));
  await haveCards(12);
  world.change('zodired.screenshotGallery', (gallery) => {
    gallery.screenshots = gallery.screenshots.slice(0, 47);
  });
  await haveCards(47);
});

// Dropping the first screenshot empties the featured group. The filter then falls back to all, and
// 59 screenshots again fill a first page of 48.
test('a group that loses its last screenshot gives way to all of them', async () => {
  await open();
  await press('All screenshots (60)');
  await press('Featured (1)');
  await haveCards(1);
  world.change('zodired.screenshotGallery', (gallery) => {
    gallery.screenshots = gallery.screenshots.slice(1);
  });
  await haveCards(48);
});

// Telemetry must wait for an engine that answers late, and still arrive exactly once.
test('a game that is slow to listen still hears how full the gallery is', async () => {
  testEngine.answersLater = true;
  // The engine is shared between tests, so the delay has to be undone even when this one fails.
  onTestFinished(() => {
    testEngine.answersLater = false;
  });
  // Set up before the page opens, or an early event would be missed.
  const telemetry = vi.spyOn(report, 'telemetry');
  await open();
  await vi.waitFor(() =>
    expect(telemetry.mock.calls.map(([event]) => event)).toEqual(['ScreenshotGalleryLoaded']),
  );
});

/**
 * Enters the selection through the options menu and marks the first two cards, without deleting
 * yet.
 */
async function selectTwo() {
  await userEvent.click(find('[data-testid="screenshot-gallery-route-more-options"]'));
  await press('Delete screenshots');
  await pressCard(0);
  await pressCard(1);
}

// One of the two selected screenshots disappears from the game's list, and the button has to count
// the one that is left.
test('only what is still there is deleted', async () => {
  await open();
  await selectTwo();
  world.change('zodired.screenshotGallery', (gallery) => {
    gallery.screenshots = gallery.screenshots.slice(1);
  });
  await expect.element(page.getByText('Delete 1 screenshot', { exact: true })).toBeVisible();
});

async function deleteTwo() {
  await selectTwo();
  await press('Delete 2 screenshots');
  // The three texts must come in the order DeleteScreenshotsModal gives them: showcased, featured,
  // then the plural question. The first two cards therefore include the featured one.
  await hear(/^Delete screenshots\? . Dialog . Other players .* Your featured .* These screenshots/);
  await press('Delete');
}

// The notice counts the 2 that were deleted, and 60 less 2 leaves 58 in the gallery.
test('tells of a deletion once the screenshots are gone', async () => {
  const notices = await open();
  await deleteTwo();
  await vi.waitFor(() => expect(notices).toEqual(['2 screenshots deleted']));
  expect(world.read('zodired.screenshotGallery').screenshots).toHaveLength(58);
});

test('tells of a deletion that has failed, and of nothing deleted', async () => {
  const notices = await open();
  // Chosen before the deletion starts, so that the simulated game ends it with an error.
  world.endings.choose('Deleting screenshots', 'HttpError');
  await deleteTwo();
  await hear(/^Nothing was deleted/);
  await press('Close');
  await vi.waitFor(() =>
    expect(world.read('zodired.screenshotGallery').deleteScreenshotsError).toBe(GalleryLoadError.None),
  );
  // A failed deletion shows the dialog alone and must not also report success.
  expect(notices).toEqual([]);
});

test('tells of a deletion that had failed before the page was there', async () => {
  await open();
  // The error is set straight in the gallery data, with no deletion begun on this page, so the
  // dialog has to follow from that state alone. Closing it must reset the error.
  world.change('zodired.screenshotGallery', (gallery) => {
    gallery.deleteScreenshotsError = GalleryLoadError.HttpError;
  });
  await hear(/^Nothing was deleted/);
  await press('Close');
  await vi.waitFor(() =>
    expect(world.read('zodired.screenshotGallery').deleteScreenshotsError).toBe(GalleryLoadError.None),
  );
});
