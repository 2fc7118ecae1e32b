import { createMessageDialog } from '#kit/messages/createMessageDialog';

interface ClearPlayerDataInputs {
  onClearAll(): void;
  /** Spares the data of the player who asks. */
  onKeepOwn(): void;
}

/** Asks whose things and places a world is to forget. */
export const ClearPlayerDataModal = createMessageDialog<ClearPlayerDataInputs>(
  'EditWorld.clearPlayerDataModal',
  ({ onClearAll, onKeepOwn }) => ({
    texts: ['.descriptionOne', '.descriptionTwo'],
    buttons: [
      { label: '.allButton', onClick: onClearAll },
      { label: '.keepButton', onClick: onKeepOwn },
    ],
    closeOnOverlayClick: true,
  }),
);
