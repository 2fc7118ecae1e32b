import { vi } from 'vitest';
import { tellBrowser } from './devtools';

/**
 * From here on timers run only while `vi.advanceTimersByTime` or `vi.waitFor` lets time pass, until the test ends.
 * Frames go on.
 */
export const holdTimers = () =>
  void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });

let nextToEnd = 1;

/** Ends all timers that run by the clock. The browser numbers them in their order. */
export function endTimers(): void {
  const newest = window.setTimeout(() => {});
  for (; nextToEnd <= newest; nextToEnd += 1) clearTimeout(nextToEnd);
}

const dot = document.documentElement.appendChild(document.createElement('i'));
dot.style.cssText = 'position: fixed; inset: 0 auto auto 0; width: 1px; height: 1px; will-change: transform';

/** Chromium hurries only with frames that show something new. */
function changeNextFrame(): void {
  dot.style.background = dot.style.background ? '' : 'black';
}

export async function frames(count = 1): Promise<void> {
  for (let frame = 0; frame < count; frame += 1) {
    changeNextFrame();
    await new Promise(requestAnimationFrame);
  }
}

/** Runs what held timers would have done by then, with the frames between. */
export async function passTime(milliseconds = 1000): Promise<void> {
  const STEP_MS = 20;
  for (let passed = 0; passed < milliseconds; passed += STEP_MS) {
    vi.advanceTimersByTime(STEP_MS);
    await frames();
  }
}

/** Sets what the style sheets move to a moment of its way, in milliseconds, and keeps it there. */
export function freezeAnimations(at: number): void {
  for (const animation of document.getAnimations()) {
    animation.pause();
    animation.currentTime = at;
  }
}

/** Moves the page to another part of the world, such as "Europe/Paris"; without a name, back to where it was. */
export const setTimeZone = (timezoneId = ''): Promise<void> =>
  tellBrowser('Emulation.setTimezoneOverride', { timezoneId });
