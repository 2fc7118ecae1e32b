/*
 * Picks the translation key for a multiplayer warning. Nearly all of them have one text for every
 * device and are looked up in a table; a single one depends on the platform and is decided by
 * code. An undefined result means that there is nothing to show, and the banner relies on that.
 */
import { isNintendoPlatform, isPlayStationPlatform } from '#kit/permissions/platforms';
import type { Platform } from '#runtime/catalogue/deviceEnums';
import { MultiplayerWarning } from '#runtime/catalogue/worldCreation';

/** What is said on every device. */
const texts: { readonly [W in MultiplayerWarning]?: string } = {
  [MultiplayerWarning.CHECK_INTERNET_CONNECTION]: '.multiplayerWarnings.checkInternetConnection',
  [MultiplayerWarning.LOCAL_MULTIPLAYER_PRIVILEGES_BLOCKED_THIRD_PARTY]:
    '.multiplayerWarnings.nintendoLocalMultiplayerPrivilegesBlockedThirdParty',
  [MultiplayerWarning.MULTIPLAYER_PRIVILEGES_BLOCKED]: '.multiplayerWarnings.multiplayerPrivilegesBlocked',
  [MultiplayerWarning.MULTIPLAYER_PRIVILEGES_BLOCKED_ON_CONSOLE]:
    '.multiplayerWarnings.multiplayerPrivilegesBlockedOnConsole',
  [MultiplayerWarning.CROSS_PLATFORM_DISABLED]: '.multiplayerWarnings.playstationCrossPlatformDisabled',
  [MultiplayerWarning.NON_MULTIPLAYER_SKIN_EQUIPPED]: '.multiplayerWarnings.nonMultiplayerSkinEquipped',
};

/** The key of the text that explains a warning; the other warnings have no text of their own. */
export function multiplayerWarningText(warning: MultiplayerWarning, platform: Platform): string | undefined {
  // The table is partial, so a warning without an entry comes out as undefined here. The one that
  // depends on the platform is absent from it and goes on to the checks below.
  if (warning !== MultiplayerWarning.MULTIPLAYER_PRIVILEGES_BLOCKED_THIRD_PARTY) return texts[warning];
  if (isPlayStationPlatform(platform))
    return '.multiplayerWarnings.playstationMultiplayerPrivilegesBlockedThirdParty';
  if (isNintendoPlatform(platform))
    return '.multiplayerWarnings.nintendoMultiplayerPrivilegesBlockedThirdParty';
  // On a platform of neither family the warning stays without words, for example on Platform.ZELL.
  return undefined;
}
