import { GuiScale, HandheldType, ScreenType } from '../../catalogue/deviceEnums';
import type { WindowSize } from './windowSize';

/** The steps of the GUI scale; `GuiScale` has those that a base scale may take. */
export enum GuiScaleOption {
  SCALING_25 = 1,
  SCALING_50 = 2,
  SCALING_75 = 3,
  SCALING_100 = 4,
  SCALING_125 = 5,
  SCALING_150 = 6,
  SCALING_175 = 7,
  SCALING_200 = 8,
}

/** Base scale of each kind of screen; "fixed" needs none. */
export const guiScaleTable = {
  compat: {
    desktop: GuiScale.SCALE_100_PERCENT,
    tv: GuiScale.SCALE_100_PERCENT,
    phone: GuiScale.SCALE_100_PERCENT,
    tablet: GuiScale.SCALE_100_PERCENT,
    vr: GuiScale.SCALE_100_PERCENT,
  },
  legacy: {
    desktop: GuiScale.SCALE_175_PERCENT,
    tv: GuiScale.SCALE_175_PERCENT,
    phone: GuiScale.SCALE_100_PERCENT,
    tablet: GuiScale.SCALE_150_PERCENT,
    vr: GuiScale.SCALE_100_PERCENT,
  },
  default: {
    desktop: GuiScale.SCALE_125_PERCENT,
    tv: GuiScale.SCALE_175_PERCENT,
    phone: GuiScale.SCALE_100_PERCENT,
    tablet: GuiScale.SCALE_100_PERCENT,
    vr: GuiScale.SCALE_100_PERCENT,
  },
} as const;

export type ScalingMode = keyof typeof guiScaleTable | 'fixed';

/** 163 pixels per inch: the density at which a handheld's scale equals its base scale. */
export const referencePixelsPerMillimeter = 6.417322835;

const referenceWindow: WindowSize = { width: 1920, height: 1080 };
const ACCESSIBLE_FACTOR = 1.25;

/** Handhelds are told apart by their size at the reference density. */
const handheldType = ({ width, height }: WindowSize, density: number): HandheldType =>
  width / density > 1000 && height / density > 700 ? HandheldType.TABLET : HandheldType.PHONE;

const tableRow = (mode: string) =>
  guiScaleTable[Object.hasOwn(guiScaleTable, mode) ? (mode as keyof typeof guiScaleTable) : 'default'];

export interface GuiScaleInputs {
  /** A `ScalingMode`, or a name that only a newer game knows: it scales like "default". */
  mode: string;
  screenType: ScreenType;
  /** Scale steps added to the base. */
  modifier: number;
  window: WindowSize;
  pixelsPerMillimeter: number;
  accessible: boolean;
}

function plainScale({ mode, screenType, modifier, window, pixelsPerMillimeter }: GuiScaleInputs): number {
  if (mode === 'fixed') return GuiScale.SCALE_100_PERCENT + modifier;
  const row = tableRow(mode);
  const scaled = (factor: number, base: number) => Math.round(factor * base) + Math.round(factor * modifier);
  if (screenType === ScreenType.HANDHELD_SCREEN_TYPE) {
    const density = pixelsPerMillimeter / referencePixelsPerMillimeter;
    const isTablet = handheldType(window, density) === HandheldType.TABLET;
    return scaled(density, isTablet ? row.tablet : row.phone);
  }
  const fit = Math.min(window.width / referenceWindow.width, window.height / referenceWindow.height);
  const bases = {
    [ScreenType.DESKTOP_SCREEN_TYPE]: row.desktop,
    [ScreenType.TV_SCREEN_TYPE]: row.tv,
    [ScreenType.VR_SCREEN_TYPE]: row.vr,
  };
  return scaled(fit, bases[screenType]);
}

/** The GUI scale in steps of 25 %. */
export function computeGuiScale(inputs: GuiScaleInputs): number {
  const scale = plainScale(inputs);
  return inputs.accessible ? Math.ceil(ACCESSIBLE_FACTOR * scale) : scale;
}

export const remSizeOfScale = (scale: number): number => 2.5 * scale;

/** Width in pixels of one unit of borders and gaps. */
export const base2ScalePx = (scale: number): number => Math.max(Math.round(scale / 2), 1);
export const base1ScalePx = (scale: number): number => Math.max(Math.round(scale / 4), 1);
