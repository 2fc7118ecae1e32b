import { sharedFacet } from '../facets/sharedFacets';
import type {
  DenyReason,
  FavoriteStatus,
  PermissionLevel,
  PlatformSignInResult,
  PlayerRelation,
  Presence,
  ProfileLoadState,
  TaskState,
} from './enums';

// A player is known by a zuid (id of the online service), a platform id (id of the console platform), or
// both; an id that is missing is the empty text.

export interface UserPermission {
  readonly allowed: boolean;
  readonly denyReasons: readonly DenyReason[];
}

export interface UserAccountData {
  readonly currentZuid: string;
  readonly currentPlatformId: string;
  readonly isLoggedInWithOrvantaAccount: boolean;
  readonly isSignInInProgress: boolean;
  /** Signed in to the network of the console platform. */
  readonly isSignedInPlatformNetwork: boolean;
  /** Has the subscription that the console platform asks for in multiplayer. */
  readonly hasPremiumNetworkAccess: boolean;
  readonly hasValidCrossPlatformSkin: boolean;
  readonly isBanned: boolean;
  /** Last part of the translation key. */
  readonly banReason: string;
  /** A date text; empty or "Indefinite" for ever. */
  readonly banExpiration: string;
  readonly isTrovecardSubscriptionActive: boolean;
  readonly isVelkorsPlusSubscriptionActive: boolean;
  readonly userPermissions: {
    readonly multiplayer: UserPermission;
    readonly addFriends: UserPermission;
    readonly viewProfiles: UserPermission;
  };
  readonly signInPlatformNetworkTaskResult: PlatformSignInResult;
  signInToPlatformNetwork(withPlatformInterface: true): void;
  resetSignInPlatformNetwork(): void;
  showPremiumNetworkUpsellModal(): void;
  updateMultiplayerPrivilegeUsingSystemModal(): void;
  manageOrvantaAccount(): void;
  signOutOfOrvantaAccount(): void;
  readonly accountUnlinkState: TaskState;
  unlinkOrvantaAccount(): void;
  clearAccountUnlinkState(): void;
}
export const userAccountFacet = sharedFacet<UserAccountData>('zodired.userAccount');

export enum ProfileErrorCode {
  None = 0,
  UserNotFound = 1,
  NoInternet = 2,
  NotAllowedToViewProfilesAdult = 3,
  NotAllowedToViewProfilesChild = 4,
  NotLoggedInWithORA = 5,
  LoggedInWithORAButPlatformProfile = 6,
}

export enum AvatarState {
  Undefined = 0,
  Requested = 1,
  Success = 2,
  Failure = 3,
}

/** The parts named after the online service and after the platform load on their own. */
export interface PlayerProfile {
  readonly state: {
    readonly zntState: ProfileLoadState;
    readonly platformState: ProfileLoadState;
    readonly zntError: ProfileErrorCode;
  };
  readonly data: {
    readonly zuid: string;
    readonly platformId: string;
    /** The callsign; empty when the player has none. */
    readonly zntName: string;
    readonly platformName: string;
    readonly offlineName: string;
    readonly realName: string;
    readonly relation: PlayerRelation;
    readonly presence: Presence;
    readonly presenceMessage: string;
    readonly favoriteStatus: FavoriteStatus;
    readonly isBlocked: boolean;
    readonly isMuted: boolean;
    readonly zntProfilePic: string;
    readonly platformProfilePic: string;
    /** Picture of the player's character. */
    readonly avatar: string;
    readonly avatarState: AvatarState;
    /** What the player is playing. */
    readonly titleName: string;
    readonly playingOnServerId?: string | null;
    readonly isInSameGame: boolean;
    /** Link to the profile, and a picture of it to scan. */
    readonly url: string;
    readonly qrCode: string;
  };
}

export interface PlayerProfileData {
  readonly playerProfiles: readonly PlayerProfile[];
  subscribeToProfile(zuid: string, platformId: string): void;
  refetchProfile(zuid: string, platformId: string): void;
}
export const playerProfileFacet = sharedFacet<PlayerProfileData>('zodired.playerProfile');

export interface PlayerPrivacyData {
  readonly loaded: boolean;
  /** Whether the user may see the profile of the loaded player. */
  readonly data: { readonly viewTargetProfile: boolean };
  load(zuid: string): void;
}
export const playerPrivacyFacet = sharedFacet<PlayerPrivacyData>('zodired.playerPrivacy');

