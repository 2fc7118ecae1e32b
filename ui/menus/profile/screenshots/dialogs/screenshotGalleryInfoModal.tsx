import { Modal } from '../../../../controls/modal/modal';
import { createModal, useHideModal } from '../../../../controls/modal/modalManager';
import { Text } from '../../../../primitives/text';
import { UnwrapFacet } from '../../../../runtime/facets/components';
import { useFacetMap } from '../../../../runtime/facets/hooks';
import { useTranslation } from '../../../../runtime/services/translation';
import { useCaptureScreenshotInfo } from '../container/captureScreenshotInfo';

const closeAlias = 'screenshot-gallery-modal-close-button-wrapper';

/** Tells how to take screenshots. */
export const ScreenshotGalleryInfoModal = createModal(() => {
  const { t } = useTranslation('ScreenshotGalleryInfoModal');
  const hideModal = useHideModal();
  const info = useCaptureScreenshotInfo();
  return (
    <Modal defaultFocusAlias={closeAlias} onOverlayClick={hideModal}>
      <Modal.Header onClose={hideModal} titlebarGamepadAlias={closeAlias}>
        {t('.title')}
      </Modal.Header>
      <Modal.Content>
        <Modal.Paragraphs center narrationText={useFacetMap(({ narration }) => narration, [], [info])}>
          <UnwrapFacet data={info}>{({ icon }) => icon}</UnwrapFacet>
          <Text type="captionLong">{useFacetMap(({ text }) => text, [], [info])}</Text>
        </Modal.Paragraphs>
      </Modal.Content>
    </Modal>
  );
});
