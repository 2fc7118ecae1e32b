/*
 * Puts a question before an action when narration is on, and runs the action at once when it is
 * off.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';

/**
 * Only the second button carries a handler, so cancelling or clicking beside the dialog does not
 * run the action.
 */
const LeaveCreateWorldForStoreModal = createMessageDialog<{ onAccept(): void }>(
  'CreateNewWorld.leavingCNWForMarketplaceModal',
  ({ onAccept }) => ({
    texts: ['.message'],
    buttons: [
      { label: '.cancel', variant: 'secondary', alias: 'leaving-cnw-for-marketplace-modal-cancel' },
      { label: '.continue', variant: 'primary', onClick: onAccept },
    ],
    closeOnOverlayClick: true,
  }),
);

/** Before the way into the store: asks players who would not see that they leave the page. */
export function useAskBeforeStore(): (goOn: () => void) => void {
  // The action comes with each call and not with the hook, so one hook can serve several ways out.
  const isNarrationEnabled = useIsNarrationEnabled();
  const ask = LeaveCreateWorldForStoreModal.useShowModal();
  return useLatestCallback((goOn) => (isNarrationEnabled ? ask({ onAccept: goOn }) : goOn()));
}
