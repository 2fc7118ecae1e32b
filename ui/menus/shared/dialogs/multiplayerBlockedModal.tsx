/*
 * Builds the dialog that explains why multiplayer is blocked and offers one way forward. Three
 * permission facets are unwrapped to booleans, and these choose the text, the help page and what
 * the "learn more" button does. A denied permission leads to a help page, otherwise the button
 * opens the premium network offer of the user account.
 */
import { useContext } from 'react';
import { Icons } from '#kit/icons/icons';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import {
  useIsMissingPremiumNetwork,
  useIsMultiplayerDenied,
  useIsMultiplayerDeniedByParent,
} from '#kit/permissions/multiplayerPermission';
import { isNintendoPlatform } from '#kit/permissions/platforms';
import { useOpenMultiplayerHelp } from '#kit/shared/openHelp';
import { HelpLink } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';

/** Tells why the player can't play with others, and leads to what helps. */
export const MultiplayerBlockedModal = createMessageDialog<{ onClose(): void }>(
  'multiplayerBlockedModal',
  ({ onClose }) => {
    // Comparing with true makes a facet without a value count as false, here and for the flags
    // below, so no reason is shown before it is known.
    const isDenied = useFacetUnwrap(useIsMultiplayerDenied()) === true;
    const isDeniedByParent = useFacetUnwrap(useIsMultiplayerDeniedByParent()) === true;
    const isMissingNetwork = useFacetUnwrap(useIsMissingPremiumNetwork()) === true;
    const isNintendo =
      useFacetUnwrap(useFacetMap(isNintendoPlatform, [], [useContext(PlatformContext)])) === true;
    // The hook takes the page while rendering, so the parent's block has to be known here and not
    // in the click handler.
    const openHelp = useOpenMultiplayerHelp(
      isDeniedByParent ? HelpLink.ParentPermissionHelpPage : HelpLink.TroubleshootingMultiplayerDisabled,
    );
    const openOffer = useFacetCallback(
      (account) => () => account.showPremiumNetworkUpsellModal(),
      [],
      [useSharedFacet(userAccountFacet)],
    );
    // A denied permission hides the missing network. With isDenied true, isDeniedByParent false
    // and isMissingNetwork true, just `.bodyMultiplayerDisabled` is shown, and the button opens
    // help and keeps the dialog open. With isDenied false instead, the external text appears and
    // the button opens the offer without keeping the dialog.
    return {
      texts: [
        isDeniedByParent && '.bodyMultiplayerDisabledParental',
        isDenied && !isDeniedByParent && '.bodyMultiplayerDisabled',
        isMissingNetwork &&
          !isDenied &&
          (isNintendo ? '.bodyMultiplayerDisabledExternalNintendo' : '.bodyMultiplayerDisabledExternal'),
      ],
      buttons: [
        { label: '.close' },
        {
          label: '.learnMore',
          variant: 'primary',
          Icon: Icons.ExternalLink,
          keepsOpen: isDenied,
          onClick: isDenied ? openHelp : openOffer,
        },
      ],
      sideBySide: true,
      onClose,
    };
  },
);
