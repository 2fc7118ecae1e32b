import { getTimeRemaining, isTimedSuspension } from '#kit/messages/banned/suspensionTime';
import { path } from '#router/routePatterns';
import type { UserAccountData } from '#runtime/catalogue/players';

interface BanTime {
  timeRemaining: number;
  isHours: boolean;
  isPermanent: boolean;
}

/** In hours on the last day, else in days; each counts up. */
function banTime(expiration: string): BanTime {
  if (!isTimedSuspension(expiration)) return { timeRemaining: 0, isHours: false, isPermanent: true };
  const { days, hours, minutes } = getTimeRemaining(expiration);
  const begunHours = hours + (minutes === 0 ? 0 : 1);
  const isHours = days === 0;
  return {
    timeRemaining: Math.max(0, isHours ? begunHours : days + (begunHours === 0 ? 0 : 1)),
    isHours,
    isPermanent: false,
  };
}

/** Where the player reads why, and for how long, they are banned. */
export function playerBannedPath({ banReason, banExpiration }: UserAccountData): string {
  const { timeRemaining, isHours, isPermanent } = banTime(banExpiration);
  const flag = (is: boolean) => (is ? 1 : 0);
  return (
    path`/player-banned-modal?banReason=${banReason}&timeRemaining=${timeRemaining}` +
    `&isHours=${flag(isHours)}&isPermanent=${flag(isPermanent)}`
  );
}
