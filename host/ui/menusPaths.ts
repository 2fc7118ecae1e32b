/*
 * Makes a path that can be opened for each route pattern found in the menus' route table. The
 * table is searched as text, so its layout matters: a pattern counts only on a line with exactly
 * two spaces, a function's name, and a single-quoted string that begins with a slash right after
 * the bracket. Each pattern then takes its path from samples, or else from fillRoutePattern
 * without any values. For example, /profile/:tab becomes /profile/overview. A key in samples must
 * equal its pattern to the letter, question marks included; a key that matches no pattern has no
 * effect, and its route falls back to fillRoutePattern.
 */
import routeTable from '#menus/shell/routeTable.tsx?raw';
import { fillRoutePattern } from '#router/routePatterns';

/**
 * Shared by the samples for /screenshot-showcase and /showcase-details/:id, so that both screens
 * are about the same player. It holds no question mark; the samples put one before it, which gives
 * /showcase-details/s21?zuid=1001 and so on. The samples for /player-report and
 * /player-permissions/:playerId write the same 1001 out by themselves, so a change of the player
 * here has to be made there as well. Other ids recur in the same way: 71 wherever a pattern has
 * :velkorId, and w1 in the paths that edit or export a world. Changing one of them means changing
 * each path that holds it.
 */
const showcaseOfFriend = 'zuid=1001&playerName=Quillfeather&relation=1';

/** A path of the sample world for each pattern that can't do without a value, or whose screen needs a query. */
const samples: Readonly<Record<string, string>> = {
  '/achievement-detail/:id': '/achievement-detail/ten_bridges',
  '/new-player-path/character-selector/:mode/:difficulty': '/new-player-path/character-selector/0/2',
  '/new-player-path/:mode/:difficulty/touch-control-selection':
    '/new-player-path/0/2/touch-control-selection',
  '/new-player-path/sign-in/:mode/:difficulty': '/new-player-path/sign-in/0/2',
  '/new-player-path/summary/:mode/:difficulty': '/new-player-path/summary/0/2',
  '/create-new-world/:tab/:worldTemplateId?': '/create-new-world/general',
  '/play/touch-control-selection/:id': '/play/touch-control-selection/w1',
  '/join-velkors-server/:code': '/join-velkors-server/GOOD',
  '/play/:tab/:id?/:type?': '/play/all',
  '/play/servers/:id/:type/edit': '/play/servers/1/external/edit',
  '/online-play-warning/:type/:id?': '/online-play-warning/velkor/71',
  '/start-from-template/:tab': '/start-from-template/trove-card',
  '/velkors-choose-velkor/:tab': '/velkors-choose-velkor/velkor-subscriptions',
  '/velkors/:velkorId/hub': '/velkors/71/hub',
  '/velkors-choose-slot/:id': '/velkors-choose-slot/71',
  '/velkors-stories/:tab/:velkorId?': '/velkors-stories/feed/71',
  '/velkors-stories-opted-out-members/:velkorId?': '/velkors-stories-opted-out-members/71',
  '/velkors-story-comments/:id/:velkorId?': '/velkors-story-comments/s1/71',
  '/velkors-story-entry-route/:tab/:velkorId?': '/velkors-story-entry-route/feed/71',
  '/velkors-story-share-link-modal-route/:velkorId?': '/velkors-story-share-link-modal-route/71',
  '/hardcore-mode-world-warning-modal-route/:velkorId?': '/hardcore-mode-world-warning-modal-route/71',
  '/velkors-new-story/:velkorId?': '/velkors-new-story/71',
  '/velkors-new-story/screenshot-gallery/:velkorId?': '/velkors-new-story/screenshot-gallery/71',
  '/timeline-opt-in-required/:velkorId?': '/timeline-opt-in-required/71',
  '/announcement-modal/:id': '/announcement-modal/a1',
  '/velkors-stories-report-feed-item/:postType/:velkorId?':
    '/velkors-stories-report-feed-item/story/71?postId=s1',
  '/velkors-stories-settings/:velkorId?': '/velkors-stories-settings/71',
  '/message/:messageId/:instanceId?': '/message/m1',
  '/edit-velkor-world/:id/:tab/:worldTemplateId?': '/edit-velkor-world/71/general',
  '/edit-velkor-world/:id': '/edit-velkor-world/71',
  '/edit-world/:id/:tab/:worldTemplateId?': '/edit-world/w1/general',
  '/edit-world-thumbnail/:id': '/edit-world-thumbnail/w1',
  '/edit-world/:id': '/edit-world/w1',
  '/export-world/:id/:type': '/export-world/w1/regular',
  '/velkors-purchase-subscription/:subscription': '/velkors-purchase-subscription/plus',
  '/player-report': '/player-report?callsign=Quillfeather&isFriend=true&zuid=1001',
  '/player-banned-modal': '/player-banned-modal?timeRemaining=3',
  '/disconnected':
    '/disconnected?titleMessage=Connection lost&errorMessage=The server did not answer.&codeword=PICKLE-7' +
    '&errorDetails=Timeout%0A  after 30 s&learnMoreURL=https://brickmoor.example/lost',
  '/disconnected/details': '/disconnected/details?codeword=PICKLE-7&errorDetails=Timeout%0A  after 30 s',
  '/profile/:tab': '/profile/overview',
  '/screenshot-details/:id': '/screenshot-details/s1',
  '/screenshot-showcase': `/screenshot-showcase?${showcaseOfFriend}`,
  '/set-world-thumbnail/:thumbnailId': '/set-world-thumbnail/s1',
  '/showcase-details/:id': `/showcase-details/s21?${showcaseOfFriend}`,
  '/player-permissions/:playerId': '/player-permissions/1001',
  '/leave-party/:reason/:switchPartyTargetId?': '/leave-party/declined-move',
  '/moderate-velkors-feed/:id': '/moderate-velkors-feed/71',
};

/** All patterns of the menus page in their order, read as text: importing them would bring the screens along. */
const patterns = [...routeTable.matchAll(/^ {2}\w+\('(\/.*?)'/gm)].map(([, pattern = '']) => pattern);

/** A path for each pattern of the menus page. */
export const menusPaths: ReadonlyMap<string, string> = new Map(
  patterns.map((pattern) => [pattern, samples[pattern] ?? fillRoutePattern(pattern, {})]),
);