/** One player of a list. */
export interface PlayerRow {
  readonly zuid: string;
  readonly platformId: string;
  readonly callsign: string;
  readonly gamerIcon: string;
  readonly relation: PlayerRelation;
  readonly presence: Presence;
  readonly presenceMessage?: string | null;
  readonly favoriteStatus?: FavoriteStatus | null;
  readonly titleName?: string | null;
  readonly isOnline?: boolean | null;
  readonly isBlocked: boolean;
  readonly isMuted: boolean;
  readonly isFollowedByMe: boolean;
  readonly isFollowingMe: boolean;
  readonly playingOnServerId?: string | null;
  readonly isInSameGame?: boolean | null;
}

interface PlayerListData {
  readonly isLoading: boolean;
  readonly playerList: readonly PlayerRow[];
}

export interface PlayerFollowingListData extends PlayerListData {
  load(zuid: string): void;
}
export const playerFollowingListFacet = sharedFacet<PlayerFollowingListData>('zodired.playerFollowingList');

export interface FollowersListData extends PlayerListData {}
export const followersListFacet = sharedFacet<FollowersListData>('zodired.followersList');

export interface RecommendedFriendsListData extends PlayerListData {}
export const recommendedFriendsListFacet = sharedFacet<RecommendedFriendsListData>(
  'zodired.recommendedFriendsList',
);

export interface RecentlyPlayedWithListData extends PlayerListData {
  /** The players offered for a party. */
  readonly recentlyPlayedWith: readonly PlayerRow[];
}
export const recentlyPlayedWithListFacet = sharedFacet<RecentlyPlayedWithListData>(
  'zodired.recentlyPlayedWithList',
);

export enum FriendsLoadingState {
  Unavailable = 0,
  Loading = 1,
  Ready = 2,
  Error = 3,
}

/** Whether a friend has ever played this game. */
export enum TitleHistory {
  Unknown = 0,
  NotPlayed = 1,
  HasPlayed = 2,
}

export interface Friend {
  readonly zuid: string;
  readonly platformId: string;
  readonly callsign: string;
  readonly gamerIcon: string;
  readonly presence: Presence;
  readonly presenceMessage: string;
  readonly favoriteStatus: FavoriteStatus;
  readonly titleHistory: TitleHistory;
  readonly titleName: string;
  readonly playingOnServerId?: string | null;
  readonly isInSameGame: boolean;
}

export interface FriendsListData {
  readonly zntFriends?: readonly Friend[] | null;
  readonly platformFriends?: readonly Friend[] | null;
  readonly zntLoadingState: FriendsLoadingState;
  readonly platformLoadingState: FriendsLoadingState;
  userControlledUpdateGameList(): void;
}
export const friendsListFacet = sharedFacet<FriendsListData>('zodired.friendsListFacet');

/** Answers to friend requests. */
export interface FriendsManagerData {
  acceptRequest(zuid: string): void;
  rejectRequest(zuid: string): void;
}
export const friendsManagerFacet = sharedFacet<FriendsManagerData>('zodired.friendsManagerFacet');

export enum AddFriendSource {
  ADDFRIENDS_RECOMMENDEDFRIENDS = 0,
  ADDFRIENDS_RECENTLYPLAYEDWITH = 1,
  ADDFRIENDS_FOLLOWERS = 2,
  ADDFRIENDS_SEARCH = 3,
  PROFILE_MAIN = 4,
  DADUZA = 5,
  PROFILE_FRIENDSLIST = 6,
  PROFILE_FOLLOWERSLIST = 7,
  SOCIALDRAWER_OPENPARTY = 8,
}

/** Where a profile was opened from, for telemetry. */
export enum ProfileEntryPoint {
  FriendsDrawer = 'FriendsDrawer',
  SocialDrawer_PartyTab = 'SocialDrawer_PartyTab',
  SocialDrawer_PeopleTab = 'SocialDrawer_PeopleTab',
  SocialDrawer_WorldTab = 'SocialDrawer_WorldTab',
  Profile_FriendsList = 'Profile_FriendsList',
  Profile_FollowersList = 'Profile_FollowersList',
  Profile_CompareStatsCurrent = 'Profile_CompareStatsCurrent',
  Profile_CompareStatsLoaded = 'Profile_CompareStatsLoaded',
  AddFriends_Search = 'AddFriends_Search',
  AddFriends_RecommendedFriends = 'AddFriends_RecommendedFriends',
  AddFriends_RecentlyPlayedWith = 'AddFriends_RecentlyPlayedWith',
  AddFriends_Followers = 'AddFriends_Followers',
  CreateParty_Friends = 'CreateParty_Friends',
  CreateParty_RecentlyPlayedWith = 'CreateParty_RecentlyPlayedWith',
  InviteToParty_Friends = 'InviteToParty_Friends',
  InviteToParty_RecentlyPlayedWith = 'InviteToParty_RecentlyPlayedWith',
}

