/*
 * Builds two dialogs about opting out of the timeline: a question with a destructive confirm
 * button and a cancel button, and a notice with a single button. Neither calls the game itself:
 * what the player answers to the question goes back through the callbacks of whoever shows it.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';

interface OptOutInputs {
  /**
   * Apart from the two answers: it is handed to the dialog as a whole, and neither button names
   * it.
   */
  onClose?(): void;
  onOptOutCompleted(): void;
  onOptOutCancelled(): void;
}

/** Asks whether the player no longer wants to be seen on the timeline. */
export const OptOutModal = createMessageDialog<OptOutInputs>(
  'VelkorsStories',
  ({ onClose, onOptOutCompleted, onOptOutCancelled }) => ({
    title: '.OptOutModal.title',
    texts: ['.OptOutModal.message', '.OptOutModal.title'],
    buttons: [
      {
        label: '.OptOutModal.confirm',
        inputLegend: '.select',
        narrationSuffix: ['.OptOutModal.enumeration', '1', '2'],
        variant: 'destructive',
        alias: 'Opt-Out-Button',
        onClick: onOptOutCompleted,
      },
      {
        label: '.OptOutModal.cancel',
        inputLegend: '.select',
        narrationSuffix: ['.OptOutModal.enumeration', '2', '2'],
        onClick: onOptOutCancelled,
      },
    ],
    onClose,
  }),
);

/** Says that whoever is playing has to leave the world first. */
export const OptOutInGameModal = createMessageDialog<{ onClose?(): void }>(
  'VelkorsStories',
  ({ onClose }) => ({
    title: '.OptOutInGameModal.title',
    texts: ['.OptOutInGameModal.message'],
    buttons: [{ label: '.OptOutInGameModal.confirm', inputLegend: '.select', alias: 'Ok-Button' }],
    onClose,
  }),
);
