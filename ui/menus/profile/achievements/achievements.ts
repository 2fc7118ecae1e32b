/*
 * Holds the rules by which achievements are told apart, sorted, counted and put into groups, as
 * functions that leave their input unchanged. The small tests and comparisons at the top are the
 * building blocks: partitionAchievements uses them to make the lists of the page, and
 * groupAchievementsByCategory to order each group. Grouping looks achievements up in the index
 * made by indexAchievementsById, so categories have to name them by their platform-independent id.
 */
import { type Achievement, type AchievementCategory, AchievementTracking } from '#runtime/catalogue/progress';
import { type Compare, stableSort } from '#runtime/lists';

type Test = (achievement: Achievement) => boolean;

export const isAchievementLocked: Test = ({ isLocked }) => isLocked;
export const isAchievementUnlocked: Test = ({ isLocked }) => !isLocked;
/**
 * Splits the locked ones together with isAchievementInProgress: at a progress of exactly 0 this
 * one holds, above 0 the other. Both ignore progress once the achievement is unlocked.
 */
export const isAchievementNotStarted: Test = ({ isLocked, progress }) => isLocked && progress === 0;
export const isAchievementInProgress: Test = ({ isLocked, progress }) => isLocked && progress > 0;
/** A reward that is owned while the achievement is locked was earned on another platform. */
export const isAchievementRewardEarned: Test = ({ isLocked, isRewardOwned }) => !isLocked || isRewardOwned;
/**
 * What the player chose wins over progress: Tracked holds even at 0, Untracked even at 0.5.
 * Without either choice an achievement is tracked as soon as it has progress, and unlocking ends
 * it in each case.
 */
export const isAchievementTracked: Test = ({ isLocked, trackedByUser, progress }) =>
  isLocked &&
  (trackedByUser === AchievementTracking.Tracked ||
    (trackedByUser !== AchievementTracking.Untracked && progress > 0));

export const countRewards = (achievements: readonly Achievement[]): number =>
  achievements.filter(({ hasReward }) => hasReward).length;
/**
 * isAchievementRewardEarned also holds for unlocked achievements that have no reward, so
 * countRewards still has to sift out those with one.
 */
export const countEarnedRewards = (achievements: readonly Achievement[]): number =>
  countRewards(achievements.filter(isAchievementRewardEarned));
/** How many of the target's steps are done, for a progress from 0 to 1. */
export const roundProgressCount = (progress: number, target: number): number => Math.round(progress * target);

/**
 * The difference in rewards is 1, 0 or -1, and 0 hands over to progress. With a reward at 0.1 an
 * achievement comes before one without at 0.9; among equals the further one comes first.
 */
export const compareByRewardThenProgress: Compare<Achievement> = (a, b) =>
  Number(b.hasReward) - Number(a.hasReward) || b.progress - a.progress;
export const compareByUnlockDateDesc: Compare<Achievement> = (a, b) => b.dateUnlocked - a.dateUnlocked;
export const compareBySuggestedOrder: Compare<Achievement> = (a, b) => a.suggestedOrder - b.suggestedOrder;

/**
 * The place in this list is the rank for sorting: 0 for in progress, 1 for not started, 2 for
 * unlocked. Changing the order here reorders each group.
 */
const progressStates = [isAchievementInProgress, isAchievementNotStarted, isAchievementUnlocked];
const progressStateOf = (achievement: Achievement) => progressStates.findIndex((test) => test(achievement));
/** In progress, then not started, then unlocked. */
export const compareAchievementProgressState: Compare<Achievement> = (a, b) =>
  progressStateOf(a) - progressStateOf(b);

export const sortUnlockedByDate = (achievements: readonly Achievement[]): Achievement[] =>
  stableSort(achievements.filter(isAchievementUnlocked), compareByUnlockDateDesc);

/**
 * The parts overlap: suggested holds the achievements of inProgress and locked once more in
 * another order, so adding up all four counts them twice. Despite its name, locked has only those
 * that were not started.
 */
export interface AchievementPartition {
  inProgress: Achievement[];
  locked: Achievement[];
  completed: Achievement[];
  suggested: Achievement[];
}

/**
 * locked is the one part that is not sorted and keeps the order of the source.
 */
