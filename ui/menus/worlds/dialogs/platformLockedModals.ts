/*
 * Offers the player a way out when multiplayer and platform-locked packs meet, one dialog for each
 * direction. Both read the current multiplayer data from a facet and write `multiplayerGame`
 * straight into it when the player agrees. The first clears the packs and then switches
 * multiplayer on; the second switches it off and then hands the pack back to the caller for
 * activation.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { type Pack, PackType } from '#runtime/catalogue/templatesAndPacks';
import type { WorldData } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

// Packs of the player's own platform, which others don't have, and multiplayer exclude each other.

interface MultiplayerInputs {
  /**
   * The dialogs write to the object in this facet, so it must be the game's own data and not a
   * copy.
   */
  multiplayerData: Facet<WorldData['multiplayer']>;
}

interface MultiplayerPlatformLockedInputs extends MultiplayerInputs {
  /**
   * All active packs; the dialog picks out the locked ones itself.
   */
  activePacks: Facet<readonly Pack[]>;
  onDeactivatePack?: (packId: string, type: PackType) => void;
}

/** Before multiplayer is switched on: takes out the packs that stand in its way. */
export const MultiplayerPlatformLockedModal = createMessageDialog<MultiplayerPlatformLockedInputs>(
  'CreateNewWorld.multiplayerPlatformLockedModal',
  ({ multiplayerData, activePacks, onDeactivatePack }) => {
    // Follows the facet while the dialog is open, so the texts and the button change when a pack
    // gets locked or goes away.
    const lockedPacks = useFacetMap(
      (packs) => packs.filter(({ isPlatformLocked }) => isPlatformLocked),
      [],
      [activePacks],
    );
    // With one locked pack, with none left or without a value the singular texts are used.
    const isPlural = useFacetUnwrap(useFacetMap(({ length }) => length > 1, [], [lockedPacks])) === true;
    // the game may have taken out the last one meanwhile
    const firstName = useFacetMap(([pack]) => pack?.name ?? '', [], [lockedPacks]);
    // Every name but the first: for Paper, Chalk and Plain this is "Chalk, Plain", and the plural
    // message places "Paper" after it. With one pack it is empty, and the singular message doesn't
    // use it.
    const otherNames = useFacetMap(
      ([, ...others]) => others.map(({ name }) => name).join(', '),
      [],
      [lockedPacks],
    );
    // Reads both facets at the moment of the click, so it removes the packs that are locked then
    // and not those from when the dialog opened.
    const removePacks = useFacetCallback(
      (multiplayer, packs) => () => {
        // The packs go first, so that multiplayer isn't switched on while they are still active.
        // The loop runs over the filtered array, which stays the same when the active list loses a
        // pack.
        for (const { id } of packs) onDeactivatePack?.(id, PackType.Resource);
        multiplayer.multiplayerGame = true;
      },
      [onDeactivatePack],
      [multiplayerData, lockedPacks],
    );
    return {
      title: isPlural ? '.titlePlural' : '.titleSingular',
      texts: [isPlural ? ['.messagePlural', otherNames, firstName] : ['.messageSingular', firstName]],
      buttons: [
        {
          label: isPlural ? '.removeButtonPlural' : '.removeButtonSingular',
          inputLegend: '.removeInputLegend',
          variant: 'primary',
          onClick: removePacks,
        },
        {
          label: '.goBackButton',
          inputLegend: '.closeInputLegend',
          variant: 'secondary',
          alias: 'mpl-modal-go-back',
        },
      ],
    };
  },
);

/**
 * Apart from the multiplayer data and the name in the text, these inputs are only carried through
 * to `onActivatePack`; name and size stay facets on the way.
 */
interface ResourcePacksPlatformLockedInputs extends MultiplayerInputs {
  packId: string;
  packName: Facet<string>;
  packSize: Facet<string>;
  packType: PackType;
  onActivatePack(packId: string, type: PackType, name: Facet<string>, size: Facet<string>): void;
}

/** Before such a pack is activated: switches multiplayer off. */
export const ResourcePacksPlatformLockedModal = createMessageDialog<ResourcePacksPlatformLockedInputs>(
  'CreateNewWorld.resourcePacksPlatformLockedModal',
  ({ multiplayerData, packId, packName, packSize, packType, onActivatePack }) => ({
    texts: [['.body', packName]],
    buttons: [
      {
        label: '.turnOffMultiplayerAndApplyPackButton',
        inputLegend: '.removeInputLegend',
        variant: 'primary',
        onClick: useFacetCallback(
          (multiplayer) => () => {
            // Must come before the activation, or the pack would be activated while multiplayer is
            // still on.
            multiplayer.multiplayerGame = false;
            onActivatePack(packId, packType, packName, packSize);
          },
          [onActivatePack, packId, packType, packName, packSize],
          [multiplayerData],
        ),
      },
      {
        label: '.goBackButton',
        inputLegend: '.closeInputLegend',
        variant: 'secondary',
        alias: 'rpl-modal-go-back',
      },
    ],
    closeOnOverlayClick: true,
  }),
);
