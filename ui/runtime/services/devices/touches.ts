/** By the clock of events. */
let lastTouchEnd = -1;
window.addEventListener(
  'touchend',
  ({ timeStamp }) => {
    lastTouchEnd = timeStamp;
  },
  true,
);

/** Of a tap the browser also makes the events of a mouse, at the moment at which the finger went up. */
export const isMadeByTouch = ({ timeStamp }: MouseEvent): boolean =>
  // a runtime may send events without a time
  timeStamp > 0 && timeStamp === lastTouchEnd;

/** Where a finger is: its number stays the same while others come and go. */
export const findTouch = (touches: TouchList, finger: number | undefined): Touch | undefined =>
  Array.from(touches).find(({ identifier }) => identifier === finger);
