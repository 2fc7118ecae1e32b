import { Modal } from '../../controls/modal/modal';
import { createModal } from '../../controls/modal/modalManager';
import type { FacetOr } from '../../runtime/facets/hooks';
import { useIsNarrationEnabled } from '../../runtime/services/narration/narration';
import { useTranslation } from '../../runtime/services/translation';

interface ProgressSpinnerModalProps {
  title?: FacetOr<string>;
  /** Without it the player has to wait. */
  onClose?: () => void;
}

const contentAlias = 'progress-spinner-modal-content';
const closeAlias = 'progress-spinner-modal-close';

/** Shown while the game works on something long. */
export const ProgressSpinnerModal = createModal(({ title, onClose }: ProgressSpinnerModalProps) => {
  const { t } = useTranslation('ProgressSpinnerModal');
  return (
    <Modal defaultFocusAlias={useIsNarrationEnabled() ? contentAlias : closeAlias}>
      <Modal.Header titlebarGamepadAlias={closeAlias} onClose={onClose}>
        {title ?? t('.title')}
      </Modal.Header>
      <Modal.Content gamepadAlias={contentAlias}>
        <Modal.Spinner />
      </Modal.Content>
    </Modal>
  );
});
