import { createMessageDialog } from '#kit/messages/createMessageDialog';

/** Asks before the player leaves settings that no world has been made with. */
export const LoseYourChangesModal = createMessageDialog<{ onLeave(): void }>(
  'CreateNewWorld.loseYourChangesModal',
  ({ onLeave }) => ({
    texts: ['.message'],
    buttons: [
      {
        label: '.continueButton',
        inputLegend: '.continueInputLegend',
        variant: 'secondary',
        alias: 'lyc-modal-continue',
      },
      { label: '.leaveButton', inputLegend: '.leaveInputLegend', variant: 'destructive', onClick: onLeave },
    ],
  }),
);
