/*
 * Makes records of local worlds: a plain one from an id, a name and a game mode, and the list of
 * samples from short rows. Each sample starts as a plain world, then gets a picture and at last
 * the members that its row sets apart. Ids come from the place in the list, and the constants with
 * ids rely on that order.
 */
import { GameMode } from '#runtime/catalogue/enums';
import type { LocalWorld } from '#runtime/catalogue/localWorlds';
import { pictureOf } from '../pictures';
import { version } from '../version';

/**
 * In seconds, the unit of `lastSaved`; the clock's milliseconds are divided by 1000 to match.
 */
const DAY_S = 24 * 60 * 60;
const { SURVIVAL, CREATIVE, ADVENTURE } = GameMode;

/**
 * The default for `lastSaved` is worked out at each call, so a world made later gets the time of
 * its making.
 */
export const newLocalWorld = (
  id: string,
  name: string,
  gameMode: GameMode,
  lastSaved = Math.floor(Date.now() / 1000),
): LocalWorld => ({
  id,
  name,
  gameMode,
  isHardcore: false,
  isExperimental: false,
  playerHasDied: false,
  isMultiplayerEnabled: false,
  previewImgPath: '',
  requiresCloudSync: false,
  fileSize: '12.4 MB',
  lastSaved,
  gameVersion: version,
  templateVersion: version,
  isTemplateCompatibleWithAnyVersion: true,
});

/** Made when worlds still had borders. */
export const WORLD_WITH_BORDERS = 'w4';

/** Worlds that can't start as they are, by their ids: what the game answers says `startup.ts`. */
export const WORLD_WITHOUT_PACKS = 'w7';
export const WORLD_OF_NEWER_GAME = 'w8';
export const BROKEN_WORLD = 'w9';

/**
 * The first row becomes 'w1', the eighth, 'From Tomorrow', becomes 'w8', which is
 * `WORLD_OF_NEWER_GAME`. A row put in before the ninth would shift the ids that the constants
 * name, so add new ones at the end. `daysAgo` gets an hour on top: 2 means 2 × 86400 + 3600 =
 * 176400 seconds ago.
 */
const samples: readonly (readonly [
  name: string,
  gameMode: GameMode,
  daysAgo: number,
  others?: Partial<LocalWorld>,
])[] = [
  ['Harbour Town', SURVIVAL, 0],
  ['The Long Valley', CREATIVE, 1, { isMultiplayerEnabled: true }],
  ['One Heart Left', SURVIVAL, 2, { isHardcore: true, playerHasDied: true }],
  ['Grandfather’s Mill', SURVIVAL, 900, { gameVersion: { major: 1, minor: 17, patch: 40, revision: 0 } }],
  [
    'Floating Gardens',
    CREATIVE,
    20,
    { isExperimental: true, gameVersion: { major: 1, minor: 20, patch: 0, revision: 0 } },
  ],
  ['Left on the Other Computer', SURVIVAL, 3, { requiresCloudSync: true }],
  ['Lighthouse Keeper', ADVENTURE, 4],
  ['From Tomorrow', SURVIVAL, 5, { gameVersion: { ...version, minor: version.minor + 1 } }],
  ['The Sunken Library', SURVIVAL, 6],
  ['Salt Marsh', SURVIVAL, 8],
  ['Practice Field', CREATIVE, 12],
  ['A world with a name that is quite a bit longer than any card or list is wide', SURVIVAL, 30],
  ['Old Quarry', SURVIVAL, 400],
];

/** More than fit on one page. */
export const sampleWorlds: readonly LocalWorld[] = samples.map(
  ([name, gameMode, daysAgo, others], index) => ({
    ...newLocalWorld(`w${index + 1}`, name, gameMode, Math.floor(Date.now() / 1000) - daysAgo * DAY_S - 3600),
    previewImgPath: index % 4 === 3 ? '' : pictureOf(index),
    ...others,
  }),
);
