/*
 * Turns the player's account, the device and the list of third-party servers into the one state
 * that an online tab shows. An ordered table pairs the name of each state with a condition, and a
 * plain search picks the first condition that holds. `useOnlineTabState` runs that search over the
 * current values of three shared facets, with the kind of the tab as its dependency. Two narrower
 * hooks for servers share the check for a missing server list with the table.
 */
import { isNintendoPlatform, isPlayStationPlatform } from '#kit/permissions/platforms';
import { isSignInRequired, OnlineContentKind } from '#menus/shared/online/signInRequired';
import { DenyReason, TaskState } from '#runtime/catalogue/enums';
import {
  ThirdPartyServersStatus,
  type ThirdPartyWorldListData,
  thirdPartyWorldListFacet,
} from '#runtime/catalogue/networkWorlds';
import { type UserAccountData, userAccountFacet } from '#runtime/catalogue/players';
import { type DeviceInformationData, deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { isPlayBlocked } from './velkorPlayBlocked';

/** What decides about a tab with worlds that others host. */
interface Situation {
  kind: OnlineContentKind;
  account: UserAccountData;
  device: DeviceInformationData;
  servers: ThirdPartyWorldListData;
}

type Applies = (situation: Situation) => boolean;

/**
 * One reason in common is enough. An empty `denyReasons` denies nothing, so the search moves on to
 * the next state.
 */
const isDenied =
  (...reasons: readonly DenyReason[]): Applies =>
  ({ account }) =>
    account.userPermissions.multiplayer.denyReasons.some((reason) => reasons.includes(reason));

type PlatformTest = (platform: DeviceInformationData['platform']) => boolean;

const isPlatformGuest =
  (isPlatform: PlatformTest): Applies =>
  ({ account, device }) =>
    isPlatform(device.platform) && !account.isSignedInPlatformNetwork;
const isOraGuest =
  (isPlatform: PlatformTest): Applies =>
  ({ account, device }) =>
    isPlatform(device.platform) && !account.isLoggedInWithOrvantaAccount;
const lacksSubscription =
  (isPlatform: PlatformTest): Applies =>
  ({ account, device }) =>
    isPlatform(device.platform) && !account.hasPremiumNetworkAccess;

/**
 * This status is kept apart from an empty list: a tab with no worlds under it does not become
 * 'no-content', and `useServersDisabled` gives false.
 */
const areServersMissing = ({ thirdPartyServersStatus }: ThirdPartyWorldListData): boolean =>
  thirdPartyServersStatus === ThirdPartyServersStatus.Dov32DevBuildWarning;

/** In their order: only the first that applies counts. */
const states = {
  // Stands before the guest states, so a guest without a connection gets 'offline' and is not
  // asked to sign in first.
  offline: ({ device }) => !device.isOnline,
  'platform-guest-nintendo': isPlatformGuest(isNintendoPlatform),
  'platform-guest-playstation': isPlatformGuest(isPlayStationPlatform),
  'ora-guest-nintendo': isOraGuest(isNintendoPlatform),
  'ora-guest-playstation': isOraGuest(isPlayStationPlatform),
  'not-signed-in': ({ kind, account, device }) => isSignInRequired(kind, account, device.platform),
  'parental-online-safety': isDenied(DenyReason.ZellLive_Parental),
  // The place matters when conditions overlap: a banned account that also has the reason
  // `ZellLive` gets 'banned', while one with `ZellLive_Parental` has already stopped a line above.
  banned: ({ account }) => account.isBanned,
  'multiplayer-disabled': isDenied(DenyReason.ZellLive),
  'no-online-subscription-playstation': lacksSubscription(isPlayStationPlatform),
  'no-online-subscription-nintendo': lacksSubscription(isNintendoPlatform),
  'platform-multiplayer-disabled': isDenied(
    DenyReason.Platform_PlayStation,
    DenyReason.Platform_NintendoSwitch,
  ),
  'no-content': ({ kind, servers }) =>
    kind === OnlineContentKind.SERVERS &&
    servers.fetchThirdPartyWorldsTaskState === TaskState.DONE &&
    !servers.thirdPartyWorlds?.length &&
    !areServersMissing(servers),
  // Holds for every situation, so it has to stay last; a state put after it could not be found. A
  // servers tab whose fetch is not yet `DONE` also ends here, as 'no-content' waits for the
  // finished fetch.
  content: () => true,
} satisfies Record<string, Applies>;

export type OnlineTabState = keyof typeof states;

/**
 * `Object.keys` gives names like these in the order in which they are written, which makes the
 * order of the table the order of the checks. The fallback satisfies the type of `find`, since
 * `content` matches anyway.
 */
export const findOnlineTabState = (situation: Situation): OnlineTabState =>
  (Object.keys(states) as OnlineTabState[]).find((state) => states[state](situation)) ?? 'content';

/** What a tab of the play screen can show to this player. */
export const useOnlineTabState = (kind: OnlineContentKind): Facet<OnlineTabState> =>
  useFacetMap(
    (account, device, servers) => findOnlineTabState({ kind, account, device, servers }),
    [kind],
    [
      useSharedFacet(userAccountFacet),
      useSharedFacet(deviceInformationFacet),
      useSharedFacet(thirdPartyWorldListFacet),
    ],
  );

/** Whether this build of the game has no featured servers. */
export const useDevBuildServersWarning = (): Facet<boolean> =>
  useFacetMap(areServersMissing, [], [useSharedFacet(thirdPartyWorldListFacet)]);

/** Whether the player sees servers, but may not play there. */
export const useServersDisabled = (): Facet<boolean> =>
  useFacetMap(
    (account, device, servers) =>
      !areServersMissing(servers) &&
      (!account.isLoggedInWithOrvantaAccount || isPlayBlocked(account, device)),
    [],
    [
      useSharedFacet(userAccountFacet),
      useSharedFacet(deviceInformationFacet),
      useSharedFacet(thirdPartyWorldListFacet),
    ],
  );
