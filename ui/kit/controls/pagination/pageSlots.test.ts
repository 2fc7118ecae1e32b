/*
 * Checks what each button of a pager shows and where the buttons for skipped pages lead.
 */
import { expect, test } from 'vitest';
import { slotLabel, slotTarget } from './pageSlots';

const slotsOf = (totalPages: number, maxIndices: number, currentPage: number) => ({
  totalPages,
  maxIndices,
  currentPage,
});

// For page 5 of 10 on 7 buttons, one neighbour fits on each side, so slot 2 shows 5 + 2 - 1 - 2 =
// 4. With 8 buttons the spare place goes to the right, as in '9 10 11 12' around page 10.
test.each([
  [10, 7, [1, 2, 3, 4], '1 2 3 4 5 ... 10'],
  [10, 7, [5], '1 ... 4 5 6 ... 10'],
  [10, 7, [6], '1 ... 5 6 7 ... 10'],
  [10, 7, [7, 8, 9, 10], '1 ... 6 7 8 9 10'],
  [10, 5, [1, 2, 3], '1 2 3 ... 10'],
  [10, 5, [4], '1 ... 4 ... 10'],
  [10, 5, [7], '1 ... 7 ... 10'],
  [10, 5, [8, 9, 10], '1 ... 8 9 10'],
  [20, 8, [10], '1 ... 9 10 11 12 ... 20'],
  [3, 7, [1, 2, 3], '1 2 3'],
])('%i pages on %i buttons, seen from page %j', (totalPages, maxIndices, pages, expected) => {
  for (const page of pages) {
    const slots = slotsOf(totalPages, maxIndices, page);
    const labels = Array.from({ length: Math.min(totalPages, maxIndices) }, (_, slot) =>
      slotLabel(slot, slots),
    );
    expect(labels.join(' ')).toBe(expected);
  }
});

// A skip moves by `maxIndices - 2` pages and stops at the ends: from page 15 on 7 buttons it leads
// to 10 and 20.
test.each([
  [slotsOf(10, 7, 5), [1, 10]],
  [slotsOf(10, 5, 4), [1, 7]],
  [slotsOf(30, 7, 15), [10, 20]],
])('the skipping buttons of %o lead to pages %j', (slots, targets) => {
  expect([1, slots.maxIndices - 2].map((slot) => slotTarget(slot, slots))).toEqual(targets);
});
