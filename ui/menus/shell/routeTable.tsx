/*
 * Maps the paths of the menus page to screens or to other paths. Small helpers turn a row into a
 * keyed Route or Redirect, and the shared settings objects are spread onto the Route as props. The
 * array is built once, when the module loads, so a row can't depend on anything that changes
 * later. A literal path has to stand above a pattern that also fits it: /play/servers/add comes
 * before /play/:tab/:id?/:type?, which would otherwise take it with the tab "servers" and the id
 * "add". The same holds for /create-new-world/seed-templates and
 * /create-new-world/:tab/:worldTemplateId?.
 */
import type { ComponentType } from 'react';
import { AnimatedRouteTransition } from '#kit/layout/animatedRouteTransition';
import { Route, RouteMode, RoutePrerequisite, type RouteProps } from '#router/route';
import { Redirect } from '#router/routeSwitch';
import * as screens from './menusRouteExports';

/**
 * The Route props that a row may set. The path, the screen and the transition are left out, so the
 * type checker keeps a row from replacing through its settings what the helper has already put
 * there.
 */
type Settings = Pick<RouteProps, 'modes' | 'prerequisites' | 'disabledCached'>;

/**
 * A route without a transition component. The path doubles as the React key, so no two rows may
 * have the same path, while one screen may serve several: /play/servers/add and
 * /play/servers/:id/:type/edit both show the same form. Without settings nothing is spread, and
 * Route falls back on its own defaults.
 */
const plain = (path: string, screen: ComponentType, settings?: Settings) => (
  <Route key={path} route={path} component={screen} {...settings} />
);
/**
 * Differs from plain only in handing AnimatedRouteTransition to Route. The choice is separate from
 * the mode: some overlay rows are animated, such as
 * /hardcore-mode-world-warning-modal-route/:velkorId?, and others are plain, such as
 * /announcement-modal/:id. Whoever moves a row from one helper to the other can therefore leave
 * its settings as they are.
 */
const animated = (path: string, screen: ComponentType, settings?: Settings) => (
  <Route
    key={path}
    route={path}
    component={screen}
    transitionComponent={AnimatedRouteTransition}
    {...settings}
  />
);
/**
 * Serves the bare form of a path whose next part is required. /play has no tab, so
 * /play/:tab/:id?/:type? doesn't match it, and the redirect leads to /play/all; for that reason it
 * may stand below the pattern. Rows such as /edit-world/:id name the same parameter on both sides.
 * Only the /profile row passes keepQuery; the others leave the query to Redirect's default.
 */
const redirect = (from: string, to: string, settings?: { keepQuery: boolean }) => (
  <Redirect key={from} from={from} to={to} {...settings} />
);

/**
 * Several rows share this one object and the array in it, so neither may be changed in place. A
 * helper takes a single settings object: a row that needs two of these has to merge them first, as
 * nothing here joins them.
 */
const overlay = { modes: [RouteMode.Overlay] };
/**
 * Lists both modes in full, because a second modes array would replace the one in overlay and not
 * add to it. Only /idle-route uses it.
 */
const overlayWithMouse = { modes: [RouteMode.Overlay, RouteMode.GrabMouse] };
/**
 * Ties a row to the ZellLive prerequisite, which Route receives as a list. Both achievement
 * screens carry it, the list and the detail, since either can be reached by its own path.
 */
const needsZellLive = { prerequisites: [RoutePrerequisite.ZellLive] };
/**
 * Used by three animated rows: the screenshot gallery for a new story, the timeline demand and the
 * sign-in for achievements.
 */
const dropped = { disabledCached: true };

