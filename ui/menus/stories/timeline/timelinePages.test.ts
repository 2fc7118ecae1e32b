import { afterEach, expect, test } from 'vitest';
import { type StoryPlayer, VelkorRole } from '#runtime/catalogue/velkorStories';
import type { ScopedTranslate } from '#runtime/services/translation';
import { setTimeZone } from '../../../../host/testing/time';
import { dayCells, monthCells } from './headerRows';
import { createLanes, orderLanes } from './lanes';
import { countPages, pageOf } from './timelinePage';

afterEach(() => setTimeZone());

/** Writes each key with its parameters, so that a text tells what it was made of. */
const t = ((key: string, parameters: readonly string[] = []) =>
  parameters.length ? `${key.slice(1)}(${parameters.join(' ')})` : key.slice(1)) as ScopedTranslate;

/**
 * By default a member who has opted in and was never seen; each test overrides what it is about.
 */
const player = (callsign: string, others: Partial<StoryPlayer> = {}) =>
  ({
    zuid: callsign,
    callsign,
    role: VelkorRole.MEMBER,
    hasOptedIn: true,
    lastSeenTime: 0,
    ...others,
  }) as StoryPlayer;
const seconds = (time: string) => new Date(time).getTime() / 1000;
const session = (userZuid: string, login: string, logout: string) => ({
  userZuid,
  login: seconds(login),
  logout: seconds(logout),
});

/** The hours of a block on its day, such as "Thu 29 23:00+120". */
const drawn = (now: string, page: number, daysPerPage: number, login: string, logout: string) => {
  // A block starts at minutes from the page's clockStart, so dividing by 1440 gives the column and
  // the remainder the time of day. With 25 March as the first day, 27 March 23:00 is 2 * 1440 +
  // 1380 = 4260, which gives column 2 and 23:00.
  const shown = pageOf(new Date(now), page, daysPerPage);
  const [lane] = createLanes(t, [player('Ann')], [session('Ann', login, logout)], shown);
  return lane?.blocks.map(({ start, size }) => {
    const day = shown.days[Math.floor(start / 1440)]?.date.getDate();
    return `${day}. ${Math.floor((start % 1440) / 60)}:${`${start % 60}`.padStart(2, '0')} +${size}`;
  });
};

// In Paris the clock goes forward on 29 March 2026 at 2:00, and back on 25 October 2026 at 3:00. In Santiago it goes
// back on 5 April 2026 at midnight, and forward on 6 September 2026 at midnight, so that the day begins at 1:00.
const [paris, santiago] = ['Europe/Paris', 'America/Santiago'];
/**
 * Kept as strings, for this line runs before any test has set its zone; as Dates they would be
 * fixed to the wrong moments.
 */
const [spring, autumn] = ['2026-03-31T18:00', '2026-10-25T23:30'];

// Sizes follow the clock on the wall, not the time that passed: from 1:00 to 4:00 is 180 minutes,
// though two hours pass in spring and four in autumn. The exception is the hour that comes twice,
// where 2:50 to 2:10 would be negative and the 20 minutes that passed are taken. The last case
// begins before the page and ends after it, so nothing is drawn.
test.each<[string, string, Parameters<typeof drawn>, string[]]>([
  ['over midnight', paris, [spring, 4, 7, '2026-03-27T23:00', '2026-03-28T01:00'], ['27. 23:00 +120']],
  [
    'after the clock went forward',
    paris,
    [spring, 4, 7, '2026-03-29T10:00', '2026-03-29T11:30'],
    ['29. 10:00 +90'],
  ],
  ['while it goes forward', paris, [spring, 4, 7, '2026-03-29T01:00', '2026-03-29T04:00'], ['29. 1:00 +180']],
  ['while it goes back', paris, [autumn, 4, 7, '2026-10-25T01:00', '2026-10-25T04:00'], ['25. 1:00 +180']],
  ['late on a long day', paris, [autumn, 4, 7, '2026-10-25T23:10', '2026-10-25T23:20'], ['25. 23:10 +10']],
  [
    'within the hour that comes twice',
    paris,
    [autumn, 4, 7, '2026-10-25T00:50Z', '2026-10-25T01:10Z'],
    ['25. 2:50 +20'],
  ],
  [
    'on a day that has no midnight',
    santiago,
    ['2026-09-08T12:00', 4, 7, '2026-09-06T10:00', '2026-09-06T12:00'],
    ['6. 10:00 +120'],
  ],
  [
    'when midnight comes twice',
    santiago,
    ['2026-04-06T12:00', 4, 7, '2026-04-05T09:00', '2026-04-05T10:00'],
    ['5. 9:00 +60'],
  ],
  [
    'cut off where the page begins',
    paris,
    [spring, 4, 7, '2026-03-24T22:00', '2026-03-25T02:00'],
    ['25. 0:00 +120'],
  ],
  [
    'cut off where the page ends',
    paris,
    [spring, 3, 7, '2026-03-24T22:00', '2026-03-25T02:00'],
    ['24. 22:00 +120'],
  ],
  ['older than four weeks', paris, [spring, 1, 5, '2026-03-03T10:00', '2026-03-03T12:00'], []],
  ['longer than the page', paris, [spring, 3, 7, '2026-03-10T10:00', '2026-03-29T12:00'], []],
])('a session %s', async (_, zone, played, expected) => {
  await setTimeZone(zone);
  expect(drawn(...played)).toEqual(expected);
});

