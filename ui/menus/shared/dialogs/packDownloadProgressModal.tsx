/*
 * Shows the progress of a pack in a modal whose label changes from downloading to importing. The
 * isImportingPack facet drives three things together: the label, the hiding of the close button,
 * and the move of the focus away from that button. The percentage goes straight to the progress
 * bar.
 */
import { Modal } from '#controls/modal/modal';
import { createModal } from '#controls/modal/modalManager';
import { useSetFocus } from '#focus/contexts';
import { type FacetOr, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { useTranslation } from '#runtime/services/translation';

interface PackDownloadProgressInputs {
  title: FacetOr<string>;
  /** From 0 to 1. */
  percentage: Facet<number>;
  /** Once the pack is downloaded there is no way back. */
  isImportingPack: Facet<boolean>;
  /**
   * Without it doNothing is used, so the header still gets a close handler.
   */
  onCancel?: () => void;
}

/**
 * Must be the same for the modal's default focus and the header's gamepad alias, or the focus
 * would start on an alias that no control has.
 */
const closeAlias = 'rpdl-modal-close';
const contentAlias = 'rpdl-modal-content';
const doNothing = () => {};

export const PackDownloadProgressModal = createModal(
  ({ title, percentage, isImportingPack, onCancel = doNothing }: PackDownloadProgressInputs) => {
    const { t } = useTranslation('CreateNewWorld.packDownloadModal');
    const setFocus = useSetFocus();
    const isNarrationEnabled = useIsNarrationEnabled();
    // Mapped from the facet, so the shown text and its narration change together when the import
    // starts.
    const label = useFacetMap(
      (isImporting) => t(isImporting ? '.importingProgressLabel' : '.downloadingProgressLabel'),
      [t],
      [isImportingPack],
    );
    // Runs when the import begins, and isNarrationEnabled is a dependency so that narration
    // switched on during an import is also taken into account. Without narration the focus is left
    // alone.
    useFacetEffect(
      (isImporting) => {
        // the close button, which had the focus, has gone
        if (isImporting && isNarrationEnabled) setFocus(contentAlias);
      },
      [isNarrationEnabled, setFocus],
      [isImportingPack],
    );
    return (
      <Modal defaultFocusAlias={closeAlias}>
        <Modal.Header titlebarGamepadAlias={closeAlias} onClose={onCancel} hideCloseButton={isImportingPack}>
          {title}
        </Modal.Header>
        <Modal.Content gamepadAlias={contentAlias}>
          <Modal.Text center narrationText={label}>
            {label}
          </Modal.Text>
          <Modal.Progress percentage={percentage} />
        </Modal.Content>
      </Modal>
    );
  },
);
