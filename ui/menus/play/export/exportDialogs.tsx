import { Modal } from '#controls/modal/modal';
import { createModal } from '#controls/modal/modalManager';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { ShowInState } from '#kit/messages/showWhile';
import { ExportWorldStatus, worldOperationsFacet } from '#runtime/catalogue/localWorlds';

const ExportingWorldModal = createMessageDialog('EditWorld.exportingWorldModal', () => ({
  texts: ['.content'],
  hideCloseButton: true,
}));

/** Covers the page while the system's own dialog asks for a place. */
const FileChooserCover = createModal(() => <Modal.Overlay />);

/** Keep the player from the page until the file is written. */
export const ExportDialogs = () => (
  <>
    <ShowInState
      of={worldOperationsFacet}
      is={({ exportWorldStatus }) => exportWorldStatus === ExportWorldStatus.SelectingFileDestination}
    >
      <FileChooserCover.Component />
    </ShowInState>
    <ShowInState
      of={worldOperationsFacet}
      is={({ exportWorldStatus }) =>
        exportWorldStatus === ExportWorldStatus.Setup || exportWorldStatus === ExportWorldStatus.Exporting
      }
    >
      <ExportingWorldModal.Component />
    </ShowInState>
  </>
);
