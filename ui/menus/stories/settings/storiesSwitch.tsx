/*
 * Ties one switch to the shared settings record. `isOn` picks the value to show, and a flip hands
 * the actions, the new value and the current settings to `onChange`, which decides what to send.
 * There is no state in between.
 */
import { Switch } from '#kit/controls/switches/switch';
import {
  type VelkorsStoriesActionsData,
  type VelkorsStoriesSettingsData,
  velkorsStoriesActionsFacet,
  velkorsStoriesSettingsFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';

interface StoriesSwitchProps {
  /** Key of its texts. */
  texts: string;
  /**
   * Runs again when the record changes, so it should only read.
   */
  isOn(settings: VelkorsStoriesSettingsData): boolean;
  disabled?: Facet<boolean>;
  /**
   * `isOn` is what the player has just asked for, while `settings` still holds what was there
   * before.
   */
  onChange(actions: VelkorsStoriesActionsData, isOn: boolean, settings: VelkorsStoriesSettingsData): void;
}

/** A setting of a Velkor's stories that is on or off. */
export function StoriesSwitch({ texts, isOn, disabled, onChange }: StoriesSwitchProps) {
  const { t } = useTranslation('VelkorsStories.settings');
  const settings = useSharedFacet(velkorsStoriesSettingsFacet);
  return (
    <Switch
      title={t(`${texts}.title`)}
      description={t(`${texts}.description`)}
      value={useFacetMap(isOn, [isOn], [settings])}
      disabled={disabled}
      onChange={useFacetCallback(
        (actions, current) => (value: boolean) => onChange(actions, value, current),
        [onChange],
        [useSharedFacet(velkorsStoriesActionsFacet), settings],
      )}
    />
  );
}
