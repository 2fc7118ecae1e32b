/*
 * Holds the buttons that a pack row can show: settings, problem details, removal and activation.
 * Each one fills the shared PackButton with an icon, texts and a click handler. Removal and
 * activation go through the actions of the surrounding pack tab and hand over the row's current
 * place, so they work only inside a PackTab. Their gamepad aliases are built from the kind of
 * action and the pack id.
 */
import addIcon from '#assets/add-icon.png';
import removeIcon from '#assets/remove-icon.png';
import settingsIcon from '#assets/settings-icon.png';
import warningIcon from '#assets/warning-icon.png';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { useWorldActions } from '../../page/worldActions';
import { PackActionKind, packActionAlias } from '../packActivation';
import type { PackListName } from '../packKinds';
import { usePackActions } from '../packTab';
import { PackButton } from './packButton';
import type { PackRow } from './packList';
import { useShowManifest } from './packManifest';

export function PackSettingsButton({ packId }: Pick<PackRow, 'packId'>) {
  const { t } = useTranslation('PackListItem');
  const { onClickPackSettings } = useWorldActions();
  return (
    <PackButton
      icon={settingsIcon}
      caption={t('.settingsButtonText')}
      narrationText={t('.narrationSettingsButton')}
      onClick={() => onClickPackSettings(packId)}
    />
  );
}

/** Tells more about what is wrong with a pack. */
export function PackProblemButton({ pack }: Pick<PackRow, 'pack'>) {
  const { t } = useTranslation('PackListItem');
  return (
    <PackButton
      icon={warningIcon}
      caption={t('.detailsButtonText')}
      narrationText={t('.narrationDetailsButton')}
      onClick={useShowManifest(pack)}
    />
  );
}

export function RemovePackButton({ packId, index }: Pick<PackRow, 'packId' | 'index'>) {
  const { t } = useTranslation('PackListItem');
  const { deactivatePack } = usePackActions();
  // The handler is rebuilt from the index facet, so the place it passes is the one the row has
  // now, counted from 0. The list is fixed to 'active', because PackListItem shows this button
  // only for packs in use.
  return (
    <PackButton
      icon={removeIcon}
      caption={t('.removeButtonText')}
      narrationText={t('.narrationRemoveButton')}
      gamepadAlias={packActionAlias(PackActionKind.Remove, packId)}
      onClick={useFacetCallback(
        (place) => () => deactivatePack(packId, place, 'active'),
        [deactivatePack, packId],
        [index],
      )}
    />
  );
}

interface ActivatePackButtonProps extends Pick<PackRow, 'packId' | 'pack' | 'index'> {
  /**
   * The list that the pack is taken from; it goes to activatePack together with the place in that
   * list.
   */
  listName: PackListName;
}

export function ActivatePackButton({ packId, pack, index, listName }: ActivatePackButtonProps) {
  const { t } = useTranslation('PackListItem');
  const { activatePack } = usePackActions();
  // Name and size are handed to activatePack as facets, while isPlatformLocked is read as a plain
  // value when the handler is built. A pack that changes its lock therefore gets a new handler,
  // and a new name travels through the facet.
  const name = useFacetMap((current) => current.name, [], [pack]);
  const size = useFacetMap((current) => current.size, [], [pack]);
  return (
    <PackButton
      icon={addIcon}
      caption={t('.activateButtonText')}
      narrationText={t('.narrationActivateButton')}
      gamepadAlias={packActionAlias(PackActionKind.Activate, packId)}
      onClick={useFacetCallback(
        ({ isPlatformLocked }, place) =>
          () =>
            activatePack({ packId, name, size, isPlatformLocked }, place, listName),
        [activatePack, packId, name, size, listName],
        [pack, index],
      )}
    />
  );
}
