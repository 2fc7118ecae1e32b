import { joinNarration } from '#runtime/services/narration/narrationReading';
import type { ScopedTranslate } from '#runtime/services/translation';
import { DAY_UNITS, type TimelineBlockData, type TimelineDay } from './timelinePage';
import { dayName, monthAndYear } from './timelineTexts';

const describeTime = (t: ScopedTranslate, unit: number) =>
  t('.timeFormat', [`${Math.floor(unit / 60)}`, `${Math.floor(unit % 60)}`]);

/** When the player was there on the day that begins with this unit; a day ends with its last minute. */
const describeBlock = (t: ScopedTranslate, { start, size }: TimelineBlockData, dayStart: number) =>
  t('.fromTo', [
    describeTime(t, Math.max(start - dayStart, 0)),
    describeTime(t, Math.min(start + size - dayStart, DAY_UNITS - 1)),
  ]);

/** Tells those who cannot see a lane what it shows, day by day. */
export const describeDays = (
  t: ScopedTranslate,
  callsign: string,
  blocks: readonly TimelineBlockData[],
  days: readonly TimelineDay[],
): string[] =>
  days.map(({ date }, column) => {
    const dayStart = column * DAY_UNITS;
    const played = blocks.filter(
      ({ start, size }) => start < dayStart + DAY_UNITS && start + size > dayStart,
    );
    const day = t('.onDayOfMonthYear', [dayName(t, date), `${date.getDate()}`, monthAndYear(t, date)]);
    if (played.length === 0) return joinNarration([t('.timeline'), t('.didNotPlay', [callsign, day])]);
    const times = played
      .map((block) => describeBlock(t, block, dayStart))
      .reduce((before, next) => t('.and', [before, next]));
    return joinNarration([
      t('.timeline'),
      t(played.length === 1 ? '.timeblock' : '.timeblocks'),
      t('.played', [callsign, times, day]),
    ]);
  });
