const doNothing = () => {};

let complete = doNothing;

/** Completes at once what the last press has begun, for whatever a device does next comes after it. */
export function completeLastPress(): void {
  const completeNow = complete;
  complete = doNothing;
  completeNow();
}

/** Tells how to complete a press that still waits for a timer: on a slow device the next one may come first. */
export function setLastPress(completeNow: () => void): void {
  complete = completeNow;
}

// ahead of all others: the last press may have opened the field that a key is meant for
for (const name of ['keydown', 'mousedown', 'touchstart', 'touchmove', 'touchend', 'touchcancel'])
  window.addEventListener(name, completeLastPress, true);
