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
}

const isBuying = (state: PurchaseState): boolean =>
  ![PurchaseState.IDLE, PurchaseState.COMPLETED, PurchaseState.FAILED].includes(state);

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
}: Progress): PurchaseOutcome {
  const done = isFetchingWorld ? 'in-progress' : 'complete';
  if (isAwaited || isBuying(purchase) || reconciler === ReconcilerState.RECONCILIATION_STARTED)
    return 'in-progress';
  if (purchase === PurchaseState.COMPLETED) return done;
  if (reconciler === ReconcilerState.FAILED) return 'failed';
  if (purchase === PurchaseState.FAILED)
    return failureReason === PurchaseFailureReason.FAILED_CLUB_NAME_VALIDATION ? 'refused-name' : 'failed';
  if (isBlocked(reconciler)) return 'earlier-purchase';
  return reconciler === ReconcilerState.COMPLETED ? done : 'nothing';
}
