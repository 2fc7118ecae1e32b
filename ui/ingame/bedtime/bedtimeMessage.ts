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
  const missing = required - sleeping;
  const reason = isLightning ? 'Thunderstorm' : 'Night';
  if (required <= 1 || missing <= 0) return [`.messageAllPlayersSleeping${reason}`];
  if (missing === 1) return [`.messageWaitingForOthersSingular${reason}`];
  return [`.messageWaitingForOthersPlural${reason}`, [String(missing)]];
}
