/*
 * Decides from the account and the platform whether content of a given kind needs a sign-in first.
 * The hook feeds both shared facets into one pure function, so the answer follows every sign-in or
 * sign-out that they report.
 */
import { hasConsoleNetwork } from '../../kit/permissions/platforms';
import type { Platform } from '../../runtime/catalogue/deviceEnums';
import { type UserAccountData, userAccountFacet } from '../../runtime/catalogue/players';
import { deviceInformationFacet } from '../../runtime/catalogue/runtimeServices';
import { useFacetMap } from '../../runtime/facets/hooks';
import { useSharedFacet } from '../../runtime/facets/sharedFacets';
import type { Facet } from '../../runtime/facets/values';

/** What the online services offer. */
export enum OnlineContentKind {
  SERVERS = 'SERVERS',
  VELKORS = 'VELKORS',
  FRIENDS = 'FRIENDS',
  TEMPLATES = 'TEMPLATES',
}

/**
 * Example: a player on a console with a network, signed in there but without the account, must
 * sign in for VELKORS but not for FRIENDS.
 */
function isSignInRequired(
  kind: OnlineContentKind,
  { isLoggedInWithOrvantaAccount, isSignedInPlatformNetwork }: UserAccountData,
  platform: Platform,
): boolean {
  // Stays false on platforms without a console network, where only the account counts.
  const isOutsideNetwork = hasConsoleNetwork(platform) && !isSignedInPlatformNetwork;
  // Needs both sign-ins on a console, whereas friends there need just one of the two.
  if (kind === OnlineContentKind.VELKORS) return !isLoggedInWithOrvantaAccount || isOutsideNetwork;
  // a console's network has friends of its own
  if (kind === OnlineContentKind.FRIENDS && hasConsoleNetwork(platform))
    return !isLoggedInWithOrvantaAccount && isOutsideNetwork;
  return !isLoggedInWithOrvantaAccount;
}

/** Whether the player has to sign in before they can use content of this kind. */
export const useSignInRequired = (kind: OnlineContentKind): Facet<boolean> =>
  useFacetMap(
    (account, { platform }) => isSignInRequired(kind, account, platform),
    [kind],
    [useSharedFacet(userAccountFacet), useSharedFacet(deviceInformationFacet)],
  );
