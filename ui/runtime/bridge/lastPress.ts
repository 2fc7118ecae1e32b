/** Does at once what a press has begun and still waits for a timer; before news also what waits for the pressed look. */
type CompletePress = (isBeforeNews: boolean) => void;

let complete: CompletePress = () => {};

/** Tells how to complete a press: on a slow device the next one, or the game's news, may come before its timer. */
export function setLastPress(completeNow: CompletePress): void {
  complete = completeNow;
}

/** To be called before whatever a device does next, for that comes after the last press. */
export const completeLastPress = (): void => complete(false);

/**
 * Gives the game's news to the page after what the last press has begun, for the player has pressed what they saw
 * before. If that makes the game send something newer within the call, the older news is dropped.
 */
export function afterLastPress<T>(receive: (news: T) => void): (news: T) => void {
  let count = 0;
  return (news) => {
    count += 1;
    const own = count;
    try {
      complete(true);
    } finally {
      // also when the press has failed: the game tells it only once
      if (own === count) receive(news);
    }
  };
}

// ahead of all others: the last press may have opened the field that a key is meant for
for (const name of ['keydown', 'mousedown', 'dblclick', 'touchstart', 'touchmove', 'touchend', 'touchcancel'])
  window.addEventListener(name, completeLastPress, true);
