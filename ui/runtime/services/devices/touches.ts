/** By the clock of events. */
let lastTouchEnd = -1;
let lastTouched: EventTarget | null = null;
let lastPointer = '';

const followTouch = ({ timeStamp, target }: TouchEvent) => {
  lastTouchEnd = timeStamp;
  lastTouched = target;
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

/** What lay under the finger when it went down, for the events of a mouse that are surely made of its tap. */
export const findTapStart = ({ timeStamp }: MouseEvent): EventTarget | null =>
  timeStamp > 0 && timeStamp === lastTouchEnd ? lastTouched : null;

/** Where a finger is: its number stays the same while others come and go. */
export const findTouch = (touches: TouchList, finger: number | undefined): Touch | undefined =>
  Array.from(touches).find(({ identifier }) => identifier === finger);
