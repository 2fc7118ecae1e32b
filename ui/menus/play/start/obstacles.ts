/*
 * Decides what stands between the player and a world. A table maps each obstacle's name to a pure
 * test of the world and its situation, and the search returns the first name whose test holds, or
 * undefined when the world can start. Nothing is remembered between calls, so a caller that has
 * dealt with one obstacle must change the data or handle that name itself.
 */
import { InputMethod, Platform } from '#runtime/catalogue/deviceEnums';
import {
  type BuildSettingsData,
  compareVersions,
  type GameVersion,
  type OptionsData,
} from '#runtime/catalogue/gameOptions';
import type { LocalWorld } from '#runtime/catalogue/localWorlds';
import type { UserAccountData } from '#runtime/catalogue/players';
import type { DeviceInformationData, InputData } from '#runtime/catalogue/runtimeServices';

/** What counts beside the world. */
type Situation = Pick<InputData, 'currentInputType'> &
  Pick<OptionsData, 'showTouchControlSelectionScreen'> &
  Pick<DeviceInformationData, 'platform' | 'isStorageLow'> &
  Pick<UserAccountData, 'hasValidCrossPlatformSkin'> &
  Pick<BuildSettingsData, 'currentGameVersion'>;

type Applies = (world: LocalWorld, situation: Situation) => boolean;

/**
 * Strict: equal versions are not older.
 */
const isOlder = (version: GameVersion, other: GameVersion): boolean => compareVersions(version, other) < 0;

/** Worlds that older games have saved last look different afterwards. */
const worldUpdateWarningVersion: GameVersion = { major: 1, minor: 18, patch: 0, revision: 0 };

/**
 * All three parts must hold. A world of 1.17.40 in a game of 1.21 qualifies; one of 1.18 doesn't,
 * nor does the old world in a game of 1.17.50, which hasn't crossed the line itself.
 */
const changesWithUpdate: Applies = (world, { currentGameVersion }) =>
  (world.isTemplateCompatibleWithAnyVersion || !isOlder(world.templateVersion, worldUpdateWarningVersion)) &&
  isOlder(world.gameVersion, worldUpdateWarningVersion) &&
  !isOlder(currentGameVersion, worldUpdateWarningVersion);

/**
 * The order of the keys is the order of precedence, since Object.keys returns such names as they
 * were written. Moving an entry changes what the player is asked first.
 */
const obstacles = {
  touchControls: (_world, { currentInputType, showTouchControlSelectionScreen, platform }) =>
    currentInputType === InputMethod.TOUCH &&
    showTouchControlSelectionScreen &&
    platform !== Platform.NX_HANDHELD,
  lowStorage: (_world, { isStorageLow }) => isStorageLow,
  invalidSkin: (_world, { hasValidCrossPlatformSkin }) => !hasValidCrossPlatformSkin,
  // Measured against the running game, not against 1.18: an experimental world of 1.20 counts in a
  // game of 1.21.
  oldExperiments: ({ isExperimental, gameVersion }, { currentGameVersion }) =>
    isExperimental && isOlder(gameVersion, currentGameVersion),
  oldWorld: changesWithUpdate,
  cloudSync: ({ requiresCloudSync }) => requiresCloudSync,
} satisfies Record<string, Applies>;

/**
 * Follows the table, because satisfies checks the entries without widening their names to string.
 */
type Obstacle = keyof typeof obstacles;

/** What the player must decide or the game must do before the world starts; only the first counts. */
export const findObstacle = (world: LocalWorld, situation: Situation): Obstacle | undefined =>
  (Object.keys(obstacles) as Obstacle[]).find((name) => obstacles[name](world, situation));
