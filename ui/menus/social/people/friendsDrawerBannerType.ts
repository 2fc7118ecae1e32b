/*
 * Picks at most one banner by checking the obstacles in a fixed order: not being signed in on a
 * PlayStation or Nintendo console, then missing premium or denied multiplayer, then parental
 * limits. The first match wins.
 */
import { isNintendoPlatform, isPlayStationPlatform } from '#kit/permissions/platforms';
import type { Platform } from '#runtime/catalogue/deviceEnums';
import { DenyReason } from '#runtime/catalogue/enums';
import type { UserAccountData } from '#runtime/catalogue/players';

export type FriendsDrawerBannerType =
  | 'ora-guest-playstation'
  | 'ora-guest-nintendo'
  | 'ora-guest-with-premium-playstation'
  | 'ora-guest-with-premium-nintendo'
  | 'multiplayer'
  | 'multiplayer-parental';

/** What most keeps the player from friends, if anything does. */
export function friendsDrawerBannerType(
  { isLoggedInWithOrvantaAccount, hasPremiumNetworkAccess, userPermissions }: UserAccountData,
  platform: Platform,
  isMissingPremium: boolean,
): FriendsDrawerBannerType | undefined {
  // Joined with the platform ending below, this gives one of the four guest types. A guest on
  // another platform falls through to the multiplayer checks.
  const guest = hasPremiumNetworkAccess ? 'ora-guest-with-premium' : 'ora-guest';
  if (!isLoggedInWithOrvantaAccount && isPlayStationPlatform(platform)) return `${guest}-playstation`;
  if (!isLoggedInWithOrvantaAccount && isNintendoPlatform(platform)) return `${guest}-nintendo`;
  const { denyReasons } = userPermissions.multiplayer;
  if (isMissingPremium || denyReasons.includes(DenyReason.ZellLive)) return 'multiplayer';
  return denyReasons.includes(DenyReason.ZellLive_Parental) ? 'multiplayer-parental' : undefined;
}
