import { useContext } from 'react';
import { type UserAccountData, userAccountFacet } from '#runtime/catalogue/players';
import { useFacetCallback, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { hasConsoleNetwork } from './platforms';

/** Whether the account keeps the player from having friends here. */
function isWithoutFriends(account: UserAccountData, needsNetwork: boolean): boolean {
  const isSignedIn = needsNetwork
    ? account.isSignedInPlatformNetwork && account.hasPremiumNetworkAccess
    : account.isLoggedInWithOrvantaAccount;
  return !isSignedIn || account.isBanned || !account.userPermissions.addFriends.allowed;
}

/** True while screens must not say how many friends the player has. */
export function useHideFriendsCount(): Facet<boolean> {
  const hasFriendsDrawer = useFeatureFlag('zodired.friendsDrawer');
  const always = useFacetWrap(true);
  const byAccount = useFacetMap(
    (account, platform) => isWithoutFriends(account, hasConsoleNetwork(platform)),
    [],
    [useSharedFacet(userAccountFacet), useContext(PlatformContext)],
  );
  return hasFriendsDrawer ? byAccount : always;
}

/** Leads to the search for players, or first to the sign-in that it needs; a `screen` with a name reports the press. */
export function useSearchForPlayers(screen?: string): () => void {
  const { push } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  return useFacetCallback(
    ({ isLoggedInWithOrvantaAccount }, platform) =>
      () => {
        if (hasConsoleNetwork(platform) && !isLoggedInWithOrvantaAccount) {
          push('/sign-in-add-friend');
          return;
        }
        if (screen !== undefined) recordButton({ button: 'SearchForPlayers', screen });
        push('/add-friend');
      },
    [push, recordButton, screen],
    [useSharedFacet(userAccountFacet), useContext(PlatformContext)],
  );
}
