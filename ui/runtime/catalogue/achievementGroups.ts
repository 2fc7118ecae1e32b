/*
 * Offers the achievements by id and grouped by category, as facets for components. The groups join
 * two facets of the game, the achievements and the category lists, and follow both. Each grouping
 * is a selector made once at module level, so its users share it, while the map by id is derived
 * in each component that asks for it.
 */
import { useFacetMap } from '../facets/hooks';
import { sharedSelector, useSharedFacet } from '../facets/sharedFacets';
import {
  groupAchievementsByCategory,
  indexAchievementsById,
  isAchievementLocked,
  isAchievementNotStarted,
  isAchievementUnlocked,
} from './achievements';
import {
  type Achievement,
  type AchievementCategoriesData,
  achievementCategoriesFacet,
  achievementsFacet,
} from './progress';

/**
 * The filter runs before the indexing, so the grouping is given an index of the included
 * achievements alone. The key picks which category lists to group by; without a filter all
 * achievements stay in.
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

const allByStandardCategory = groupsSelector('standardCategoryData');
const allByReleaseCategory = groupsSelector('releaseCategoryData');
const lockedByCategory = groupsSelector('standardCategoryData', isAchievementLocked);
const notStartedByCategory = groupsSelector('standardCategoryData', isAchievementNotStarted);
const unlockedByCategory = groupsSelector('standardCategoryData', isAchievementUnlocked);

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
