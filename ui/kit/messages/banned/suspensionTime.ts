const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;

export interface TimeRemaining<T> {
  days: T;
  hours: T;
  minutes: T;
}

/** The minutes count up to the next whole one, 60 included; all three are negative once the time is over. */
export function getTimeRemaining(expiration: string): TimeRemaining<number> {
  const rest = Date.parse(expiration) - Date.now();
  return {
    days: Math.floor(rest / DAY_MS),
    hours: Math.floor((rest % DAY_MS) / HOUR_MS),
    minutes: Math.ceil((rest % HOUR_MS) / MINUTE_MS),
  };
}

export function formatTimeRemaining(expiration: string): TimeRemaining<string> {
  const { days, hours, minutes } = getTimeRemaining(expiration);
  const format = (count: number) => String(Math.max(count, 0));
  return { days: format(days), hours: format(hours), minutes: format(minutes) };
}

/** Whether the ban ends one day. */
export const isTimedSuspension = (expiration: string | null | undefined): boolean =>
  !!expiration && expiration !== 'Indefinite' && !Number.isNaN(Date.parse(expiration));
