/*
 * Builds the dialogs that `usePlayLocalWorld` shows before it starts a world. Those with a choice
 * get their handlers as inputs and bind them to buttons, so that a press answers the `ask` that
 * opened the dialog and the waiting task can go on. The one for low storage takes no inputs, since
 * its task ends as soon as it is shown.
 */
import { Modal } from '#controls/modal/modal';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { useFacetState } from '#runtime/facets/hooks';

// What the player is asked or told before a world starts.

export const OutOfStorageModal = createMessageDialog('PlayScreen.outOfStorageModal', () => ({
  texts: ['.body'],
  alignLeft: true,
  buttons: [{ label: '.close', inputLegend: '.closeInputLegend', alias: 'pop-up-modal-outOfStorageModal' }],
  closeOnOverlayClick: true,
}));

interface InvalidSkinInputs {
  onContinue(): void;
  onChangeSkin(): void;
}

export const NonMultiplayerSkinModal = createMessageDialog<InvalidSkinInputs>(
  'PlayScreen.nonMultiplayerSkinModal',
  ({ onContinue, onChangeSkin }) => ({
    texts: ['.body'],
    buttons: [
      {
        label: '.continueAction',
        variant: 'primary',
        alias: 'pop-up-modal-nonMultiplayerSkinModal',
        onClick: onContinue,
      },
      { label: '.changeAction', onClick: onChangeSkin },
    ],
  }),
);

/** For worlds with experiments that have changed since. */
export const ExperimentalWorldLoadingModal = createMessageDialog<{ onLoadWorld(): void }>(
  'PlayScreen.experimentalWorldLoadingModal',
  ({ onLoadWorld }) => ({
    texts: ['.bodyFirstParagraph', '.bodySecondParagraph'],
    alignLeft: true,
    buttons: [
      {
        label: '.goBackButtonText',
        inputLegend: '.back',
        variant: 'primary',
        alias: 'pop-up-modal-experimentalWorldLoadingModal',
      },
      { label: '.loadWorld', inputLegend: '.action', onClick: onLoadWorld },
    ],
  }),
);

/**
 * One press calls one of the two, by the state of the checkbox.
 */
interface UpdateWorldInputs {
  onCopyWorldAndContinue(): void;
  onContinue(): void;
}

/** For worlds that this version of the game changes; advises to keep a copy. */
export const UpdateWorldModal = createMessageDialog<UpdateWorldInputs>(
  'PlayScreen.updateWorldModal',
  ({ onCopyWorldAndContinue, onContinue }, t) => {
    // Ticked at first, so a player who presses the button straight away gets the copy.
    const [isCopied, setIsCopied] = useFacetState(true);
    return {
      texts: ['.body'],
      alignLeft: true,
      aboveButtons: <Modal.Checkbox title={t('.checkboxTitle')} value={isCopied} onChange={setIsCopied} />,
      buttons: [
        {
          label: '.action',
          variant: 'primary',
          alias: 'pop-up-modal-updateWorld',
          // The checkbox is read at the press and not while rendering. Just an explicit `false`
          // goes on without a copy; a facet that has no value yet leads to the copy, like a ticked
          // box.
          onClick: () => (isCopied.get() === false ? onContinue() : onCopyWorldAndContinue()),
        },
      ],
    };
  },
);
