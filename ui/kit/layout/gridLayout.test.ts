/*
 * Pins down the widths that `columnWidth` gives, to the fifth decimal.
 */
import { expect, test } from 'vitest';
import { columnWidth } from './gridLayout';

test('columns take their share of the row', () => {
  const widths = (sizes: number[], name: 'wideSize' | 'narrowSize') =>
    sizes.map((size) => columnWidth({ [name]: size }, name === 'wideSize' ? 'desktop' : 'narrow'));
  // The share is rounded to sit just under the exact one: 3 of 12 gives 24.99999, not 25. A full
  // row is the exception and gives exactly 100.
  expect(widths([1, 2, 3, 4, 8, 11, 12], 'wideSize')).toEqual([
    8.33333, 16.66666, 24.99999, 33.33333, 66.66666, 91.66666, 100,
  ]);
  expect(widths([1, 4, 5, 8], 'narrowSize')).toEqual([12.49999, 49.99999, 62.49999, 100]);
});

// A narrow grid falls back to `wideSize` when `narrowSize` is left out, except that a 0 then means
// no set width instead of a hidden column.
test.each([
  [{ wideSize: 4, narrowSize: 8 }, [33.33333, 33.33333, 100]],
  [{ wideSize: 6 }, [49.99999, 49.99999, 49.99999]],
  [{ wideSize: 6, narrowSize: 0 }, [49.99999, 49.99999, 0]],
  [{ wideSize: 0, narrowSize: 4 }, [0, 0, 49.99999]],
  [{ wideSize: 0 }, [0, 0, undefined]],
])('a column of %o on a wide, a middle and a narrow grid', (sizes, widths) => {
  expect((['desktop', 'tablet', 'narrow'] as const).map((width) => columnWidth(sizes, width))).toEqual(
    widths,
  );
});
