/*
 * Binds a dropdown with three kinds of ground to the page's `generatorType` setting, which it both
 * reads and writes. The seed field reads the same setting: in an editor world, any type but the
 * overworld disables the seed.
 */
import { DropdownField } from '#kit/controls/dropdowns/dropdown';
import { GeneratorType } from '#runtime/catalogue/worldCreation';
import { useTranslation } from '#runtime/services/translation';
import { settingOption } from '../../fields/settingOption';
import { useWorldSetting } from '../../page/worldSettingsData';

/** On what ground a project for the world editor begins. */
export function GeneratorField() {
  const { t } = useTranslation('CreateNewWorld.advanced');
  const [type, change] = useWorldSetting('advanced', 'generatorType');
  return (
    <DropdownField
      label={t('.generatorTypeLabel')}
      options={[
        settingOption(t, GeneratorType.Overworld, '.zodiredWorldGenerator'),
        settingOption(t, GeneratorType.Flat, '.flatWorldGenerator'),
        settingOption(t, GeneratorType.Void, '.voidWorldGenerator'),
      ]}
      value={type}
      onChange={change}
    />
  );
}
