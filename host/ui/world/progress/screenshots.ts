/*
 * Builds the starting values of two gallery records, the player's own and another player's, with
 * the actions that a page calls on them. The player's own list changes through `put`, which stores
 * it together with the values derived from it. Slow actions go through `gallery.work` or
 * `world.later` and ask for their outcome at the end, where undefined stands for success and
 * anything else is stored as the error. The other player's record holds its pictures from the
 * start, so its loading actions just switch flags on and off.
 */
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { GalleryLoadError, type Screenshot } from '#runtime/catalogue/progress';
import { formatDate } from '../dates';
import { pictureOf } from '../pictures';
import { stateOf } from '../stateOf';
import type { World } from '../world';

const COUNT = 60;
const HOUR_S = 60 * 60;

/** Two pages of them. */
const createScreenshots = (): Screenshot[] =>
  Array.from({ length: COUNT }, (_, index) => {
    // In seconds, not milliseconds. Steps of seven hours put the newest first: index 0 is now,
    // index 2 is 14 hours ago.
    const captureTime = Math.floor(Date.now() / 1000) - index * 7 * HOUR_S;
    return {
      id: `s${index + 1}`,
      filePath: pictureOf(index),
      thumbnail: pictureOf(index),
      image: pictureOf(index),
      loadingImage: false,
      captureTime,
      captureTimeLabel: formatDate(captureTime, undefined, 'short'),
      lastModifiedTime: captureTime,
      featured: index === 0,
      showcased: index === 0 || index === 3 || index === 7,
    };
  });

/** The pictures that the player has taken, and those that another one shows. */
export function screenshots(world: World) {
  const gallery = stateOf(world, 'zodired.screenshotGallery');
  const showcase = stateOf(world, 'zodired.playerShowcasedGallery');
  const endOfLoading = world.endings.declare('Loading the screenshots', {
    HttpError: GalleryLoadError.HttpError,
  });
  const endOfShowing = world.endings.declare('Showing a screenshot to others', {
    HttpError: GalleryLoadError.HttpError,
  });
  const endOfDeletion = world.endings.declare('Deleting screenshots', {
    HttpError: GalleryLoadError.HttpError,
  });
  // Reads the record afresh, because `put` replaces the array and `all` is just what the gallery
  // starts with.
  const read = () => world.read('zodired.screenshotGallery').screenshots;
  const all = createScreenshots();
  // Copies of s21 to s24, so edits to the player's own list don't reach them. s21 becomes the
  // featured one.
  const others = all
    .slice(20, 24)
    .map((screenshot, index): Screenshot => ({ ...screenshot, featured: index === 0, showcased: true }));

  // Keeps the count and the featured picture in step with the list. When no featured picture is
  // left, for example after its deletion, the member becomes an empty string.
  const put = (changed: Screenshot[]) =>
    gallery.set({
      screenshots: changed,
      count: changed.length,
      featuredScreenshot: changed.find(({ featured }) => featured)?.image ?? '',
    });
  const change = (edit: (screenshot: Screenshot) => Screenshot) => put(read().map(edit));
  const lastModifiedTime = () => Math.floor(Date.now() / 1000);
  const none = GalleryLoadError.None;

  return {
    'zodired.screenshotGallery': {
      screenshots: all,
      count: all.length,
      isLoadingCount: false,
      maxScreenshots: 100,
      featuredScreenshot: all[0]?.image ?? '',
      isLoadingFeaturedScreenshot: false,
      undownloadedCount: 0,
      isLoadGalleryInProgress: false,
      loadGalleryError: none,
      retryLoadGallery: () =>
        gallery.work({ isLoadGalleryInProgress: true, loadGalleryError: none }, () => ({
          isLoadGalleryInProgress: false,
          loadGalleryError: endOfLoading() ?? none,
        })),
      clearLoadGalleryError: () => gallery.set({ loadGalleryError: none }),
      isAddFeaturedImageInProgress: false,
      isAddShowcasedImageInProgress: false,
      modifyShowcaseGalleryError: none,
      // The two kinds of adding have flags of their own and can run side by side. A second call
      // with the same flag before the first ends takes its place, and the first picture is then
      // not added.
      addScreenshotToShowcase(id, isFeatured) {
        const flag = isFeatured ? 'isAddFeaturedImageInProgress' : 'isAddShowcasedImageInProgress';
        gallery.work({ [flag]: true }, () => {
          const error = endOfShowing();
          if (error !== undefined) return { [flag]: false, modifyShowcaseGalleryError: error };
          world.later(0, () =>
            change((each) => {
              // Keeps at most one picture featured: featuring s5 takes the mark from s1, which
              // stays showcased. Adding without featuring leaves the other pictures alone.
              if (each.id !== id) return isFeatured ? { ...each, featured: false } : each;
              return { ...each, showcased: true, featured: isFeatured, lastModifiedTime: lastModifiedTime() };
            }),
          );
          return { [flag]: false };
        });
      },
      removeShowcasedScreenshot: (id) =>
        change((each) => (each.id === id ? { ...each, showcased: false, featured: false } : each)),
      clearModifyShowcaseGalleryError: () => gallery.set({ modifyShowcaseGalleryError: none }),
      deleteScreenshotsError: none,
      // The list is read after the delay, so changes made meanwhile are kept. Unknown ids are
      // ignored, and on an error nothing is removed.
      deleteScreenshots: (ids) =>
        world.later(0.8, () => {
          const error = endOfDeletion();
          if (error !== undefined) return gallery.set({ deleteScreenshotsError: error });
          return put(read().filter(({ id }) => !ids.includes(id)));
        }),
      clearDeleteScreenshotsError: () => gallery.set({ deleteScreenshotsError: none }),
    },
    'zodired.playerShowcasedGallery': {
      screenshots: others,
      count: 4,
      isLoadingCount: false,
      maxScreenshots: 100,
      featuredScreenshot: others[0]?.thumbnail ?? '',
      isLoadingFeaturedScreenshot: false,
      isLoadingScreenshots: false,
      loadCount: () => showcase.work({ isLoadingCount: true }, () => ({ isLoadingCount: false })),
      loadFeaturedScreenshot: () =>
        showcase.work({ isLoadingFeaturedScreenshot: true }, () => ({ isLoadingFeaturedScreenshot: false })),
      loadGallery: () =>
        showcase.work({ isLoadingScreenshots: true }, () => ({ isLoadingScreenshots: false })),
      loadShowcasedScreenshot(id) {
        // Reads the list again at both calls, so two pictures that load at once keep each other's
        // flags.
        const setLoading = (loadingImage: boolean) =>
          showcase.set({
            screenshots: world
              .read('zodired.playerShowcasedGallery')
              .screenshots.map((each) => (each.id === id ? { ...each, loadingImage } : each)),
          });
        setLoading(true);
        world.later(0.5, () => setLoading(false));
      },
    },
  } satisfies Partial<FacetValues>;
}
