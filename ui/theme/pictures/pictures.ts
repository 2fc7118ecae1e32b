import { drawArt } from './art';
import { drawSheet } from './canvas';
import { drawFrames } from './frames';
import { drawGlyphs } from './glyphs';

export { animations } from './animations';

const sheets = import.meta.glob<string>(['./*.txt', '!./*Parts.txt'], {
  query: '?raw',
  import: 'default',
  eager: true,
});

export const drawPictures = () =>
  Object.assign({ ...drawFrames(), ...drawGlyphs(), ...drawArt() }, ...Object.values(sheets).map(drawSheet));
