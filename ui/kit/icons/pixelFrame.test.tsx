/*
 * Checks that the frame grows only in whole steps with the width of its box.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { find, showScreen } from '../../../host/testing/showScreen';
import { PixelFrame } from './pixelFrame';

// With its borders the frame is 64 + 2 * 3 = 70 wide. 300 / 70 gives a factor of 4, 139 / 70 only
// 1, and a box of 50 still gets 1, so the frame sticks out.
test.each([
  [300, 280, 168, 12],
  [140, 140, 84, 6],
  [139, 70, 42, 3],
  [50, 70, 42, 3],
])('a frame in a box %i pixels wide', async (containerWidth, width, height, border) => {
  await page.viewport(1280, 720);
  showScreen(
    <fast-div style={{ width: `${containerWidth}px` }}>
      <PixelFrame minWidth={64} minHeight={36} minBorderWidth={3} />
    </fast-div>,
  );
  await vi.waitFor(() => {
    const frame = find('.pixel-frame-border');
    const { width: w, height: h } = frame.getBoundingClientRect();
    expect([w, h, frame.clientLeft]).toEqual([width, height, border]);
  });
});
