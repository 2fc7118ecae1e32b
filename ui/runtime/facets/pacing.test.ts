/*
 * Drives both pacers with fake timers, so that time passes only in `advanceTimersByTime` and the
 * recorded calls show when an action ran and with which argument.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { debounce, throttle } from './pacing';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('a debounced call waits for silence and takes the latest arguments', () => {
  const calls: number[] = [];
  const paced = debounce((n: number) => calls.push(n), 500);
  paced(1);
  vi.advanceTimersByTime(499);
  paced(2);
  // That makes 998 ms since the first call but only 499 since the second, which restarted the
  // wait.
  vi.advanceTimersByTime(499);
  expect(calls).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(calls).toEqual([2]);

  paced(3);
  paced.cancel();
  vi.advanceTimersByTime(1000);
  expect(calls).toEqual([2]);
});

test('a throttled call passes at once, later ones gather at the end of the window', () => {
  const calls: number[] = [];
  const paced = throttle((n: number) => calls.push(n), 125);
  paced(1);
  paced(2);
  paced(3);
  expect(calls).toEqual([1]);
  vi.advanceTimersByTime(125);
  expect(calls).toEqual([1, 3]);

  // the gathered call opens a window of its own
  paced(4);
  expect(calls).toEqual([1, 3]);
  paced.cancel();
  // Cancelling drops the 4 but leaves the window running; it must end before 5 can pass at once.
  vi.advanceTimersByTime(1000);
  expect(calls).toEqual([1, 3]);
  paced(5);
  expect(calls).toEqual([1, 3, 5]);
});
