/*
 * Checks the scale rules as pure functions, without a renderer or a game. Each row of the table
 * names a scale and only those inputs that differ from a common starting point: mode "legacy" on a
 * desktop screen of 1920 by 1080, which gives 7. The last test covers the pixel widths derived
 * from a finished scale.
 */
import { expect, test } from 'vitest';
import { ScreenType } from '../../catalogue/deviceEnums';
import {
  base1ScalePx,
  base2ScalePx,
  computeGuiScale,
  type GuiScaleInputs,
  referencePixelsPerMillimeter,
} from './guiScaleRules';

const hd = { width: 1920, height: 1080 };
/**
 * Density 2 halves the window before the tablet test: 2048 by 1536 becomes 1024 by 768, a tablet
 * with 2 * 6 = 12, while a width of 2000 becomes exactly 1000, which still counts as a phone with
 * 2 * 4 = 8.
 */
const doubleDensity = 2 * referencePixelsPerMillimeter;
const { DESKTOP_SCREEN_TYPE: desktop, TV_SCREEN_TYPE: tv, HANDHELD_SCREEN_TYPE: handheld } = ScreenType;

test.each<[scale: number, difference: Partial<GuiScaleInputs>]>([
  [7, {}],
  [5, { mode: 'default' }],
  [5, { mode: 'a later mode' }],
  [7, { mode: 'default', screenType: tv }],
  [5, { window: { width: 1280, height: 720 } }],
  // the smaller side decides, and base and modifier are rounded apart: 3.5 gives 4, -0.5 gives 0
  [4, { window: { width: 1920, height: 540 }, modifier: -1 }],
  [9, { accessible: true }],
  [8, { screenType: handheld, pixelsPerMillimeter: doubleDensity, window: { width: 2532, height: 1170 } }],
  [12, { screenType: handheld, pixelsPerMillimeter: doubleDensity, window: { width: 2048, height: 1536 } }],
  [8, { screenType: handheld, pixelsPerMillimeter: doubleDensity, window: { width: 2000, height: 1536 } }],
  [3, { mode: 'fixed', modifier: -1, window: { width: 100, height: 100 } }],
  [7, { mode: 'fixed', modifier: 1, accessible: true }],
])('scale %i for %o', (scale, difference) => {
  // The row is spread last so that its values replace these.
  const inputs = {
    mode: 'legacy',
    screenType: desktop,
    modifier: 0,
    window: hd,
    pixelsPerMillimeter: referencePixelsPerMillimeter,
    accessible: false,
    ...difference,
  };
  expect(computeGuiScale(inputs)).toBe(scale);
});

test('borders and gaps keep at least one pixel', () => {
  expect([7, 5, 1].map((scale) => [base2ScalePx(scale), base1ScalePx(scale)])).toEqual([
    [4, 2],
    [3, 1],
    [1, 1],
  ]);
});
