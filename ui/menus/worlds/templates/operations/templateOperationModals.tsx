/*
 * Shows a dialog for each of three stages of a download, an error dialog when something has
 * failed, and a short notice once the files have arrived. All of it is read from the shared
 * operations facet: the stage from downloadingStatus, the bar from the progress fields, the error
 * from the task results. The dialogs keep no state of their own, and cancelling calls back into
 * the same data.
 */
import { Modal } from '#controls/modal/modal';
import { createModal } from '#controls/modal/modalManager';
import { toPercent } from '#controls/progressBar/fillColors';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { ShowInState } from '#kit/messages/showWhile';
import { useSnackbar } from '#kit/shared/snackbar';
import {
  worldTemplateOperationsFacet as operationsFacet,
  TemplateDownloadStatus,
  type WorldTemplateOperationsData,
} from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';
import { hasFailed } from './templateOperationErrorKind';
import { TemplateOperationsError } from './templateOperationsError';

/**
 * Takes the stage first and returns the predicate, so the three below are made once for the module
 * and stay the same functions from render to render.
 */
const isInStage = (stage: TemplateDownloadStatus) => (operations: WorldTemplateOperationsData) =>
  operations.downloadingStatus === stage;
const isInitialising = isInStage(TemplateDownloadStatus.Initialising);
const isDownloading = isInStage(TemplateDownloadStatus.Downloading);
const isInstalling = isInStage(TemplateDownloadStatus.Importing);

/** Tells how far a template is that the player fetches, and what went wrong with it. */
export function TemplateOperationModals() {
  const { t } = useTranslation('StartFromTemplateRoute');
  const tell = useSnackbar();
  const operations = useSharedFacet(operationsFacet);
  // The step to Importing means that the download is over, so the notice comes as the installation
  // begins and not when it is done. A change back to false is ignored.
  useVisitEffect(
    (_visit, hasDownloaded) => {
      if (hasDownloaded) tell(t('.notification.downloadComplete'));
    },
    [tell, t],
    [useFacetMap(isInstalling, [], [operations])],
  );
  // The three stage predicates compare one status with different constants, so no two of them hold
  // together. The error dialog goes by the results instead, and as hasFailed looks at imports too,
  // a file that couldn't be imported is also reported here.
  return (
    <>
      <ShowInState behind of={operationsFacet} is={isInitialising}>
        <InitializationModal.Component />
      </ShowInState>
      <ShowInState behind of={operationsFacet} is={isDownloading}>
        <DownloadModal.Component />
      </ShowInState>
      <ShowInState behind of={operationsFacet} is={isInstalling}>
        <InstallModal.Component />
      </ShowInState>
      <TemplateOperationsError is={useFacetMap(hasFailed, [], [operations])} />
    </>
  );
}

/**
 * Offers no way to cancel; that comes with DownloadModal, and there only while
 * canDownloadBeCancelled is true.
 */
const InitializationModal = createMessageDialog('StartFromTemplateRoute.InitializationModal', () => ({
  texts: ['.message'],
  hideCloseButton: true,
}));

/**
 * Shared by the download and the install dialog, so both bars follow the same field.
 */
const useProgress = () =>
  useFacetMap(
    ({ downloadingProgressPercent }) => downloadingProgressPercent,
    [],
    [useSharedFacet(operationsFacet)],
  );

const DownloadModal = createModal(() => {
  const { t } = useTranslation('StartFromTemplateRoute.DownloadModal');
  const { t: tModal } = useTranslation('Modal');
  const operations = useSharedFacet(operationsFacet);
  // Kept in a variable because the bar and its narration both need it; the narration puts it
  // through toPercent before it is read out.
  const progress = useProgress();
  return (
    <Modal>
      <Modal.Header
        hideCloseButton={useFacetMap(
          ({ canDownloadBeCancelled }) => !canDownloadBeCancelled,
          [],
          [operations],
        )}
        onClose={useFacetCallback(
          (data) => () => {
            // The cancel goes out before the task is reset. A result of CancelledByUser wouldn't
            // open the error dialog in any case, since hasDownloadFailed leaves it out.
            data.cancelDownload();
            data.resetDownloadTask();
          },
          [],
          [operations],
        )}
      >
        {t('.title')}
      </Modal.Header>
      <Modal.Content>
        <Modal.InformativeProgress
          percentage={progress}
          narrationText={useFacetMap(
            (fraction) => tModal('.progressPercentage', [`${toPercent(fraction)}`]),
            [tModal],
            [progress],
          )}
          label={useFacetMap(
            ({ downloadingProgressBytes, downloadTotalBytes }) =>
              `${downloadingProgressBytes} / ${downloadTotalBytes}`,
            [],
            [operations],
          )}
        />
      </Modal.Content>
    </Modal>
  );
});

const InstallModal = createModal(() => {
  const { t } = useTranslation('StartFromTemplateRoute.InstallModal');
  return (
    <Modal>
      <Modal.Header>{t('.title')}</Modal.Header>
      <Modal.Content>
        <Modal.Progress percentage={useProgress()} />
      </Modal.Content>
    </Modal>
  );
});
