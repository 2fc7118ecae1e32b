/*
 * Defines two dialogs about preview Velkors, one that tells of a needed subscription and one that
 * confirms the creation. Both put the result of usePreviewName into their translation keys, so a
 * new name needs its own entry for each key used here.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { usePreviewName } from '../previewName';

export const VelkorPreviewSubscriptionNeededModal = createMessageDialog<{ onClose?(): void }>(
  'VelkorsPreviews.SubscriptionNeeded',
  ({ onClose }) => ({
    texts: [`.message.${usePreviewName()}`],
    alignLeft: true,
    buttons: [{ label: '.close', inputLegend: '.select', alias: 'velkor-preview-subscription-needed-close' }],
    onClose,
  }),
);

interface CreatePreviewInputs {
  /** Leaves the dialog open: it goes when the creation moves on. */
  onConfirm(): void;
  /**
   * The dialog's onClose, and the one way out that the caller hears of, as the confirm button
   * keeps the dialog open.
   */
  onClose(): void;
}

export const CreatePreviewVelkorModal = createMessageDialog<CreatePreviewInputs>(
  'VelkorsPreviews.create',
  ({ onConfirm, onClose }) => {
    // Ends four keys below. A name `x` gives `.titleAndButtonLabel.x` for both the title and the
    // confirm button, `.message.x` for the text and `.cancel.x` for the other button.
    const name = usePreviewName();
    return {
      title: `.titleAndButtonLabel.${name}`,
      texts: [`.message.${name}`],
      alignLeft: true,
      buttons: [
        {
          label: `.titleAndButtonLabel.${name}`,
          inputLegend: '.select',
          variant: 'primary',
          keepsOpen: true,
          onClick: onConfirm,
        },
        {
          label: `.cancel.${name}`,
          inputLegend: '.select',
          alias: 'velkor-preview-create-preview-velkor-close',
        },
      ],
      onClose,
    };
  },
);
