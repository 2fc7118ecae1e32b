import { findTouch } from '#runtime/services/devices/touches';

const releases = ['mouseup', 'touchend', 'touchcancel'];

/** The action, or nothing once the player has let go: with the finger of this number, or else with the mouse. */
export function untilRelease(finger: number | undefined, action: () => void): () => void {
  let isHeld = true;
  const letGo = (event: Event) => {
    if ('touches' in event && findTouch(event.touches as TouchList, finger)) return;
    isHeld = false;
    for (const name of releases) window.removeEventListener(name, letGo, true);
  };
  for (const name of releases) window.addEventListener(name, letGo, true);
  return () => {
    if (isHeld) action();
  };
}
