import type { FacetOr } from '../../runtime/facets/hooks';
import { createModal } from '../../runtime/services/modals';
import { useIsNarrationEnabled } from '../../runtime/services/narration';
import { useTranslation } from '../../runtime/services/translation';
import { Modal } from '../../theme/controls/modal/modal';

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
