import { createContext } from 'react';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/** The time now in seconds since 1970. */
export const CurrentTimeContext = createContext(() => Math.floor(Date.now() / 1000));

/** Tells in words how long ago something was, with the number that the text takes; nothing after a week. */
export function describeAge(seconds: number): [key: string, params?: string[]] | undefined {
  if (seconds < 2 * MINUTE) return ['.justNow'];
  if (seconds > 7 * DAY) return undefined;
  const [unit, key] =
    seconds < HOUR
      ? ([MINUTE, '.minutesAgo'] as const)
      : seconds < DAY
        ? ([HOUR, '.hoursAgo'] as const)
        : ([DAY, '.daysAgo'] as const);
  const count = Math.floor(seconds / unit);
  return [count === 1 ? `${key}Singular` : key, [`${count}`]];
}
