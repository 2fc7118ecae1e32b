const MINUTE_MS = 60_000;
const HOUR_MINUTES = 60;
const DAY_MINUTES = 24 * HOUR_MINUTES;

export interface TimeRemaining<T> {
  days: T;
  hours: T;
  minutes: T;
}

/** Counts up to the next whole minute; `days` is negative once the time is over. */
export function getTimeRemaining(expiration: string): TimeRemaining<number> {
  const rest = Math.ceil((Date.parse(expiration) - Date.now()) / MINUTE_MS);
  return {
    days: Math.floor(rest / DAY_MINUTES),
    hours: Math.floor((rest % DAY_MINUTES) / HOUR_MINUTES),
    minutes: rest % HOUR_MINUTES,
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
