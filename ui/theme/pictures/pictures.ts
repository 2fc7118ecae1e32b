import { drawArt } from './art';
import { drawSheet, type Picture } from './canvas';
import { drawFrames } from './frames';
import { drawGlyphs } from './glyphs';

export { animations } from './animations';

const sheets = import.meta.glob<string>(['./*.txt', '!./*Parts.txt'], {
  query: '?raw',
  import: 'default',
  eager: true,
});

/** Every picture of the pages that stands still, by file name without its ending. */
export const drawPictures = (): Record<string, Picture> =>
  Object.assign({}, drawFrames(), drawGlyphs(), drawArt(), ...Object.values(sheets).map(drawSheet));
