/*
 * Computes how far content stays away from the four edges of a viewport. The edge tests decide
 * whether an edge lies on the border of the screen, and the computation gives those edges their
 * share of the margin and shift, and inner edges between players 0.
 */
import { type SafeZoneData, SplitScreenDirection } from '../../catalogue/runtimeServices';
import type { SplitScreen } from './splitScreen';
import type { WindowSize } from './windowSize';

/** In whole CSS pixels. */
export interface Insets {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

type EdgeTest = (numActivePlayers: number, position: number, direction: SplitScreenDirection) => boolean;

/**
 * Tells whether one edge of a viewport lies on the border of the screen. With two players `first` names
 * the viewport at that edge and `across` the split that gives the edge to both.
 */
const createEdgeTest =
  (
    first: number,
    across: SplitScreenDirection,
    ofThree: readonly number[],
    ofFour: readonly number[],
  ): EdgeTest =>
  (numActivePlayers, position, direction) => {
    // With two players split HORIZONTAL, viewport 0 has the top edge because it is `first` there,
    // and both viewports have the left edge because the split is `across` for it. Any count other
    // than 2, 3 or 4 uses all edges.
    switch (numActivePlayers) {
      case 2:
        return position === first || direction === across;
      case 3:
        return ofThree.includes(position);
      case 4:
        return ofFour.includes(position);
      default:
        return true;
    }
  };

const { HORIZONTAL, VERTICAL } = SplitScreenDirection;

export const usesSafeZoneTop = createEdgeTest(0, VERTICAL, [0, 1], [0, 1]);
/**
 * With three players the direction is ignored, and viewport 2 alone counts as lying at the bottom.
 */
export const usesSafeZoneBottom = createEdgeTest(1, VERTICAL, [2], [2, 3]);
export const usesSafeZoneLeft = createEdgeTest(0, HORIZONTAL, [0, 2], [0, 2]);
export const usesSafeZoneRight = createEdgeTest(1, HORIZONTAL, [1], [1, 3]);

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

export function computeInsets(
  safeZone: SafeZoneData,
  { numActivePlayers, direction, position }: SplitScreen,
  { width, height }: WindowSize,
): Insets {
  // Values outside 0.9 to 1 are pulled to the nearer limit, so the margin is at most a tenth of
  // the size, shared by two opposite edges.
  const marginX = 1 - clamp(safeZone.safeAreaX, 0.9, 1);
  const marginY = 1 - clamp(safeZone.safeAreaY, 0.9, 1);
  // A shift adds to one edge what it takes from the opposite one. An inset turns negative when the
  // shift exceeds the margin: margin 0 and shift -0.1 at height 500 give top -25 and bottom 25.
  const shiftX = clamp(safeZone.screenPositionX, -0.1, 0.1);
  const shiftY = clamp(safeZone.screenPositionY, -0.1, 0.1);
  // `share` is a fraction of the size for both edges together, hence the half: 0.1 of 1920 gives
  // 96 pixels.
  const inset = (isUsed: EdgeTest, share: number, size: number) =>
    isUsed(numActivePlayers, position, direction) ? Math.round((share / 2) * size) : 0;
  return {
    top: inset(usesSafeZoneTop, marginY + shiftY, height),
    bottom: inset(usesSafeZoneBottom, marginY - shiftY, height),
    left: inset(usesSafeZoneLeft, marginX + shiftX, width),
    right: inset(usesSafeZoneRight, marginX - shiftX, width),
  };
}
