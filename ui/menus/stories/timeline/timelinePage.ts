import type { PlaySession } from '../../../runtime/catalogue/velkorStories';

/** A lane is measured in minutes of the clock on the wall, so that each hour of a day has its place. */
export const DAY_UNITS = 24 * 60;
const HISTORY_DAYS = 28;
const DAY_MS = 86_400_000;

export interface TimelineDay {
  /** Its midnight. */
  date: Date;
  /** 0 for today. */
  daysBack: number;
}

export interface TimelinePage {
  days: readonly TimelineDay[];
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

/** The days of a page; today is the last one of the last page. */
export function pageOf(now: Date, page: number, daysPerPage: number): TimelinePage {
  const newest = daysPerPage * (countPages(daysPerPage) - page);
  const days = Array.from({ length: daysPerPage }, (_, column): TimelineDay => {
    const daysBack = newest + daysPerPage - 1 - column;
    return { date: midnightBefore(now, daysBack), daysBack };
  });
  return {
    days,
    start: Math.max(days[0]?.date.getTime() ?? 0, historyStart(now).getTime()),
    end: midnightBefore(now, newest - 1).getTime(),
  };
}

const calendarDay = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / DAY_MS;

/** Where a session is drawn on a page; nothing unless it begins or ends there. */
export function blockOf(
  { login, logout }: PlaySession,
  { days, start, end }: TimelinePage,
): TimelineBlockData | undefined {
  const isOnPage = (seconds: number) => seconds * 1000 >= start && seconds * 1000 < end;
  const [from, to] = [Math.max(login * 1000, start), Math.min(logout * 1000, end)];
  if (!(isOnPage(login) || isOnPage(logout)) || from >= to) return undefined;

  const firstDay = calendarDay(days[0]?.date ?? new Date(start));
  const unitOf = (time: number) => {
    const date = new Date(time);
    const minutes = date.getHours() * 60 + date.getMinutes() + date.getSeconds() / 60;
    return Math.min((calendarDay(date) - firstDay) * DAY_UNITS + minutes, days.length * DAY_UNITS);
  };
  const first = unitOf(from);
  const size = unitOf(to) - first;
  // the clock may have gone back meanwhile, to before the session began
  return { start: first, size: size > 0 ? size : (to - from) / 60_000 };
}
