/*
 * Gathers the pictures and animations of the neighbouring modules into one record each, keyed by
 * file name. Where two modules use the same name, the one spread later wins without a warning, so
 * the order matters as soon as names collide.
 */
import { animations as otherAnimations } from './animations';
import { drawArt } from './art';
import { drawBadges } from './badges';
import { drawBlocks } from './blocks';
import type { Picture } from './canvas';
import { drawCharacters } from './characters';
import { drawSleep, sleepAnimations } from './dreams';
import { drawEvents } from './events';
import { drawFrames } from './frames';
import { drawGlyphs } from './glyphs';
import { drawnFiles } from './parts';
import { drawQrCodes } from './qrCodes';
import { drawSignIn, signInAnimations } from './signIn';
import { drawSprites } from './sprites';
import { drawViews } from './views';

/**
 * Kept apart from the stills because each entry holds a list of frames.
 */
export const animations = { ...otherAnimations, ...signInAnimations, ...sleepAnimations };

/** Every picture of the pages that stands still, by file name without its ending. */
export const drawPictures = (): Record<string, Picture> => ({
  ...drawFrames(),
  ...drawGlyphs(),
  ...drawArt(),
  ...drawBadges(),
  ...drawBlocks(),
  ...drawCharacters(),
  ...drawViews(),
  ...drawEvents(),
  ...drawQrCodes(),
  ...drawSprites(),
  ...drawSignIn(),
  ...drawSleep(),
  ...drawnFiles,
});
