/*
 * Decides whether a player must sign in before using a kind of online content. The rule is a plain
 * function of the kind, the account and the platform, and the hook applies it to the shared
 * account and device facets, so its answer follows changes in either.
 */
import { hasConsoleNetwork } from '#kit/permissions/platforms';
import type { Platform } from '#runtime/catalogue/deviceEnums';
import { type UserAccountData, userAccountFacet } from '#runtime/catalogue/players';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** What a player can do online. */
export enum OnlineContentKind {
  SERVERS = 'SERVERS',
  VELKORS = 'VELKORS',
  FRIENDS = 'FRIENDS',
  TEMPLATES = 'TEMPLATES',
}

/**
 * Example for a platform with a console network, where the player is signed in to that network but
 * not to the account: FRIENDS gives false, since one sign-in is enough, VELKORS gives true, since
 * both are needed, and SERVERS gives true by the last line.
 */
export function isSignInRequired(
  kind: OnlineContentKind,
  account: Pick<UserAccountData, 'isLoggedInWithOrvantaAccount' | 'isSignedInPlatformNetwork'>,
  platform: Platform,
): boolean {
  const { isLoggedInWithOrvantaAccount, isSignedInPlatformNetwork } = account;
  if (hasConsoleNetwork(platform)) {
    // a console has friends of its own, and lets nobody into a Velkor without its network
    if (kind === OnlineContentKind.FRIENDS)
      return !isLoggedInWithOrvantaAccount && !isSignedInPlatformNetwork;
    if (kind === OnlineContentKind.VELKORS)
      return !isLoggedInWithOrvantaAccount || !isSignedInPlatformNetwork;
  }
  // Reached by SERVERS and TEMPLATES on every platform, and by all kinds where there is no console
  // network. The platform sign-in plays no part here.
  return !isLoggedInWithOrvantaAccount;
}

/** Whether the player must sign in first. */
export const useSignInRequired = (kind: OnlineContentKind): Facet<boolean> =>
  useFacetMap(
    (account, { platform }) => isSignInRequired(kind, account, platform),
    [kind],
    [useSharedFacet(userAccountFacet), useSharedFacet(deviceInformationFacet)],
  );
