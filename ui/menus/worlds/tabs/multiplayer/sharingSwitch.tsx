/*
 * Binds one yes-or-no multiplayer setting to a switch, with its texts found through a prefix.
 */
import type { FacetOr } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { SettingSwitch } from '../../fields/settingSwitch';
import { useWorldSetting } from '../../page/worldSettingsData';

interface SharingSwitchProps {
  /**
   * The name is also the key that is read and written in the multiplayer settings, so a new switch
   * needs its key in this union.
   */
  name: 'visibleToLanPlayers' | 'friendlyFire' | 'locatorBarEnabled';
  /** Begins the keys of its texts. */
  texts: string;
  /**
   * The caller brings the lock; the hint that explains it is the same for each of these switches.
   */
  disabled?: FacetOr<boolean>;
}

/** A setting that only matters while others play along. */
export function SharingSwitch({ name, texts, disabled }: SharingSwitchProps) {
  const { t } = useTranslation('CreateNewWorld.multiplayer');
  const [isOn, change] = useWorldSetting('multiplayer', name);
  return (
    <SettingSwitch
      t={t}
      texts={texts}
      value={isOn}
      disabled={disabled}
      disabledNarrationSuffix={t('.multiplayerSettingsDisabledNarrationHint')}
      onChange={change}
    />
  );
}
