// biome-ignore-all assist/source/organizeImports: by area, in the order of their names
// Every screen of the menus page by name.

// social
export { AddFriendRoute } from '../social/addFriend/addFriendRoute';
export { CreatePartyRoute } from '../social/party/createPartyRoute';
export { FriendsDrawerRoute } from '../social/drawer/friendsDrawerRoute';
export { IdleScreenRoute } from '../social/idle/idleScreenRoute';
export { InviteToPartyRoute } from '../social/party/inviteToPartyRoute';
export { LeavePartyRoute } from '../social/party/leavePartyRoute';
export { ProgressScreenRoute } from '../social/progress/progressScreenRoute';

// profile
export { AchievementDetailsRoute } from '../profile/achievements/details/achievementDetailsRoute';
export { Achievements } from '../profile/achievements/achievementsRoute';
export { CompareStatsRoute } from '../profile/player/stats/compareStatsRoute';
export { ManageShowcaseRoute } from '../profile/screenshots/showcase/manageShowcaseRoute';
export { PostToVelkorStoriesRoute } from '../profile/screenshots/postToStories/postToVelkorStoriesRoute';
export { ProfileFollowersListRoute } from '../profile/player/lists/profileFollowersListRoute';
export { ProfileFriendsListRoute } from '../profile/player/lists/profileFriendsListRoute';
export { ProfileRoute } from '../profile/player/profileRoute';
export { ReportPlayerRoute } from '../profile/report/reportPlayerRoute';
export { ScreenshotDetailsRoute } from '../profile/screenshots/details/screenshotDetailsRoute';
export { ScreenshotGalleryRoute } from '../profile/screenshots/gallery/screenshotGalleryRoute';
export { ScreenshotPicker } from '../profile/screenshots/picker/screenshotPicker';
export { ScreenshotShowcaseRoute } from '../profile/screenshots/showcase/screenshotShowcaseRoute';
export { ShowcaseDetailsRoute } from '../profile/screenshots/showcase/showcaseDetailsRoute';
export { VelkorsStoriesScreenshotGalleryRoute } from '../profile/screenshots/picker/velkorsStoriesScreenshotGalleryRoute';

// worlds
export { AccountUnlinkRoute } from '../worlds/accountUnlink/accountUnlinkRoute';
export { CreateNewWorldRoute } from '../worlds/create/createNewWorldRoute';
export { EditWorldThumbnailRoute } from '../worlds/thumbnail/editWorldThumbnailRoute';
export { PlayerPermissionsRoute } from '../worlds/players/playerPermissionsRoute';
export { RenderDistanceWarningRoute } from '../worlds/renderDistance/renderDistanceWarningRoute';
export { SettingsRoute } from './settings/settingsRoute';
export { StartFromTemplateRoute } from '../worlds/templates/startFromTemplateRoute';

// velkor
export { ChooseSlotRoute } from '../velkor/choose/slots/chooseSlotRoute';
export { ChooseVelkorRoute } from '../velkor/choose/chooseVelkorRoute';
export { CreatePreviewVelkorWithOnlyOneSubscriptionRoute } from '../velkor/choose/createPreviewVelkorWithOnlyOneSubscriptionRoute';
export { EditVelkorWorldRoute } from '../velkor/editor/editVelkorWorldRoute';
export { VelkorsPDPRoute } from '../velkor/shop/productPage/velkorsPDPRoute';
export { VelkorsPlanPickerInGameRoute } from '../velkor/shop/planPicker/velkorsPlanPickerInGameRoute';
export { VelkorsPlanPickerRoute } from '../velkor/shop/planPicker/velkorsPlanPickerRoute';
export { VelkorsPurchaseSubscriptionRoute } from '../velkor/purchase/velkorsPurchaseSubscriptionRoute';

