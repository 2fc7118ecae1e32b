/*
 * Checks which state an online tab takes for a given account, device and server list, and for
 * which kinds of content a player has to sign in. The cases start from one account that may do
 * everything and change a few fields, so each row shows what tips the outcome.
 */
import { expect, test } from 'vitest';
import { isSignInRequired, OnlineContentKind } from '#menus/shared/online/signInRequired';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { DenyReason, TaskState } from '#runtime/catalogue/enums';
import type { ThirdPartyWorldListData } from '#runtime/catalogue/networkWorlds';
import { ThirdPartyServersStatus } from '#runtime/catalogue/networkWorlds';
import type { UserAccountData } from '#runtime/catalogue/players';
import type { DeviceInformationData } from '#runtime/catalogue/runtimeServices';
import { findOnlineTabState } from './onlineTabState';

const { SERVERS, VELKORS, FRIENDS, TEMPLATES } = OnlineContentKind;
const { DOV32, PS5, NX_TV, ZELL } = Platform;

/**
 * With no deny reasons this account gets 'content', as the first row of the first table shows.
 */
const player = {
  isLoggedInWithOrvantaAccount: true,
  isSignedInPlatformNetwork: true,
  hasPremiumNetworkAccess: true,
  isBanned: false,
};
/**
 * Spread over player, this lacks both sign-ins, whereas consoleOnly keeps the platform sign-in
 * from player and lacks just the other one.
 */
const nobody = { isLoggedInWithOrvantaAccount: false, isSignedInPlatformNetwork: false };
const consoleOnly = { isLoggedInWithOrvantaAccount: false };
const { ZellLive, ZellLive_Parental, Platform_PlayStation } = DenyReason;

// Rows that differ little show which condition wins. Parental limits come before a ban, since that
// row has both. ZellLive alone means 'banned' or 'multiplayer-disabled' depending on isBanned.
// Platform_PlayStation on PS5 points to the subscription without premium access, and to the
// platform's own setting with it.
test.each([
  ['content', DOV32, {}, []],
  ['platform-guest-playstation', PS5, nobody, []],
  ['platform-guest-nintendo', NX_TV, nobody, []],
  ['ora-guest-playstation', PS5, consoleOnly, []],
  ['not-signed-in', ZELL, consoleOnly, []],
  ['parental-online-safety', DOV32, { isBanned: true }, [ZellLive, ZellLive_Parental]],
  ['banned', DOV32, { isBanned: true }, [ZellLive]],
  ['multiplayer-disabled', PS5, { hasPremiumNetworkAccess: false }, [ZellLive]],
  ['no-online-subscription-playstation', PS5, { hasPremiumNetworkAccess: false }, [Platform_PlayStation]],
  ['content', ZELL, { hasPremiumNetworkAccess: false }, []],
  ['platform-multiplayer-disabled', PS5, {}, [Platform_PlayStation]],
])('%s: on platform %i, with %o, denied for %o', (state, platform, changes, denyReasons) => {
  // The changes are spread after player, so their fields win.
  const account = { ...player, ...changes, userPermissions: { multiplayer: { denyReasons } } };
  const situation = {
    kind: VELKORS,
    account: account as unknown as UserAccountData,
    servers: {} as ThirdPartyWorldListData,
  };
  const device = { platform, isOnline: true } as DeviceInformationData;
  expect(findOnlineTabState({ ...situation, device })).toBe(state);
  // Being offline outranks the state of every row, so each case is run a second time without a
  // connection.
  expect(findOnlineTabState({ ...situation, device: { ...device, isOnline: false } })).toBe('offline');
});

// The first row is the one combination that gives 'no-content'. Each later row changes a single
// value of it, the task state, the status or the kind, and gets 'content' again.
test.each([
  ['no-content', SERVERS, TaskState.DONE, ThirdPartyServersStatus.ServersSupported],
  ['content', SERVERS, TaskState.RUNNING, ThirdPartyServersStatus.ServersSupported],
  ['content', SERVERS, TaskState.DONE, ThirdPartyServersStatus.Dov32DevBuildWarning],
  ['content', VELKORS, TaskState.DONE, ThirdPartyServersStatus.ServersSupported],
])('%s for %s without featured servers', (state, kind, fetchThirdPartyWorldsTaskState, status) => {
  const servers = { fetchThirdPartyWorldsTaskState, thirdPartyServersStatus: status };
  const account = { ...player, userPermissions: { multiplayer: { denyReasons: [] } } };
  const device = { platform: DOV32, isOnline: true } as DeviceInformationData;
  expect(findOnlineTabState({ kind, account: account as unknown as UserAccountData, device, servers })).toBe(
    state,
  );
});

// The kinds are compared in order, so they must be listed as Object.values returns them. The same
// missing account asks for a sign-in for FRIENDS on DOV32 but not on PS5, while a missing platform
// sign-in matters on PS5 for VELKORS and on DOV32 for nothing.
test.each([
  [PS5, consoleOnly, [SERVERS, VELKORS, TEMPLATES]],
  [PS5, { isSignedInPlatformNetwork: false }, [VELKORS]],
  [DOV32, { isSignedInPlatformNetwork: false }, []],
  [DOV32, consoleOnly, [SERVERS, VELKORS, FRIENDS, TEMPLATES]],
])('on platform %i, %o has to sign in for %o', (platform, changes, kinds) => {
  const isRequired = (kind: OnlineContentKind) => isSignInRequired(kind, { ...player, ...changes }, platform);
  expect(Object.values(OnlineContentKind).filter(isRequired)).toEqual(kinds);
});
