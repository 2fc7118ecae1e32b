/*
 * Turns the reasons for blocked multiplayer into one of three variants and shows the matching
 * dialog. The caller picks the variant with privilegeBlockedVariant and passes it in; only Others
 * offers a link to help, and its text also depends on the platform.
 */
import { useContext } from 'react';
import { Icons } from '#kit/icons/icons';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { isZellPlatform } from '#kit/permissions/platforms';
import { useOpenHelp } from '#kit/shared/openHelp';
import { DenyReason, HelpLink } from '#runtime/catalogue/enums';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';

/** Who keeps the player from playing with others. */
export enum PrivilegeBlockedVariant {
  PlayStation = 0,
  Nintendo = 1,
  Others = 2,
}

export function privilegeBlockedVariant(denyReasons: readonly DenyReason[]): PrivilegeBlockedVariant {
  // The order matters when both consoles are in the list: Nintendo wins. An empty list ends as
  // Others.
  if (denyReasons.includes(DenyReason.Platform_NintendoSwitch)) return PrivilegeBlockedVariant.Nintendo;
  if (denyReasons.includes(DenyReason.Platform_PlayStation)) return PrivilegeBlockedVariant.PlayStation;
  return PrivilegeBlockedVariant.Others;
}

/**
 * Has no entry for Others, which must be ruled out before the lookup, as isOther does below.
 */
const consoleTexts = {
  [PrivilegeBlockedVariant.PlayStation]: '.Platform_PlayStation',
  [PrivilegeBlockedVariant.Nintendo]: '.Platform_NintendoSwitch',
} as const;

export const VelkorsMultiplayerPrivilegeBlockedModal = createMessageDialog<{
  variant: PrivilegeBlockedVariant;
}>('VelkorsMultiplayerPrivilegeBlockedModal', ({ variant }) => {
  // Compared with true, so a platform that isn't known yet counts as not Zell.
  const isZell = useFacetUnwrap(useFacetMap(isZellPlatform, [], [useContext(PlatformContext)])) === true;
  const openHelp = useOpenHelp(HelpLink.ParentPermissionHelpPage);
  const isOther = variant === PrivilegeBlockedVariant.Others;
  return {
    texts: [isOther ? (isZell ? '.others.zell' : '.others') : consoleTexts[variant]],
    buttons: [
      isOther && {
        label: '.getHelp',
        inputLegend: '.select',
        variant: 'primary',
        Icon: Icons.ExternalLink,
        keepsOpen: true,
        onClick: openHelp,
      },
      { label: '.goBack' },
    ],
  };
});
