import { Modal } from '#controls/modal/modal';
import { createMessageDialog } from '#kit/messages/createMessageDialog';

/** Shown while the game is not ready yet for packs. */
export const PacksLoadingModal = createMessageDialog<{ onClose(): void }>(
  'PacksLoadingModal',
  ({ onClose }) => ({ children: <Modal.Spinner />, onClose }),
);
