/*
 * Checks bedtimeMessage against a table: each row holds its five inputs in order, then the key
 * and, for several missing sleepers, the parameters.
 */
import { expect, test } from 'vitest';
import { bedtimeMessage } from './bedtimeMessage';

test.each([
  // required, sleeping, able, may change the settings, thunderstorm
  [3, 1, false, true, false, '.sleepingNotPossibleWorldOwner'],
  [3, 3, false, false, true, '.sleepingNotPossibleNotWorldOwner'],
  [4, 3, true, false, false, '.messageWaitingForOthersSingularNight'],
  [4, 3, true, false, true, '.messageWaitingForOthersSingularThunderstorm'],
  [4, 1, true, true, false, '.messageWaitingForOthersPluralNight', ['3']],
  [4, 2, true, true, true, '.messageWaitingForOthersPluralThunderstorm', ['2']],
  [4, 4, true, false, false, '.messageAllPlayersSleepingNight'],
  [4, 5, true, false, true, '.messageAllPlayersSleepingThunderstorm'],
  [1, 0, true, false, false, '.messageAllPlayersSleepingNight'],
] as const)('%i needed, %i asleep, able %s, owner %s, thunderstorm %s: %s', (...row) => {
  // What follows the five inputs is the expected result as a whole: 4 required and 1 asleep leave
  // the plural key with ['3'].
  const [required, sleeping, isAble, isOwner, isLightning, ...message] = row;
  expect(bedtimeMessage(required, sleeping, isAble, isOwner, isLightning)).toEqual(message);
});