export interface PlayerSocialManagerData {
  /** Sends a friend request. */
  addFriend(zuid: string, source: AddFriendSource): void;
  removeFriend(zuid: string): void;
  favorite(zuid: string): void;
  unfavorite(zuid: string): void;
  block(zuid: string): void;
  unblock(zuid: string): void;
  mute(zuid: string): void;
  unmute(zuid: string): void;
  showZellProfileCard(zuid: string): void;
}
export const playerSocialManagerFacet = sharedFacet<PlayerSocialManagerData>('zodired.playerSocialManager');

export enum SearchCallResult {
  Success = 0,
  ZellAPIError = 1,
}

export interface CallsignSearchData {
  readonly isLoading: boolean;
  readonly searchResults: readonly PlayerRow[];
  /** Results are shown however short the text is. */
  readonly searchResultsOverride: boolean;
  readonly zellAPICallResult: SearchCallResult;
  search(text: string): void;
}
export const callsignSearchFacet = sharedFacet<CallsignSearchData>('zodired.callsignSearch');

/** The label is the last part of a translation key. */
export interface ReportOption {
  readonly label: string;
  readonly value: number;
}

/** The report that is being written; `finishReport` sends what the writable fields hold. */
export interface PlayerReportData {
  readonly reportAreaOptions: readonly ReportOption[];
  readonly reportReasonOptions: readonly ReportOption[];
  readonly reportableChatMessages: readonly {
    readonly message: string;
    readonly author: string;
    readonly isAuthorBeingReported: boolean;
  }[];
  readonly hasReachedReportLimit: boolean;
  /** Picture of what is reported. */
  readonly screenshot: string;
  reportArea: number;
  /** -1 for no reason. */
  reportReason: number;
  reportMessage: string;
  /** Indices into `reportableChatMessages`. */
  selectedChatMessages: readonly number[];
  zuid: string;
  platformId: string;
  startReport(zuid: string, platformId: string, screenshotId: string): void;
  /** Finds the reasons that fit `reportArea`. */
  decideReportReasonOptions(): void;
  isChatAvailable(): boolean;
  finishReport(): void;
}
export const playerReportFacet = sharedFacet<PlayerReportData>('zodired.playerReport');

export interface PlayerBannedData {
  openBannedInfoPage(): void;
  openZellLiveBannedInfoPage(): void;
}
export const playerBannedFacet = sharedFacet<PlayerBannedData>('zodired.playerBanned');

export interface PrivacyAndOnlineSafetyData {
  /** Whether the user may use the stories of Velkors. */
  readonly getClubCheckResult: boolean;
  /** Whether the user may share captures. */
  readonly getAllowCapturesResult: boolean;
  /** Starts the check that fills the two results. */
  checkClubAndMultiplayerPermissions(): void;
}
export const privacyAndOnlineSafetyFacet = sharedFacet<PrivacyAndOnlineSafetyData>(
  'zodired.privacyAndOnlineSafetyFacet',
);

export interface ProfanityFilterData {
  isProfanityInString(text: string): boolean;
}
export const profanityFilterFacet = sharedFacet<ProfanityFilterData>('zodired.profanityFilter');

export enum ConnectionType {
  LAN = 0,
  PLATFORM = 1,
  ZELL_LIVE = 2,
}

/** The platform that a player's game was built for. */
export enum BuildPlatform {
  UNKNOWN = -1,
  GOOGLE = 1,
  IOS = 2,
  OSX = 3,
  AMAZON = 4,
  GEARVR_DEPRECATED = 5,
  DXA = 7,
  DOV32 = 8,
  DEDICATED = 9,
  TVOS_DEPRECATED = 10,
  SONY = 11,
  NX = 12,
  ZELL = 13,
  DOVRAPHONE_DEPRECATED = 14,
  LINUX = 15,
}

export interface WorldPlayer {
  /** The zuid. */
  readonly id: string;
  readonly name: string;
  readonly permissionLevel?: PermissionLevel | null;
  readonly platform: BuildPlatform;
  readonly profileImage: string;
  readonly isHosting: boolean;
  readonly connectionType: ConnectionType;
}

