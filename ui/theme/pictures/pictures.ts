import { animations as drawnAnimations } from './animations';
import { drawArt } from './art';
import { drawBadges } from './badges';
import { drawBlocks } from './blocks';
import type { Picture } from './canvas';
import { drawCharacters } from './characters';
import { draftAnimations, drawDrafts } from './drafts';
import { drawSleep, sleepAnimations } from './dreams';
import { drawFrames } from './frames';
import { drawGlyphs } from './glyphs';
import { drawLandscapes } from './landscapes';
import { drawLogo } from './logo';
import { drawnFiles } from './parts';

export const animations = { ...draftAnimations, ...drawnAnimations, ...sleepAnimations };

/** Every picture of the pages that stands still, by file name without its ending. */
export const drawPictures = (): Record<string, Picture> => ({
  ...drawDrafts(),
  ...drawFrames(),
  ...drawGlyphs(),
  ...drawArt(),
  ...drawBadges(),
  ...drawBlocks(),
  ...drawCharacters(),
  ...drawLandscapes(),
  ...drawLogo(),
  ...drawSleep(),
  ...drawnFiles,
});
