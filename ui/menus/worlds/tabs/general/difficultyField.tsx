/*
 * Offers the four difficulties as toggles bound to the 'general' part of the world data. The
 * stored value passes through the hardcore rule for display, and a choice goes through tracking on
 * its way back.
 */
import { TrackedOptionName } from '#runtime/catalogue/enums';
import { Difficulty } from '#runtime/catalogue/worldCreation';
import { useTranslation } from '#runtime/services/translation';
import { DeferredToggles } from '../../fields/deferredToggles';
import { useHardcoreValue } from '../../fields/hardcoreValue';
import { useIsPlayLocked } from '../../fields/playLock';
import { settingOption } from '../../fields/settingOption';
import { useTracked } from '../../fields/trackedChange';
import { useWorldSetting } from '../../page/worldSettingsData';

const { PEACEFUL, EASY, NORMAL, HARD } = Difficulty;

export function DifficultyField() {
  const { t } = useTranslation('CreateNewWorld.general');
  // The pair stays together because useTracked needs the value beside the command to write it.
  const setting = useWorldSetting('general', 'difficulty');
  // The options are listed from the mildest to the hardest. HARD is the value given for hardcore,
  // so a world stored as EASY has HARD as its hardcore value here. The lock is the one for play in
  // general, and no hint for the disabled state is passed, unlike in the cheats rows.
  return (
    <DeferredToggles
      title={t('.difficultyTitle')}
      options={[
        settingOption(t, PEACEFUL, '.difficultyPeaceful'),
        settingOption(t, EASY, '.difficultyEasy'),
        settingOption(t, NORMAL, '.difficultyNormal'),
        settingOption(t, HARD, '.difficultyHard'),
      ]}
      value={useHardcoreValue(setting[0], HARD)}
      disabled={useIsPlayLocked()}
      onChange={useTracked(TrackedOptionName.DifficultyChanged, setting)}
    />
  );
}
