import {
  FavoriteStatus,
  PermissionLevel,
  PlatformSignInResult,
  ProfileLoadState,
  TaskState,
} from '../../../ui/runtime/catalogue/enums';
import type { FacetValues } from '../../../ui/runtime/catalogue/facetValues';
import {
  AvatarState,
  FriendsLoadingState,
  KickCommandState,
  PermissionsErrorFlag,
  PlayerAbility,
  type PlayerProfile,
  ProfileErrorCode,
  SearchCallResult,
  TitleHistory,
} from '../../../ui/runtime/catalogue/players';
import { everybody, followers, friends, nobody, self, strangers } from './people';
import type { Report } from './services';
import { stateOf } from './stateOf';
import type { World } from './world';

const allowed = () => ({ allowed: true, denyReasons: [] });

function newProfile(zuid: string, platformId: string): PlayerProfile {
  const person = everybody.find((each) => each.zuid === zuid) ?? nobody;
  const isKnown = person !== nobody;
  const loadState = isKnown ? ProfileLoadState.Loaded : ProfileLoadState.Error;
  return {
    state: {
      zntState: loadState,
      platformState: loadState,
      zntError: isKnown ? ProfileErrorCode.None : ProfileErrorCode.UserNotFound,
    },
    data: {
      zuid,
      platformId,
      zntName: person.callsign,
      platformName: '',
      offlineName: '',
      realName: person === self ? 'Robin Moss' : '',
      relation: person.relation,
      presence: person.presence,
      presenceMessage: person.presenceMessage,
      favoriteStatus: person.favoriteStatus,
      isBlocked: person.isBlocked,
      isMuted: person.isMuted,
      zntProfilePic: '',
      platformProfilePic: '',
      avatar: '',
      avatarState: AvatarState.Failure,
      titleName: person.titleName,
      isInSameGame: false,
      url: 'https://example.com/players/me',
      qrCode: '',
    },
  };
}

const errorFlags = {
  [PermissionsErrorFlag.InvalidPlayerId]: 'playerIdInvalidFlag',
  [PermissionsErrorFlag.MissingPlayerPermissions]: 'playerPermissionsMissingFlag',
  [PermissionsErrorFlag.SelectedPlayerLeftWorld]: 'selectedPlayerLeftFlag',
  [PermissionsErrorFlag.SelectedPlayerPermissionsChanged]: 'selectedPlayerPermissionsChangedFlag',
  [PermissionsErrorFlag.OperatorCommandsPermissionRevoked]: 'operatorCommandsRevokedFlag',
} as const;

