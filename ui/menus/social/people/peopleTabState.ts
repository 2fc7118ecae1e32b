/*
 * Decides which single state the people tab is in, from the account, the device, the loading
 * states and three findings about the list. It keeps nothing between calls: it works out a few
 * combined conditions and then runs down a ladder of returns. The order of that ladder is the real
 * logic, since several conditions can hold at once and moving a line changes what the player is
 * told.
 */
import {
  hasConsoleNetwork,
  isNintendoPlatform,
  isPlayStationPlatform,
  isZellPlatform,
} from '#kit/permissions/platforms';
import { DenyReason } from '#runtime/catalogue/enums';
import { type FriendsListData, FriendsLoadingState, type UserAccountData } from '#runtime/catalogue/players';
import { type DeviceInformationData, MultiplayerService } from '#runtime/catalogue/runtimeServices';

/**
 * A state added here also needs a decision in peopleTabMessage, where a name without a case of its
 * own falls through to the friends.
 */
export type PeopleTabState =
  | 'under-construction'
  | 'ad-hoc-mode'
  | 'offline'
  | 'login-prompt'
  | 'platform-guest-nintendo'
  | 'platform-guest-playstation'
  | 'ora-guest-nintendo'
  | 'ora-guest-playstation'
  | 'no-online-subscription-nintendo'
  | 'no-online-subscription-playstation'
  | 'no-online-subscription-zell'
  | 'banned'
  | 'add-friends-parental-online-safety'
  | 'add-friends-online-safety'
  | 'empty-friends-list'
  | 'error-on-loading'
  | 'friends-list';

/**
 * Asks only for the fields that the rules read, so a caller such as the test can pass small plain
 * objects.
 */
export interface PeopleTabInput {
  hasFriendsDrawer: boolean;
  account: Pick<
    UserAccountData,
    | 'isLoggedInWithOrvantaAccount'
    | 'isSignedInPlatformNetwork'
    | 'hasPremiumNetworkAccess'
    | 'isBanned'
    | 'userPermissions'
  >;
  device: Pick<DeviceInformationData, 'platform' | 'isOnline' | 'activeMultiplayerServiceIds'>;
  loading: Pick<FriendsListData, 'zntLoadingState' | 'platformLoadingState'>;
  /** The list has come, and nobody is in it. */
  isListEmpty: boolean;
  isListUnavailable: boolean;
  /** The list hasn't come for so long that it won't. */
  hasTimedOut: boolean;
}

/** The first state that applies wins. */
export function peopleTabState({
  hasFriendsDrawer,
  account,
  device,
  loading,
  isListEmpty,
  isListUnavailable,
  hasTimedOut,
}: PeopleTabInput): PeopleTabState {
  const { platform } = device;
  const { isLoggedInWithOrvantaAccount, isSignedInPlatformNetwork, hasPremiumNetworkAccess } = account;
  const isNintendo = isNintendoPlatform(platform);
  const isPlayStation = isPlayStationPlatform(platform);
  const { denyReasons } = account.userPermissions.addFriends;
  // An empty or unavailable list switches the guest states off: a PlayStation guest with a ready
  // but empty list passes them and can end at 'empty-friends-list'.
  const isGuestWithFriends = !isLoggedInWithOrvantaAccount && !isListEmpty && !isListUnavailable;
  const isWithoutPremium = !hasPremiumNetworkAccess && !isListEmpty;

  if (!hasFriendsDrawer) return 'under-construction';
  // Must stand before the online check, because ad-hoc mode also counts on a device that is
  // offline.
  if (device.activeMultiplayerServiceIds.includes(MultiplayerService.AdHoc)) return 'ad-hoc-mode';
  if (!device.isOnline) return 'offline';
  // Guests on a platform with a console network skip this prompt and meet the checks for their
  // console below.
  if (!hasConsoleNetwork(platform) && !isLoggedInWithOrvantaAccount) return 'login-prompt';
  // The console's own network is checked before the Orvanta account, so a player signed in to
  // neither is told of the console first.
  if (isNintendo && !isSignedInPlatformNetwork) return 'platform-guest-nintendo';
  if (isPlayStation && !isSignedInPlatformNetwork) return 'platform-guest-playstation';
  if (isNintendo && isGuestWithFriends) return 'ora-guest-nintendo';
  if (isPlayStation && isGuestWithFriends) return 'ora-guest-playstation';
  if (isNintendo && isWithoutPremium) return 'no-online-subscription-nintendo';
  if (isPlayStation && isWithoutPremium) return 'no-online-subscription-playstation';
  // Unlike the two checks above, this one doesn't look at the list: without premium access an
  // empty list still gives this state.
  if (isZellPlatform(platform) && isLoggedInWithOrvantaAccount && !hasPremiumNetworkAccess)
    return 'no-online-subscription-zell';
  if (account.isBanned) return 'banned';
  // Denied adding matters only when there is nobody to show; with friends in the list the same
  // reason changes nothing. The parental reason comes first and so wins when both are present.
  if (isListEmpty && denyReasons.includes(DenyReason.ZellLive_Parental))
    return 'add-friends-parental-online-safety';
  if (isListEmpty && denyReasons.includes(DenyReason.ZellLive)) return 'add-friends-online-safety';
  if (isListEmpty) return 'empty-friends-list';
  // From here on the list isn't known to be empty. One failed source out of the two is enough for
  // the error, even if the other is ready.
  const hasFailed = [loading.zntLoadingState, loading.platformLoadingState].includes(
    FriendsLoadingState.Error,
  );
  return hasFailed || hasTimedOut ? 'error-on-loading' : 'friends-list';
}
