import { animations as drawnAnimations } from './animations';
import { drawArt } from './art';
import { drawSheet, type Picture } from './canvas';
import { draftAnimations, drawDrafts } from './drafts';
import { drawFrames } from './frames';
import { drawGlyphs } from './glyphs';

export const animations = { ...draftAnimations, ...drawnAnimations };

const sheets = import.meta.glob<string>(['./*.txt', '!./*Parts.txt'], {
  query: '?raw',
  import: 'default',
  eager: true,
});

/** Every picture of the pages that stands still, by file name without its ending. */
export const drawPictures = (): Record<string, Picture> =>
  Object.assign(drawDrafts(), drawFrames(), drawGlyphs(), drawArt(), ...Object.values(sheets).map(drawSheet));
