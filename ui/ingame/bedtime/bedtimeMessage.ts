const nightKeys = {
  allAsleep: '.messageAllPlayersSleepingNight',
  oneMissing: '.messageWaitingForOthersSingularNight',
  severalMissing: '.messageWaitingForOthersPluralNight',
};

/** A thunderstorm can be slept through by day, too. */
const thunderstormKeys: typeof nightKeys = {
  allAsleep: '.messageAllPlayersSleepingThunderstorm',
  oneMissing: '.messageWaitingForOthersSingularThunderstorm',
  severalMissing: '.messageWaitingForOthersPluralThunderstorm',
};

/** The key of what a player in bed is told, and its parameters. */
export function bedtimeMessage(
  required: number,
  sleeping: number,
  isAbleToSleep: boolean,
  canChangeSleepSettings: boolean,
  isLightning: boolean,
): [key: string, parameters?: string[]] {
  if (!isAbleToSleep)
    return [canChangeSleepSettings ? '.sleepingNotPossibleWorldOwner' : '.sleepingNotPossibleNotWorldOwner'];
  const keys = isLightning ? thunderstormKeys : nightKeys;
  const missing = required - sleeping;
  if (required <= 1 || missing <= 0) return [keys.allAsleep];
  return missing === 1 ? [keys.oneMissing] : [keys.severalMissing, [String(missing)]];
}
