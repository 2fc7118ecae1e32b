import { drawFrames } from './frames';

export const drawPictures = () => ({ ...drawFrames() });
