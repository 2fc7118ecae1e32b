/*
 * Two dialogs about the import of a world, both fed by the world transfer facet. The first follows
 * the progress and hides its close button; the second shows one general text whatever the error
 * was, and clears the import when it closes.
 */
import { Modal } from '#controls/modal/modal';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { worldTransferFacet } from '#runtime/catalogue/localWorlds';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

export const ImportWorldProgressModal = createMessageDialog('PlayScreen.importWorldProgressModal', () => {
  const transfer = useSharedFacet(worldTransferFacet);
  // A missing progress counts as 0, so the bar gets a number in any case.
  const progress = useFacetMap(({ importWorld }) => importWorld.progress ?? 0, [], [transfer]);
  return {
    texts: ['.body'],
    children: <Modal.Progress percentage={progress} />,
    hideCloseButton: true,
  };
});

export const ImportWorldErrorModal = createMessageDialog('PlayScreen.importWorldErrorModal', () => ({
  title: '.unknownError.title',
  texts: ['.unknownError.body'],
  buttons: [{ label: '.close', alias: 'import-world-error-button-focus' }],
  onClose: useFacetCallback(
    ({ importWorld }) =>
      () =>
        importWorld.clear(),
    [],
    [useSharedFacet(worldTransferFacet)],
  ),
}));
