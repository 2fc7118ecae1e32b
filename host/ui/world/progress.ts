import type { FacetValues } from '../../../ui/runtime/catalogue/facetValues';
import {
  type Achievement,
  AchievementsStatus,
  AchievementTracking,
  GalleryLoadError,
  type PlayerStatistic,
  StatisticIcon,
  StatisticName,
} from '../../../ui/runtime/catalogue/progress';
import type { Control } from '../controls';
import { stateOf } from './stateOf';
import type { World } from './world';

const achievement = (
  suggestedOrder: number,
  id: string,
  name: string,
  description: string,
  progress: number,
): Achievement => ({
  id,
  platformIndependentId: id,
  name,
  description,
  isLocked: progress < 1,
  progress,
  progressTarget: 10,
  renown: 20,
  dateUnlocked: progress < 1 ? 0 : Date.now() / 1000,
  trackedByUser: AchievementTracking.None,
  suggestedOrder,
  hasReward: false,
  isRewardOwned: false,
});

const newAchievements = () => ({
  status: AchievementsStatus.LOADED,
  data: {
    achievements: [
      achievement(1, 'first_hut', 'A roof of my own', 'Build a hut and sleep in it', 1),
      achievement(2, 'ten_bridges', 'Over troubled water', 'Build ten bridges', 0.4),
      achievement(3, 'deep_down', 'Deep down', 'Dig down to the last layer', 0),
    ],
    achievementsUnlocked: 1,
    maxAchievements: 3,
    currentRenown: 20,
    maxRenown: 60,
  },
});

const statistic = (
  name: StatisticName,
  label: string,
  icon: StatisticIcon,
  own: number,
  other: number,
): PlayerStatistic => ({
  name,
  label,
  icon,
  valueRaw: other,
  valueDisplay: String(other),
  valueNarration: String(other),
  currentUserValueRaw: own,
  currentUserValueDisplay: String(own),
  currentUserValueNarration: String(own),
});

const noScreenshots = {
  screenshots: [],
  count: 0,
  isLoadingCount: false,
  maxScreenshots: 100,
  featuredScreenshot: '',
  isLoadingFeaturedScreenshot: false,
};

/** What the player has reached, and what a new player chooses. */
export function progress(world: World) {
  const gallery = stateOf(world, 'zodired.screenshotGallery');
  const choices = stateOf(world, 'zodired.newPlayerChoices');

  return {
    'zodired.achievements': {
      ...newAchievements(),
      setTrackedStatus: (id, isTracked) =>
        world.change('zodired.achievements', ({ data }) => {
          for (const each of data.achievements)
            if (each.id === id)
              each.trackedByUser = isTracked ? AchievementTracking.Tracked : AchievementTracking.Untracked;
        }),
    },
    'zodired.playerAchievements': { ...newAchievements(), load() {} },
    'zodired.achievementCategories': {
      standardCategoryData: [
        { id: 'gettingstarted', achievements: ['first_hut'] },
        { id: 'buildinganddecorating', achievements: ['ten_bridges'] },
        { id: 'mining', achievements: ['deep_down'] },
      ],
      releaseCategoryData: [],
    },
    'zodired.playerStatistics': {
      loaded: true,
      data: [
        statistic(StatisticName.HoursPlayed, 'Hours played', StatisticIcon.Clock, 7260, 5400),
        statistic(StatisticName.DistanceTraveled, 'Distance travelled', StatisticIcon.Boots, 48_200, 61_000),
        statistic(StatisticName.BlocksBroken, 'Blocks broken', StatisticIcon.Pickaxe, 31_044, 12_500),
        statistic(StatisticName.MonstersKilled, 'Monsters killed', StatisticIcon.Sword, 212, 340),
      ],
      load() {},
    },
    'zodired.screenshotGallery': {
      ...noScreenshots,
      undownloadedCount: 0,
      isLoadGalleryInProgress: false,
      loadGalleryError: GalleryLoadError.None,
      retryLoadGallery() {},
      clearLoadGalleryError: () => gallery.set({ loadGalleryError: GalleryLoadError.None }),
      isAddFeaturedImageInProgress: false,
      isAddShowcasedImageInProgress: false,
      modifyShowcaseGalleryError: GalleryLoadError.None,
      addScreenshotToShowcase() {},
      removeShowcasedScreenshot() {},
      clearModifyShowcaseGalleryError: () =>
        gallery.set({ modifyShowcaseGalleryError: GalleryLoadError.None }),
      deleteScreenshotsError: GalleryLoadError.None,
      deleteScreenshots() {},
      clearDeleteScreenshotsError: () => gallery.set({ deleteScreenshotsError: GalleryLoadError.None }),
    },
    'zodired.playerShowcasedGallery': {
      ...noScreenshots,
      isLoadingScreenshots: false,
      loadCount() {},
      loadFeaturedScreenshot() {},
      loadGallery() {},
      loadShowcasedScreenshot() {},
    },
    'zodired.newPlayerChoices': {
      selectableCharacters: ['Ada', 'Bram', 'Chidi', 'Dilys', 'Emre', 'Freya', 'Goro', 'Hana', 'Ivo'].map(
        (name) => ({
          id: name.toLowerCase(),
          name,
        }),
      ),
      selectedCharacterId: 'ada',
      setSelectedCharacter: (selectedCharacterId) => choices.set({ selectedCharacterId }),
      applySelectedCharacterSkin() {},
      setIsCreative() {},
    },
    'zodired.progressTracker': { progressPercentage: 0.4, progressMessage: 'Building terrain' },
  } satisfies Partial<FacetValues>;
}

const stages = ['Copying the world', 'Building terrain', 'Waking the animals'];
const STEPS = 30;

/** Shows the progress screen while the game does something that takes some seconds. */
export const longOperation = (world: World): Control => ({
  label: 'Do something that takes long',
  click() {
    const { history } = world.read('core.router');
    history.push('/progress');
    let step = 0;
    const timer = setInterval(() => {
      world.change('zodired.progressTracker', (tracker) => {
        tracker.progressPercentage = step / STEPS;
        tracker.progressMessage = stages[Math.floor((step / STEPS) * stages.length)] ?? 'Done';
      });
      step += 1;
      if (step <= STEPS) return;
      clearInterval(timer);
      history.goBack();
    }, 200);
  },
});
