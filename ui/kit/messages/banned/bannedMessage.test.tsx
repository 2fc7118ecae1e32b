/*
 * Checks the arithmetic of the remaining time, the test for a timed ban and the mounted message as
 * its countdown runs. Fake timers hold the clock still, which makes the expected numbers exact.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { UserAccountData } from '#runtime/catalogue/players';
import { showScreen, world } from '../../../../host/testing/showScreen';
import { BannedOrSuspendedMessage } from './bannedMessage';
import { formatTimeRemaining, isTimedSuspension } from './suspensionTime';

// Runs after a failed test as well, so a fake clock doesn't leak into the next one.
afterEach(() => void vi.useRealTimers());

const [second, minute, hour, day] = [1e3, 6e4, 36e5, 864e5];
/**
 * Reads the clock when called, so the fake timers must be installed first.
 */
const after = (milliseconds: number) => new Date(Date.now() + milliseconds).toISOString();

// In the first row 59.5 minutes are left beyond the hour and round up to 60, while the hours stay
// at 1. The last end lies in the past and is held at zero.
test.each([
  [hour + 59 * minute + 30 * second, ['0', '1', '60']],
  [2 * hour, ['0', '2', '0']],
  [3 * day + 5 * minute, ['3', '0', '5']],
  [-day, ['0', '0', '0']],
])('%d ms before the end', (rest, expected) => {
  vi.useFakeTimers({ now: 1e12 });
  expect(Object.values(formatTimeRemaining(after(rest)))).toEqual(expected);
});

test('only a date ends a suspension', () => {
  const expirations = ['2030-01-01T00:00:00Z', 'Indefinite', '', 'soon', null];
  expect(expirations.map(isTimedSuspension)).toEqual([true, false, false, false, false]);
});

test('counts a suspension down, until the account is banned for good', () => {
  vi.useFakeTimers({ now: 1e12 });
  showScreen(<BannedOrSuspendedMessage />, {
    'zodired.userAccount': { banReason: '', banExpiration: after(2 * minute) } as UserAccountData,
  });
  const text = () => document.querySelector('.banner')?.textContent;
  const button = () => document.querySelector('.button')?.getAttribute('data-testid');
  expect([text(), button()]).toEqual([
    'Your account is suspended0 d 0 h 2 min left',
    'help-button-suspended',
  ]);
  expect(document.querySelector('.banned-message-body')?.textContent).toContain(
    'Reason: A breach of the rules',
  );
  vi.advanceTimersByTime(minute);
  expect(text()).toContain('0 h 1 min left');
  world.change('zodired.userAccount', (account) => {
    account.banExpiration = 'Indefinite';
  });
  // One more second gives a leftover interval the chance to fire; the banner must still show the
  // title alone.
  vi.advanceTimersByTime(second);
  expect([text(), button()]).toEqual(['Your account is banned', 'help-button-banned']);
});
