/*
 * Pins the borders between the wordings: 119, 3599, 86399 and 604800 are each the last second of
 * theirs.
 */
import { expect, test } from 'vitest';
import { describeAge } from './worldAge';

test.each([
  [-60, '.justNow'],
  [119, '.justNow'],
  [120, '.minutesAgo 2'],
  [3599, '.minutesAgo 59'],
  [3600, '.hoursAgoSingular 1'],
  [86399, '.hoursAgo 23'],
  [86400, '.daysAgoSingular 1'],
  [604800, '.daysAgo 7'],
  [604801, undefined],
])('%i seconds ago is %s', (seconds, text) => {
  // Joining turns the nested parameter array into its number.
  expect(describeAge(seconds)?.join(' ')).toBe(text);
});
