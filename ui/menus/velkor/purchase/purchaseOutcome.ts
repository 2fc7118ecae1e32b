import { PurchaseFailureReason, PurchaseState, ReconcilerState } from '#runtime/catalogue/velkors';
import { isBlocked } from './earlierPurchase';

/** What the game has to tell of the purchase, and of an earlier one that was paid but not delivered. */
export type PurchaseOutcome =
  'nothing' | 'in-progress' | 'complete' | 'refused-name' | 'failed' | 'earlier-purchase';

interface Progress {
  /** The game has yet to answer the last command. */
  isAwaited: boolean;
  purchase: PurchaseState;
  failureReason: PurchaseFailureReason;
  reconciler: ReconcilerState;
  /** The game still looks for the world of the new Velkor. */
  isFetchingWorld: boolean;
  /** The player hasn't closed the progress of what can't be stopped any more. */
  isWatched: boolean;
}

export const isBuying = (state: PurchaseState): boolean =>
  ![PurchaseState.IDLE, PurchaseState.COMPLETED, PurchaseState.FAILED].includes(state);

/** The store has been asked for the money, or the game for what was paid: by now, it may have come. */
export const isUnderWay = (purchase: PurchaseState, reconciler: ReconcilerState): boolean =>
  purchase === PurchaseState.PURCHASE_STARTED || reconciler === ReconcilerState.RECONCILIATION_STARTED;

/**
 * One thing at a time: nobody can answer for an earlier purchase while another is being paid. A purchase that is done
 * comes before all that is left to say, or the player might buy again.
 */
export function purchaseOutcome({
  isAwaited,
  purchase,
  failureReason,
  reconciler,
  isFetchingWorld,
  isWatched,
}: Progress): PurchaseOutcome {
  const done = isFetchingWorld && isWatched ? 'in-progress' : 'complete';
  if (isAwaited) return 'in-progress';
  if (isUnderWay(purchase, reconciler)) return isWatched ? 'in-progress' : 'nothing';
  if (isBuying(purchase)) return 'in-progress';
  if (purchase === PurchaseState.COMPLETED) return done;
  if (reconciler === ReconcilerState.FAILED) return 'failed';
  if (purchase === PurchaseState.FAILED)
    return failureReason === PurchaseFailureReason.FAILED_CLUB_NAME_VALIDATION ? 'refused-name' : 'failed';
  if (isBlocked(reconciler)) return 'earlier-purchase';
  return reconciler === ReconcilerState.COMPLETED ? done : 'nothing';
}
