/*
 * Checks at which window width pictures count as small, and that layouts without a limit of their
 * own cause a warning. The windows lie on either side of the 102 rem limit.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { useFacetMap } from '#runtime/facets/hooks';
import { showWithEngine } from '../../../host/testing/showWithEngine';
import { frames } from '../../../host/testing/time';
import { type ImageLayout, useImageBreakpointFacet } from './imageBreakpoint';

afterEach(() => page.viewport(1280, 720));

const IsNarrow = (layout: ImageLayout) => (
  <fast-text text={useFacetMap(String, [], [useImageBreakpointFacet(layout)])} />
);

// The first layout gets the limit of 102 rem, so only the window of 102 is narrow. A width of 261
// or 7 narrow columns falls back to 70 rem with a warning, and neither window is narrow.
test.each([
  [{ wide: 8, narrow: 6, width: 260 }, [true, false], 0],
  [{ wide: 8, narrow: 6, width: 261 }, [false, false], 1],
  [{ wide: 8, narrow: 7, width: 260 }, [false, false], 1],
])('whether pictures of %o are small in windows of 102 and 103 rem', async (layout, expected, warnings) => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const box = showWithEngine(<IsNarrow {...layout} />);
  const isNarrow: boolean[] = [];
  // In pixels: 1020 stands for 102 rem, at 10 pixels each.
  for (const width of [1020, 1021]) {
    await page.viewport(width, 720);
    // The new size reaches the text only after some frames, so reading it at once could give the
    // old answer.
    await frames();
    isNarrow.push(box.textContent === 'true');
  }
  expect(isNarrow).toEqual(expected);
  expect(warn).toHaveBeenCalledTimes(warnings);
  warn.mockRestore();
});
