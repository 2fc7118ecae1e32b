/*
 * Picks the one obstacle to online play that a banner names for an account on a platform. The
 * function takes both as plain values and tests them in a fixed order, so the first obstacle found
 * hides later ones. The hook maps the shared account facet and the platform from context through
 * the same function, so its result follows both.
 */
import { useContext } from 'react';
import type { Platform } from '#runtime/catalogue/deviceEnums';
import { DenyReason } from '#runtime/catalogue/enums';
import { type UserAccountData, userAccountFacet } from '#runtime/catalogue/players';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { isNintendoPlatform, isPlayStationPlatform } from '../../permissions/platforms';

/**
 * What keeps a player from playing online. A platform guest lacks the sign-in to the console's network, an ORA
 * guest the log-in with the Orvanta account.
 */
export type AccountStateBannerType =
  | 'platform-guest-nintendo'
  | 'platform-guest-playstation'
  | 'ora-guest-with-premium-playstation'
  | 'ora-guest-with-premium-nintendo'
  | 'ora-guest-nintendo'
  | 'ora-guest-playstation'
  | 'multiplayer-disabled'
  | 'no-premium-subscription-nintendo'
  | 'no-premium-subscription-playstation'
  | 'not-signed-in';

/**
 * The last fallback is 'not-signed-in' too, so an account that lacks nothing also gets it: the
 * result alone doesn't tell whether a banner is needed.
 */
export function accountStateBannerType(account: UserAccountData, platform: Platform): AccountStateBannerType {
  const { isLoggedInWithOrvantaAccount, isSignedInPlatformNetwork, hasPremiumNetworkAccess } = account;
  const network = isNintendoPlatform(platform)
    ? 'nintendo'
    : isPlayStationPlatform(platform)
      ? 'playstation'
      : undefined;
  if (!isLoggedInWithOrvantaAccount) {
    if (!network || !isSignedInPlatformNetwork) return 'not-signed-in';
    return hasPremiumNetworkAccess ? `ora-guest-with-premium-${network}` : `ora-guest-${network}`;
  }
  // Has to precede the premium check, or a network guest without premium would be told to
  // subscribe before signing in.
  if (network && !isSignedInPlatformNetwork) return `platform-guest-${network}`;
  if (account.userPermissions.multiplayer.denyReasons.includes(DenyReason.ZellLive))
    return 'multiplayer-disabled';
  return network && !hasPremiumNetworkAccess ? `no-premium-subscription-${network}` : 'not-signed-in';
}

export const useAccountStateBannerType = (): Facet<AccountStateBannerType> =>
  useFacetMap(accountStateBannerType, [], [useSharedFacet(userAccountFacet), useContext(PlatformContext)]);
