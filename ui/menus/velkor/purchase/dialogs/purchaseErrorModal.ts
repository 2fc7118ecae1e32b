import { Icons } from '#kit/icons/icons';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import type { FailureRecord } from '../failureRecord';

/** Tells a failure. What is done about it leaves the dialog open: it goes with the failure. */
export const PurchaseErrorModal = createMessageDialog<FailureRecord>(
  'VelkorsPurchaseSubscriptionRoute',
  ({ title, body, cancelAction, confirmAction, isHorizontal, isUsingExternalLinkIcon }) => ({
    title,
    texts: [body],
    buttons: [
      {
        label: cancelAction.caption,
        inputLegend: '.ErrorModals.select',
        alias: 'velkor-purchase-error-close',
      },
      confirmAction && {
        label: confirmAction.caption,
        inputLegend: '.ErrorModals.select',
        alias: 'velkor-purchase-error-confirm',
        Icon: isUsingExternalLinkIcon ? Icons.ExternalLink : undefined,
        keepsOpen: true,
        onClick: confirmAction.onClick,
      },
    ],
    sideBySide: isHorizontal,
    onClose: cancelAction.onClick,
  }),
);
