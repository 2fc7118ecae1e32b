/*
 * Checks the order of the rules in peopleTabState. Each row of the table names the expected state
 * and only what differs from a player whom nothing blocks; stateOf fills in the rest and builds
 * the complete input. Several rows set two obstacles at once, so they prove which one wins and not
 * just that each is recognised.
 */
import { expect, test } from 'vitest';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { DenyReason } from '#runtime/catalogue/enums';
import { FriendsLoadingState } from '#runtime/catalogue/players';
import { MultiplayerService } from '#runtime/catalogue/runtimeServices';
import { type PeopleTabState, peopleTabState } from './peopleTabState';

/**
 * Shared by the permissions that no test varies. For addFriends it is spread into a new object, so
 * that other deny reasons don't change the shared one.
 */
const allowed = { allowed: true, denyReasons: [] };
const { DOV32, ZELL, NX_TV, PS5 } = Platform;

/**
 * The guest flags are the reverse of the account's fields: isGuest: true becomes
 * isLoggedInWithOrvantaAccount: false, and isPlatformGuest does the same to
 * isSignedInPlatformNetwork.
 */
interface Player {
  platform?: Platform;
  isGuest?: boolean;
  isPlatformGuest?: boolean;
  hasPremium?: boolean;
  isBanned?: boolean;
  denyReasons?: DenyReason[];
  isOnline?: boolean;
  service?: MultiplayerService;
  hasFriendsDrawer?: boolean;
  isListEmpty?: boolean;
  isListUnavailable?: boolean;
  hasTimedOut?: boolean;
  /**
   * Goes to platformLoadingState alone while the other loading state stays Ready, so the error row
   * proves that one failure is enough.
   */
  loadingState?: FriendsLoadingState;
}

/** By default a player whom nothing keeps from their friends. */
const stateOf = ({
  platform = DOV32,
  isGuest = false,
  isPlatformGuest = false,
  hasPremium = true,
  isBanned = false,
  denyReasons = [],
  isOnline = true,
  service = MultiplayerService.ZellLive,
  hasFriendsDrawer = true,
  isListEmpty = false,
  isListUnavailable = false,
  hasTimedOut = false,
  loadingState = FriendsLoadingState.Ready,
}: Player) =>
  peopleTabState({
    hasFriendsDrawer,
    account: {
      isLoggedInWithOrvantaAccount: !isGuest,
      isSignedInPlatformNetwork: !isPlatformGuest,
      hasPremiumNetworkAccess: hasPremium,
      isBanned,
      userPermissions: {
        multiplayer: allowed,
        viewProfiles: allowed,
        addFriends: { ...allowed, denyReasons },
      },
    },
    device: { platform, isOnline, activeMultiplayerServiceIds: [service] },
    loading: { zntLoadingState: FriendsLoadingState.Ready, platformLoadingState: loadingState },
    isListEmpty,
    isListUnavailable,
    hasTimedOut,
  });

// The doubled obstacles fix the priorities: a missing drawer beats being offline, ad-hoc mode
// beats being offline, being offline beats being a guest, and the login prompt beats a ban. The
// PlayStation guest with an unavailable list ends at 'friends-list', because the guest states need
// a list that is available and not empty.
test.each<[PeopleTabState, Player]>([
  ['friends-list', {}],
  ['under-construction', { hasFriendsDrawer: false, isOnline: false }],
  ['ad-hoc-mode', { service: MultiplayerService.AdHoc, isOnline: false }],
  ['offline', { isOnline: false, isGuest: true }],
  ['login-prompt', { isGuest: true, isBanned: true }],
  ['platform-guest-nintendo', { platform: NX_TV, isPlatformGuest: true, isGuest: true }],
  ['platform-guest-playstation', { platform: PS5, isPlatformGuest: true, isGuest: true }],
  ['ora-guest-nintendo', { platform: NX_TV, isGuest: true, hasPremium: false }],
  ['ora-guest-playstation', { platform: PS5, isGuest: true }],
  ['empty-friends-list', { platform: NX_TV, isGuest: true, hasPremium: false, isListEmpty: true }],
  ['friends-list', { platform: PS5, isGuest: true, isListUnavailable: true }],
  ['no-online-subscription-nintendo', { platform: NX_TV, hasPremium: false }],
  ['no-online-subscription-playstation', { platform: PS5, hasPremium: false }],
  ['no-online-subscription-zell', { platform: ZELL, hasPremium: false, isBanned: true }],
  ['banned', { isBanned: true, isListEmpty: true }],
  ['add-friends-parental-online-safety', { isListEmpty: true, denyReasons: [DenyReason.ZellLive_Parental] }],
  ['add-friends-online-safety', { isListEmpty: true, denyReasons: [DenyReason.ZellLive] }],
  ['friends-list', { denyReasons: [DenyReason.ZellLive] }],
  ['error-on-loading', { loadingState: FriendsLoadingState.Error }],
  ['error-on-loading', { hasTimedOut: true }],
])('%s: %o', (state, player) => {
  expect(stateOf(player)).toBe(state);
});
