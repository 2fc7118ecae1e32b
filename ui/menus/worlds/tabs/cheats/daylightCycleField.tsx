/*
 * Offers the daylight cycles as a group of toggles, with a choice that depends on the page's mode.
 * The mode picks a list of cycles, the text table gives each cycle its key, and the chosen cycle
 * is written to the world data through tracking.
 */
import { useContext } from 'react';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { TrackedOptionName } from '#runtime/catalogue/enums';
import { DaylightCycle } from '#runtime/catalogue/worldCreation';
import { useTranslation } from '#runtime/services/translation';
import { DeferredToggles } from '../../fields/deferredToggles';
import { useHardcoreValue } from '../../fields/hardcoreValue';
import { settingOption } from '../../fields/settingOption';
import { useTracked } from '../../fields/trackedChange';
import { useWorldSetting } from '../../page/worldSettingsData';
import { WorldSettingsModeContext } from '../../page/worldSettingsMode';
import { useAreCheatsLocked } from './cheatsLock';

const { NORMAL, ALWAYS_DAY, LOCK_TIME } = DaylightCycle;
/**
 * Has a key for each of the cycles that the lists below offer; a cycle added there needs its text
 * here.
 */
const texts = {
  [NORMAL]: '.daylightCycleNormal',
  [ALWAYS_DAY]: '.daylightCycleAlwaysDay',
  [LOCK_TIME]: '.daylightCycleLockTime',
};

/**
 * The record is keyed by mode, so the type checker demands a list for a new mode. A world being
 * created can't have LOCK_TIME, and EDIT_VELKOR goes without ALWAYS_DAY. The order here is the
 * order of the toggles.
 */
const offered: Readonly<Record<WorldSettingsMode, readonly DaylightCycle[]>> = {
  [WorldSettingsMode.CREATE]: [NORMAL, ALWAYS_DAY],
  [WorldSettingsMode.EDIT]: [NORMAL, ALWAYS_DAY, LOCK_TIME],
  [WorldSettingsMode.EDIT_VELKOR]: [NORMAL, LOCK_TIME],
};

export function DaylightCycleField() {
  const { t } = useTranslation('CreateNewWorld.cheats');
  const setting = useWorldSetting('cheats', 'daylightCycle');
  // In CREATE the map yields two options, in EDIT three. NORMAL is the value for hardcore, and it
  // is in all three lists, so it always has a toggle to show it.
  return (
    <DeferredToggles
      title={t('.daylightCycleTitle')}
      options={offered[useContext(WorldSettingsModeContext)].map((cycle) =>
        settingOption(t, cycle, texts[cycle]),
      )}
      value={useHardcoreValue(setting[0], NORMAL)}
      disabled={useAreCheatsLocked()}
      disabledNarrationSuffix={t('.settingDisabledHint')}
      onChange={useTracked(TrackedOptionName.DaylightCycleChanged, setting)}
    />
  );
}
