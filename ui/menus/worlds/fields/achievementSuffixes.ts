import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useAchievementsDisabledMessages } from '../page/achievementsDisabledMessages';

interface AchievementSuffixes {
  /** For a choice with which the world gives no achievements. */
  disables: string;
  /** For a choice that brings them back, as long as it does. */
  enables: Facet<string | undefined>;
}

/**
 * What a choice says last. `reasonsLeft` tells how many reasons against achievements there may be for a choice to
 * bring them back: one, if that is what the choice takes away.
 */
export function useAchievementSuffixes(reasonsLeft: 0 | 1): AchievementSuffixes {
  const { t } = useTranslation('CreateNewWorld.all');
  return {
    disables: t('.narrationSuffixDisablesAchievements'),
    enables: useFacetMap(
      ({ length }) => (length === reasonsLeft ? t('.narrationSuffixEnablesAchievements') : undefined),
      [t, reasonsLeft],
      [useAchievementsDisabledMessages()],
    ),
  };
}
