/**
 * How high the list may be, in pixels, where it is higher than its place: the last row that can be seen is cut in
 * half, to show that there are more.
 */
export const cutListHeight = (
  listHeight: number,
  placeHeight: number,
  rowHeight: number,
): number | undefined =>
  placeHeight < listHeight ? Math.floor(placeHeight / rowHeight) * rowHeight - rowHeight / 2 : undefined;
