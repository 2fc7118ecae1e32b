import type { PlaySession } from '#runtime/catalogue/velkorStories';

/** A lane is measured in minutes of the clock on the wall, so that each hour of a day has its place. */
export const DAY_UNITS = 24 * 60;
const HISTORY_DAYS = 28;
const MINUTE_MS = 60_000;

export interface TimelineDay {
  /** Its midnight. */
  date: Date;
  /** 0 for today. */
  daysBack: number;
}

export interface TimelinePage {
  days: readonly TimelineDay[];
  /** What the clock shows at the midnight of the first day, also where that day begins later. */
  clockStart: number;
  /** What lies before this moment isn't drawn, nor what lies at the end or after it. */
  start: number;
  end: number;
}

/** From the midnight of the page's first day. */
export interface TimelineBlockData {
  start: number;
  size: number;
}

export const countPages = (daysPerPage: number): number => Math.ceil(HISTORY_DAYS / daysPerPage);

/** The midnight of an earlier day, by the calendar: not all days have 24 hours. */
export const midnightBefore = (now: Date, daysBack: number): Date =>
  new Date(now.getFullYear(), now.getMonth(), now.getDate() - daysBack);

/** The oldest day that the timeline tells of. */
export const historyStart = (now: Date): Date => midnightBefore(now, HISTORY_DAYS - 1);

export const isInHistory = ({ daysBack }: TimelineDay): boolean => daysBack < HISTORY_DAYS;

/** What the clock on the wall shows, as a number of minutes that goes on from day to day. */
const clockAt = (time: number) => time / MINUTE_MS - new Date(time).getTimezoneOffset();

/** The days of a page; today is the last one of the last page. */
export function pageOf(now: Date, page: number, daysPerPage: number): TimelinePage {
  const newest = daysPerPage * (countPages(daysPerPage) - page);
  const days = Array.from({ length: daysPerPage }, (_, column): TimelineDay => {
    const daysBack = newest + daysPerPage - 1 - column;
    return { date: midnightBefore(now, daysBack), daysBack };
  });
  const firstMoment = days[0]?.date.getTime() ?? 0;
  return {
    days,
    clockStart: Math.floor(clockAt(firstMoment) / DAY_UNITS) * DAY_UNITS,
    start: Math.max(firstMoment, historyStart(now).getTime()),
    end: midnightBefore(now, newest - 1).getTime(),
  };
}

/** Whether a session is drawn on a page: it has to begin or end there, and to last. */
export function isOnPage({ login, logout }: PlaySession, { start, end }: TimelinePage): boolean {
  const isWithin = (seconds: number) => seconds * 1000 >= start && seconds * 1000 < end;
  return (isWithin(login) || isWithin(logout)) && login < logout && logout * 1000 > start;
}

/** Where it is drawn there. */
export function blockOf({ login, logout }: PlaySession, page: TimelinePage): TimelineBlockData {
  const [from, to] = [Math.max(login * 1000, page.start), Math.min(logout * 1000, page.end)];
  const start = clockAt(from) - page.clockStart;
  // the day after the page may begin later than at midnight
  const end = Math.min(clockAt(to) - page.clockStart, page.days.length * DAY_UNITS);
  // the clock may have gone back meanwhile, to before the session began
  return { start, size: end > start ? end - start : (to - from) / MINUTE_MS };
}
