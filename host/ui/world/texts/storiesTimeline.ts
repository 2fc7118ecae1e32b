/**
 * Holds the English texts of the timeline: dates, visits, its options, and what is said when it is
 * empty or turned off. The names of months and days are generated by `namesOf`, which puts the
 * position in the array into the key. The order of both arrays therefore matters: moving a name
 * gives it another key. Counting starts at 0, as in `Date.getMonth()`, so January is `month00`.
 */
const months = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];
/**
 * Sunday comes first, as in `Date.getDay()`: `day0` is Sunday and `dayShort6` is "Sat".
 */
const days = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

/** The names in full and their first three letters, by the key of each. */
const namesOf = (names: readonly string[], stem: string, digits: number) =>
  Object.fromEntries(
    names.flatMap((name, index) => {
      // Months are padded to two digits, so index 3 gives "03" and April is `month03`. Days ask
      // for one digit and stay unpadded.
      const number = `${index}`.padStart(digits, '0');
      // `flatMap` takes away just the outer array, so the pairs stay whole for
      // `Object.fromEntries`. Index 8 of the months gives `month08` with "September" and
      // `monthShort08` with "Sep".
      return [
        [`${stem}${number}`, name],
        [`${stem}Short${number}`, name.slice(0, 3)],
      ];
    }),
  );

/** Texts of the timeline, which tells when the members of a Velkor play. */
export const storiesTimelineTexts = {
  Timeline: {
    ...namesOf(months, 'month', 2),
    ...namesOf(days, 'day', 1),
    monthYear: '%1$s %2$s',
    date: 'Date',
    monthAndTheYear: 'Month and year',
    dayAndDate: '%1$s the %2$s',
    dayOfTheWeek: 'Day of the week',
    enumeration: '%1$s of %2$s',
    timeFormat: '%1$s h %2$s min',
    fromTo: 'from %1$s to %2$s',
    and: '%1$s and %2$s',
    onDayOfMonthYear: 'on %1$s the %2$s of %3$s',
    timeline: 'Timeline',
    timeblock: 'One visit',
    timeblocks: 'Several visits',
    didNotPlay: '%1$s did not play %2$s',
    played: '%1$s played %2$s %3$s',
  },
  PlayerTag: { viewProfile: 'View profile', role: 'Button', hint: 'Shows the profile' },
  'VelkorsStories.Timeline': { noDataBanner: 'Nobody has played here in the last four weeks.' },
  'VelkorsStories.Timeline.OptionsModal': {
    narrationHint: 'Options of the timeline . Button',
    options: 'Timeline',
    'options.about': 'About the timeline',
    'options.members': 'Members who are not on it (%s)',
    'options.optOut': 'Leave the timeline',
    'options.enumeration': '%1$s of %2$s',
  },
  'VelkorsStories.Timeline.Information': {
    title: 'About the timeline',
    message:
      'It shows when members have played on this Velkor during the last four weeks. Only those who are on it can see it.',
    learnMore: 'Learn more',
    close: 'Close',
    select: 'Select',
    enumeration: '%1$s of %2$s',
  },
  'VelkorsStories.messages.timelineOff': {
    title: 'No timeline here',
    body: 'The owner of this Velkor has turned the timeline off.',
  },
  'VelkorsStories.messages.timelineOptIn': {
    title: 'See when the others play',
    textblock: 'Text',
    members: '%1$s of %2$s members are on the timeline',
    membersNarration: '%1$s of %2$s members are on the timeline',
  },
};
