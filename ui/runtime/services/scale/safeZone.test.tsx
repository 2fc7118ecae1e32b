/*
 * Checks the insets twice: first the pure computation, for which edges get one in each split of
 * the screen, then the drivers mounted together, fed by engine facets and a real browser window.
 * The second part depends on order, because nothing below the drivers renders until both facets
 * hold data.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { testEngine } from '../../../../host/testing/engine';
import { showWithEngine } from '../../../../host/testing/showWithEngine';
import { SplitScreenDirection } from '../../catalogue/runtimeServices';
import { SafeZoneDriver, useSafeZone } from './safeZone';
import { computeInsets, type Insets } from './safeZoneInsets';
import { SplitScreenDriver } from './splitScreen';

const { HORIZONTAL, VERTICAL } = SplitScreenDirection;

/**
 * Names the edges whose inset is not zero, in a fixed order, so that a case compares one string
 * instead of four numbers.
 */
const edges = ({ top, bottom, left, right }: Insets) =>
  [top && 'top', bottom && 'bottom', left && 'left', right && 'right'].filter(Boolean).join(' ');

test.each([
  [1, 0, HORIZONTAL, 'top bottom left right'],
  [2, 0, HORIZONTAL, 'top left right'],
  [2, 1, HORIZONTAL, 'bottom left right'],
  [2, 0, VERTICAL, 'top bottom left'],
  [2, 1, VERTICAL, 'top bottom right'],
  [3, 0, HORIZONTAL, 'top left'],
  [3, 1, HORIZONTAL, 'top right'],
  [3, 2, HORIZONTAL, 'bottom left'],
  [4, 0, HORIZONTAL, 'top left'],
  [4, 1, HORIZONTAL, 'top right'],
  [4, 2, HORIZONTAL, 'bottom left'],
  [4, 3, HORIZONTAL, 'bottom right'],
])(
  '%i players, viewport %i, direction %i: insets at %s',
  (numActivePlayers, position, direction, expected) => {
    // A safe area of 0.9 without a shift leaves 96 pixels at the sides and 54 at top and bottom,
    // so a missing edge name can only come from the edge tests.
    const safeZone = { safeAreaX: 0.9, safeAreaY: 0.9, screenPositionX: 0, screenPositionY: 0 };
    const splitScreen = { numActivePlayers, position, direction };
    expect(edges(computeInsets(safeZone, splitScreen, { width: 1920, height: 1080 }))).toBe(expected);
  },
);

test('insets follow the safe zone, within its limits, and the size of the window', async () => {
  let insets: Insets | undefined;
  function Screen() {
    insets = useSafeZone();
    return null;
  }
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  showWithEngine(
    <SplitScreenDriver>
      <SafeZoneDriver>
        <Screen />
      </SafeZoneDriver>
    </SplitScreenDriver>,
  );
  // Null counts as no data: the driver must render nothing for it rather than read its fields.
  testEngine.setFacet('core.splitScreen', null);
  testEngine.setFacet('core.splitScreen', {
    numActivePlayers: 1,
    splitScreenDirection: HORIZONTAL,
    splitScreenPosition: 0,
    isPrimaryUser: true,
  });
  // The split is known but the safe zone is not, so the screen has not rendered yet.
  expect(insets).toBeUndefined();
  testEngine.setFacet('core.safeZone', {
    safeAreaX: 0.5,
    safeAreaY: 1,
    screenPositionX: 0,
    screenPositionY: -0.3,
  });
  for (const [width, height] of [
    [1000, 500],
    [600, 800],
  ] as const) {
    await page.viewport(width, height);
    // The shift of -0.3 is held at -0.1 and the vertical margin is 0, so half of the shift moves
    // both edges: at height 800 the top is -40 and the bottom 40. The safe area of 0.5 is held at
    // 0.9, which leaves a twentieth of the width on both sides.
    const y = height / 20;
    // The resize event and the render it causes come later than the viewport call, hence the
    // retries.
    await vi.waitFor(() =>
      expect(insets).toEqual({ top: -y, bottom: y, left: width / 20, right: width / 20 }),
    );
  }
});
