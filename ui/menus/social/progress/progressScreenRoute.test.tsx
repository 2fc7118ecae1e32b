/*
 * Changes the progress tracker every 100 ms under fake timers and compares what was spoken with
 * the messages in their order.
 */
import { expect, test, vi } from 'vitest';
import { showScreen, spoken, world } from '../../../../host/testing/showScreen';
import { ProgressScreenRoute } from './progressScreenRoute';

test('reads each message once, also those that follow quickly, while the screen is shown', () => {
  vi.useFakeTimers();
  showScreen(<ProgressScreenRoute />, {
    'zodired.progressTracker': { progressMessage: 'Copying', progressPercentage: 0 },
  });
  const follow = (progressMessage: string, progressPercentage: number) => {
    vi.advanceTimersByTime(100);
    world.change('zodired.progressTracker', (tracker) => {
      Object.assign(tracker, { progressMessage, progressPercentage });
    });
  };
  // Only the percentage changes, so 'Copying' must not be read again.
  follow('Copying', 0.5);
  follow('Building', 0.5);
  follow('Lighting', 1);
  // Another route becomes active, which is why 'Closing' is missing from the expected list.
  world.read('core.router').history.push('/home');
  follow('Closing', 1);
  vi.advanceTimersByTime(500);
  vi.useRealTimers();
  expect(spoken).toEqual(['Copying', 'Building', 'Lighting']);
});
