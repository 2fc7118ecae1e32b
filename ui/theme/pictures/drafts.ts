/*
 * Makes striped placeholder cards, so that each listed picture name has something of a fixed size
 * to show. The drafts table maps a size such as 24x24 to a list of names; drawDrafts splits both
 * and calls drawDraft once per name, so no two names share a picture. Those cards are drawn
 * whenever drawDrafts is called, whereas draftAnimations is built once, when the module loads.
 */
import { blank, type Picture, paint } from './canvas';

/**
 * The same ids as in the table of characters.ts, kept as a separate list. They become names such
 * as character-doll-ada, which drawCharacters also uses, so a character added there needs adding
 * here to have a draft.
 */
const characters = ['ada', 'bram', 'chidi', 'dilys', 'emre', 'freya', 'goro', 'hana', 'ivo'];
/**
 * These ids become names such as event-NewMember in the 128x72 entry. drawEvents returns pictures
 * under the same names at 64 by 36, so a draft and a drawn event share their proportions but not
 * their size.
 */
const events = [
  'FirstEnderDragonDefeated',
  'FirstWitherDefeated',
  '250HostileMobs',
  'AllMobNameEasterEggs',
  'CookEverything',
  'DefeatEnderdragon',
  'DefeatWither',
  'DiamondEverything',
  'FirstAbandonedMineshaftFound',
  'FirstAncientCityFound',
  'FirstBadlandsFound',
  'FirstConduit',
  'FirstDiamondFound',
  'FirstEnchantment',
  'FirstEndPortal',
  'FirstFullyExploredMap',
  'FirstMushroomFieldFound',
  'FirstNetherFortressFound',
  'FirstCraftedNetherite',
  'FirstNetherPortalLit',
  'FirstPeakMountainFound',
  'FirstPillagerOutpostFound',
  'FirstPoweredBeacon',
  'FirstWoodlandMansionFound',
  'NamedMob',
  'NamedMobDies',
  'NewMember',
  'PillagerCaptainDefeated',
  'VelkorCreated',
  'SlotSwitch',
];

