/*
 * Shows two switches, for the starting map and the bonus chest. What they show comes from the
 * `items` facet, while a change is written to the world setting of the same name. Both are fixed
 * once the world exists, and during creation in hardcore or with a template.
 */
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useHardcoreValue } from '../../fields/hardcoreValue';
import { SettingSwitch } from '../../fields/settingSwitch';
import { useIsHardcore, useIsUsingTemplate, useWorldSetting } from '../../page/worldSettingsData';
import { useIsCreatingWorld } from '../../page/worldSettingsMode';

interface StartingItemFieldsProps {
  items: Facet<{ readonly startWithMap: boolean; readonly bonusChest: boolean }>;
}

/** What players find when they first come into the world; a stored one only tells. */
export const StartingItemFields = ({ items }: StartingItemFieldsProps) => (
  <>
    <StartingItemSwitch items={items} name="startWithMap" />
    <StartingItemSwitch items={items} name="bonusChest" />
  </>
);

function StartingItemSwitch({
  items,
  name,
}: StartingItemFieldsProps & { name: 'startWithMap' | 'bonusChest' }) {
  const { t } = useTranslation('CreateNewWorld.advanced');
  const isCreating = useIsCreatingWorld();
  // The setting's own value is skipped on purpose, as the switch shows the one from `items`.
  const [, change] = useWorldSetting('advanced', name);
  const isIncluded = useFacetMap((all) => all[name], [name], [items]);
  // Any one reason is enough. `isCreating` is a plain value and therefore a dependency, while the
  // other two are facets.
  const isFixed = useFacetMap(
    (isHardcore, isUsingTemplate) => !isCreating || isHardcore || isUsingTemplate,
    [isCreating],
    [useIsHardcore(), useIsUsingTemplate()],
  );
  return (
    <DeferredMount>
      <SettingSwitch
        t={t}
        texts={`.${name}`}
        value={useHardcoreValue(isIncluded, false)}
        disabled={isFixed}
        onChange={change}
      />
    </DeferredMount>
  );
}