test('the pages reach back for four weeks; what is older is dark', async () => {
  await setTimeZone(paris);
  // 28 days fill 4 pages of 7, but need 6 pages of 5, which leaves 30 - 28 = 2 days too many on
  // the first page.
  expect([countPages(7), countPages(5)]).toEqual([4, 6]);
  const now = new Date(spring);
  const show = (page: number, days: number) => {
    const cells = dayCells(t, pageOf(now, page, days).days);
    return cells.map(({ text2, darkenLevel }) => text2 + '*.-'[darkenLevel]).join(' ');
  };
  // The sign after each date is its darkenLevel: "*" is 0 for today, "." is 1 for the other days
  // of the history, "-" is 2 for days before it. The history begins 27 days before 31 March, on
  // the 4th, so the 2nd and 3rd get "-".
  expect(show(4, 7)).toBe('25. 26. 27. 28. 29. 30. 31*');
  expect(show(1, 7)).toBe('04. 05. 06. 07. 08. 09. 10.');
  expect(show(1, 5)).toBe('02- 03- 04. 05. 06.');
  // The page runs from 26 December to 1 January. A size is a share of the row, so times 7 it gives
  // 6 days and 1 day, and the single day gets the short name of its month.
  expect(
    monthCells(t, pageOf(new Date('2026-01-01T12:00'), 4, 7).days).map(
      ({ text1, text2, size }) => `${text1} ${text2} ${Math.round(size * 7)}`,
    ),
  ).toEqual(['month11 2025 6', 'monthShort00 2026 1']);
});

test('each day is read as it is drawn, also one that was played through', async () => {
  await setTimeZone(paris);
  const page = pageOf(new Date(spring), 4, 7);
  const sessions = [
    session('Ann', '2026-03-28T20:00', '2026-03-28T21:30'),
    session('Ann', '2026-03-25T23:00', '2026-03-27T01:00'),
    session('Ann', '2026-03-28T10:05', '2026-03-28T11:00'),
  ];
  // The sessions are handed over out of order, yet the two of 28 March are read with the earlier
  // one first.
  const [lane] = createLanes(t, [player('Ann')], sessions, page);
  const day = (name: number, date: number) => `onDayOfMonthYear(day${name} ${date} monthYear(month02 2026))`;
  // One text for each day, here the first five of seven. The session from the 25th to the 27th is
  // split at each midnight, and a day played to its end is read as ending at 23:59.
  expect(lane?.narrationText.slice(0, 5)).toEqual([
    `timeline . timeblock . played(Ann fromTo(timeFormat(23 0) timeFormat(23 59)) ${day(3, 25)})`,
    `timeline . timeblock . played(Ann fromTo(timeFormat(0 0) timeFormat(23 59)) ${day(4, 26)})`,
    `timeline . timeblock . played(Ann fromTo(timeFormat(0 0) timeFormat(1 0)) ${day(5, 27)})`,
    `timeline . timeblocks . played(Ann and(fromTo(timeFormat(10 5) timeFormat(11 0)) fromTo(timeFormat(20 0) timeFormat(21 30))) ${day(6, 28)})`,
    `timeline . didNotPlay(Ann ${day(0, 29)})`,
  ]);
});

test('the player comes first, then who has played lately, then the others by name', () => {
  const now = new Date(spring);
  const played = (name: string, lastSeenTime: string, others?: Partial<StoryPlayer>) =>
    player(name, { lastSeenTime: seconds(lastSeenTime), ...others });
  const players = [
    player('quiet'),
    played('dora', '2026-03-30T10:00'),
    played('Carl', '2026-03-30T10:00'),
    played('newest', '2026-03-31T10:00'),
    played('me', '2026-03-05T10:00'),
    player('idle'),
    played('left', '2026-03-29T10:00', { hasOptedIn: false }),
    played('longGone', '2026-02-01T10:00', { hasOptedIn: false }),
    player('hidden', { hasOptedIn: false }),
    played('stranger', '2026-03-31T10:00', { role: VelkorRole.NONMEMBER }),
  ];
  // Everyone who was ever seen gets the same session, also "longGone" and "stranger", so a session
  // alone doesn't earn a lane.
  const sessions = players
    .filter(({ lastSeenTime }) => lastSeenTime > 0)
    .map(({ zuid }) => session(zuid, '2026-03-30T09:00', '2026-03-30T10:00'));
  const order = (list: readonly StoryPlayer[]) =>
    orderLanes(list, sessions, 'me', now).map(({ zuid }) => zuid);
  // "me" leads despite being seen last on 5 March, and "Carl" and "dora" tie and go by name.
  // "left" and "longGone" have both opted out, but "longGone" was last seen before the four weeks.
  // "hidden" opted out and was never seen, and "stranger" is no member.
  expect(order(players)).toEqual(['me', 'newest', 'Carl', 'dora', 'left', 'idle', 'quiet']);
  // At most 300 lanes are kept, so one of 301 players is dropped.
  expect(order(Array.from({ length: 301 }, (_, index) => player(`${index}`)))).toHaveLength(300);
});
