import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { ReconcilerState } from '#runtime/catalogue/velkors';
import { type BlockedState, earlierPurchaseQuestions } from '../earlierPurchase';

interface ReconciliationInputs {
  state: BlockedState;
  isRenewal: boolean;
  /** Leaves the dialog open: it goes when the game has found an end. */
  onAgree(consequence: 'checkAgain' | 'deliver'): void;
  onLeave(): void;
}

const FOCUSED_ALIAS = 'velkor-purchase-reconciliation-close';

/** Asks what to do with an earlier purchase that was paid but not delivered. */
export const ReconciliationModal = createMessageDialog<ReconciliationInputs>(
  'VelkorsPurchaseSubscriptionRoute.ReconciliationModals',
  ({ state, isRenewal, onAgree, onLeave }) => {
    const { onCreate, onRenew, consequence } = earlierPurchaseQuestions[state];
    const isOnlyTold = state === ReconcilerState.BLOCKED_BY_PRIOR_PURCHASE_INFORMATIVE;
    return {
      texts: [isRenewal ? onRenew : onCreate],
      buttons: [
        !isOnlyTold && {
          label: '.no',
          inputLegend: '.select',
          alias: FOCUSED_ALIAS,
        },
        {
          label: isOnlyTold ? '.ok' : '.yes',
          inputLegend: '.select',
          alias: isOnlyTold ? FOCUSED_ALIAS : undefined,
          keepsOpen: true,
          onClick: () => onAgree(consequence),
        },
      ],
      sideBySide: true,
      onClose: onLeave,
    };
  },
);