/** All paths of the menus page. The first that matches wins, so the order counts. */
// biome-ignore format: one line for each path
export const routeTable = [
  plain('/idle-route', screens.IdleScreenRoute, overlayWithMouse),
  plain('/friends-drawer', screens.FriendsDrawerRoute, overlay),
  animated('/achievements/:tab?', screens.Achievements, needsZellLive),
  animated('/achievement-detail/:id', screens.AchievementDetailsRoute, needsZellLive),
  redirect('/new-player-path', '/new-player-path/mode'),
  animated('/new-player-path/mode', screens.NewPlayerPathModeRoute),
  animated('/new-player-path/survival/difficulty', screens.NewPlayerPathDifficultyRoute),
  animated('/new-player-path/character-selector/:mode/:difficulty', screens.NewPlayerPathCharacterSelectorRoute),
  animated('/new-player-path/:mode/:difficulty/touch-control-selection', screens.NewPlayerPathTouchControlSelectionRoute),
  animated('/new-player-path/sign-in/:mode/:difficulty', screens.NewPlayerPathSignInRoute),
  animated('/new-player-path/summary/:mode/:difficulty', screens.NewPlayerPathSummaryRoute),
  animated('/create-new-world/seed-templates', screens.SeedTemplatesRoute),
  animated('/create-new-world/:tab/:worldTemplateId?', screens.CreateNewWorldRoute),
  redirect('/create-new-world', '/create-new-world/general'),
  animated('/play/touch-control-selection/:id', screens.PlayWorldTouchControlSelectionRoute),
  animated('/velkors-pdp', screens.VelkorsPDPRoute),
  animated('/velkors-plan-picker', screens.VelkorsPlanPickerRoute),
  animated('/velkors-plan-picker-in-game', screens.VelkorsPlanPickerInGameRoute),
  animated('/join-velkors-server', screens.JoinVelkorsServerRoute),
  animated('/join-velkors-server/:code', screens.JoinVelkorsServerTransientRoute),
  animated('/play/servers/add', screens.ExternalServerFormRoute),
  animated('/play/:tab/:id?/:type?', screens.PlayScreenRoute),
  animated('/play/servers/:id/:type/edit', screens.ExternalServerFormRoute),
  animated('/online-play-warning/:type/:id?', screens.OnlinePlayWarningTransientRoute),
  redirect('/play', '/play/all'),
  animated('/start-from-template/:tab', screens.StartFromTemplateRoute),
  redirect('/start-from-template', '/start-from-template/trove-card'),
  animated('/mobile-data-blocked-modal/show-modal', screens.MobileDataBlockedModalRoute),
  plain('/render-distance-warning-modal', screens.RenderDistanceWarningRoute),
  animated('/touch-control-selection', screens.CreateWorldTouchControlSelectionRoute),
  animated('/velkors-choose-velkor/:tab', screens.ChooseVelkorRoute),
  animated('/velkors/:velkorId/hub', screens.VelkorsHubRoute),
  animated('/velkors-choose-slot/:id', screens.ChooseSlotRoute),
  animated('/velkors-stories/:tab/:velkorId?', screens.VelkorsStoriesRoute),
  redirect('/velkors-stories', '/velkors-stories/feed'),
  animated('/velkors-stories-opted-out-members/:velkorId?', screens.VelkorsStoriesOptedOutMembersRoute),
  animated('/velkors-story-comments/:id/:velkorId?', screens.VelkorsStoriesCommentsRoute),
  plain('/velkors-story-entry-route/:tab/:velkorId?', screens.VelkorsStoryEntryRoute, overlay),
  redirect('/velkors-story-entry-route', '/velkors-story-entry-route/feed'),
  animated('/post-to-velkor-stories', screens.PostToVelkorStoriesRoute),
  animated('/velkors-story-share-link-modal-route/:velkorId?', screens.VelkorsStoryShareLinkModalRoute, overlay),
  animated('/hardcore-mode-world-warning-modal-route/:velkorId?', screens.HardcoreModeWorldWarningModalRoute, overlay),
  animated('/velkors-new-story/:velkorId?', screens.VelkorsNewStoryRoute),
  animated('/velkors-new-story/screenshot-gallery/:velkorId?', screens.VelkorsStoriesScreenshotGalleryRoute, dropped),
  animated('/timeline-opt-in-required/:velkorId?', screens.VelkorsStoriesTimelineRequiredRoute, dropped),
  plain('/announcement-modal/:id', screens.AnnouncementModalRoute, overlay),
  plain('/velkors-stories-report-feed-item/:postType/:velkorId?', screens.VelkorsStoriesReportFeedItemRoute),
  plain('/velkors-stories-settings/:velkorId?', screens.VelkorsStoriesSettingsRoute),
  plain('/player-banned-modal', screens.PlayerBannedModalRoute),
  plain('/player-report', screens.ReportPlayerRoute),
  animated('/sign-in-achievements', screens.SignInAchievementsRoute, dropped),
  animated('/sign-in-add-friend', screens.SignInAddFriendRoute),
  animated('/sign-in-play-on-server', screens.SignInPlayOnServerRoute),
  animated('/sign-in-save-purchases', screens.SignInSavePurchasesRoute),
  animated('/sign-in-dressing-room', screens.SignInDressingRoomRoute),
  animated('/sign-in-marketplace', screens.SignInMarketplaceRoute),
  animated('/sign-in-worlds-friends-servers', screens.SignInWorldsFriendsServersRoute),
  animated('/first-time-sign-in/:version?', screens.FirstTimeSignInRoute),
  animated('/inbox/:tab?', screens.InboxRoute),
  animated('/inbox-settings', screens.InboxSettingsRoute),
  animated('/message/:messageId/:instanceId?', screens.InboxMessageDetailsRoute),
  animated('/edit-velkor-world/:id/:tab/:worldTemplateId?', screens.EditVelkorWorldRoute),
  redirect('/edit-velkor-world/:id', '/edit-velkor-world/:id/general'),
  animated('/edit-world/:id/:tab/:worldTemplateId?', screens.EditWorldRoute),
  animated('/edit-world-thumbnail/:id', screens.EditWorldThumbnailRoute),
  redirect('/edit-world/:id', '/edit-world/:id/general'),
  animated('/export-world/:id/:type', screens.ExportWorldRoute),
  plain('/velkors-create-preview-with-only-one-subscription', screens.CreatePreviewVelkorWithOnlyOneSubscriptionRoute, overlay),
  animated('/velkors-purchase-subscription/:subscription', screens.VelkorsPurchaseSubscriptionRoute),
  animated('/add-friend', screens.AddFriendRoute),
  animated('/disconnected', screens.ConnectionErrorRoute),
  animated('/disconnected/details', screens.ConnectionErrorDetailsRoute),
  redirect('/profile', '/profile/overview', { keepQuery: true }),
  animated('/profile/:tab', screens.ProfileRoute),
  animated('/screenshot-gallery', screens.ScreenshotGalleryRoute),
  animated('/screenshot-showcase', screens.ScreenshotShowcaseRoute),
  animated('/manage-showcase', screens.ManageShowcaseRoute),
  animated('/screenshot-details/:id', screens.ScreenshotDetailsRoute),
  animated('/set-world-thumbnail/:thumbnailId', screens.SetWorldThumbnailRoute),
  animated('/showcase-details/:id', screens.ShowcaseDetailsRoute),
  animated('/cape-incentive-received-transient', screens.CapeIncentiveReceivedTransientRoute),
  animated('/account-unlink', screens.AccountUnlinkRoute),
  animated('/player-permissions/:playerId', screens.PlayerPermissionsRoute),
  animated('/settings/audio', screens.SettingsRoute),
  animated('/settings/video', screens.SettingsRoute),
  animated('/create-party', screens.CreatePartyRoute),
  animated('/invite-to-party', screens.InviteToPartyRoute),
  animated('/leave-party/:reason/:switchPartyTargetId?', screens.LeavePartyRoute),
  animated('/progress', screens.ProgressScreenRoute),
  animated('/moderate-velkors-feed/:id', screens.VelkorsFeedModerationRoute),
];
