/*
 * Asks before a hardcore world is created, and can be told not to ask again. The tick is held by
 * the dialog and reaches the game's options only on the way to creating the world.
 */
import heart from '#assets/hardcore-heart-white.png';
import { Modal } from '#controls/modal/modal';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { Spacing } from '#primitives/spacing';
import { useDoNotShowAgain } from './doNotShowAgain';

interface HardcoreWarningInputs {
  /**
   * Called only for the button that creates the world.
   */
  onSubmit(): void;
  /** Closes the dialog: also called after `onSubmit`. */
  onCancel(): void;
}

/** Warns that in a hardcore world the first death is the last. */
export const HardcoreModeWorldWarningModal = createMessageDialog<HardcoreWarningInputs>(
  'CreateNewWorld.hardcoreModeWorldModal',
  ({ onSubmit, onCancel }, t) => {
    // Ticking alone saves nothing; going back drops the choice.
    const { checkbox, remember } = useDoNotShowAgain('doNotShowHardcoreModeWarning');
    return {
      texts: ['.body'],
      alignLeft: true,
      children: (
        <>
          <Modal.OrderedList items={[t('.bodyListItem1'), t('.bodyListItem2'), t('.bodyListItem3')]} />
          <Spacing size={6} />
        </>
      ),
      aboveButtons: <Modal.Checkbox title={t('.doNotShowAgain')} {...checkbox} />,
      buttons: [
        {
          label: '.createWorld',
          variant: 'primary',
          alias: 'hardcore-mode-world-warning-modal-play',
          imgSrc: heart,
          delayedClick: true,
          keepsOpen: true,
          // The button keeps the dialog open by itself, so onCancel has to come last to close it,
          // after the tick is saved and the answer is passed on.
          onClick() {
            remember();
            onSubmit();
            onCancel();
          },
        },
        { label: '.goBack', delayedClick: true },
      ],
      onClose: onCancel,
    };
  },
);
