import { Modal } from '#controls/modal/modal';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { useDoNotShowAgain } from '#menus/shared/dialogs/doNotShowAgain';

interface AddonStackingInputs {
  /** The dialog asks before one more add-on is activated; otherwise it only explains. */
  activatePackModal?: boolean;
  onAccept(): void;
  /** Closes the dialog: also called before `onAccept`. */
  onCancel?(): void;
}

/** Warns of add-ons that may not get on with each other. */
export const AddonStackingWarningModal = createMessageDialog<AddonStackingInputs>(
  'EditWorld.addonStackingWarningModal',
  ({ activatePackModal = false, onAccept, onCancel }, t) => {
    const { checkbox, remember } = useDoNotShowAgain('doNotShowAddonStackingWarning');
    return {
      texts: ['.description'],
      aboveButtons: activatePackModal && <Modal.Checkbox title={t('.doNotShow')} {...checkbox} />,
      buttons: [
        {
          label: activatePackModal ? '.cancelButton' : '.confirmButton',
          variant: 'primary',
          alias: 'addon-stacking-modal-confirm',
        },
        activatePackModal && {
          label: '.confirmButton',
          onClick() {
            remember();
            onAccept();
          },
        },
      ],
      onClose: onCancel,
      closeOnOverlayClick: true,
    };
  },
);
