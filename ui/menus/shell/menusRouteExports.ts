// biome-ignore-all assist/source/organizeImports: by area, in the order of their names
// Every screen of the menus page by name.

// social
export { AddFriendRoute } from '#menus/social/addFriend/addFriendRoute';
export { CreatePartyRoute } from '#menus/social/party/createPartyRoute';
export { FriendsDrawerRoute } from '#menus/social/drawer/friendsDrawerRoute';
export { IdleScreenRoute } from '#menus/social/idle/idleScreenRoute';
export { InviteToPartyRoute } from '#menus/social/party/inviteToPartyRoute';
export { LeavePartyRoute } from '#menus/social/party/leavePartyRoute';
export { ProgressScreenRoute } from '#menus/social/progress/progressScreenRoute';

// profile
export { AchievementDetailsRoute } from '#menus/profile/achievements/details/achievementDetailsRoute';
export { Achievements } from '#menus/profile/achievements/achievementsRoute';
export { CompareStatsRoute } from '#menus/profile/player/stats/compareStatsRoute';
export { ManageShowcaseRoute } from '#menus/profile/screenshots/showcase/manageShowcaseRoute';
export { PostToVelkorStoriesRoute } from '#menus/profile/screenshots/postToStories/postToVelkorStoriesRoute';
export { ProfileFollowersListRoute } from '#menus/profile/player/lists/profileFollowersListRoute';
export { ProfileFriendsListRoute } from '#menus/profile/player/lists/profileFriendsListRoute';
export { ProfileRoute } from '#menus/profile/player/profileRoute';
export { ReportPlayerRoute } from '#menus/profile/report/reportPlayerRoute';
export { ScreenshotDetailsRoute } from '#menus/profile/screenshots/details/screenshotDetailsRoute';
export { ScreenshotGalleryRoute } from '#menus/profile/screenshots/gallery/screenshotGalleryRoute';
export { ScreenshotPicker } from '#menus/profile/screenshots/picker/screenshotPicker';
export { ScreenshotShowcaseRoute } from '#menus/profile/screenshots/showcase/screenshotShowcaseRoute';
export { ShowcaseDetailsRoute } from '#menus/profile/screenshots/showcase/showcaseDetailsRoute';
export { VelkorsStoriesScreenshotGalleryRoute } from '#menus/profile/screenshots/picker/velkorsStoriesScreenshotGalleryRoute';

// worlds
export { AccountUnlinkRoute } from '#menus/worlds/accountUnlink/accountUnlinkRoute';
export { CreateNewWorldRoute } from '#menus/worlds/create/createNewWorldRoute';
export { EditWorldThumbnailRoute } from '#menus/worlds/thumbnail/editWorldThumbnailRoute';
export { PlayerPermissionsRoute } from '#menus/worlds/players/playerPermissionsRoute';
export { RenderDistanceWarningRoute } from '#menus/worlds/renderDistance/renderDistanceWarningRoute';
export { StartFromTemplateRoute } from '#menus/worlds/templates/startFromTemplateRoute';

// velkor
export { ChooseSlotRoute } from '#menus/velkor/choose/slots/chooseSlotRoute';
export { ChooseVelkorRoute } from '#menus/velkor/choose/chooseVelkorRoute';
export { CreatePreviewVelkorWithOnlyOneSubscriptionRoute } from '#menus/velkor/choose/createPreviewVelkorWithOnlyOneSubscriptionRoute';
export { EditVelkorWorldRoute } from '#menus/velkor/editor/editVelkorWorldRoute';
export { VelkorsPDPRoute } from '#menus/velkor/shop/productPage/velkorsPDPRoute';
export { VelkorsPlanPickerInGameRoute } from '#menus/velkor/shop/planPicker/velkorsPlanPickerInGameRoute';
export { VelkorsPlanPickerRoute } from '#menus/velkor/shop/planPicker/velkorsPlanPickerRoute';
export { VelkorsPurchaseSubscriptionRoute } from '#menus/velkor/purchase/velkorsPurchaseSubscriptionRoute';

// play
export { EditWorldRoute } from '#menus/play/edit/editWorldRoute';
export { ExportWorldRoute } from '#menus/play/export/exportWorldRoute';
export { ExternalServerFormRoute } from '#menus/play/servers/form/externalServerFormRoute';
export { GuidedCreateWorldRoute } from '#menus/play/seeds/guidedCreateWorldRoute';
export { JoinVelkorsServerRoute } from '#menus/play/invite/joinVelkorsServerRoute';
export { JoinVelkorsServerTransientRoute } from '#menus/play/invite/joinVelkorsServerTransientRoute';
export { MobileDataBlockedModalRoute } from '#menus/play/join/mobileDataBlockedModalRoute';
export { OnlinePlayWarningTransientRoute } from '#menus/play/join/onlinePlayWarningTransientRoute';
export { PlayScreenRoute } from '#menus/play/playScreen/playScreenRoute';
export { SeedTemplatesRoute } from '#menus/play/seeds/seedTemplatesRoute';
export { SetWorldThumbnailRoute } from '#menus/play/worldThumbnail/setWorldThumbnailRoute';

// stories
export { VelkorsNewStoryRoute } from '#menus/stories/composer/velkorsNewStoryRoute';
export { VelkorsStoriesCommentsRoute } from '#menus/stories/comments/velkorsStoriesCommentsRoute';
export { VelkorsStoriesOptedOutMembersRoute } from '#menus/stories/members/velkorsStoriesOptedOutMembersRoute';
export { VelkorsStoriesReportFeedItemRoute } from '#menus/stories/report/velkorsStoriesReportFeedItemRoute';
export { VelkorsStoriesRoute } from '#menus/stories/screen/velkorsStoriesRoute';
export { VelkorsStoriesSettingsRoute } from '#menus/stories/settings/velkorsStoriesSettingsRoute';
export { VelkorsStoriesTimelineRequiredRoute } from '#menus/stories/timelineRequired/velkorsStoriesTimelineRequiredRoute';
export { VelkorsStoryEntryRoute } from '#menus/stories/entry/velkorsStoryEntryRoute';
export { VelkorsStoryShareLinkModalRoute } from '#menus/stories/entry/velkorsStoryShareLinkModalRoute';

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
export { SettingsRoute } from './settings/settingsRoute';
export { SignInAchievementsRoute } from './signIn/signInRoutes';
export { SignInAddFriendRoute } from './signIn/signInRoutes';
export { SignInDressingRoomRoute } from './signIn/signInRoutes';
export { SignInMarketplaceRoute } from './signIn/signInRoutes';
export { SignInPlayOnServerRoute } from './signIn/signInRoutes';
export { SignInSavePurchasesRoute } from './signIn/signInRoutes';
export { SignInWorldsFriendsServersRoute } from './signIn/signInRoutes';
export { VelkorsFeedModerationRoute } from './velkorHub/velkorsFeedModerationRoute';
export { VelkorsHubRoute } from './velkorHub/velkorsHubRoute';
