/*
 * Derives the lists and groups that the achievement pages show from the facets of the game. The
 * selectors are built once at module level and shared, and the hooks at the end subscribe a
 * component to one of them. The rules for sorting, filtering and grouping come from the
 * achievements module; here they are merely tied to their sources.
 */
import {
  type Achievement,
  type AchievementCategoriesData,
  achievementCategoriesFacet,
  achievementsFacet,
  playerAchievementsFacet,
} from '#runtime/catalogue/progress';
import { useFacetMap } from '#runtime/facets/hooks';
import { sharedSelector, useSharedFacet } from '#runtime/facets/sharedFacets';
import { stableSort } from '#runtime/lists';
import {
  compareByRewardThenProgress,
  groupAchievementsByCategory,
  indexAchievementsById,
  isAchievementLocked,
  isAchievementNotStarted,
  isAchievementUnlocked,
  partitionAchievements,
  sortUnlockedByDate,
} from './achievements';

export const achievementGroupsSelector = sharedSelector(
  ({ data }) => partitionAchievements(data.achievements),
  [achievementsFacet],
);

/**
 * Holds all that is still locked, those in progress included. The part called locked in
 * achievementGroupsSelector is narrower and has just those that were not started.
 */
export const lockedAchievementsSelector = sharedSelector(
  ({ data }) => stableSort(data.achievements.filter(isAchievementLocked), compareByRewardThenProgress),
  [achievementsFacet],
);

export const completedAchievementsSelector = sharedSelector(
  ({ data }) => sortUnlockedByDate(data.achievements),
  [achievementsFacet],
);

/**
 * Parted by the same rules as achievementGroupsSelector, but fed by a different source, so the two
 * must not be swapped.
 */
export const playerAchievementGroupsSelector = sharedSelector(
  ({ data }) => partitionAchievements(data.achievements),
  [playerAchievementsFacet],
);

/**
 * The filter runs before the index is built. An achievement that is left out therefore looks
 * unknown to the grouping: it drops out of its category, a category with nothing left disappears,
 * and it does not turn up in the 'other' group either.
 */
const groupsSelector = (
  categories: keyof AchievementCategoriesData,
  isIncluded: (achievement: Achievement) => boolean = () => true,
) =>
  sharedSelector(
    ({ data }, categoryLists) =>
      groupAchievementsByCategory(
        indexAchievementsById(data.achievements.filter(isIncluded)),
        categoryLists[categories],
      ),
    [achievementsFacet, achievementCategoriesFacet],
  );

/**
 * These belong out here and not in the hooks: groupsSelector makes a new selector on each call,
 * and components would no longer share one.
 */
const allByStandardCategory = groupsSelector('standardCategoryData');
const allByReleaseCategory = groupsSelector('releaseCategoryData');
const lockedByCategory = groupsSelector('standardCategoryData', isAchievementLocked);
const notStartedByCategory = groupsSelector('standardCategoryData', isAchievementNotStarted);
const unlockedByCategory = groupsSelector('standardCategoryData', isAchievementUnlocked);

/**
 * Not a shared selector: each component that calls this maps the facet for itself and gets an
 * index of its own.
 */
export const useAchievementsById = () =>
  useFacetMap(
    ({ data }) => indexAchievementsById(data.achievements),
    [],
    [useSharedFacet(achievementsFacet)],
  );

export const useAchievementsByStandardCategory = () => useSharedFacet(allByStandardCategory);
export const useAchievementsByReleaseCategory = () => useSharedFacet(allByReleaseCategory);
export const useLockedAchievementsByCategory = () => useSharedFacet(lockedByCategory);
export const useNotStartedAchievementsByCategory = () => useSharedFacet(notStartedByCategory);
export const useUnlockedAchievementsByCategory = () => useSharedFacet(unlockedByCategory);