/** Names by width and height. */
const drafts: Readonly<Record<string, string>> = {
  '12x12':
    'external-link-white trash save download iconLock iconStar iconStarGolden icon-cloud-sync import-world-icon ' +
    'player-online-icon player-online-icon-dimmer player-online-icon-full draggable-icon arrow-down remove-icon ' +
    'settings-icon add-icon warning-icon psn_logo stat-clock stat-boots stat-pickaxe stat-sword story-comments ' +
    'story-options timeline-options heart-full heart-empty hardcore-heart-white',
  '24x24':
    'UI_Menu_WorldsTab UI_Menu_WorldsTab_Alt01 UI_Menu_WorldsTab_Alt02 UI_Menu_VelkorsTab UI_Menu_ServerTab ' +
    'Feedback Invites Trovecard News Velkors general-icon advanced-icon multiplayer-icon cheats-icon ' +
    'resource-packs-icon behaviour-packs-icon experimental-features-icon devTab-icon ' +
    'control-icon creative-icon survival-icon hard-icon normal-icon easy-icon peaceful-icon ' +
    'missing-pack-icon brickmoor-texture-pack marketplace-icon camera-button no-player-icon ' +
    'achievement-frame-locked achievement-frame-unlocked achievement-placeholder ' +
    'reward-frame-locked reward-frame-unlocked reward-placeholder ' +
    'achievements-book-0 achievements-book-25 achievements-book-50 achievements-book-75 achievements-book-100 ' +
    characters.map((name) => `character-thumbnail-${name}`).join(' '),
  '16x16':
    'trevane cobblestone deepslate dirt grass_block gravel sand sandstone snow snow_layer stone water_block barrier',
  '15x14': 'hardcore-heart hardcore-heart-dead hardcore-heart-engraved',
  '32x64': characters.map((name) => `character-doll-${name}`).join(' '),
  '128x48':
    'Parties_Empty People_Empty invites_empty invites_empty_error search-error-image parental-control-block-image ' +
    'blocked-adding-friends-image load-error-image NoNews NoVelkorsInvites NoVelkorsNews ' +
    'FeedbackEmpty GenericEmptyState ErrorImage generic-error-art generic-error Velkors-Empty Velkors-Missing ' +
    'preproduction-access-art-velkors vazerar-cropped trove-card-promotion-static empty-state-art no-content-art ' +
    'no-filtered-templates permissions-missing nintendo-subscription-island no-achievements-in-progress ' +
    'no-achievements-unlocked all-achievements-unlocked achievements-on-preview achievements-error ' +
    'nothing-to-see no-followers no-showcaseable gallery-load-error access-denied store-error no-members ' +
    'empty-list',
  '112x48': 'no-worlds-yet-art',
  '128x72':
    'default gameInviteDefaultImage velkorsDefaultImage survival-card creative-card peaceful-card easy-card ' +
    'normal-card hard-card world-preview-default cloud-sync-default missing_image_asset thumbnail-default ' +
    'preset-ClassicFlat preset-TunnelersDream preset-WaterWorld preset-Overworld preset-SnowyKingdom ' +
    'preset-Desert preset-TheVoid velkors-splash velkors-promo-persistent velkors-promo-free velkors-promo-easy ' +
    'velkors-hero-content velkors-hero-perks velkors-default-picture empty-slot-large celebration-world ' +
    'blank-milestone timeline-opt-in hardcore-world-border hardcore-world-border-grey ' +
    'Sign-in_Prompts_Achievements Sign-in_Prompts_Friends Sign-in_Prompts_Launch Sign-in_Prompts_Dressing_Room ' +
    'Sign-in_Prompts_Save_Purchases Sign-in_Prompts_Servers Sign-in_Cape capeIncentive ' +
    `${[1, 2, 3, 4, 5, 6, 7, 8].map((number) => `screenshot-sample-${number}`).join(' ')} ` +
    events.map((id) => `event-${id}`).join(' '),
  '64x36': 'empty-slot-small',
  '240x72': 'Velkors_Default_Thumbnail_3840',
  '96x20': 'velkors-logo velkors-title',
  '160x48': 'velkors-banner-core velkors-banner-plus',
  '160x200': 'velkors-key-art',
  '475x65': 'trove-card-image',
  '490x90': 'trove-card-image-sm',
  '37x37': 'velkors-safety-qr-code',
  '56x10': 'pingAnimation',
  '210x14': 'hardcore-heart-animation',
  '242x39': 'hardcore-smoke-animation',
  '216x24': 'icon-highlight-spritesheet',
  '984x24': 'achievements-book-animation',
};

function drawDraft(width: number, height: number): Picture {
  const picture = blank(width, height);
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const isEdge = x === 0 || y === 0 || x === width - 1 || y === height - 1;
      // Pixels with the same x + y lie on one diagonal, which gives slanting stripes six pixels
      // wide along a row: sums 0 to 5 take the darker grey, 6 to 11 the lighter, and 12 starts
      // over. The edge is tested first and hides the stripes there.
      paint(picture, x, y, isEdge ? '#1e1e1f' : (x + y) % 12 < 6 ? '#8c8d90' : '#b1b2b5');
    }
  return picture;
}

/** Plain cards that keep the place of pictures to come. */
export const drawDrafts = (): Record<string, Picture> =>
  Object.fromEntries(
    Object.entries(drafts).flatMap(([size, names]) => {
      // A key like 128x72 gives 128 and 72. The defaults apply only to an absent part, so a key
      // has to be two numbers with an x between them.
      const [width = 0, height = 0] = size.split('x').map(Number);
      // Splits on single spaces, so a piece of a list in the table must end in one before the next
      // piece is joined on. Without it two names run together, and a doubled space adds a picture
      // with an empty name. A name listed under two sizes keeps the later one, as
      // Object.fromEntries overwrites.
      return names.split(' ').map((name) => [name, drawDraft(width, height)]);
    }),
  );

/**
 * Each animation has a single frame, in the size that the table gives the still Sign-in pictures.
 * The names are array items and are not split, so the space before Animated in the first six stays
 * part of the key.
 */
export const draftAnimations = Object.fromEntries(
  [
    ...['Achievements', 'Friends', 'Launch', 'Dressing_Room', 'Save_Purchases', 'Servers'].map(
      (name) => `Sign-in_Prompts_${name} Animated`,
    ),
    'Sign-in_Cape_Animated',
  ].map((name) => [name, { frames: [drawDraft(128, 72)], delay: 100 }]),
);
