/*
 * Decides which of the errors of loading, copying and saving a world to tell of, and shows it in
 * one dialog. The errors stand in two shared facets, the editor's and the operations'.
 * isLackOfSpace picks between two sets of texts, and closing handles a single error in the same
 * order of precedence: loading, copying, saving.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { isSet } from '#kit/shared/isSet';
import {
  DuplicateWorldError,
  type WorldOperationsData,
  worldOperationsFacet,
} from '#runtime/catalogue/localWorlds';
import { SaveWorldError, type WorldEditorData, worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';

type EditorErrors = Pick<WorldEditorData, 'loadWorldError' | 'saveLocalWorldError'>;
type OperationErrors = Pick<WorldOperationsData, 'duplicateWorldError'>;

/** The world was copied unless the game says otherwise. */
export const isDuplicateError = (error: OperationErrors['duplicateWorldError']): boolean =>
  isSet(error) && error !== DuplicateWorldError.Ok;

/** Whether the player can help by making room. */
export function isLackOfSpace(
  { loadWorldError, saveLocalWorldError }: EditorErrors,
  { duplicateWorldError }: OperationErrors,
): boolean {
  // A load error comes first and is told as unexpected, even if a lack of space is recorded
  // elsewhere.
  if (isSet(loadWorldError)) return false;
  // A duplicate result of Ok is set but is no error, so a save that lacked space is still found
  // behind it.
  return isDuplicateError(duplicateWorldError)
    ? duplicateWorldError === DuplicateWorldError.InsufficientDiskSpace
    : saveLocalWorldError === SaveWorldError.InsufficientDiskSpace;
}

/** Says that a world could not be opened, saved or copied; closing it forgets the first of these errors. */
export const EditWorldErrorModal = createMessageDialog<{ onClose?: () => void }>(
  'CreateNewWorld.editWorldErrorModal',
  ({ onClose }, t) => {
    const { goBack } = useRouterApi();
    const editor = useSharedFacet(worldEditorFacet);
    const operations = useSharedFacet(worldOperationsFacet);
    // The facets arrive as the arguments of isLackOfSpace, so their order has to match its
    // parameters.
    const kind = useFacetMap(
      (...errors) => (isLackOfSpace(...errors) ? '.storageError' : '.unexpectedError'),
      [],
      [editor, operations],
    );
    return {
      title: useFacetMap((name) => t(`${name}.title`), [t], [kind]),
      texts: [useFacetMap((name) => t(`${name}.description`), [t], [kind])],
      buttons: [{ label: '.closeButton', alias: 'lyc-modal-continue' }],
      closeOnOverlayClick: true,
      onClose: useFacetCallback(
        (editing, operating) => () => {
          // The caller is told first, before the route changes or an error is cleared.
          onClose?.();
          // Follows the precedence of isLackOfSpace, so that the error dealt with is the one that
          // was shown. With a load error there is nothing to edit, so the player is taken back; of
          // a copy and a save error, the second stays recorded until a later closing.
          if (isSet(editing.loadWorldError)) goBack();
          else if (isDuplicateError(operating.duplicateWorldError)) operating.clearDuplicateWorldTaskState();
          else if (isSet(editing.saveLocalWorldError)) editing.clearSaveLocalWorldTaskState();
        },
        [onClose, goBack],
        [editor, operations],
      ),
    };
  },
);
