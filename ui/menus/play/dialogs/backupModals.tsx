/*
 * Defines the dialogs around copying a world before its start: one for the wait and two for
 * failures. Both failure dialogs clear the backup task when they close, through one shared hook,
 * so that its result doesn't linger in the startup facet.
 */
import { Modal } from '#controls/modal/modal';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { BackupResult, worldStartupFacet } from '#runtime/catalogue/localWorlds';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/**
 * Has neither buttons nor a close button, so the player waits until the caller takes it away.
 */
export const CopyingWorldModal = createMessageDialog('PlayScreen.copyingWorldModal', () => ({
  texts: ['.body'],
  children: <Modal.Spinner />,
  hideCloseButton: true,
}));

const useClearBackup = () =>
  useFacetCallback(
    ({ backupThenStartLocalWorld }) =>
      () =>
        backupThenStartLocalWorld.clear(),
    [],
    [useSharedFacet(worldStartupFacet)],
  );

/**
 * Closing clears the backup, while the way to the storage is left to the caller through
 * onHandleStorage.
 */
export const InsufficientDiskSpaceModal = createMessageDialog<{ onHandleStorage(): void }>(
  'PlayScreen.insufficientDiskSpaceModal',
  ({ onHandleStorage }) => ({
    texts: ['.body'],
    alignLeft: true,
    buttons: [
      { label: '.action', variant: 'primary', alias: 'pop-up-modal-insufficientDiskSpaceModal' },
      { label: '.secondaryAction', onClick: onHandleStorage },
    ],
    onClose: useClearBackup(),
  }),
);

/** Tells that a world could not be copied before its start. */
export const BackupErrorModal = createMessageDialog('PlayScreen.unknownErrorModal', () => {
  const startup = useSharedFacet(worldStartupFacet);
  // The result may be missing, as it is after a clear; the code then falls back to UnknownError,
  // so that the text has a value to show.
  const code = useFacetMap(
    ({ backupThenStartLocalWorld: { result } }) => String(result?.backupResult ?? BackupResult.UnknownError),
    [],
    [startup],
  );
  return {
    texts: ['.body', ['.errorCode', code]],
    buttons: [{ label: '.action', alias: 'pop-up-modal-unknown-error' }],
    onClose: useClearBackup(),
  };
});
