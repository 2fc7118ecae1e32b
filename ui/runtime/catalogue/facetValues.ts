/*
 * Ties the name of each facet to the type of the record it carries. There are only types here, so
 * nothing of it remains at run time and no value is checked against it. The keys are the exact
 * texts by which the engine is asked, with their uneven capitals and endings, so they cannot be
 * tidied on this side alone. deviceActions.ts states the record type beside the name again, as
 * with ClipboardData for 'zodired.clipboard', so a changed type has to be changed in both places.
 */
import type { ClipboardData, ResourcePackOverridesData, ShareData, WebBrowserData } from './deviceActions';
import type {
  BuildSettingsData,
  DeveloperOptionsData,
  OptionsData,
  ScreenSpecificOptionsData,
  ScreenTechStackData,
} from './gameOptions';
import type {
  ActiveLevelHardcoreModeData,
  BedtimeData,
  ImmediateRespawnData,
  InGameData,
  LeaveGameData,
  LevelInfoData,
  LocalPlayerWeatherLightningData,
  PlayerDeathInfoData,
  PlayerRespawnData,
} from './inGame';
import type {
  DebugWorldTransferData,
  LocalWorldListData,
  WorldCloudSyncData,
  WorldOperationsData,
  WorldStartupData,
  WorldTransferData,
} from './localWorlds';
import type {
  InboxData,
  NotificationOptionsData,
  NotificationsData,
  PlayermessagingserviceData,
} from './messages';
import type {
  ExternalServerWorldListData,
  FriendworldlistData,
  LanWorldListData,
  NetworkWorldDetailsData,
  NetworkWorldJoinerData,
  ThirdPartyWorldListData,
} from './networkWorlds';
import type {
  CallsignSearchData,
  CurrentPartyData,
  FollowersListData,
  FriendsListData,
  FriendsManagerData,
  JoinablePartyListData,
  PartyCommandsData,
  PartyReceivedInviteListData,
  PlayerBannedData,
  PlayerFollowingListData,
  PlayerPermissionsData,
  PlayerPrivacyData,
  PlayerProfileData,
  PlayerReportData,
  PlayerSocialManagerData,
  PrivacyAndOnlineSafetyData,
  ProfanityFilterData,
  RecentlyPlayedWithListData,
  RecommendedFriendsListData,
  UserAccountData,
  WorldPlayersListData,
} from './players';
import type {
  AchievementCategoriesData,
  AchievementsData,
  NewPlayerChoicesData,
  PlayerAchievementsData,
  PlayerShowcasedGalleryData,
  PlayerStatisticsData,
  ProgressTrackerData,
  ScreenshotGalleryData,
} from './progress';
import type {
  AnimationData,
  CustomScalingData,
  DeviceInformationData,
  FeatureFlagsData,
  InputData,
  LocaleData,
  RouterData,
  SafeZoneData,
  ScreenReaderData,
  SoundData,
  SplitScreenData,
  TelemetryData,
} from './runtimeServices';
import type {
  FeaturedWorldTemplateListData,
  MarketplaceSuggestionsData,
  OwnedWorldTemplateListData,
  ResourcePacksData,
  TrovecardWorldTemplateListData,
  WorldPackagesData,
  WorldTemplateOperationsData,
} from './templatesAndPacks';
import type {
  VelkorsStoriesActionsData,
  VelkorsStoriesCommentsData,
  VelkorsStoriesPersistentDataData,
  VelkorsStoriesPlayersData,
  VelkorsStoriesSessionsData,
  VelkorsStoriesSettingsData,
  VelkorsStoriesStoriesData,
  VelkorsStoriesVelkorDataData,
} from './velkorStories';
import type {
  OfferRepositoryData,
  OpenAndCloseVelkorCommandsData,
  UnpairedVelkorsListData,
  VelkorsFeatureFlagsData,
  VelkorsListActionsData,
  VelkorsListData,
  VelkorsMembershipData,
  VelkorsPDPData,
  VelkorsPurchaseCommandsData,
  VelkorsPurchaseQueriesData,
  VelkorsPurchaseReconcilerQueriesData,
  VelkorsSubscriptionsDataData,
  VelkorsSubscriptionsMethodsData,
} from './velkors';
import type {
  CreatePreviewVelkorData,
  VelkorBackupsCommandsData,
  VelkorBackupsQueriesData,
  VelkorSlotsData,
  VelkorsCommitCommandsData,
  VelkorsCommitQueriesData,
  VelkorsWorldContextCommandsData,
  VelkorsWorldContextQueriesData,
  VelkorsWorldEditorGameRulesCommandsData,
  VelkorsWorldEditorGameRulesQueriesData,
  VelkorsWorldEditorWorldDetailsQueriesData,
  VelkorWorldUploaderData,
  WorldVelkorEditorCommandsData,
  WorldVelkorEditorQueriesData,
} from './velkorWorlds';
import type {
  BlockInformationData,
  CreateNewWorldData,
  DebugSettingsData,
  FlatWorldPresetsData,
  SeedTemplatesData,
  SimulationDistanceOptionsData,
  WorldEditorData,
} from './worldCreation';