/** The signed-in player, and what there is to do with others. */
export function players(world: World, report: Report) {
  const account = stateOf(world, 'zodired.userAccount');
  const searching = stateOf(world, 'zodired.callsignSearch');
  const reporting = stateOf(world, 'zodired.playerReport');
  const permissions = stateOf(world, 'zodired.playerPermissions');

  /** Shows a change in a player's profile and among the friends. */
  const mark = (
    zuid: string,
    change: { isBlocked?: boolean; isMuted?: boolean; favoriteStatus?: FavoriteStatus },
  ) => {
    world.change('zodired.playerProfile', ({ playerProfiles }) => {
      for (const { data } of playerProfiles) if (data.zuid === zuid) Object.assign(data, change);
    });
    world.change('zodired.friendsListFacet', ({ zntFriends }) => {
      for (const friend of zntFriends ?? []) if (friend.zuid === zuid) Object.assign(friend, change);
    });
  };

  return {
    'zodired.userAccount': {
      currentZuid: self.zuid,
      currentPlatformId: '',
      isLoggedInWithOrvantaAccount: true,
      isSignInInProgress: false,
      isSignedInPlatformNetwork: true,
      hasPremiumNetworkAccess: true,
      hasValidCrossPlatformSkin: true,
      isBanned: false,
      banReason: '',
      banExpiration: '',
      isTrovecardSubscriptionActive: false,
      isVelkorsPlusSubscriptionActive: false,
      userPermissions: { multiplayer: allowed(), addFriends: allowed(), viewProfiles: allowed() },
      signInPlatformNetworkTaskResult: PlatformSignInResult.Connected,
      signInToPlatformNetwork: () =>
        account.set({
          isSignedInPlatformNetwork: true,
          signInPlatformNetworkTaskResult: PlatformSignInResult.Connected,
        }),
      resetSignInPlatformNetwork: () =>
        account.set({ signInPlatformNetworkTaskResult: PlatformSignInResult.Anonymous }),
      showPremiumNetworkUpsellModal: () => report.did('offers the subscription of the platform'),
      updateMultiplayerPrivilegeUsingSystemModal: () => report.did('asks for the right to play with others'),
      manageOrvantaAccount: () => report.did('opens the account page'),
      signOutOfOrvantaAccount: () => account.set({ isLoggedInWithOrvantaAccount: false }),
      accountUnlinkState: TaskState.IDLE,
      unlinkOrvantaAccount: () => account.run('accountUnlinkState'),
      clearAccountUnlinkState: () => account.clear('accountUnlinkState'),
    },
    'zodired.playerProfile': {
      playerProfiles: [newProfile(self.zuid, '')],
      subscribeToProfile: (zuid, platformId) =>
        world.change('zodired.playerProfile', ({ playerProfiles }) => {
          const isKnown = playerProfiles.some(
            ({ data }) => data.zuid === zuid && data.platformId === platformId,
          );
          if (!isKnown) playerProfiles.push(newProfile(zuid, platformId));
        }),
      refetchProfile() {},
    },
    'zodired.playerPrivacy': { loaded: true, data: { viewTargetProfile: true }, load() {} },
    'zodired.playerFollowingList': { isLoading: false, playerList: friends, load() {} },
    'zodired.followersList': { isLoading: false, playerList: followers },
    'zodired.recommendedFriendsList': { isLoading: false, playerList: strangers },
    'zodired.recentlyPlayedWithList': {
      isLoading: false,
      playerList: strangers,
      recentlyPlayedWith: strangers,
    },
    'zodired.friendsListFacet': {
      zntFriends: friends.map((friend) => ({ ...friend, titleHistory: TitleHistory.HasPlayed })),
      platformFriends: [],
      zntLoadingState: FriendsLoadingState.Ready,
      platformLoadingState: FriendsLoadingState.Ready,
      userControlledUpdateGameList() {},
    },
    'zodired.friendsManagerFacet': { acceptRequest() {}, rejectRequest() {} },
    'zodired.playerSocialManager': {
      addFriend: () => report.did('sends a friend request'),
      removeFriend: (zuid) =>
        world.change('zodired.friendsListFacet', (list) => {
          list.zntFriends = list.zntFriends?.filter((friend) => friend.zuid !== zuid) ?? [];
        }),
      favorite: (zuid) => mark(zuid, { favoriteStatus: FavoriteStatus.FAVORITE }),
      unfavorite: (zuid) => mark(zuid, { favoriteStatus: FavoriteStatus.NOT_FAVORITE }),
      block: (zuid) => mark(zuid, { isBlocked: true }),
      unblock: (zuid) => mark(zuid, { isBlocked: false }),
      mute: (zuid) => mark(zuid, { isMuted: true }),
      unmute: (zuid) => mark(zuid, { isMuted: false }),
      showZellProfileCard: () => report.did('opens the profile card of a player'),
    },
    'zodired.callsignSearch': {
      isLoading: false,
      searchResults: [],
      searchResultsOverride: false,
      zellAPICallResult: SearchCallResult.Success,
      search: (text) =>
        searching.work({ isLoading: true }, () => ({
          isLoading: false,
          searchResults: everybody.filter(({ callsign }) =>
            callsign.toLowerCase().includes(text.toLowerCase()),
          ),
        })),
    },
    'zodired.playerReport': {
      reportAreaOptions: [
        { label: 'chat', value: 0 },
        { label: 'name', value: 1 },
        { label: 'screenshot', value: 6 },
      ],
      reportReasonOptions: [],
      reportableChatMessages: [],
      hasReachedReportLimit: false,
      screenshot: '',
      reportArea: 0,
      reportReason: -1,
      reportMessage: '',
      selectedChatMessages: [],
      zuid: '',
      platformId: '',
      startReport: (zuid, platformId) => reporting.set({ zuid, platformId, reportReason: -1 }),
      decideReportReasonOptions: () =>
        reporting.set({
          reportReasonOptions: [
            { label: 'bullying', value: 0 },
            { label: 'spam', value: 1 },
          ],
        }),
      isChatAvailable: () => false,
      finishReport: () => report.did('sends the report of a player'),
    },
    'zodired.playerBanned': {
      openBannedInfoPage: () => report.did('opens the page about bans'),
      openZellLiveBannedInfoPage: () => report.did('opens the page about bans'),
    },
    'zodired.privacyAndOnlineSafetyFacet': {
      getClubCheckResult: true,
      getAllowCapturesResult: true,
      checkClubAndMultiplayerPermissions() {},
    },
    'zodired.profanityFilter': { isProfanityInString: (text) => /\bdarn\b/i.test(text) },
    'zodired.worldPlayersList': {
      players: [],
      playersInMyWorld: [],
      isLocalPlayerHosting: true,
      localPlayerID: self.zuid,
    },
    'zodired.playerPermissions': {
      playerPermissionLevel: PermissionLevel.Member,
      playerPermissionList: Object.values(PlayerAbility)
        .filter((ability) => typeof ability === 'number')
        .map((ability) => ({ ability, isEnabled: ability < PlayerAbility.OperatorCommands })),
      canEditPermissions: true,
      canKickPlayer: true,
      areCheatsEnabled: false,
      isWorldTemplateOptionsLocked: false,
      kickCommandState: KickCommandState.Idle,
      playerIdInvalidFlag: false,
      playerPermissionsMissingFlag: false,
      selectedPlayerLeftFlag: false,
      selectedPlayerPermissionsChangedFlag: false,
      operatorCommandsRevokedFlag: false,
      loadPlayerPermissions() {},
      setPlayerPermissionLevel: (_id, playerPermissionLevel) => permissions.set({ playerPermissionLevel }),
      setPlayerPermission: (_id, ability, isEnabled) =>
        world.change('zodired.playerPermissions', ({ playerPermissionList }) => {
          for (const entry of playerPermissionList)
            if (entry.ability === ability) Object.assign(entry, { isEnabled });
        }),
      requestSavePermissions() {},
      enableCheats: () => permissions.set({ areCheatsEnabled: true }),
      kickPlayer: () => permissions.set({ kickCommandState: KickCommandState.Success }),
      clearErrorFlag: (flag) =>
        permissions.set(
          flag in errorFlags
            ? { [errorFlags[flag as keyof typeof errorFlags]]: false }
            : { kickCommandState: KickCommandState.Idle },
        ),
    },
  } satisfies Partial<FacetValues>;
}
