import { DenyReason } from '#runtime/catalogue/enums';
import type { UserAccountData } from '#runtime/catalogue/players';
import type { Order } from './order';

/** What follows when the player wants to buy. */
export type PurchaseStep =
  | 'warn-of-profanity'
  | 'sign-in'
  | 'ask-owner-of-trovecard'
  | 'offer-premium-network'
  | 'tell-of-ban'
  | 'tell-of-blocked-multiplayer'
  | 'update-game'
  | 'buy';

interface Circumstances {
  order: Order;
  account: UserAccountData;
  hasProfanity: boolean;
  /** This version of the game may no longer buy. */
  isOutdated: boolean;
  /** The player has said that the packs of the Trovecard are no reason to wait. */
  hasConfirmed: boolean;
}

const banReasons: readonly DenyReason[] = [DenyReason.Brickmoor_Ban, DenyReason.ZellLive_Ban];

/** The first thing that stands between the player and the store. */
export function nextPurchaseStep(now: Circumstances): PurchaseStep {
  const { order, account, hasConfirmed } = now;
  const { denyReasons } = account.userPermissions.multiplayer;
  const isNewPlus = order.plan !== 'core' && order.subscriptionId === '';
  if (now.hasProfanity && !hasConfirmed) return 'warn-of-profanity';
  if (!account.isLoggedInWithOrvantaAccount) return 'sign-in';
  if (isNewPlus && account.isTrovecardSubscriptionActive && !hasConfirmed) return 'ask-owner-of-trovecard';
  if (!account.hasPremiumNetworkAccess) return 'offer-premium-network';
  if (denyReasons.some((reason) => banReasons.includes(reason))) return 'tell-of-ban';
  if (denyReasons.length > 0) return 'tell-of-blocked-multiplayer';
  return now.isOutdated ? 'update-game' : 'buy';
}
