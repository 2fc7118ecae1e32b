/*
 * Describes the confirmation for changing what others see, with a checkbox that lets the player
 * skip the question in future. Cancelling is tied to the closing of the dialog, confirming to its
 * own handler.
 */
import { Modal } from '#controls/modal/modal';
import { useHideModal } from '#controls/modal/modalManager';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { useDoNotShowAgain } from '#menus/shared/dialogs/doNotShowAgain';
import type { NotificationOptionsData } from '#runtime/catalogue/messages';
import { type FacetOr, useFacetWrap } from '#runtime/facets/hooks';

interface ManageShowcaseInputs {
  /**
   * May be a plain string or a facet; useFacetWrap turns both into a facet before the dialog uses
   * them.
   */
  title: FacetOr<string>;
  message: FacetOr<string>;
  /** Remembers that the player wants to be asked no more. */
  option: keyof NotificationOptionsData;
  onConfirm(): void;
  /** The player would rather leave everything as it is. */
  onCancel?(): void;
}

/** Asks before others no longer see a screenshot. */
export const ManageShowcaseModal = createMessageDialog<ManageShowcaseInputs>(
  'ManageShowcaseModal',
  ({ title, message, option, onConfirm, onCancel }, t) => {
    const hideModal = useHideModal();
    const { checkbox, remember } = useDoNotShowAgain(option);
    return {
      title: useFacetWrap(title),
      texts: [useFacetWrap(message)],
      sideBySide: true,
      onClose: onCancel,
      aboveButtons: <Modal.Checkbox title={t('.doNotShowAgain')} {...checkbox} />,
      buttons: [
        { label: '.cancel', variant: 'secondary' },
        {
          label: '.confirm',
          variant: 'primary',
          keepsOpen: true,
          // The button is marked as keeping the dialog open, so this handler has to hide it
          // itself. The checkbox choice is stored here alone: ticking it and then cancelling
          // doesn't go through remember.
          onClick() {
            hideModal();
            remember();
            onConfirm();
          },
        },
      ],
    };
  },
);
