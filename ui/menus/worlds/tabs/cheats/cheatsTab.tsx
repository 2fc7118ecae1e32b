/*
 * Lays out the cheats tab: the switch for cheats as a whole on top, then a section with the
 * daylight cycle, a row of plain on/off cheats and the tick speed. The on/off cheats come from a
 * table, and CheatSwitch turns an entry into a switch bound to the world data under 'cheats'. The
 * mode from the context decides whether the school edition entry joins the table. The rows share
 * one lock and one hint for the narration when they are disabled.
 */
import { useContext } from 'react';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useTranslation } from '#runtime/services/translation';
import { useHardcoreValue } from '../../fields/hardcoreValue';
import { SettingSwitch } from '../../fields/settingSwitch';
import { SettingsSection } from '../../fields/settingsSection';
import { HardcoreMessageTab } from '../../page/banners/worldSettingsNotifications';
import { useWorldSetting } from '../../page/worldSettingsData';
import { WorldSettingsModeContext } from '../../page/worldSettingsMode';
import { WorldSettingsTabContainer } from '../../page/worldSettingsTabContainer';
import { useAreCheatsLocked } from './cheatsLock';
import { CheatsToggle } from './cheatsToggle';
import { DaylightCycleField } from './daylightCycleField';
import { TickSpeedField } from './tickSpeedField';

interface Cheat {
  /**
   * These names are keys of the 'cheats' part of the world data, since CheatSwitch passes them
   * straight to useWorldSetting. A new cheat needs its key here and in that data.
   */
  name:
    | 'keepInventory'
    | 'mobSpawning'
    | 'mobGriefing'
    | 'entitiesDropLoot'
    | 'weather'
    | 'commandBlocks'
    | 'lyceumEdition';
  /**
   * Key prefix of the row's texts, looked up under 'CreateNewWorld.cheats'.
   */
  texts: string;
  /**
   * The value handed to useHardcoreValue for a hardcore world. Keeping the inventory has false
   * here, while mob spawning has true.
   */
  isOnInHardcore: boolean;
}

const cheats: readonly Cheat[] = [
  { name: 'keepInventory', texts: '.inventory', isOnInHardcore: false },
  { name: 'mobSpawning', texts: '.mobSpawning', isOnInHardcore: true },
  { name: 'mobGriefing', texts: '.mobGriefing', isOnInHardcore: true },
  { name: 'entitiesDropLoot', texts: '.entitiesDropLoot', isOnInHardcore: true },
  { name: 'weather', texts: '.weather', isOnInHardcore: true },
  { name: 'commandBlocks', texts: '.commandBlocks', isOnInHardcore: true },
];
/**
 * Kept apart from the table because it is left out when the mode is EDIT_VELKOR.
 */
const schoolEdition: Cheat = { name: 'lyceumEdition', texts: '.lyceum', isOnInHardcore: false };

/**
 * Takes a table entry as its props, so the tab can spread the entry into it. The stored value and
 * the hardcore value are combined for display, while a change goes directly to the stored setting,
 * without the tracking that the cheats toggle and the daylight cycle have.
 */
function CheatSwitch({ name, texts, isOnInHardcore }: Cheat) {
  const { t } = useTranslation('CreateNewWorld.cheats');
  const [isOn, change] = useWorldSetting('cheats', name);
  return (
    <SettingSwitch
      t={t}
      texts={texts}
      value={useHardcoreValue(isOn, isOnInHardcore)}
      disabled={useAreCheatsLocked()}
      disabledNarrationSuffix={t('.settingDisabledHint')}
      onChange={change}
    />
  );
}

/** What makes a world easier, from the choice to have cheats at all. */
export function CheatsTab() {
  const { t } = useTranslation('CreateNewWorld.cheats');
  const isOnVelkor = useContext(WorldSettingsModeContext) === WorldSettingsMode.EDIT_VELKOR;
  // The list is six rows for EDIT_VELKOR and seven otherwise, with the school edition last.
  // Spreading into a new array leaves the shared table untouched, and the cheat's name serves as a
  // stable key.
  return (
    <WorldSettingsTabContainer label=".cheatsTabLabel" hardcoreModeMessageTab={HardcoreMessageTab.CHEATS_TAB}>
      <DeferredMount>
        <CheatsToggle />
      </DeferredMount>
      <SettingsSection t={t}>
        <DaylightCycleField />
        {(isOnVelkor ? cheats : [...cheats, schoolEdition]).map((cheat) => (
          <DeferredMount key={cheat.name}>
            <CheatSwitch {...cheat} />
          </DeferredMount>
        ))}
        <DeferredMount>
          <TickSpeedField />
        </DeferredMount>
      </SettingsSection>
    </WorldSettingsTabContainer>
  );
}
