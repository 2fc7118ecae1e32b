import { useEffect, useState } from 'react';
import { Modal } from '#controls/modal/modal';
import { createModal } from '#controls/modal/modalManager';
import type { FacetOr } from '#runtime/facets/hooks';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { useTranslation } from '#runtime/services/translation';

interface ProgressSpinnerModalProps {
  title?: FacetOr<string>;
  /** Without it the player has to wait. */
  onClose?: () => void;
}

const contentAlias = 'progress-spinner-modal-content';
const closeAlias = 'progress-spinner-modal-close';

const CLOSABLE_AFTER_MS = 800;

/** False at first: the second of two quick presses on what opens the dialog would end the waiting at once. */
function useIsClosable(): boolean {
  const [isClosable, setIsClosable] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsClosable(true), CLOSABLE_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  return isClosable;
}

/** Shown while the game works on something long. */
export const ProgressSpinnerModal = createModal(({ title, onClose }: ProgressSpinnerModalProps) => {
  const { t } = useTranslation('ProgressSpinnerModal');
  return (
    <Modal defaultFocusAlias={useIsNarrationEnabled() ? contentAlias : closeAlias}>
      <Modal.Header titlebarGamepadAlias={closeAlias} onClose={useIsClosable() ? onClose : undefined}>
        {title ?? t('.title')}
      </Modal.Header>
      <Modal.Content gamepadAlias={contentAlias}>
        <Modal.Spinner />
      </Modal.Content>
    </Modal>
  );
});
