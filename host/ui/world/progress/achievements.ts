/*
 * Turns short lines of text into full achievements and hands them out for the signed-in player and
 * for another one. The text is parsed once, when the module loads; each player then gets clones
 * with totals counted from them. Categories refer to achievements by id alone, so an id has to
 * stay the same in both places.
 */
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { type Achievement, AchievementsStatus, AchievementTracking } from '#runtime/catalogue/progress';
import { pictureOf } from '../pictures';
import { stateOf } from '../stateOf';
import type { World } from '../world';

const RENOWN = 20;
/**
 * The counts in `names` are written on this scale; with another target, a count of 20 would no
 * longer mean finished.
 */
const TARGET = 20;

/** By category: each name with its progress from 0 to 20, and "!" where there is a reward. */
const names: Readonly<Record<string, string>> = {
  gettingstarted: 'A roof of my own 20, Warm bread 20, First light 20!, Sweet dreams 12, Good neighbours 0',
  buildinganddecorating:
    'Over troubled water 7!, Glass house 20, Higher than the clouds 1, Straight ahead 0, Home at last 0, Every colour 0',
  mining: 'Deep down 20, Something glitters 20, No way back 5, Lost lamp 0, The long stair 0, Bedrock 0',
  zoology: 'Best friends 16, Full stable 0, Bee line 0, Night owl 0, Feather light 0!',
  'release.harbours': 'Ahoy 0, Safe harbour 0, Message in a bottle 0, High tide 0',
  'release.trains': 'All aboard 0, On time 0, Last stop 0, Whistle 0',
};

/** Kept where other parts of the stand-in lead to it. */
const ids: Readonly<Record<string, string>> = { 'Over troubled water': 'ten_bridges' };

/**
 * Parsed once and shared, which is why the rows are cloned before they are handed out. The
 * position in a category also sets the suggested order, the picture and how many days ago an
 * achievement was unlocked.
 */
const categories = Object.entries(names).map(([category, list]) => ({
  category,
  achievements: list.split(', ').map((text, index): Achievement => {
    // Splits "First light 20!" into the name "First light", the count "20" and the mark "!".
    // Without the mark the third group is an empty string, which the `reward &&` members below
    // pass on as their empty value.
    const [, name = '', count = 0, reward] = /^(.*) (\d+)(!?)$/.exec(text) ?? [];
    // From 0 to 1, and 1 alone counts as unlocked: "Over troubled water 7!" gives 0.35, so it
    // stays locked and has a reward that is not owned yet.
    const progress = Number(count) / TARGET;
    // "Warm bread" becomes "warm_bread" unless `ids` names a fixed id. Names must differ across
    // all categories, as tracking finds an achievement by its id.
    const id = ids[name] ?? name.toLowerCase().replace(/ /g, '_');
    return {
      id,
      platformIndependentId: id,
      name,
      description: `Do what it takes, ${TARGET} times over`,
      image: index % 2 === 0 ? pictureOf(index) : '',
      isLocked: progress < 1,
      progress,
      progressTarget: TARGET,
      renown: RENOWN,
      dateUnlocked: progress < 1 ? 0 : Math.floor(Date.now() / 1000) - index * 86_400,
      trackedByUser: AchievementTracking.None,
      suggestedOrder: index,
      hasReward: reward === '!',
      isRewardOwned: reward === '!' && progress === 1,
      rewardId: reward && 'lantern-cape',
      rewardName: reward && 'Lantern cape',
      rewardImage: reward && pictureOf(index),
    };
  }),
}));

/**
 * Called once for each of the two players. Cloning keeps their rows apart, so tracking an
 * achievement for one does not mark it for the other.
 */
const newAchievements = () => {
  const achievements = categories.flatMap((each) => structuredClone(each.achievements));
  // Six of the thirty are finished, which makes a renown of 120 out of 600.
  const done = achievements.filter(({ isLocked }) => !isLocked).length;
  return {
    status: AchievementsStatus.LOADED,
    data: {
      achievements,
      achievementsUnlocked: done,
      maxAchievements: achievements.length,
      currentRenown: done * RENOWN,
      maxRenown: achievements.length * RENOWN,
    },
  };
};

/** What the player has reached, and another one. */
export function achievements(world: World) {
  const others = stateOf(world, 'zodired.playerAchievements');
  const categoryData = categories.map(({ category, achievements: list }) => ({
    id: category,
    achievements: list.map(({ id }) => id),
  }));
  // The prefix of the category key alone decides which of the two groups it joins, so a new
  // release category needs `release.` in `names`.
  const isRelease = ({ id }: { id: string }) => id.startsWith('release.');

  return {
    'zodired.achievements': {
      ...newAchievements(),
      // Switching tracking off leaves Untracked and not the None that an achievement starts with.
      setTrackedStatus: (id, isTracked) =>
        world.change('zodired.achievements', ({ data }) => {
          for (const each of data.achievements)
            if (each.id === id)
              each.trackedByUser = isTracked ? AchievementTracking.Tracked : AchievementTracking.Untracked;
        }),
    },
    'zodired.playerAchievements': {
      ...newAchievements(),
      load: () =>
        others.work({ status: AchievementsStatus.LOADING }, () => ({ status: AchievementsStatus.LOADED })),
    },
    'zodired.achievementCategories': {
      standardCategoryData: categoryData.filter((each) => !isRelease(each)),
      releaseCategoryData: categoryData.filter(isRelease),
    },
  } satisfies Partial<FacetValues>;
}
