/*
 * Supplies the two messages around the posting of a story, a loading one while it is on its way
 * and an error one with a single button, both with texts from one translation scope.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { VelkorLoadingModal } from '#menus/shared/dialogs/velkorServiceModals';
import { useTranslation } from '#runtime/services/translation';

const SCOPE = 'VelkorsNewStoryRoute.modals';

export const PostingStoryModal = () => (
  <VelkorLoadingModal title={useTranslation(SCOPE).t('.postingStoryTitle')} />
);

export const PostingStoryErrorModal = createMessageDialog<{ onClose(): void }>(SCOPE, ({ onClose }) => ({
  title: '.errorModalTitle',
  texts: ['.errorModalBody'],
  buttons: [{ label: '.close', alias: 'pop-up-modal-postingStoryErrorModal' }],
  onClose,
}));
