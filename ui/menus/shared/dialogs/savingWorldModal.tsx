/*
 * Shows a header and a spinner while a world is saved, without a close button, buttons or a close
 * handler.
 */
import { Modal } from '#controls/modal/modal';
import { createMessageDialog } from '#kit/messages/createMessageDialog';

export const SavingWorldModal = createMessageDialog('CreateNewWorld.savingWorldModal', () => ({
  title: '.header',
  children: <Modal.Spinner />,
  hideCloseButton: true,
}));
