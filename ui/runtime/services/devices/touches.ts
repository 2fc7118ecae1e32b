/** By the clock of events. */
let lastTouchEnd = -1;
let lastPointer = '';

const followTouch = ({ timeStamp }: TouchEvent) => {
  lastTouchEnd = timeStamp;
};
const followPointer = ({ pointerType }: PointerEvent) => {
  lastPointer = pointerType;
};
window.addEventListener('touchend', followTouch, true);
for (const name of ['pointerdown', 'pointermove'] as const)
  window.addEventListener(name, followPointer, true);

/**
 * Of a tap the browser also makes the events of a mouse. Some do it at the moment at which the finger went up, others
 * later; a runtime may lack the pointer events that tell of those, or the time. One without touch events has only those
 * of the mouse for a finger.
 */
export const isMadeByTouch = ({ timeStamp }: MouseEvent): boolean =>
  lastTouchEnd >= 0 && (lastPointer === 'touch' || (timeStamp > 0 && timeStamp === lastTouchEnd));

/** Where a finger is: its number stays the same while others come and go. */
export const findTouch = (touches: TouchList, finger: number | undefined): Touch | undefined =>
  Array.from(touches).find(({ identifier }) => identifier === finger);