/** Every facet that the game feeds, with its record; nothing on the pages reads those typed `unknown`. */
export interface FacetValues {
  'core.animation': AnimationData;
  'core.customScaling': CustomScalingData;
  'core.deviceInformation': DeviceInformationData;
  'core.featureFlags': FeatureFlagsData;
  'core.input': InputData;
  'core.locale': LocaleData;
  'core.router': RouterData;
  'core.safeZone': SafeZoneData;
  'core.screenReader': ScreenReaderData;
  'core.social': unknown;
  'core.sound': SoundData;
  'core.splitScreen': SplitScreenData;
  'core.user': unknown;
  'debug.worldTransfer': DebugWorldTransferData;
  'dev.velkorsCommitCommandsFacet': VelkorsCommitCommandsData;
  'dev.velkorsCommitQueriesFacet': VelkorsCommitQueriesData;
  'test.vector': unknown;
  'zodired.achievementCategories': AchievementCategoriesData;
  'zodired.achievements': AchievementsData;
  'zodired.blockInformation': BlockInformationData;
  'zodired.buildSettings': BuildSettingsData;
  'zodired.callsignSearch': CallsignSearchData;
  'zodired.clipboard': ClipboardData;
  'zodired.createNewWorld': CreateNewWorldData;
  'zodired.createPreviewVelkorFacet': CreatePreviewVelkorData;
  'zodired.currentParty': CurrentPartyData;
  'zodired.debugSettings': DebugSettingsData;
  'zodired.developerOptionsFacet': DeveloperOptionsData;
  'zodired.externalServerWorldList': ExternalServerWorldListData;
  'zodired.featuredWorldTemplateList': FeaturedWorldTemplateListData;
  'zodired.flatWorldPresets': FlatWorldPresetsData;
  'zodired.followersList': FollowersListData;
  'zodired.friendsListFacet': FriendsListData;
  'zodired.friendsManagerFacet': FriendsManagerData;
  'zodired.friendworldlist': FriendworldlistData;
  'zodired.gameplay.activeLevelHardcoreMode': ActiveLevelHardcoreModeData;
  'zodired.gameplay.bedtime': BedtimeData;
  'zodired.gameplay.furnace': unknown;
  'zodired.gameplay.immediateRespawn': ImmediateRespawnData;
  'zodired.gameplay.leaveGame': LeaveGameData;
  'zodired.gameplay.localPlayerWeatherLightningFacet': LocalPlayerWeatherLightningData;
  'zodired.gameplay.playerDeathInfo': PlayerDeathInfoData;
  'zodired.gameplay.playerRespawn': PlayerRespawnData;
  'zodired.inbox': InboxData;
  'zodired.inGame': InGameData;
  'zodired.joinablePartyList': JoinablePartyListData;
  'zodired.lanWorldList': LanWorldListData;
  'zodired.levelInfo': LevelInfoData;
  'zodired.localWorldList': LocalWorldListData;
  'zodired.marketplaceSuggestions': MarketplaceSuggestionsData;
  'zodired.networkWorldDetails': NetworkWorldDetailsData;
  'zodired.networkWorldJoiner': NetworkWorldJoinerData;
  'zodired.newPlayerChoices': NewPlayerChoicesData;
  'zodired.notificationOptions': NotificationOptionsData;
  'zodired.notifications': NotificationsData;
  'zodired.offerRepository': OfferRepositoryData;
  'zodired.openAndCloseVelkorCommandsFacet': OpenAndCloseVelkorCommandsData;
  'zodired.options': OptionsData;
  'zodired.ownedWorldTemplateList': OwnedWorldTemplateListData;
  'zodired.partyCommands': PartyCommandsData;
  'zodired.partyReceivedInviteList': PartyReceivedInviteListData;
  'zodired.playerAchievements': PlayerAchievementsData;
  'zodired.playerBanned': PlayerBannedData;
  'zodired.playerFollowingList': PlayerFollowingListData;
  'zodired.playermessagingservice': PlayermessagingserviceData;
  'zodired.playerPermissions': PlayerPermissionsData;
  'zodired.playerPrivacy': PlayerPrivacyData;
  'zodired.playerProfile': PlayerProfileData;
  'zodired.playerReport': PlayerReportData;
  'zodired.playerShowcasedGallery': PlayerShowcasedGalleryData;
  'zodired.playerSocialManager': PlayerSocialManagerData;
  'zodired.playerStatistics': PlayerStatisticsData;
  'zodired.privacyAndOnlineSafetyFacet': PrivacyAndOnlineSafetyData;
  'zodired.profanityFilter': ProfanityFilterData;
  'zodired.progressTracker': ProgressTrackerData;
  'zodired.recentlyPlayedWithList': RecentlyPlayedWithListData;
  'zodired.recommendedFriendsList': RecommendedFriendsListData;
  'zodired.resourcePackOverrides': ResourcePackOverridesData;
  'zodired.resourcePacks': ResourcePacksData;
  'zodired.screenshotGallery': ScreenshotGalleryData;
  'zodired.screenSpecificOptions': ScreenSpecificOptionsData;
  'zodired.screenTechStack': ScreenTechStackData;
  'zodired.seedTemplates': SeedTemplatesData;
  'zodired.share': ShareData;
  'zodired.simulationDistanceOptions': SimulationDistanceOptionsData;
  'zodired.telemetry': TelemetryData;
  'zodired.thirdPartyWorldList': ThirdPartyWorldListData;
  'zodired.trovecardWorldTemplateList': TrovecardWorldTemplateListData;
  'zodired.unpairedVelkorsListFacet': UnpairedVelkorsListData;
  'zodired.userAccount': UserAccountData;
  'zodired.velkorBackupsCommands': VelkorBackupsCommandsData;
  'zodired.velkorBackupsQueries': VelkorBackupsQueriesData;
  'zodired.velkorsFeatureFlags': VelkorsFeatureFlagsData;
  'zodired.velkorsListActionsFacet': VelkorsListActionsData;
  'zodired.velkorsListFacet': VelkorsListData;
  'zodired.velkorSlots': VelkorSlotsData;
  'zodired.velkorsMembership': VelkorsMembershipData;
  'zodired.VelkorsPDPFacet': VelkorsPDPData;
  'zodired.velkorsPurchaseCommands': VelkorsPurchaseCommandsData;
  'zodired.velkorsPurchaseQueries': VelkorsPurchaseQueriesData;
  'zodired.velkorsPurchaseReconcilerQueries': VelkorsPurchaseReconcilerQueriesData;
  'zodired.velkorsStories.actions': VelkorsStoriesActionsData;
  'zodired.velkorsStories.comments': VelkorsStoriesCommentsData;
  'zodired.velkorsStories.persistentData': VelkorsStoriesPersistentDataData;
  'zodired.velkorsStories.players': VelkorsStoriesPlayersData;
  'zodired.velkorsStories.sessions': VelkorsStoriesSessionsData;
  'zodired.velkorsStories.settings': VelkorsStoriesSettingsData;
  'zodired.velkorsStories.stories': VelkorsStoriesStoriesData;
  'zodired.velkorsStories.velkorData': VelkorsStoriesVelkorDataData;
  'zodired.velkorsSubscriptionsData': VelkorsSubscriptionsDataData;
  'zodired.velkorsSubscriptionsMethods': VelkorsSubscriptionsMethodsData;
  'zodired.velkorsWorldContextCommands': VelkorsWorldContextCommandsData;
  'zodired.velkorsWorldContextQueries': VelkorsWorldContextQueriesData;
  'zodired.velkorsWorldEditorGameRulesCommands': VelkorsWorldEditorGameRulesCommandsData;
  'zodired.velkorsWorldEditorGameRulesQueries': VelkorsWorldEditorGameRulesQueriesData;
  'zodired.velkorsWorldEditorWorldDetailsQueries': VelkorsWorldEditorWorldDetailsQueriesData;
  'zodired.VelkorWorldUploaderFacet': VelkorWorldUploaderData;
  'zodired.webBrowserFacet': WebBrowserData;
  'zodired.worldCloudSyncFacet': WorldCloudSyncData;
  'zodired.worldEditor': WorldEditorData;
  'zodired.worldOperations': WorldOperationsData;
  'zodired.worldPackages': WorldPackagesData;
  'zodired.worldPlayersList': WorldPlayersListData;
  'zodired.worldStartup': WorldStartupData;
  'zodired.worldTemplateList': unknown;
  'zodired.worldTemplateOperations': WorldTemplateOperationsData;
  'zodired.worldTransfer': WorldTransferData;
  'zodired.worldVelkorEditorCommands': WorldVelkorEditorCommandsData;
  'zodired.worldVelkorEditorQueries': WorldVelkorEditorQueriesData;
}

/**
 * The union of the keys above, so a new entry there extends it without a change here. Where this
 * type is asked for, a misspelled literal such as 'zodired.clipBoard' fails the type check, and
 * FacetValues['zodired.clipboard'] leads from a name to its record, ClipboardData. It says nothing
 * about the running game: sharedFacetDriver takes any string, and a name that the engine does not
 * know shows only as the error 'activate-facet-not-found', which is then reported or answered with
 * a fallback.
 */
export type FacetName = keyof FacetValues;
