const releases = ['mouseup', 'touchend', 'touchcancel'];

/** The action, or nothing once the player has let go of what is pressed now. */
export function untilRelease(action: () => void): () => void {
  let isHeld = true;
  const letGo = () => {
    isHeld = false;
    for (const name of releases) window.removeEventListener(name, letGo, true);
  };
  for (const name of releases) window.addEventListener(name, letGo, true);
  return () => {
    if (isHeld) action();
  };
}
