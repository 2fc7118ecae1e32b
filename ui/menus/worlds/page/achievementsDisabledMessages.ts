/*
 * Works out why a world gives no achievements, first as translation keys and then as translated
 * texts in a facet. One table pairs each key with its test, and the order of its rows is the order
 * of the result. The hook runs the table again when the world's settings or packs change, and a
 * custom equality check keeps subscribers from hearing of a list with the same texts.
 */
import { GameMode } from '#runtime/catalogue/enums';
import type { WorldPacks } from '#runtime/catalogue/templatesAndPacks';
import { PlayerPermissionLevel, type WorldData } from '#runtime/catalogue/worldCreation';
import type { EqualityCheckFactory } from '#runtime/facets/equality';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useWorldPacks, useWorldSettingsData } from './worldSettingsData';

/**
 * The test gets both the settings and the packs, though most rows look at only one of them.
 */
type Reason = readonly [text: string, applies: (world: WorldData, packs: WorldPacks) => boolean];

/**
 * Several reasons can apply at once, as each row is tested by itself; a new row shows up wherever
 * it is put in this order.
 */
const reasons: readonly Reason[] = [
  ['.creativeMode', ({ general }) => general.gameMode === GameMode.CREATIVE],
  ['.flatWorld', ({ advanced }) => advanced.useFlatWorld],
  ['.cheatsEnabled', ({ cheats }) => cheats.cheatsEnabled],
  ['.operator', ({ multiplayer }) => multiplayer.playerPermissions === PlayerPermissionLevel.OPERATOR],
  ['.experiments', ({ betaFeatures }) => betaFeatures.some(({ isEnabled }) => isEnabled)],
  ['.behaviorPacks', (_world, packs) => packs.activeBehaviorPacks.length > 0],
  ['.template', ({ isUsingTemplate }) => isUsingTemplate],
];

/** The texts' keys, in the order in which the player reads them. */
export const achievementsDisabledReasons = (world: WorldData, packs: WorldPacks): string[] =>
  reasons.filter(([, applies]) => applies(world, packs)).map(([text]) => text);

/**
 * A factory, because the check must remember the previous list, and each facet that uses it needs
 * a memory of its own.
 */
const hasSameTexts: EqualityCheckFactory<readonly string[]> = () => {
  let last: readonly string[] | undefined;
  return (texts) => {
    // On the first call last is undefined, so the lengths differ and the list counts as new, even
    // when it is empty. Two empty lists in a row are the same, as every holds for no elements.
    // Order is not compared, which is enough while the table fixes it.
    const isSame = texts.length === last?.length && texts.every((text) => last?.includes(text));
    last = texts;
    return isSame;
  };
};

/** Why the page's world will give no achievements. */
export function useAchievementsDisabledMessages(): Facet<readonly string[]> {
  const { t } = useTranslation('AchievementDisabledModal');
  return useFacetMap(
    (world, packs) => achievementsDisabledReasons(world, packs).map((key) => t(key)),
    [t],
    [useWorldSettingsData(), useWorldPacks()],
    hasSameTexts,
  );
}
