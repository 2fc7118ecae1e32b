/*
 * Covers the time of an import with a spinner and reports a cancelled one in a snackbar. The
 * spinner follows the state of the task, the notice its result, both from the shared operations
 * facet.
 */
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowInState } from '#kit/messages/showWhile';
import { useSnackbar } from '#kit/shared/snackbar';
import { TaskState } from '#runtime/catalogue/enums';
import {
  TemplateImportFailure,
  type WorldTemplateOperationsData,
  worldTemplateOperationsFacet,
} from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';

const isImporting = ({ importingTaskState }: WorldTemplateOperationsData) =>
  importingTaskState === TaskState.RUNNING;

/** Has the player wait for an import, and tells when it was cancelled. */
export function ImportDialogs() {
  const { t } = useTranslation('StartFromTemplateRoute.OwnedByMe');
  const operations = useSharedFacet(worldTemplateOperationsFacet);
  const tell = useSnackbar();
  const reset = useFacetCallback((data) => () => data.resetImportTask(), [], [operations]);
  useVisitEffect(
    (_visit, isCancelled) => {
      // The effect also runs when the result is cleared again, and then there is nothing to tell.
      if (!isCancelled) return;
      tell(t('.importCancelled'));
      // hasFailed leaves cancelled imports out, so the error dialog doesn't open and can't clear
      // this result. Cleared here, it turns the condition false again, and the next cancelled
      // import is noticed as a new change.
      reset();
    },
    [tell, t, reset],
    [
      useFacetMap(
        ({ importingTaskResult }) => importingTaskResult === TemplateImportFailure.Cancelled,
        [],
        [operations],
      ),
    ],
  );
  return (
    <ShowInState behind of={worldTemplateOperationsFacet} is={isImporting}>
      <ProgressSpinnerModal.Component title={t('.ImportTemplateModal.title')} />
    </ShowInState>
  );
}