export const partitionAchievements = (achievements: readonly Achievement[]): AchievementPartition => ({
  inProgress: stableSort(achievements.filter(isAchievementInProgress), compareByRewardThenProgress),
  locked: achievements.filter(isAchievementNotStarted),
  completed: sortUnlockedByDate(achievements),
  suggested: stableSort(achievements.filter(isAchievementLocked), compareBySuggestedOrder),
});

/** By platform-independent id. */
export const indexAchievementsById = (achievements: readonly Achievement[]): Map<string, Achievement> =>
  new Map(achievements.map((achievement) => [achievement.platformIndependentId, achievement]));

/**
 * Handed out from first to last to categories that have no role of their own.
 */
export const achievementCategoryFallbackRoles = [
  'dataViz01',
  'dataViz02',
  'dataViz03',
  'dataViz04',
  'dataViz05',
  'dataViz06',
  'dataViz07',
] as const;

export type AchievementCategoryRole =
  (typeof achievementCategoryFallbackRoles)[number] | 'secondary' | 'destructiveTint';

/** The colour role of a category's header. */
export const achievementCategoryRoles: ReadonlyMap<string, AchievementCategoryRole> = new Map([
  ['gettingstarted', 'dataViz05'],
  ['exploringyourworld', 'dataViz04'],
  ['mining', 'secondary'],
  ['farmingandhusbandry', 'dataViz07'],
  ['culinaryexploits', 'dataViz06'],
  ['buildinganddecorating', 'dataViz03'],
  ['feelslikemagic', 'dataViz05'],
  ['redstone', 'destructiveTint'],
  ['aquatic', 'dataViz04'],
  ['zoology', 'dataViz07'],
  ['gearup', 'dataViz01'],
  ['combat', 'dataViz06'],
  ['nether', 'dataViz03'],
  ['theend', 'dataViz02'],
]);

export interface AchievementGroup {
  categoryId: string;
  headerLook: AchievementCategoryRole;
  achievements: Achievement[];
}

/** One group for each category that has achievements, and a last one for those without a category. */
export function groupAchievementsByCategory(
  achievements: ReadonlyMap<string, Achievement>,
  categories: readonly AchievementCategory[],
): AchievementGroup[] {
  const groups: AchievementGroup[] = [];
  // Remembers the achievements themselves and not their ids, which works because found and the
  // values of the index are the same objects.
  const grouped = new Set<Achievement>();
  // Starts at 0 for each call, so the same categories in the same order get the same colours
  // again.
  let fallbacksTaken = 0;

  // Has a side effect: each category that reaches the fallback takes a colour. It must therefore
  // be asked once for each group, and not for a category that is dropped.
  const roleOf = (categoryId: string): AchievementCategoryRole => {
    const role = achievementCategoryRoles.get(categoryId);
    if (role) return role;
    if (categoryId.startsWith('release.')) return 'secondary';
    // Wraps around after seven: the eighth unknown category gets 7 % 7 = 0 and with it 'dataViz01'
    // again.
    const fallback = fallbacksTaken % achievementCategoryFallbackRoles.length;
    fallbacksTaken += 1;
    return achievementCategoryFallbackRoles[fallback] as AchievementCategoryRole;
  };
  const addGroup = (categoryId: string, found: Achievement[], headerLook?: AchievementCategoryRole) => {
    // Has to come before roleOf, or a category without achievements would use up a spare colour
    // and shift those after it.
    if (found.length === 0) return;
    groups.push({
      categoryId,
      headerLook: headerLook ?? roleOf(categoryId),
      achievements: stableSort(found, compareAchievementProgressState),
    });
  };

  for (const { id, achievements: ids } of categories) {
    // Ids that the index does not know are dropped without a sign. That is the usual case when the
    // index was made from a filtered list.
    const found = ids.map((each) => achievements.get(each)).filter((each) => each !== undefined);
    // Marks an achievement as placed but does not take it away, so a later category that names it
    // shows it as well.
    for (const achievement of found) grouped.add(achievement);
    addGroup(id, found);
  }
  // Must follow the loop, since what is left over is known only when all categories have been
  // walked. The look is given outright, which keeps roleOf from spending a colour on it.
  addGroup(
    'other',
    [...achievements.values()].filter((achievement) => !grouped.has(achievement)),
    'secondary',
  );
  return groups;
}
