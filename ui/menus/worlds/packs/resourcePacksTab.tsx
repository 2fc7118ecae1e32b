/*
 * Builds the resource pack tab out of two parts: a switch for the world's shared packs setting
 * and, below it, the active and available lists. The switch reads and writes that setting
 * directly, and a snackbar message follows when the setting goes from off to on. Each part sits in
 * its own DeferredMount.
 */
import { useRef } from 'react';
import { Switch } from '#kit/controls/switches/switch';
import { useSnackbar } from '#kit/shared/snackbar';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetEffect } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { useIsLockedTemplate, useWorldSetting } from '../page/worldSettingsData';
import { ActiveResourcePacks } from './activeResourcePacks';
import { AvailableResourcePacks } from './availableResourcePacks';
import { resourcePacks } from './packKinds';
import { PackTab } from './packTab';
import { PackTabs } from './packTabs';

/** How the world looks and sounds. */
export const ResourcePacksTab = () => (
  <PackTab kind={resourcePacks}>
    <DeferredMount>
      <SharedPacksSwitch />
    </DeferredMount>
    <DeferredMount>
      <PackTabs active={<ActiveResourcePacks />} available={<AvailableResourcePacks />} />
    </DeferredMount>
  </PackTab>
);

/** Has everybody in the world see the same: their own packs don't count then. */
function SharedPacksSwitch() {
  const { t } = useTranslation(resourcePacks.scope);
  const [areShared, share] = useWorldSetting('resourcePacks', 'sharedPacksEnabled');
  const tell = useSnackbar();
  // Starts as true so that the first value, which only reports the stored setting, brings no
  // message. A ref is enough, as nothing drawn depends on it.
  const wereShared = useRef(true);
  useFacetEffect(
    (isOn) => {
      // Only a change from off to on gets here: true at the start is silent, false then true tells
      // once.
      if (isOn && !wereShared.current) tell(t('.globalPacksDeactivatedSnackbarMessage'));
      wereShared.current = isOn;
    },
    [tell, t],
    [areShared],
  );
  return (
    <Switch
      title={t('.sharedPacksTitle')}
      description={t('.sharedPacksDescription')}
      value={areShared}
      onChange={share}
      disabled={useIsLockedTemplate()}
      onNarrationText={t('.sharedPacksDeactivatingGlobalPacks')}
      offNarrationText={t('.sharedPacksActivatingGlobalPacks')}
    />
  );
}
