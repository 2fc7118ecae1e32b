import { createMessageDialog } from '#kit/messages/createMessageDialog';

interface ReplaceWorldInputs {
  /** Leaves the dialog open: it goes when the game goes on. */
  onConfirm(): void;
  onClose(): void;
}

/** Asks before a world in a slot gives way to another. */
export const PreviewVelkorReplaceWorldModal = createMessageDialog<ReplaceWorldInputs>(
  'VelkorsPreviews.ReplaceWorld',
  ({ onConfirm, onClose }) => ({
    texts: ['.message'],
    buttons: [
      {
        label: '.confirm',
        inputLegend: '.select',
        variant: 'primary',
        testId: 'replace-world-confirm-button',
        keepsOpen: true,
        onClick: onConfirm,
      },
      {
        label: '.cancel',
        inputLegend: '.select',
        alias: 'velkor-preview-replace-preview-velkor-close',
      },
    ],
    onClose,
  }),
);
