/*
 * Gives a tab its two long-running operations, written as generators that a task runner steps
 * through. Both start a call on the shared operations data by way of engineTask, wait for it to
 * end and reset the task. The import then leaves it at a notice, while the download goes on to the
 * page for a new world.
 */
import { useSnackbar } from '#kit/shared/snackbar';
import {
  trovecardWorldTemplateListFacet,
  worldTemplateOperationsFacet,
} from '#runtime/catalogue/templatesAndPacks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { engineTask } from '#runtime/services/engineTask';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useUntilShown } from '#runtime/services/visit';
import { newWorldPath } from '../../create/newWorldPath';
import { TemplateTelemetryScreen } from '../templateTelemetryScreen';

/**
 * Neither method reports back to its caller. Progress and failures are read from
 * worldTemplateOperationsFacet, as the dialogs do.
 */
export interface TemplateOperations {
  /** Takes a template from a file that the player picks. */
  importTemplate(): void;
  /** Fetches a template from the store, and begins a world with it. */
  downloadTemplate(storeId: string, packId: string): void;
}

/** For a tab, not for its cards: one operation at a time. */
export function useTemplateOperations(): TemplateOperations {
  const { t } = useTranslation('StartFromTemplateRoute.useTemplateOperations');
  const { push } = useRouterApi();
  const untilShown = useUntilShown();
  const tell = useSnackbar();
  const recordButton = useButtonPressedTelemetry();
  const canAddPacks = useFeatureFlag('zodired.createFromAddOn');
  const operations = useSharedFacet(worldTemplateOperationsFacet);
  return {
    importTemplate: useTaskRunner(
      () =>
        function* () {
          recordButton({ button: 'Import', screen: TemplateTelemetryScreen.OwnedByMeTab });
          // The second argument names the state field that belongs to this call, so it has to
          // match the method that is started. The reset is called on the data that comes back, not
          // on the data from before.
          const end = yield* engineTask(operations, 'importingTaskState', (data) =>
            data.importWorldTemplate(),
          );
          tell(t('.importNotification'));
          end.resetImportTask();
        },
      [recordButton, operations, tell, t],
      [operations],
    ),
    downloadTemplate: useTaskRunner(
      ({ trovecardWorldTemplates }) =>
        function* (storeId: string, packId: string) {
          const end = yield* engineTask(operations, 'downloadingTaskState', (data) =>
            data.downloadWorldTemplate(storeId),
          );
          // The task is cleared before the wait, so that its finished state doesn't linger until
          // the player is back on the screen.
          end.resetDownloadTask();
          yield untilShown;
          // The store's id has done its work by now, and the pack's id finds the template. If the
          // list doesn't have it, the path is made without a category, just as it is with the flag
          // off.
          const template = trovecardWorldTemplates.find((each) => each.packId === packId);
          push(newWorldPath(packId, canAddPacks ? template?.storeCatalogCategory : undefined));
        },
      [operations, untilShown, push, canAddPacks],
      [useSharedFacet(trovecardWorldTemplateListFacet), operations],
    ),
  };
}
