import { Modal } from '../../../controls/modal/modal';
import { createMessageDialog } from '../../../kit/messages/createMessageDialog';
import { notificationOptionsFacet } from '../../../runtime/catalogue/messages';
import { useFacetCallback, useFacetState } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';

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
    const [isTicked, setIsTicked] = useFacetState(false);
    const stopWarning = useFacetCallback(
      (options) => () => {
        options.doNotShowAddonStackingWarning = true;
      },
      [],
      [useSharedFacet(notificationOptionsFacet)],
    );
    return {
      texts: ['.description'],
      aboveButtons: activatePackModal && (
        <Modal.Checkbox title={t('.doNotShow')} value={isTicked} onChange={setIsTicked} />
      ),
      buttons: [
        {
          label: activatePackModal ? '.cancelButton' : '.confirmButton',
          variant: 'primary',
          alias: 'addon-stacking-modal-confirm',
        },
        activatePackModal && {
          label: '.confirmButton',
          onClick() {
            if (isTicked.get() === true) stopWarning();
            onAccept();
          },
        },
      ],
      onClose: onCancel,
      closeOnOverlayClick: true,
    };
  },
);
