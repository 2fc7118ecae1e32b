/*
 * Turns the account's deny reasons and the state of the device into facets that tell why playing
 * with others is barred. Tests for fixed sets of reasons are built once when the module loads and
 * are run on the shared account through one common hook. The check for the subscription reads
 * account and device together, and the blocked answer joins it with the denial by service or
 * parent. A denial by platform has its own hook and doesn't count as blocked.
 */
import { DenyReason } from '#runtime/catalogue/enums';
import { type UserAccountData, userAccountFacet } from '#runtime/catalogue/players';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { hasConsoleNetwork } from './platforms';

/**
 * Builds a test that holds when at least one of the account's reasons is among the given ones. An
 * account without reasons gives false, and reasons that aren't listed are ignored.
 */
const isDeniedFor =
  (...reasons: readonly DenyReason[]) =>
  ({ userPermissions }: UserAccountData) =>
    userPermissions.multiplayer.denyReasons.some((reason) => reasons.includes(reason));

const isDeniedByParent = isDeniedFor(DenyReason.ZellLive_Parental);
const isDeniedByService = isDeniedFor(DenyReason.ZellLive);
const isDenied = isDeniedFor(DenyReason.ZellLive, DenyReason.ZellLive_Parental);
const isDeniedByPlatform = isDeniedFor(DenyReason.Platform_PlayStation, DenyReason.Platform_NintendoSwitch);

/**
 * The test is its own dependency, so it should be a function that stays the same between renders,
 * as the constants above do.
 */
const useAccountTest = (test: (account: UserAccountData) => boolean): Facet<boolean> =>
  useFacetMap(test, [test], [useSharedFacet(userAccountFacet)]);

export const useIsMultiplayerDeniedByParent = () => useAccountTest(isDeniedByParent);

export const useIsMultiplayerDeniedByService = () => useAccountTest(isDeniedByService);

/** By the service's own settings or by a parent. */
export const useIsMultiplayerDenied = () => useAccountTest(isDenied);

export const useIsMultiplayerDeniedByPlatform = () => useAccountTest(isDeniedByPlatform);

/** Whether the console's subscription is all that keeps the player from playing online. */
export const useIsMissingPremiumNetwork = (): Facet<boolean> =>
  useFacetMap(
    ({ hasPremiumNetworkAccess }, { platform, isOnline }) =>
      hasConsoleNetwork(platform) && isOnline && !hasPremiumNetworkAccess,
    [],
    [useSharedFacet(userAccountFacet), useSharedFacet(deviceInformationFacet)],
  );

/** For the account's settings or for want of the console's subscription. */
export const useIsMultiplayerBlocked = (): Facet<boolean> =>
  useFacetMap(
    (denied, missesNetwork) => denied || missesNetwork,
    [],
    [useIsMultiplayerDenied(), useIsMissingPremiumNetwork()],
  );
