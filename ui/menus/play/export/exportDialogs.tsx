import { useRef } from 'react';
import { Modal } from '#controls/modal/modal';
import { createModal } from '#controls/modal/modalManager';
import { Landmark } from '#focus/engine/landmark';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { ShowInState } from '#kit/messages/showWhile';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { ExportWorldStatus, worldOperationsFacet } from '#runtime/catalogue/localWorlds';

const ExportingWorldModal = createMessageDialog('EditWorld.exportingWorldModal', () => ({
  texts: ['.content'],
  hideCloseButton: true,
}));

/** Covers the page while the system's own dialog asks for a place, and takes all presses that are meant for that. */
const FileChooserCover = createModal(() => {
  const ref = useRef<HTMLElement>(null);
  Modal.useOnModalMount();
  return (
    <Modal.Overlay>
      <Landmark containerRef={ref} shouldBindFocus>
        <fast-div ref={ref}>
          <InteractivePrimitive inputLegend={false} narrationText={false} />
        </fast-div>
      </Landmark>
    </Modal.Overlay>
  );
});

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
