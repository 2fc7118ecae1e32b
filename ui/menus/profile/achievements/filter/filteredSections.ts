/*
 * Works out which sections the achievements list shows for the chosen option. The achievements
 * come already grouped from the hooks of achievementGroups. Here the groups get their titles and
 * looks, and the option decides which grouping is used and whether the tracked achievements go
 * first. The result is a facet that follows the option and the data.
 */
import type { ListSection } from '#kit/lists/listSection';
import { type Achievement, achievementsFacet } from '#runtime/catalogue/progress';
import { useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import {
  useAchievementsByReleaseCategory,
  useAchievementsByStandardCategory,
  useNotStartedAchievementsByCategory,
  useUnlockedAchievementsByCategory,
} from '../achievementGroups';
import { type AchievementGroup, isAchievementTracked } from '../achievements';
import { AchievementsFilterOption } from './achievementsFilter';

type Sections = readonly ListSection<Achievement>[];

/** The achievements that pass the filter, by category. */
export function useFilteredSections(option: Facet<AchievementsFilterOption>): Facet<Sections> {
  const { t } = useTranslation('Achievements');
  // Values arrive in the order of the facet list at the end, so the two must be changed together.
  // All four groupings are read whatever the option is, because hooks cannot be called
  // conditionally.
  return useFacetMemo(
    (current, { data }, standard, release, notStarted, unlocked): Sections => {
      const toAchievementSections = (groups: readonly AchievementGroup[]): Sections =>
        groups.map(({ categoryId, headerLook, achievements }) => ({
          role: headerLook,
          title: t(`.category.${categoryId}`),
          data: achievements,
        }));
      // In progress means tracked here, not a progress above 0. The section is returned even when
      // it has no achievements, and tracked ones are not taken out of the categories that follow
      // it.
      const tracked = {
        role: 'informativeTint' as const,
        title: t('.inProgress'),
        data: data.achievements.filter(isAchievementTracked),
      };
      switch (current) {
        case AchievementsFilterOption.NEW_TO_OLD:
          return [tracked, ...toAchievementSections(release)];
        case AchievementsFilterOption.IN_PROGRESS:
          return [tracked];
        case AchievementsFilterOption.NOT_STARTED:
          return toAchievementSections(notStarted);
        case AchievementsFilterOption.COMPLETED:
          return toAchievementSections(unlocked);
        default:
          return [tracked, ...toAchievementSections(standard)];
      }
    },
    [t],
    [
      option,
      useSharedFacet(achievementsFacet),
      useAchievementsByStandardCategory(),
      useAchievementsByReleaseCategory(),
      useNotStartedAchievementsByCategory(),
      useUnlockedAchievementsByCategory(),
    ],
  );
}