export interface WorldPlayersListData {
  readonly players: readonly WorldPlayer[];
  /** The same players, the user first. */
  readonly playersInMyWorld: readonly PlayerRow[];
  readonly isLocalPlayerHosting: boolean;
  readonly localPlayerID: string;
}
export const worldPlayersListFacet = sharedFacet<WorldPlayersListData>('zodired.worldPlayersList');

export enum PlayerAbility {
  Build = 0,
  Mine = 1,
  DoorsAndSwitches = 2,
  OpenContainers = 3,
  AttackPlayers = 4,
  AttackMobs = 5,
  OperatorCommands = 6,
  Teleport = 7,
}

/** Names the error state that `clearErrorFlag` ends. */
export enum PermissionsErrorFlag {
  InvalidPlayerId = 0,
  MissingPlayerPermissions = 1,
  SelectedPlayerLeftWorld = 2,
  SelectedPlayerPermissionsChanged = 3,
  OperatorCommandsPermissionRevoked = 4,
  KickCommandFailed = 5,
  OK = 6,
}

export enum KickCommandState {
  Success = 0,
  Error = 1,
  Idle = 2,
}

/** The ability stands under one of the two names. */
export interface PlayerAbilityEntry {
  readonly ability?: PlayerAbility;
  readonly abilityIndex?: PlayerAbility;
  readonly isEnabled: boolean;
}

/** The permissions of the player that was loaded last. */
export interface PlayerPermissionsData {
  readonly playerPermissionLevel?: PermissionLevel | null;
  readonly playerPermissionList: readonly PlayerAbilityEntry[];
  readonly canEditPermissions: boolean;
  readonly canKickPlayer: boolean;
  readonly areCheatsEnabled: boolean;
  readonly isWorldTemplateOptionsLocked: boolean;
  readonly kickCommandState: KickCommandState;
  readonly playerIdInvalidFlag: boolean;
  readonly playerPermissionsMissingFlag: boolean;
  readonly selectedPlayerLeftFlag: boolean;
  readonly selectedPlayerPermissionsChangedFlag: boolean;
  readonly operatorCommandsRevokedFlag: boolean;
  loadPlayerPermissions(playerId: string): void;
  setPlayerPermissionLevel(playerId: string, level: PermissionLevel): void;
  setPlayerPermission(playerId: string, ability: PlayerAbility, isEnabled: boolean): void;
  requestSavePermissions(): void;
  enableCheats(): void;
  kickPlayer(playerId: string): void;
  clearErrorFlag(flag: PermissionsErrorFlag): void;
}
export const playerPermissionsFacet = sharedFacet<PlayerPermissionsData>('zodired.playerPermissions');

export enum PartyPrivacy {
  Open = 0,
  InviteOnly = 1,
}

export interface CurrentPartyData {
  readonly isInParty: boolean;
  readonly partyId: string;
  readonly leaderZuid: string;
  /** The user among them. */
  readonly members: readonly PlayerRow[];
  readonly pendingInvitees: readonly PlayerRow[];
  readonly privacy: PartyPrivacy;
  /** One picture for each member, in the same order. */
  readonly currentPartyMembersImageUrls: readonly string[];
}
export const currentPartyFacet = sharedFacet<CurrentPartyData>('zodired.currentParty');

export interface PartyCommandsData {
  readonly createPartyState: {
    readonly loading: boolean;
    readonly hasError: boolean;
    clearError(): void;
  };
  createParty(): void;
  sendInvite(zuid: string): void;
  cancelInvite(zuid: string): void;
  acceptInvite(partyId: string): void;
  ignoreInvite(partyId: string, inviterZuid: string): void;
  joinParty(partyId: string): void;
  leaveParty(): void;
  setLeader(zuid: string): void;
  /** The flag is the check box of the question before the removal. */
  removeMember(zuid: string, flag: boolean): void;
  setPrivacy(privacy: PartyPrivacy): void;
}
export const partyCommandsFacet = sharedFacet<PartyCommandsData>('zodired.partyCommands');

export interface PartyReceivedInviteListData {
  readonly invites: readonly { readonly partyId: string; readonly inviter: PlayerRow }[];
}
export const partyReceivedInviteListFacet = sharedFacet<PartyReceivedInviteListData>(
  'zodired.partyReceivedInviteList',
);

/** Asked for so that the game keeps the parties up to date; no member is read. */
export type JoinablePartyListData = object;
export const joinablePartyListFacet = sharedFacet<JoinablePartyListData>('zodired.joinablePartyList');
