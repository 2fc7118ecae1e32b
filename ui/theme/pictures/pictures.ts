import { drawSheet } from './canvas';
import controls from './controls.txt?raw';
import { drawFrames } from './frames';
import { drawGlyphs } from './glyphs';

export { animations } from './animations';

export const drawPictures = () => ({ ...drawFrames(), ...drawGlyphs(), ...drawSheet(controls) });
