/*
 * Lets the player pick the game mode of a world and tells, in the narration of each option, what
 * the pick does to achievements. The stored mode is a facet that feeds the shown value, the
 * suffixes of the options and the change handler. A pick is stored first and then reported as a
 * change from the old mode to the new one.
 */
import { GameMode, TrackedOptionName } from '#runtime/catalogue/enums';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { useAchievementSuffixes } from '../../fields/achievementSuffixes';
import { DeferredToggles } from '../../fields/deferredToggles';
import { useIsPlayLocked } from '../../fields/playLock';
import { useTrackedChange } from '../../fields/trackedChange';
import { useIsUsingTemplate, useWorldSetting } from '../../page/worldSettingsData';
import { useIsCreatingWorld } from '../../page/worldSettingsMode';

export function GameModeField() {
  const { t } = useTranslation('CreateNewWorld.general');
  const isCreating = useIsCreatingWorld();
  const [gameMode, setGameMode] = useWorldSetting('general', 'gameMode');
  const track = useTrackedChange(TrackedOptionName.GameModeChanged);
  const suffixes = useAchievementSuffixes(1);
  // the one reason left may be another one
  const enables = useFacetMap(
    (mode, suffix) => (mode === GameMode.CREATIVE ? suffix : undefined),
    [],
    [gameMode, suffixes.enables],
  );
  // Adventure is left out only for a new world without a template: creating with isUsingTemplate
  // false gives two options, with true three. Creative carries its suffix whatever the mode is,
  // while the other options get theirs only when the current mode is Creative.
  const options = useFacetMap(
    (isUsingTemplate, enablesAchievements) => [
      {
        value: GameMode.SURVIVAL,
        label: t('.gameModeSurvivalLabel'),
        description: t('.gameModeSurvivalDescription'),
        narrationSuffix: enablesAchievements,
      },
      {
        value: GameMode.CREATIVE,
        label: t('.gameModeCreativeLabel'),
        description: t('.gameModeCreativeDescription'),
        narrationSuffix: suffixes.disables,
      },
      ...(isCreating && !isUsingTemplate
        ? []
        : [
            {
              value: GameMode.ADVENTURE,
              label: t('.gameModeAdventureLabel'),
              description: t(
                isUsingTemplate ? '.gameModeAdventureTemplateDescription' : '.gameModeAdventureDescription',
              ),
              narrationSuffix: enablesAchievements,
            },
          ]),
    ],
    [t, isCreating, suffixes.disables],
    [useIsUsingTemplate(), enables],
  );
  // The old mode comes in as an argument of the outer function, so it still holds the earlier
  // value after setGameMode has run.
  const change = useFacetCallback(
    (oldMode) => (newMode: GameMode) => {
      setGameMode(newMode);
      track(oldMode, newMode);
    },
    [setGameMode, track],
    [gameMode],
  );
  return (
    <DeferredToggles
      title={t('.gameModeTitle')}
      options={options}
      value={gameMode}
      disabled={useIsPlayLocked()}
      onChange={change}
    />
  );
}
