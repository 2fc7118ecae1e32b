/*
 * Shows the multiplayer switch and decides what a press does: open the subscription offer, ask
 * about packs, or store and track the change. The lock facets decide both how the switch looks and
 * which of these ways is taken.
 */
import { Switch } from '#kit/controls/switches/switch';
import { TrackedOptionName } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { MultiplayerPlatformLockedModal } from '../../dialogs/platformLockedModals';
import { useTracked } from '../../fields/trackedChange';
import { useWorldActions } from '../../page/worldActions';
import { useWorldPacks, useWorldSetting, useWorldSettingsData } from '../../page/worldSettingsData';
import { useMultiplayerLock } from './multiplayerLock';
import { useWithoutOperatorSuffix } from './withoutOperatorSuffix';

/** Switches multiplayer on or off, or opens what the player has to answer before. */
function useChangeMultiplayer(change: (isOn: boolean) => void): (isOn: boolean) => void {
  const { onDeactivatePack } = useWorldActions();
  // The dialog is handed facets and not their current values, so what it shows can follow the
  // packs while it is open.
  const askAboutPacks = MultiplayerPlatformLockedModal.useShowModal();
  const multiplayerData = useFacetMap(({ multiplayer }) => multiplayer, [], [useWorldSettingsData()]);
  const activePacks = useFacetMap(({ activeTexturePacks }) => activeTexturePacks, [], [useWorldPacks()]);
  // The order matters. A missing subscription is answered first, whichever way the switch is
  // moved, and nothing is stored. Packs locked to one platform matter only when turning on, so
  // turning off is never held up by them. The packs are passed twice: as a facet for the dialog
  // and as a value for the test.
  return useFacetCallback(
    (isPremiumNetworkMissing, account, packs) => (isOn: boolean) => {
      if (isPremiumNetworkMissing) account.showPremiumNetworkUpsellModal();
      else if (isOn && packs.some(({ isPlatformLocked }) => isPlatformLocked))
        askAboutPacks({ multiplayerData, activePacks, onDeactivatePack });
      else change(isOn);
    },
    [change, askAboutPacks, multiplayerData, activePacks, onDeactivatePack],
    [useMultiplayerLock('isPremiumNetworkMissing'), useSharedFacet(userAccountFacet), activePacks],
  );
}

/** Whether others can play in the world at all. */
export function MultiplayerSwitch() {
  const { t } = useTranslation('CreateNewWorld.multiplayer');
  const setting = useWorldSetting('multiplayer', 'multiplayerGame');
  // Disabling by areSettingsDisabled instead would trap the player, since that lock is also true
  // when multiplayer is merely off.
  const isLocked = useMultiplayerLock('isMultiplayerLocked');
  // The value shown is not the stored setting. With multiplayerGame true but the subscription
  // missing, the switch reads as off, and pressing it brings up the offer.
  return (
    <Switch
      title={t('.multiplayerGameTitle')}
      description={t('.multiplayerGameDescription')}
      data-testid="multiplayer-state-switch"
      value={useFacetMap((areDisabled) => !areDisabled, [], [useMultiplayerLock('areSettingsDisabled')])}
      disabled={isLocked}
      onNarrationText={t('.narrationMultiplayerAdditionalSettingsEnabled')}
      offNarrationText={useFacetMap(
        (suffix) => joinNarration([t('.narrationMultiplayerAdditionalSettingsDisabled'), suffix]),
        [t],
        [useWithoutOperatorSuffix()],
      )}
      onChange={useChangeMultiplayer(useTracked(TrackedOptionName.MultiplayerChanged, setting))}
    />
  );
}
