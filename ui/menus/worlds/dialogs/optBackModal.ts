import { createMessageDialog } from '#kit/messages/createMessageDialog';

interface OptBackInputs {
  /** Shows the old screen in the place of this one. */
  optOutCallback(): void;
  closeModal?(): void;
}

/** Asks before the player loses changed settings to the old form of the screen. */
export const OptBackModal = createMessageDialog<OptBackInputs>(
  'CreateNewWorld.optBackModal',
  ({ optOutCallback, closeModal }) => ({
    texts: ['.message'],
    buttons: [
      {
        label: '.stayButton',
        inputLegend: '.stayInputLegend',
        variant: 'primary',
        alias: 'stay-button-alias',
      },
      {
        label: '.goBackButton',
        inputLegend: '.goBackInputLegend',
        variant: 'secondary',
        onClick: optOutCallback,
      },
    ],
    onClose: closeModal,
    closeOnOverlayClick: true,
  }),
);
