/** Where a finger is: its number stays the same while others come and go. */
export const findTouch = (touches: TouchList, finger: number | undefined): Touch | undefined =>
  Array.from(touches).find(({ identifier }) => identifier === finger);
