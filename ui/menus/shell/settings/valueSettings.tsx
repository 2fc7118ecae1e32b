/*
 * Draws the settings that hold a value: a number as a slider, a boolean as a switch and an option
 * as toggles or a menu. Each row reads its data with a query of its own and sends a change back by
 * id with a command. It keeps no copy of the value, so what it hands to the control is what the
 * query tells.
 */
import { ModalMenuDropdownField } from '#kit/controls/dropdowns/modalMenuDropdownField';
import { Slider } from '#kit/controls/sliders/slider';
import { Switch } from '#kit/controls/switches/switch';
import { Toggles } from '#kit/controls/toggles/toggles';
import { isSet } from '#kit/shared/isSet';
import { getCommand } from '#runtime/bridge/hostCommands';
import { useQuery } from '#runtime/bridge/queries';
import type { BooleanSettingData, NumberSettingData, OptionSettingData } from '#runtime/catalogue/settings';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { type SettingProps, UnlessHidden, useSettingFields } from './settingFields';

/** More than these are listed in a menu. */
const MAX_TOGGLES = 5;

/**
 * The three rows share one command group and differ only in the member they call, so the name has
 * to match the kind of value sent.
 */
const updateCommand = (name: string) => getCommand('zodired_menus_update_settings', name);

/**
 * The limits, the step and the written form of the value come from the game. A missing valueText
 * becomes an empty string.
 */
export function NumberSetting({ id }: SettingProps) {
  const setting = useQuery<NumberSettingData>('zodired.menus.settingsNumberQuery', id);
  const updateNumber = updateCommand('updateNumber');
  return (
    <UnlessHidden setting={setting}>
      <Slider
        {...useSettingFields(setting)}
        value={useFacetMap(({ value }) => value, [], [setting])}
        valueText={useFacetMap(({ valueText }) => valueText ?? '', [], [setting])}
        step={useFacetMap(({ step }) => step, [], [setting])}
        range={useFacetMemo(({ min, max }) => [min, max] as const, [], [setting])}
        onChange={(value) => updateNumber(id, value)}
      />
    </UnlessHidden>
  );
}

export function BooleanSetting({ id }: SettingProps) {
  const setting = useQuery<BooleanSettingData>('zodired.menus.settingsBooleanQuery', id);
  const updateBoolean = updateCommand('updateBoolean');
  return (
    <UnlessHidden setting={setting}>
      <Switch
        {...useSettingFields(setting)}
        value={useFacetMap(({ value }) => value, [], [setting])}
        onChange={(value) => updateBoolean(id, value)}
      />
    </UnlessHidden>
  );
}

/**
 * The number of options picks the control: five are drawn as toggles, six as a dropdown. If the
 * count crosses that line while the row is shown, the control is exchanged.
 */
export function OptionSetting({ id }: SettingProps) {
  const setting = useQuery<OptionSettingData>('zodired.menus.settingsOptionQuery', id);
  const updateOption = updateCommand('updateOption');
  // One handler for both controls, since an option's value may be text or a number.
  const choose = (value: string | number) => updateOption(id, value);
  // Built once and spread onto either control, so both get the same texts, options and value.
  // Extra information belongs to the whole setting but is copied to each option, where it replaces
  // a description the option already has.
  const field = {
    ...useSettingFields(setting),
    options: useFacetMemo(
      ({ options, extraInformation }) =>
        isSet(extraInformation)
          ? options.map((option) => ({ ...option, description: extraInformation }))
          : options,
      [],
      [setting],
    ),
    value: useFacetMap(({ value }) => value, [], [setting]),
  };
  return (
    <UnlessHidden setting={setting}>
      <UnwrapFacet data={useFacetMap(({ options }) => options.length > MAX_TOGGLES, [], [setting])}>
        {(areMany) =>
          areMany ? (
            <ModalMenuDropdownField {...field} focusOnSelectedItem onItemSelect={choose} />
          ) : (
            <Toggles {...field} onChange={choose} />
          )
        }
      </UnwrapFacet>
    </UnlessHidden>
  );
}
