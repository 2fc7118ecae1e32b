import { cssUrl } from '#theme/tokens/cssUrl';
import { isVisualRegressionTest } from './visualRegression';

export interface IconRecord {
  displayName: string;
  src: string;
  /** Of the picture, in its pixels. */
  width: number;
  height: number;
  /** Picture pixels in one unit of the GUI scale. */
  scale?: number;
  /** The square, in picture pixels, that icons of all shapes line up on. */
  canvasWidth?: number;
  canvasHeight?: number;
}

/** One way to draw the picture, as style values. */
interface Box {
  width: string;
  height: string;
  maskSize: string;
  /** Of the rule that holds the mask in builds for screenshot tests. */
  maskClass: string;
}

const toLength = (units: number) =>
  isVisualRegressionTest() ? `${units / 10}rem` : `calc(${units} * var(--base1Scale))`;

/** By the size of the picture alone, and on its canvas. */
function boxesOf(record: IconRecord): { picture: Box; canvas?: Box } {
  const { displayName, width, height, scale = 1, canvasWidth, canvasHeight } = record;
  const picture = {
    width: toLength(width / scale),
    height: toLength(height / scale),
    maskSize: '100% 100%',
    maskClass: `${displayName}_default`,
  };
  if (!canvasWidth || !canvasHeight) return { picture };
  const percent = (length: number, canvas: number) => `${Math.trunc((100 * length) / canvas)}%`;
  const canvas = {
    width: toLength(canvasWidth / scale),
    height: toLength(canvasHeight / scale),
    maskSize: `${percent(width, canvasWidth)} ${percent(height, canvasHeight)}`,
    maskClass: `${displayName}_canvas`,
  };
  return { picture, canvas };
}

/** What all icons of one picture share. */
export function prepareMask(record: IconRecord) {
  const { picture, canvas = picture } = boxesOf(record);
  const valueOf = (name: keyof Box) => (trimCanvas: boolean | undefined) =>
    (trimCanvas ? picture : canvas)[name];
  const lengthOf = (name: 'width' | 'height') => {
    const own = valueOf(name);
    return (given: number | undefined, trimCanvas: boolean | undefined) =>
      given === undefined ? own(trimCanvas) : toLength(given);
  };
  return {
    maskImage: cssUrl(record.src),
    boxes: [picture, canvas],
    width: lengthOf('width'),
    height: lengthOf('height'),
    maskSize: valueOf('maskSize'),
    maskClass: valueOf('maskClass'),
  };
}

export type IconMask = ReturnType<typeof prepareMask>;
