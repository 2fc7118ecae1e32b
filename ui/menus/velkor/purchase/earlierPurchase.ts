import { ReconcilerState } from '#runtime/catalogue/velkors';

interface Question {
  /** What is asked of a player who buys a new Velkor, and of one who renews theirs. */
  onCreate: `.Body.${string}`;
  onRenew: `.Body.${string}`;
  /** What the game does if the player agrees. */
  consequence: 'checkAgain' | 'deliver';
}

/** How an earlier purchase, paid but not delivered, can stand in the way of this one. */
export const earlierPurchaseQuestions = {
  [ReconcilerState.BLOCKED_BY_PRIOR_PURCHASE_RENEW]: {
    onCreate: '.Body.renew',
    onRenew: '.Body.renew',
    consequence: 'checkAgain',
  },
  [ReconcilerState.BLOCKED_BY_PRIOR_PURCHASE_CREATE]: {
    onCreate: '.Body.create',
    onRenew: '.Body.create',
    consequence: 'checkAgain',
  },
  [ReconcilerState.BLOCKED_BY_PRIOR_PURCHASE_MISMATCH_ID]: {
    onCreate: '.Body.mismatchId',
    onRenew: '.Body.mismatchId',
    consequence: 'checkAgain',
  },
  [ReconcilerState.BLOCKED_BY_PRIOR_PURCHASE_MISMATCH_ZUID]: {
    onCreate: '.Body.mismatchZuidOnCreate',
    onRenew: '.Body.mismatchZuidOnRenew',
    consequence: 'deliver',
  },
  [ReconcilerState.BLOCKED_BY_PRIOR_PURCHASE_INFORMATIVE]: {
    onCreate: '.Body.informativeOnCreate',
    onRenew: '.Body.informativeOnRenew',
    consequence: 'deliver',
  },
  [ReconcilerState.BLOCKED_BY_PRIOR_PURCHASE_NO_PAYLOAD]: {
    onCreate: '.Body.noPayloadOnCreate',
    onRenew: '.Body.noPayloadOnRenew',
    consequence: 'deliver',
  },
} satisfies { readonly [S in ReconcilerState]?: Question };

export type BlockedState = keyof typeof earlierPurchaseQuestions;

export const isBlocked = (state: ReconcilerState): state is BlockedState => state in earlierPurchaseQuestions;
