/*
 * Defines the two dialogs that come between a press on a multiplayer world and playing it alone.
 * The caller, useWorldPress, opens the ban dialog for a banned player and the other one otherwise,
 * and hands over onPlayOffline, which the primary button runs. The help button of each dialog
 * leads to a page that fits the cause.
 */
import { Icons } from '#kit/icons/icons';
import { useBannedOrSuspendedMessage } from '#kit/messages/banned/bannedTexts';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import {
  useIsMultiplayerDenied,
  useIsMultiplayerDeniedByParent,
} from '#kit/permissions/multiplayerPermission';
import { useOpenHelp, useOpenMultiplayerHelp } from '#kit/shared/openHelp';
import { HelpLink } from '#runtime/catalogue/enums';
import { useFacetUnwrap } from '#runtime/facets/hooks';

interface PlayOfflineInputs {
  onPlayOffline(): void;
}

/** For a multiplayer world of a player who may not play with others. */
export const MultiplayerDisabledModal = createMessageDialog<PlayOfflineInputs>(
  'WorldItem.MultiplayerDisabledModal',
  ({ onPlayOffline }) => {
    // Only a strict true counts as denied; with another unwrapped value the body text is left out.
    const isDenied = useFacetUnwrap(useIsMultiplayerDenied()) === true;
    const isDeniedByParent = useFacetUnwrap(useIsMultiplayerDeniedByParent()) === true;
    // A parent's restriction has its own help page, since general troubleshooting wouldn't lift
    // it.
    const openHelp = useOpenMultiplayerHelp(
      isDeniedByParent ? HelpLink.ParentPermissionHelpPage : HelpLink.TroubleshootingMultiplayerDisabled,
    );
    // Without a denial the text entry is false instead of a key, while both buttons stay.
    return {
      texts: [
        isDenied && (isDeniedByParent ? '.bodyMultiplayerDisabledParental' : '.bodyMultiplayerDisabled'),
      ],
      buttons: [
        { label: '.learnMore', Icon: Icons.ExternalLink, keepsOpen: true, onClick: openHelp },
        {
          label: '.playOffline',
          variant: 'primary',
          alias: 'multiplayer-disabled-modal-play-offline-button',
          onClick: onPlayOffline,
        },
      ],
      sideBySide: true,
    };
  },
);

/** The same for a player whose account is banned. */
export const MultiplayerDisabledDueToBanModal = createMessageDialog<PlayOfflineInputs>(
  'WorldItem.MultiplayerDisabledDueToBanModal',
  ({ onPlayOffline }) => {
    const { reasonCopy, helpButtonCopy } = useBannedOrSuspendedMessage();
    // The reason and the label of the help button come from the same message, so they fit each
    // other.
    return {
      texts: ['.body', reasonCopy],
      buttons: [
        {
          label: helpButtonCopy,
          Icon: Icons.ExternalLink,
          keepsOpen: true,
          onClick: useOpenHelp(HelpLink.BannedHelpPage),
        },
        {
          label: '.playOffline',
          variant: 'primary',
          alias: 'multiplayer-disabled-due-to-ban-modal-play-offline-button',
          onClick: onPlayOffline,
        },
      ],
      sideBySide: true,
    };
  },
);
