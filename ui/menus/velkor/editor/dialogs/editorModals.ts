/*
 * Defines the editor's error and confirmation dialogs with two small factories, which derive text
 * keys and aliases from a name. The error dialogs clear the game's state themselves on closing;
 * the others leave the consequences to callbacks from whoever shows them.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { velkorBackupsCommandsFacet } from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useClearEditorState } from '../editorState';

/** Stands until what it tells of is forgotten. */
const createErrorModal = (name: string, useForget: () => () => void) =>
  createMessageDialog('EditVelkorWorld.ErrorModals', () => ({
    title: `.${name}.title`,
    texts: [`.${name}.message`],
    buttons: [{ label: '.close', inputLegend: '.select', alias: `edit-velkor-${name}-world` }],
    onClose: useForget(),
  }));

/**
 * A download failure is kept with the backups and not in the editor's state, so it needs a command
 * of its own to be cleared.
 */
export const VelkorDownloadErrorModal = createErrorModal('download', () =>
  useFacetCallback(
    (commands) => () => commands.clearVelkorBackupsState(),
    [],
    [useSharedFacet(velkorBackupsCommandsFacet)],
  ),
);
export const VelkorResetErrorModal = createErrorModal('reset', useClearEditorState);
export const VelkorReplaceErrorModal = createErrorModal('replace', useClearEditorState);

/**
 * Clears nothing by itself: what happens on closing is up to `onCloseModal`.
 */
export const EditVelkorWorldUnexpectedErrorModal = createMessageDialog<{ onCloseModal(): void }>(
  'CreateNewWorld.editWorldErrorModal',
  ({ onCloseModal }) => ({
    title: '.unexpectedError.title',
    texts: ['.unexpectedError.description'],
    buttons: [{ label: '.closeButton', alias: 'edit-velkor-something-went-wrong-close' }],
    onClose: onCloseModal,
  }),
);

interface ConfirmInputs {
  onConfirm(): void;
  /**
   * May be left out if the caller has nothing to do on closing.
   */
  closeModal?(): void;
}

/**
 * The name "reset" gives the title `.reset.title`, the texts `.reset.message1` and
 * `.reset.message2`, and the alias `edit-velkor-confirm-reset`. A new name needs all three texts.
 */
const createConfirmModal = (name: string) =>
  createMessageDialog<ConfirmInputs>('EditVelkorWorld.ConfirmModals', ({ onConfirm, closeModal }) => ({
    title: `.${name}.title`,
    texts: [`.${name}.message1`, `.${name}.message2`],
    buttons: [
      { label: '.confirm', variant: 'primary', alias: `edit-velkor-confirm-${name}`, onClick: onConfirm },
      { label: '.cancel' },
    ],
    onClose: closeModal,
  }));

export const ConfirmResetVelkorWorldModal = createConfirmModal('reset');
export const ConfirmReplaceVelkorWorldModal = createConfirmModal('replace');
