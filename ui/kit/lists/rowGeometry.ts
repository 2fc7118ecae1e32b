import type { SpacingSize } from '#primitives/spacing';

/** The gap, in rem, that `Spacing` leaves at each size. */
export const gapsRem: Readonly<Record<0 | SpacingSize, number>> = [0, 0.4, 0.8, 1.2, 1.6, 2, 2.4, 3.2, 6.4];

/** Where the rows of a list lie, in pixels. */
interface RowGeometry {
  /** From one row to the next. */
  pitch: number;
  headerHeight: number;
  /** How much higher than the others the first row is. */
  firstRowOffset: number;
  rowCount: number;
}

export const countRows = (itemCount: number, columnCount: number) => Math.ceil(itemCount / columnCount);

export const rowsHeight = ({ rowCount, pitch, firstRowOffset }: Omit<RowGeometry, 'headerHeight'>) =>
  rowCount * pitch + firstRowOffset;

/** How many rows are mounted at a time. */
export function countSlots(viewHeight: number, pitch: number, rowCount: number, overflowCount: number) {
  const slotCount = Math.round(viewHeight / pitch) + 2 * overflowCount;
  return rowCount < slotCount ? rowCount + 2 * overflowCount : slotCount;
}

/** The scroll position, without what a rebounding list shows beyond its ends. */
export const clampScroll = (scrollTop: number, viewHeight: number, geometry: RowGeometry) =>
  Math.max(0, Math.min(scrollTop, geometry.headerHeight + rowsHeight(geometry) - viewHeight));

/** The first mounted row; less than 0 near the top. */
export const findFirstRow = (
  scrollTop: number,
  { pitch, headerHeight, firstRowOffset }: Omit<RowGeometry, 'rowCount'>,
  overflowCount: number,
) => Math.round((scrollTop - headerHeight + firstRowOffset) / pitch) - overflowCount;

/** The one row of those from `firstRow` on that falls to the slot: the others stay in theirs. */
export const rowOfSlot = (slot: number, slotCount: number, firstRow: number) =>
  Math.floor((firstRow + slotCount - 1 - slot) / slotCount) * slotCount + slot;

export const rowTop = (row: number, pitch: number, firstRowOffset: number) =>
  row === 0 ? 0 : row * pitch + firstRowOffset;
