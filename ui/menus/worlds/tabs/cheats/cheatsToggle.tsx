/*
 * Shows the main switch for cheats, bound to 'cheatsEnabled' in the world data. The stored value
 * passes through the hardcore rule before it is shown, and a change passes through tracking before
 * it is written.
 */
import { Switch } from '#kit/controls/switches/switch';
import { TrackedOptionName } from '#runtime/catalogue/enums';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useAchievementSuffixes } from '../../fields/achievementSuffixes';
import { useHardcoreValue } from '../../fields/hardcoreValue';
import { useIsPlayLocked } from '../../fields/playLock';
import { useTracked } from '../../fields/trackedChange';
import { useWorldSetting } from '../../page/worldSettingsData';

/** Whether there are cheats at all. */
export function CheatsToggle() {
  const { t } = useTranslation('CreateNewWorld.cheats');
  const { t: tSuffix } = useTranslation('CreateNewWorld.all');
  // Kept as a whole pair, because useTracked takes both the value and the command to change it,
  // while the display needs the value at index 0.
  const setting = useWorldSetting('cheats', 'cheatsEnabled');
  const suffixes = useAchievementSuffixes(0);
  // In hardcore the value to show is false. The lock is useIsPlayLocked and not the
  // useAreCheatsLocked of the rows below it. The narration for 'on' joins two parts, the
  // achievements suffix and the hint that more settings are available.
  return (
    <Switch
      title={t('.title')}
      description={t('.description')}
      value={useHardcoreValue(setting[0], false)}
      disabled={useIsPlayLocked()}
      onNarrationText={joinNarration([suffixes.disables, tSuffix('.narrationSuffixSettingsAvailable')])}
      offNarrationText={suffixes.enables}
      onChange={useTracked(TrackedOptionName.CheatsChanged, setting)}
    />
  );
}
