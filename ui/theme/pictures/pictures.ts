import { drawSheet } from './canvas';
import { drawFrames } from './frames';
import { drawGlyphs } from './glyphs';

export { animations } from './animations';

const sheets = import.meta.glob<string>(['./*.txt', '!./glyphParts.txt'], {
  query: '?raw',
  import: 'default',
  eager: true,
});

export const drawPictures = () =>
  Object.assign({ ...drawFrames(), ...drawGlyphs() }, ...Object.values(sheets).map(drawSheet));
