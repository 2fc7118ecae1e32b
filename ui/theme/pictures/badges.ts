/*
 * Draws two kinds of small picture from icon drawings: marks, an icon in one colour on a clear
 * square of 12, and signs, an icon with a shadow on a raised tile of 24. Both tables name an icon
 * and a colour; mask finds the drawing, and drawBadges gathers the results by picture name. Signs
 * are spread last, so they would win over a mark of the same name.
 */
import { blank, fill, layCentred, type Picture, tint } from './canvas';
import { part } from './parts';

/** Drawn here alone; the others are those of the icon set. */
const ownMasks: ReadonlySet<string> = new Set(['castle', 'terminal', 'servers', 'wand', 'touch', 'add']);

const mask = (icon: string): Picture => part(ownMasks.has(icon) ? icon : `${icon}@0.5x.icon`);

const white = '#ffffff';
const grey = '#8c8d90';

/** Small pictures: a drawing of the icon set, and its colour. */
const marks: Readonly<Record<string, readonly [icon: string, color: string]>> = {
  'external-link-white': ['external-link', white],
  trash: ['delete', white],
  save: ['save', white],
  download: ['download', white],
  iconLock: ['lock-locked', white],
  iconStar: ['rate', white],
  iconStarGolden: ['rate', '#ffe866'],
  'icon-cloud-sync': ['cloud', white],
  'import-world-icon': ['export', '#1e1e1f'],
  'player-online-icon': ['player', '#6cc349'],
  'player-online-icon-dimmer': ['player', grey],
  'player-online-icon-full': ['player', '#ff8080'],
  'draggable-icon': ['drag-and-drop', white],
  'arrow-down': ['chevron-down', white],
  'remove-icon': ['minus', white],
  'settings-icon': ['settings', white],
  'add-icon': ['add', white],
  'warning-icon': ['warning', '#ffe866'],
  psn_logo: ['lan', white],
  'stat-clock': ['time', grey],
  'stat-boots': ['boots', grey],
  'stat-pickaxe': ['pickaxe', grey],
  'stat-sword': ['sword', grey],
  'story-comments': ['comment', white],
  'story-options': ['options', white],
  'timeline-options': ['permission-custom', white],
  'heart-full': ['heart-active', '#ff6b6b'],
  'heart-empty': ['heart', white],
  'hardcore-heart-white': ['hardcore-heart', white],
};

const green = '#3c8527';
const blue = '#2e6be5';
const purple = '#7345e5';
const red = '#c33636';
const gold = '#b97b1c';
const stone = '#58585a';
const teal = '#1f7f78';

/** Square signs: a white drawing on a ground of its own. */
const signs: Readonly<Record<string, readonly [icon: string, ground: string]>> = {
  UI_Menu_WorldsTab: ['world', green],
  UI_Menu_WorldsTab_Alt01: ['world', blue],
  UI_Menu_WorldsTab_Alt02: ['world', gold],
  UI_Menu_VelkorsTab: ['castle', purple],
  UI_Menu_ServerTab: ['servers', blue],
  Feedback: ['comment', teal],
  Invites: ['invite', blue],
  Trovecard: ['renown', gold],
  News: ['news-feed', stone],
  Velkors: ['castle', purple],
  'general-icon': ['block', green],
  'advanced-icon': ['permission-custom', stone],
  'multiplayer-icon': ['friends', blue],
  'cheats-icon': ['wand', purple],
  'resource-packs-icon': ['brush', gold],
  'behaviour-packs-icon': ['settings', teal],
  'experimental-features-icon': ['potion-bottle', red],
  'devTab-icon': ['terminal', stone],
  'control-icon': ['touch', stone],
  'creative-icon': ['block', teal],
  'survival-icon': ['pickaxe', green],
  'peaceful-icon': ['emote', green],
  'easy-icon': ['apple', teal],
  'normal-icon': ['sword', gold],
  'hard-icon': ['hardcore-heart', red],
  'missing-pack-icon': ['missing-image', stone],
  'marketplace-icon': ['emerald', green],
  'camera-button': ['image', stone],
  'no-player-icon': ['question-mark', stone],
  'achievement-placeholder': ['achievements', stone],
  'reward-placeholder': ['clothes', stone],
};

function drawSign([icon, ground]: readonly [icon: string, ground: string]): Picture {
  // Two overlapping rectangles make a square without its four corner pixels: this one leaves out
  // the outer columns, the next one the outer rows.
  const sign = fill(blank(24, 24), [1, 0, 22, 24], '#1e1e1f');
  fill(sign, [0, 1, 24, 22], '#1e1e1f');
  // One pixel smaller on each side, so the dark colour stays visible as an outline.
  fill(sign, [1, 1, 22, 22], ground);
  // Translucent strips work on any ground: 66 is 102 of 255, so white covers 40 % here. The left
  // strip below is fainter and starts a row lower, so the corner isn't lightened twice.
  fill(sign, [1, 1, 22, 1], '#ffffff66');
  fill(sign, [1, 2, 1, 20], '#ffffff33');
  // Two darker rows along the foot make the tile look raised.
  fill(sign, [1, 21, 22, 2], '#00000055');
  // The shadow goes on first and the icon one pixel higher, so a dark row shows beneath its
  // shapes. In the other order the shadow would darken the icon.
  layCentred(sign, tint(mask(icon), '#00000066'), 0, 0);
  return layCentred(sign, mask(icon), 0, -1);
}

/**
 * A drawing larger than the 12 by 12 square would lose its outer pixels, as it is centred and not
 * scaled.
 */
export const drawBadges = (): Record<string, Picture> => ({
  ...Object.fromEntries(
    Object.entries(marks).map(([name, [icon, color]]) => [
      name,
      layCentred(blank(12, 12), tint(mask(icon), color)),
    ]),
  ),
  ...Object.fromEntries(Object.entries(signs).map(([name, sign]) => [name, drawSign(sign)])),
});
