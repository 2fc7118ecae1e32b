/*
 * Defines the two dialogs for syncing a world with the cloud: a spinner without a close button
 * while it runs, and a connection error.
 */
import { Modal } from '#controls/modal/modal';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { worldCloudSyncFacet } from '#runtime/catalogue/localWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

export const CloudSyncWorldProgressModal = createMessageDialog(
  'PlayScreen.cloudSyncWorldProgressModal',
  () => ({ children: <Modal.Spinner />, hideCloseButton: true }),
);

/**
 * Closing clears the state of the sync task, so that the failure isn't still there for the next
 * look at it.
 */
export const CloudSyncWorldConnectionErrorModal = createMessageDialog(
  'PlayScreen.cloudSyncWorldConnectionError',
  () => ({
    texts: ['.text'],
    buttons: [{ label: '.close', alias: 'pop-up-modal-cloudSyncWorldConnectionError' }],
    onClose: useFacetCallback(
      (sync) => () => sync.clearSyncWorldTaskState(),
      [],
      [useSharedFacet(worldCloudSyncFacet)],
    ),
    closeOnOverlayClick: true,
  }),
);
