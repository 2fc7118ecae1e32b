/*
 * Shows a modal with an icon and a text on capturing screenshots, both taken from one facet, so
 * they change together. The close button and a click beside the modal both hide it.
 */
import { Modal } from '#controls/modal/modal';
import { createModal, useHideModal } from '#controls/modal/modalManager';
import { Text } from '#primitives/text';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { useCaptureScreenshotInfo } from '../container/captureScreenshotInfo';

/**
 * Used for the header's close button and for the default focus, so the two must stay equal for the
 * focus to find that button.
 */
const closeAlias = 'screenshot-gallery-modal-close-button-wrapper';

/** Tells how to take screenshots. */
export const ScreenshotGalleryInfoModal = createModal(() => {
  const { t } = useTranslation('ScreenshotGalleryInfoModal');
  const hideModal = useHideModal();
  const info = useCaptureScreenshotInfo();
  // Mapped once, so that the visible text and the narration can't differ.
  const text = useFacetMap((capture) => capture.text, [], [info]);
  return (
    <Modal defaultFocusAlias={closeAlias} onOverlayClick={hideModal}>
      <Modal.Header onClose={hideModal} titlebarGamepadAlias={closeAlias}>
        {t('.title')}
      </Modal.Header>
      <Modal.Content>
        <Modal.Paragraphs center narrationText={text}>
          <UnwrapFacet data={info}>{({ icon }) => icon}</UnwrapFacet>
          <Text type="captionLong">{text}</Text>
        </Modal.Paragraphs>
      </Modal.Content>
    </Modal>
  );
});
