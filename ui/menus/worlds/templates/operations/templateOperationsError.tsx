/*
 * Opens a dialog about a failed import or download for as long as the given facet is true. The
 * texts hang on the kind that templateOperationErrorKind derives from the shared results, and
 * closing the dialog resets both tasks.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { ShowWhile } from '#kit/messages/showWhile';
import { TemplateDownloadFailure, worldTemplateOperationsFacet } from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { templateOperationErrorKind } from './templateOperationErrorKind';

export const TemplateOperationsErrorModal = createMessageDialog<{ onManageStorage?(): void }>(
  'StartFromTemplateRoute.TemplateOperationsErrorModal',
  ({ onManageStorage }) => {
    const operations = useSharedFacet(worldTemplateOperationsFacet);
    // An unwrapped facet may have no value, and String makes sure that the keys below are still
    // built from text. A failed download, for example, leads to .title.DownloadFailed and
    // .description.DownloadFailed.
    const kind = String(useFacetUnwrap(useFacetMap(templateOperationErrorKind, [], [operations])));
    // known before the dialog closes, for that clears the results
    const isStorageShort = useFacetUnwrap(
      useFacetMap(
        ({ downloadingTaskResult }) => downloadingTaskResult === TemplateDownloadFailure.InsufficientStorage,
        [],
        [operations],
      ),
    );
    return {
      title: `.title.${kind}`,
      texts: [`.description.${kind}`],
      buttons: [
        {
          label: `.button.${kind}`,
          variant: 'secondary',
          alias: 'template-operations-error-modal-button',
          onClick: isStorageShort === true ? onManageStorage : undefined,
        },
      ],
      onClose: useFacetCallback(
        (data) => () => {
          // Both tasks are reset, whichever of them failed, because hasFailed looks at both
          // results: one left behind would keep the dialog's condition true.
          data.resetDownloadTask();
          data.resetImportTask();
        },
        [],
        [operations],
      ),
    };
  },
  { isResult: true },
);

/** Tells why a template has not come, until the player has read it. */
export function TemplateOperationsError({ is }: { is: Facet<boolean> }) {
  const { push } = useRouterApi();
  return (
    <ShowWhile is={is}>
      <TemplateOperationsErrorModal.Component onManageStorage={() => push('/settings/marketplace_debug')} />
    </ShowWhile>
  );
}
