import type { VelkorListEntry } from '#runtime/catalogue/velkors';
import type { VelkorDetails } from './velkorDetails';

/** What the player can do with a Velkor first of all. */
export function findPrimaryAction({
  isVelkorOwner,
  expired,
  closed,
  full,
}: Pick<VelkorDetails, 'isVelkorOwner' | 'expired' | 'closed' | 'full'>) {
  if (!expired && !closed && !full) return 'play';
  if (isVelkorOwner && expired) return 'renew';
  return isVelkorOwner && closed ? 're-open' : 'disabled-play';
}

/** Where the player renews the subscription of a Velkor: in the menus' own shop, or in the game's older one. */
export function renewVelkorPath(
  { velkorName, maxPlayers }: Pick<VelkorDetails, 'velkorName' | 'maxPlayers'>,
  subscriptionId: string,
  hasShopInMenus: boolean,
): string {
  const isLarge = maxPlayers > 2;
  const shop = hasShopInMenus
    ? `/velkors-purchase-subscription/${isLarge ? 'plus' : 'core'}?`
    : `/velkors-create-screen?offerTier=${isLarge ? 10 : 2}player&`;
  return `${shop}velkorName=${encodeURIComponent(velkorName)}&subscriptionId=${encodeURIComponent(subscriptionId)}`;
}

/** Which Velkor to show when one is gone: the first that stays, or none. */
export const nextVelkorId = (velkors: readonly VelkorListEntry[], leftId: string): string => {
  const next = velkors.find(({ world }) => String(world.id) !== leftId);
  return next ? String(next.world.id) : '';
};
