/*
 * Asks before a world is deleted: `deleteWorld` hangs on the destructive button alone, and the
 * button to continue has no handler, so leaving the dialog by it changes nothing.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';

export const DeleteWorldModal = createMessageDialog<{ deleteWorld(): void }>(
  'CreateNewWorld.deleteWorldModal',
  ({ deleteWorld }) => ({
    texts: ['.message'],
    alignLeft: true,
    buttons: [
      {
        label: '.continueButton',
        inputLegend: '.continueInputLegend',
        variant: 'secondary',
        alias: 'lyc-modal-continue',
      },
      {
        label: '.deleteButton',
        inputLegend: '.deleteInputLegend',
        variant: 'destructive',
        onClick: deleteWorld,
      },
    ],
    closeOnOverlayClick: true,
  }),
);
