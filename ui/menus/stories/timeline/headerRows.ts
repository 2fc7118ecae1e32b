/*
 * Turns the days of a timeline page into the cells of its two header rows, one for months and one
 * for days. Sizes are fractions of the row, so the cells of a row add up to its full width. The
 * days must come in date order, because a month is closed as soon as a day of another follows.
 */
import { placeInList } from '#kit/shared/placeInList';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import type { ScopedTranslate } from '#runtime/services/translation';
import { DarkenLevel } from './darkenLevel';
import { isInHistory, type TimelineDay } from './timelinePage';
import { dayName, monthAndYear, monthName } from './timelineTexts';

export interface TimelineHeaderSegmentData {
  text1: string;
  text2: string;
  narrationText: string;
  darkenLevel: DarkenLevel;
  /** The part of the row's width that it takes. */
  size: number;
}

const isSameMonth = (a: Date, b: Date) =>
  a.getMonth() === b.getMonth() && a.getFullYear() === b.getFullYear();

/** A cell for each month that the days belong to; a month with one day only has room for its short name. */
export function monthCells(t: ScopedTranslate, days: readonly TimelineDay[]): TimelineHeaderSegmentData[] {
  // Five days from 30 January to 3 February give groups of 2 and 3, thus sizes 0.4 and 0.6.
  const months: Date[][] = [];
  for (const { date } of days) {
    const current = months.at(-1);
    if (current?.[0] && isSameMonth(current[0], date)) current.push(date);
    else months.push([date]);
  }
  // No group is empty, so slice gives one date, the first, to name the month.
  return months.flatMap((dates) =>
    dates.slice(0, 1).map((date) => ({
      text1: monthName(t, date, dates.length > 1 ? 'month' : 'monthShort'),
      text2: `${date.getFullYear()}`,
      narrationText: joinNarration([monthAndYear(t, date), t('.date'), t('.monthAndTheYear')]),
      darkenLevel: DarkenLevel.Normal,
      size: dates.length / days.length,
    })),
  );
}

const levelOf = (day: TimelineDay) => {
  // Today is settled before the history is asked, so it keeps its own level either way.
  if (day.daysBack === 0) return DarkenLevel.Today;
  return isInHistory(day) ? DarkenLevel.Normal : DarkenLevel.Darker;
};

export const dayCells = (t: ScopedTranslate, days: readonly TimelineDay[]): TimelineHeaderSegmentData[] =>
  days.map((day, column) => ({
    text1: dayName(t, day.date, 'dayShort'),
    text2: `${day.date.getDate()}`.padStart(2, '0'),
    narrationText: joinNarration([
      t('.dayAndDate', [dayName(t, day.date), `${day.date.getDate()}`]),
      t('.date'),
      t('.dayOfTheWeek'),
      t('.enumeration', placeInList(column, days.length)),
    ]),
    darkenLevel: levelOf(day),
    size: 1 / days.length,
  }));
