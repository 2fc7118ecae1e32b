import { expect, vi } from 'vitest';
import { type ButtonName, pressGamepad, spoken } from './showScreen';
import { frames, passTime } from './time';

/** The buttons to press one after the other, such as "DOWN A", and what the player hears at the end. */
export type Step = readonly [presses: string, heard: RegExp];

/** Texts are read a moment after the focus has come. */
const READING_MS = 250;

/** Goes a way through the game by gamepad, with held timers. No press may pass in silence. */
export async function walk(steps: readonly Step[]): Promise<void> {
  for (const [presses, heard] of steps) {
    const last = presses.lastIndexOf(' ') + 1;
    for (const button of presses.slice(0, last).split(' ').filter(Boolean)) await press(button, /./);
    await press(presses.slice(last), heard);
  }
}

const isLoading = () =>
  [...document.querySelectorAll('.scroll-view-loading-item')].some((spinner) => spinner.checkVisibility());

/** Lists and tabs come a piece at a time: who presses before all is there may land elsewhere. */
async function waitForContent(): Promise<void> {
  const QUIET_FRAMES = 3;
  const MOST_FRAMES = 300;
  let size = 0;
  for (let quiet = 0, frame = 0; quiet < QUIET_FRAMES && frame < MOST_FRAMES; quiet += 1, frame += 1) {
    if (isLoading()) await passTime(20);
    else await frames();
    const now = document.getElementsByTagName('*').length;
    if (now !== size || isLoading()) quiet = 0;
    size = now;
  }
}

async function press(button: string, heard: RegExp): Promise<void> {
  if (button) await waitForContent();
  spoken.length = 0;
  if (button) pressGamepad(button as ButtonName);
  vi.advanceTimersByTime(READING_MS);
  const isHeard = () => spoken.some((text) => heard.test(text));
  if (!isHeard())
    await vi.waitFor(() =>
      expect(isHeard(), `after ${button || 'a while'}: “${spoken.join('” “')}”, not ${heard}`).toBe(true),
    );
}
