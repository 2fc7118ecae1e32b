/*
 * Checks which obstacle comes first when several apply at once. Every row starts from a world and
 * a situation without any obstacle and lays a few changes over them, so a row names just what
 * matters to it. Rows with several troubles pin the order; rows that expect undefined pin the
 * exceptions.
 */
import { expect, test } from 'vitest';
import { InputMethod, Platform } from '#runtime/catalogue/deviceEnums';
import { GameMode } from '#runtime/catalogue/enums';
import type { GameVersion } from '#runtime/catalogue/gameOptions';
import { newLocalWorld } from '../../../../host/ui/world/localWorlds/samples';
import { findObstacle } from './obstacles';

/**
 * Parts left out count as zero: '1.21' gives 1, 21, 0, 0.
 */
const version = (text: string): GameVersion => {
  const [major = 0, minor = 0, patch = 0, revision = 0] = text.split('.').map(Number);
  return { major, minor, patch, revision };
};

/**
 * Saved by the same version that the game has below, so neither version check applies until a row
 * changes one of them.
 */
const plainWorld = { ...newLocalWorld('w1', 'Hill', GameMode.SURVIVAL), gameVersion: version('1.21') };
const allIsWell = {
  currentInputType: InputMethod.GAMEPAD,
  showTouchControlSelectionScreen: false,
  platform: Platform.GOOGLE,
  isStorageLow: false,
  hasValidCrossPlatformSkin: true,
  currentGameVersion: version('1.21'),
};
/**
 * Both values are needed for the touch obstacle; the platform in the base situation doesn't
 * prevent it.
 */
const onTouch = { currentInputType: InputMethod.TOUCH, showTouchControlSelectionScreen: true };
const fullOfTrouble = { isStorageLow: true, hasValidCrossPlatformSkin: false };
/**
 * Before 1.18, so it counts as changed by the update and also as older than the game.
 */
const veryOld = { gameVersion: version('1.17.40') };
/**
 * Older than the game at 1.21 but past 1.18, so the old-world check lets it through to the cloud
 * check.
 */
const old = { gameVersion: version('1.20') };
const experimental = { isExperimental: true };
/**
 * Takes both values to lift the warning: a template bound to its version, and that version before
 * 1.18.
 */
const ofOldTemplate = { isTemplateCompatibleWithAnyVersion: false, templateVersion: version('1.17') };

test.each([
  ['a plain world', {}, {}, undefined],
  ['touch controls before all others', veryOld, { ...onTouch, ...fullOfTrouble }, 'touchControls'],
  [
    'no touch controls to choose on a handheld',
    {},
    { ...onTouch, platform: Platform.NX_HANDHELD },
    undefined,
  ],
  ['storage before the skin', veryOld, fullOfTrouble, 'lowStorage'],
  [
    'the skin before the world',
    { ...veryOld, ...experimental },
    { hasValidCrossPlatformSkin: false },
    'invalidSkin',
  ],
  ['old experiments before the update', { ...veryOld, ...experimental }, {}, 'oldExperiments'],
  ['new experiments', experimental, {}, undefined],
  ['an old world', { ...veryOld, requiresCloudSync: true }, {}, 'oldWorld'],
  ['a world of the version that changed all', { gameVersion: version('1.18') }, {}, undefined],
  ['an old world in an old game', veryOld, { currentGameVersion: version('1.17.50') }, undefined],
  ['an old template', { ...veryOld, ...ofOldTemplate }, {}, undefined],
  ['a world in the cloud', { ...old, requiresCloudSync: true }, {}, 'cloudSync'],
])('%s', (_, world, situation, expected) => {
  expect(findObstacle({ ...plainWorld, ...world }, { ...allIsWell, ...situation })).toBe(expected);
});
