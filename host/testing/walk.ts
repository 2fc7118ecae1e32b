import { expect } from 'vitest';
import { type ButtonName, pressGamepad, spoken } from './showScreen';
import { frames, waitInHaste } from './time';

/** The buttons to press one after the other, such as "DOWN A", and what the player hears then. */
export type Step = readonly [presses: string, heard: RegExp];

/** Goes a way through the game by gamepad, with held timers. */
export async function walk(steps: readonly Step[]): Promise<void> {
  for (const [presses, heard] of steps) {
    spoken.length = 0;
    for (const button of presses.split(' ').filter(Boolean)) {
      pressGamepad(button as ButtonName);
      await frames(2);
    }
    await waitInHaste(() =>
      expect(spoken, `after ${presses || 'a while'}`).toContainEqual(expect.stringMatching(heard)),
    );
  }
}
