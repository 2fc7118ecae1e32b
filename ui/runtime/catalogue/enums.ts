// The game sends and expects exactly these values, and newer versions of it may send others: treat an
// unlisted value like the catch-all member (`Unknown`, `UNKNOWN`) where there is one.

/** How far a long operation of the game has come. */
export enum TaskState {
  IDLE = 0,
  RUNNING = 1,
  DONE = 2,
  /** Neither a success nor a failure: stopped by the player or the game. */
  CANCELLED = 3,
  FAILED = 4,
}

/** The `state` of a run-and-clear record. */
export enum OperationState {
  Idle = 0,
  InProgress = 1,
  Completed = 2,
}

/** Why a permission of the signed-in user is refused; single bits, sent as a list. */
export enum DenyReason {
  None = 0,
  Brickmoor_Ban = 1,
  /** Refused by the online-safety settings of the account; shown as multiplayer being disabled. */
  ZellLive = 2,
  ZellLive_Parental = 4,
  ZellLive_Ban = 8,
  ZellLive_RequiresSignIn = 16,
  Platform_PlayStation = 32,
  Platform_NintendoSwitch = 64,
  GameVersion = 128,
  Unknown = 256,
}

/** Outcome of signing in to the network of the console platform. */
export enum PlatformSignInResult {
  Anonymous = 0,
  NotConnected = 1,
  Connected = 2,
  ConnectionFailed = 3,
  OfflineOnly = 4,
  UserBanned = 5,
}

/** Help and feedback pages that the game opens in the browser of the platform. */
export enum HelpLink {
  NewWorldCreationFeedbackPage = 0,
  PlayScreenFeedbackPage = 1,
  EditWorldScreenFeedbackPage = 2,
  DeathScreenFeedbackPage = 3,
  VelkorsSafetyPage = 4,
  ParentPermissionHelpPage = 5,
  BannedHelpPage = 6,
  NintendoSwitchTechnicalSupportPage = 7,
  ZellPrivacyAndOnlineSafety = 9,
  ZellAccountProfile = 10,
  JoinVelkorHelpPage = 11,
  FriendsDrawerFeedbackPage = 12,
  ServersTabFeedbackPage = 13,
  PlayerFeedbackMain = 14,
  PlayerFeedbackIdeas = 15,
  ProfileFeedbackMain = 16,
  StartFromTemplateFeedbackPage = 17,
  VelkorsTabFeedbackPage = 18,
  TermsAndServicePage = 19,
  PrivacyPolicyPage = 20,
  PreproductionVelkorsGuide = 21,
  TroubleshootingMultiplayerDisabled = 22,
  YksAboutAddOns = 23,
  YksAboutBehaviorPacks = 24,
  YksAboutResourcePacks = 25,
  YksAboutCloud = 26,
  FlatWorldFeedbackPage = 27,
  SignInCapeTerms = 28,
  ContactSupport = 29,
  VelkorsCommitWikiLink = 30,
}

export enum GameMode {
  UNKNOWN = -1,
  SURVIVAL = 0,
  CREATIVE = 1,
  ADVENTURE = 2,
  DEFAULT = 5,
  SPECTATOR = 6,
}

/** State of a fetch from the Velkor stories service. */
export enum FetchStatus {
  Idle = 0,
  InProgress = 1,
  Success = 2,
  InternalError = 3,
  FetchFailed = 4,
  RateLimit = 5,
}

/** State of a write to the Velkor stories service. */
export enum PostStatus {
  Idle = 0,
  InProgress = 1,
  Success = 2,
  InternalError = 3,
  InputInvalid = 4,
  Uploading = 5,
  UploadFailed = 6,
  PostingFailed = 7,
  RateLimit = 8,
}

export enum Presence {
  Unknown = 0,
  Online = 1,
  Away = 2,
  Offline = 3,
  Party = 4,
}

export enum FavoriteStatus {
  UNKNOWN = 0,
  FAVORITE = 1,
  NOT_FAVORITE = 2,
}

/** What another player is to the signed-in user. */
export enum PlayerRelation {
  Self = 0,
  TwoWayFriend = 1,
  /** The user follows the player. */
  Following = 2,
  /** The player follows the user. */
  Follower = 3,
  Stranger = 4,
  Unknown = 5,
}

export enum ProfileLoadState {
  Loading = 0,
  Loaded = 1,
  Error = 2,
  Undefined = 3,
}

/** What a player may do in the open world. */
export enum PermissionLevel {
  Visitor = 0,
  Member = 1,
  Operator = 2,
  Custom = 3,
}

/** Where a join of a Velkor world started. */
export enum JoinVelkorSource {
  PlayScreen = 0,
  SettingsScreen = 1,
  InviteLink = 2,
  AllowList = 3,
  Marketplace = 4,
  CreateScreen = 5,
  SlotsScreen = 6,
  ConnectToVelkorLink = 7,
  EditWorld = 8,
  TimelineRequiredScreen = 9,
}

export enum VelkorsListState {
  Unknown = 0,
  Loading = 1,
  /** The list has loaded. */
  Idle = 2,
  Error = 3,
}

/** The interface technology that shows a screen. */
export enum TechStack {
  /** The older screen, drawn by the game itself. */
  DaduZA = 0,
  /** The screen of these pages. */
  ZirvoUI = 1,
}

/** The screens that exist in both technologies. */
export enum TechStackScreen {
  PlayScreen = '/play',
  EditWorldScreen = '/edit-world',
  EditVelkorWorldScreen = '/edit-velkor-world',
}

/** What a button of an announcement or inbox message does. */
export enum MessageButtonAction {
  NONE = 0,
  /** Opens an outside link through the method of the button. */
  EXTERNAL = 1,
  /** Follows a link inside the game. */
  INTERNAL = 2,
}

export enum ContentTag {
  BRICKMOOR = 'brickmoor',
  ZNT = 'znt',
  ACHIEVEMENTS = 'achievements',
  MULTIPLAYER = 'multiplayer',
  SERVER = 'server',
  STORE = 'store',
  CREATIVE = 'creative',
  PACKS = 'packs',
  SEEDS = 'seeds',
}

/** The changes of a world's options that are reported together when the player saves them. */
export enum TrackedOptionName {
  DaylightCycleChanged = 'daylight_cycle_changed',
  CheatsChanged = 'cheats_changed',
  DifficultyChanged = 'difficulty_changed',
  GameModeChanged = 'game_mode_changed',
  MultiplayerChanged = 'multiplayer_changed',
}
