import { PlayerPermissionLevel } from '#runtime/catalogue/worldCreation';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useAchievementSuffixes } from '../../fields/achievementSuffixes';
import { useWorldSetting } from '../../page/worldSettingsData';

/** Ends a choice after which not everybody is an operator, if nothing else keeps achievements away. */
export function useWithoutOperatorSuffix(): Facet<string | undefined> {
  const [permissions] = useWorldSetting('multiplayer', 'playerPermissions');
  return useFacetMap(
    (level, suffix) => (level === PlayerPermissionLevel.OPERATOR ? suffix : undefined),
    [],
    [permissions, useAchievementSuffixes(1).enables],
  );
}
