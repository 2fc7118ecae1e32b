/*
 * Checks the arithmetic by which a list mounts only some of its rows and uses their slots again.
 * The tables cover how many slots there are and which rows they show at a scroll position; the
 * other tests cover how rows move between slots and where they lie.
 */
import { expect, test } from 'vitest';
import {
  clampScroll,
  countRows,
  countSlots,
  findFirstRow,
  rowOfSlot,
  rowsHeight,
  rowTop,
} from './rowGeometry';

// 500 / 70 rounds to 7, and 3 more on each side make 13. Fewer rows than that get their own number
// plus 6, so 12 rows need 18 slots but 13 rows only 13.
test.each([
  ['a long list', 500, 70, 100, 3, 13],
  ['more room than rows', 500, 70, 5, 3, 11],
  ['one row less than fits', 500, 70, 12, 3, 18],
  ['as many rows as fit', 500, 70, 13, 3, 13],
  ['nothing beyond the edges', 245, 70, 100, 0, 4],
])('slots for %s', (_name, view, pitch, rows, overflow, expected) => {
  expect(countSlots(view, pitch, rows, overflow)).toBe(expected);
});

/** The rows that exist at a scroll position, in order. */
function mountedRows(scrollTop: number, headerHeight: number, rowCount: number) {
  const [view, pitch, overflow] = [500, 70, 3];
  const geometry = { pitch, headerHeight, firstRowOffset: 0, rowCount };
  const first = findFirstRow(clampScroll(scrollTop, view, geometry), geometry, overflow);
  const slotCount = countSlots(view, pitch, rowCount, overflow);
  const rows = Array.from({ length: slotCount }, (_, slot) => rowOfSlot(slot, slotCount, first));
  // Near the ends some slots fall to rows that don't exist, such as -3 to -1 at the top. The
  // comparison is needed because a plain `sort` would put 10 before 9.
  return rows.filter((row) => row >= 0 && row < rowCount).sort((a, b) => a - b);
}
const range = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => first + index);

// In the short list the scroll position is clamped to 400 + 350 - 500 = 250, so the first row is
// -5. Its 11 slots reach from there to 5 and still cover rows 0 to 4.
test.each([
  ['at the top', 0, 8, 100, 0, 9],
  ['in the middle', 700, 8, 100, 7, 19],
  ['at the end', 1e6, 8, 100, 90, 99],
  ['at the end under a high header', 1e6, 400, 100, 90, 99],
  ['a short list under a high header', 1e6, 400, 5, 0, 4],
])('rows %s', (_name, scrollTop, header, rowCount, first, last) => {
  expect(mountedRows(scrollTop, header, rowCount)).toEqual(range(first, last));
});

test('each slot keeps its row until that has left the range', () => {
  for (let first = -3; first < 40; first += 1) {
    const rows = range(0, 12).map((slot) => rowOfSlot(slot, 13, first));
    const next = range(0, 12).map((slot) => rowOfSlot(slot, 13, first + 1));
    expect([...rows].sort((a, b) => a - b)).toEqual(range(first, first + 12));
    // One step down changes a single slot: from 0 to 1, slot 0 goes from row 0 to row 13.
    expect(next.filter((row, slot) => row !== rows[slot])).toEqual([first + 13]);
  }
});

// Ten items in three columns make 4 rows, and 4 * 70 - 26 = 254.
test('a lower first row moves all others up', () => {
  const geometry = { pitch: 70, firstRowOffset: -26, rowCount: countRows(10, 3) };
  expect([rowTop(0, 70, -26), rowTop(1, 70, -26), rowTop(2, 70, -26), rowsHeight(geometry)]).toEqual([
    0, 44, 114, 254,
  ]);
});
