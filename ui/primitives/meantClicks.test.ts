/*
 * Sets the dialog's time to 1,000,000 and checks which single clicks still count: those from
 * 995,001 to 999,999 are dropped.
 */
import { expect, test, vi } from 'vitest';
import { ignoreEarlierClicks, isMeant } from './meantClicks';

test.each([
  ['after the dialog', 1_000_010, true],
  ['before it, on a slow device', 999_000, false],
  ['without a time', 0, true],
  ['by another clock', 2000, true],
])('a click %s', (_name, timeStamp, expected) => {
  const clock = vi.spyOn(Event.prototype, 'timeStamp', 'get').mockReturnValue(1_000_000);
  ignoreEarlierClicks();
  clock.mockRestore();
  expect(isMeant({ detail: 1, timeStamp, currentTarget: null } as MouseEvent)).toBe(expected);
  // The time outlives a test in its module, so the real clock replaces it.
  ignoreEarlierClicks();
});
