/*
 * Shows the storage indicator when the device reports that its storage is low or full. What it
 * says depends on the settings mode: creating, entering or editing a world each have a pair of
 * labels. Both labels of the pair are handed to the indicator, which is left to choose between
 * them.
 */
import { useContext } from 'react';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { Spacing } from '#primitives/spacing';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { StorageIndicator } from '../../storage/storageIndicator';
import { WorldSettingsModeContext } from '../worldSettingsMode';

/** What a full device keeps the player from, and what one that is almost full soon will. */
const labels: Readonly<Record<WorldSettingsMode, readonly [full: string, low: string]>> = {
  [WorldSettingsMode.CREATE]: ['.storageLabelFullCreateWorld', '.storageLabelAlmostFullCreateWorld'],
  [WorldSettingsMode.EDIT]: ['.storageLabelFullEnterWorld', '.storageLabelAlmostFullEnterWorld'],
  [WorldSettingsMode.EDIT_VELKOR]: [
    '.storageLabelFullEditVelkorWorld',
    '.storageLabelAlmostFullEditVelkorWorld',
  ],
};

export function StorageLowBanner() {
  const { t } = useTranslation('StorageIndicator');
  // The pairs are read by position, full before low. Both are plain strings, so the compiler would
  // not notice if they were swapped. The Record type does demand a pair for each mode, so this
  // lookup finds one for any mode of the enum.
  const [full, low] = labels[useContext(WorldSettingsModeContext)];
  // Either flag is enough, so a device that reports itself full without also being low still gets
  // the indicator.
  const isShort = useFacetMap(
    ({ isStorageLow, isStorageFull }) => isStorageLow || isStorageFull,
    [],
    [useSharedFacet(deviceInformationFacet)],
  );
  return (
    <Mount when={isShort}>
      <SurfacePanel compact>
        <Spacing size={2} />
        <StorageIndicator labelFull={t(full)} labelLow={t(low)} />
        <Spacing size={2} />
      </SurfacePanel>
    </Mount>
  );
}
