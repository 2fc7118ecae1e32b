/** Each switches something newer or fuller on; without it the interface stays as it was. */
export const featureFlagNames = [
  'core.textfield.pointerAuto',
  'zodired.achievementsReward',
  'zodired.newAchievementDesign',
  'zodired.friendsDrawer',
  'zodired.newFriendsDrawer',
  'zodired.friendsDrawerOnMultipleScreens',
  'zodired.friendsDrawerPlayersInMyWorld',
  'zodired.friendsInWorldsTab',
  'zodired.friendsOfFriendsInFriendsDrawer',
  'zodired.parties',
  'zodired.ab.newPlayScreenB',
  'zodired.ab.newPlayScreenD',
  'zodired.ab.newPlayerPathV3.B.noSignInScreen',
  'zodired.ab.newPlayerPathV3.C.allScreens',
  'zodired.ab.newPlayerPathV3.D.noControlScreen',
  'zodired.debugDrawer',
  'zodired.velkorsZirvoUIPurchaseEnabled',
  'zodired.velkorsOwnerCanRequireOptIn',
  'zodired.disableAnimatedSignInScreens',
  'zodired.enableInboxServiceCategories',
  'zodired.screenshotsGallery',
  'zodired.screenshotsShowcase',
  'zodired.usePersonaProfileImages',
  'zodired.createFromAddOn',
  'zodired.createFromUXOnly',
  'zodired.createFromUXAndLink',
  'zodired.marketplace.discovery.prod',
  'zodired.surfaceProfileReportButton',
  'zodired.profileFeedback',
  'zodired.settings.unlockRecipes',
] as const;
/**
 * Derived from the array, so a name added above is accepted by useFeatureFlag at once, and one
 * that is removed or misspelt fails to compile where it is used. This rests on `as const`: without
 * it the type would be plain string and would let any text through.
 */
export type FeatureFlag = (typeof featureFlagNames)[number];

/** The same, of the service behind the Velkors. */
export const velkorFeatureFlagNames = ['zirvo_ui_moderation', 'velkors_hub'] as const;
/**
 * Kept apart from FeatureFlag so that the flags of one source can't be asked of the other:
 * useFeatureFlag('velkors_hub') does not compile.
 */
export type VelkorFeatureFlag = (typeof velkorFeatureFlagNames)[number];