// play
export { EditWorldRoute } from '../play/edit/editWorldRoute';
export { ExportWorldRoute } from '../play/export/exportWorldRoute';
export { ExternalServerFormRoute } from '../play/servers/form/externalServerFormRoute';
export { GuidedCreateWorldRoute } from '../play/seeds/guidedCreateWorldRoute';
export { JoinVelkorsServerRoute } from '../play/invite/joinVelkorsServerRoute';
export { JoinVelkorsServerTransientRoute } from '../play/invite/joinVelkorsServerTransientRoute';
export { MobileDataBlockedModalRoute } from '../play/join/mobileDataBlockedModalRoute';
export { OnlinePlayWarningTransientRoute } from '../play/join/onlinePlayWarningTransientRoute';
export { PlayScreenRoute } from '../play/playScreen/playScreenRoute';
export { SeedTemplatesRoute } from '../play/seeds/seedTemplatesRoute';
export { SetWorldThumbnailRoute } from '../play/worldThumbnail/setWorldThumbnailRoute';

// stories
export { VelkorsNewStoryRoute } from '../stories/composer/velkorsNewStoryRoute';
export { VelkorsStoriesCommentsRoute } from '../stories/comments/velkorsStoriesCommentsRoute';
export { VelkorsStoriesOptedOutMembersRoute } from '../stories/members/velkorsStoriesOptedOutMembersRoute';
export { VelkorsStoriesReportFeedItemRoute } from '../stories/report/velkorsStoriesReportFeedItemRoute';
export { VelkorsStoriesRoute } from '../stories/screen/velkorsStoriesRoute';
export { VelkorsStoriesSettingsRoute } from '../stories/settings/velkorsStoriesSettingsRoute';
export { VelkorsStoriesTimelineRequiredRoute } from '../stories/timelineRequired/velkorsStoriesTimelineRequiredRoute';
export { VelkorsStoryEntryRoute } from '../stories/entry/velkorsStoryEntryRoute';
export { VelkorsStoryShareLinkModalRoute } from '../stories/entry/velkorsStoryShareLinkModalRoute';

// shell
export { AnnouncementModalRoute } from './announcements/announcementModalRoute';
export { CapeIncentiveReceivedTransientRoute } from './signIn/capeIncentiveReceivedTransientRoute';
export { ConnectionErrorDetailsRoute } from './connectionError/connectionErrorDetailsRoute';
export { ConnectionErrorRoute } from './connectionError/connectionErrorRoute';
export { CreateWorldTouchControlSelectionRoute } from './touchControls/createWorldTouchControlSelectionRoute';
export { FirstTimeSignInRoute } from './signIn/firstTimeSignInRoute';
export { HardcoreModeWorldWarningModalRoute } from './dialogs/hardcoreModeWorldWarningModalRoute';
export { InboxMessageDetailsRoute } from './inbox/message/inboxMessageDetailsRoute';
export { InboxRoute } from './inbox/inboxRoute';
export { InboxSettingsRoute } from './inbox/inboxSettingsRoute';
export { NewPlayerPathCharacterSelectorRoute } from './newPlayer/newPlayerPathCharacterSelectorRoute';
export { NewPlayerPathDifficultyRoute } from './newPlayer/newPlayerPathDifficultyRoute';
export { NewPlayerPathModeRoute } from './newPlayer/newPlayerPathModeRoute';
export { NewPlayerPathSignInRoute } from './newPlayer/newPlayerPathSignInRoute';
export { NewPlayerPathSummaryRoute } from './newPlayer/newPlayerPathSummaryRoute';
export { NewPlayerPathTouchControlSelectionRoute } from './touchControls/newPlayerPathTouchControlSelectionRoute';
export { PlayWorldTouchControlSelectionRoute } from './touchControls/playWorldTouchControlSelectionRoute';
export { PlayerBannedModalRoute } from './dialogs/playerBannedModalRoute';
export { SignInAchievementsRoute } from './signIn/signInRoutes';
export { SignInAddFriendRoute } from './signIn/signInRoutes';
export { SignInDressingRoomRoute } from './signIn/signInRoutes';
export { SignInMarketplaceRoute } from './signIn/signInRoutes';
export { SignInPlayOnServerRoute } from './signIn/signInRoutes';
export { SignInSavePurchasesRoute } from './signIn/signInRoutes';
export { SignInWorldsFriendsServersRoute } from './signIn/signInRoutes';
export { VelkorsFeedModerationRoute } from './velkorHub/velkorsFeedModerationRoute';
export { VelkorsHubRoute } from './velkorHub/velkorsHubRoute';
