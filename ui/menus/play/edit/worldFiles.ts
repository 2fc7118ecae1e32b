/*
 * Supplies the editor's actions on a whole world: duplicate, export, delete, make infinite, clear
 * player data and unlock a template. Those that have to wait are generators run by useTaskRunner,
 * while deleting is a plain callback. Duplicating and exporting first settle what happens to
 * unsaved settings, since both work from the saved world. Engine work follows one pattern: start
 * it through engineTask, clear its state at the end, then show a toast.
 */
import { useSetFocusWhenPossible } from '#focus/contexts';
import { useSnackbar } from '#kit/shared/snackbar';
import type { WorldActions } from '#menus/worlds/page/worldActions';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { useHasUnsavedSettings } from '#menus/worlds/page/worldSettingsData';
import {
  ExportWorldType,
  LocalUserInclusion,
  localWorldListFacet,
  worldOperationsFacet,
} from '#runtime/catalogue/localWorlds';
import { worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { ask } from '#runtime/services/ask';
import { engineTask } from '#runtime/services/engineTask';
import { useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useUntilShown } from '#runtime/services/visit';
import { worldAlias } from '../worlds/worldItem';
import { ClearPlayerDataModal } from './clearPlayerDataModal';
import { EDIT_WORLD, useAskToSave, useCopyStep, useSaveStep, useWorldNotice } from './editorSteps';

/** Copies the world, with its changed settings or as it was last saved. */
export function useDuplicateWorld(): () => void {
  const { goBack } = useRouterApi();
  const untilShown = useUntilShown();
  const save = useSaveStep();
  const copy = useCopyStep();
  const askToSave = useAskToSave();
  const tell = useWorldNotice();
  return useTaskRunner(
    (worldId, { worldData }, isChanged) =>
      function* () {
        // Only changed settings in a world that can still earn achievements raise the question. If
        // nothing has changed, or achievements are already off, isSaved is true without asking and
        // the save runs.
        const isQuestion = isChanged && !worldData.achievementsDisabled;
        const isSaved = !isQuestion || (yield* askToSave());
        // Has to come before the copy, which would otherwise lack the changed settings.
        if (isSaved) yield* save(worldId);
        yield* copy(worldId);
        tell('duplicated');
        // After a save the player stays in the editor. If saving was declined, the copy was made
        // from the last saved state, and the task goes on to leave the editor with its unsaved
        // changes.
        if (isSaved) return;
        yield untilShown;
        goBack();
      },
    [goBack, untilShown, save, copy, askToSave, tell],
    [
      useRouteWorldId(),
      useSharedFacet(worldEditorFacet),
      useHasUnsavedSettings(),
      useSharedFacet(worldOperationsFacet),
    ],
  );
}

/** Leads to the screen that writes the world into a file. */
function useExport(type: ExportWorldType): () => void {
  const { push } = useRouterApi();
  const untilShown = useUntilShown();
  const save = useSaveStep();
  const askToSave = useAskToSave();
  const tell = useWorldNotice();
  return useTaskRunner(
    (worldId, editor, isChanged) =>
      function* () {
        // Declining doesn't cancel the export: the world is loaded again, which drops the edits.
        // This matters because the export screen reads its hardcore flag from this same editor
        // facet.
        if (isChanged) {
          if (yield* askToSave()) {
            yield* save(worldId);
            tell('saved');
            yield untilShown;
          } else editor.loadWorld(worldId);
        }
        // The id is encoded because a slash in it would split the path into more segments: "a/b"
        // becomes "a%2Fb" and still fills a single route parameter.
        push(`/export-world/${encodeURIComponent(worldId)}/${type}`);
      },
    [push, untilShown, save, askToSave, tell, type],
    [useRouteWorldId(), useSharedFacet(worldEditorFacet), useHasUnsavedSettings()],
  );
}

/** What can be done with the world beyond its settings. */
export function useWorldFileActions(): Pick<
  WorldActions,
  | 'onDeleteWorld'
  | 'onExportWorld'
  | 'onExportTemplate'
  | 'onMakeWorldInfinite'
  | 'onClearPlayerData'
  | 'onUnlockTemplateSettings'
> {
  const { t } = useTranslation('EditWorld');
  const { goBack } = useRouterApi();
  const setFocusWhenPossible = useSetFocusWhenPossible();
  const showSnackbar = useSnackbar();
  const recordButton = useButtonPressedTelemetry();
  const worldId = useRouteWorldId();
  const operations = useSharedFacet(worldOperationsFacet);
  const askWhoseData = ClearPlayerDataModal.useShowModal();
  const save = useSaveStep();
  const tell = useWorldNotice();
  return {
    onExportWorld: useExport(ExportWorldType.Regular),
    onExportTemplate: useExport(ExportWorldType.Template),
    onDeleteWorld: useFacetCallback(
      (id, data, { localWorlds }) =>
        () => {
          // The neighbour is looked up before the deletion, while the world still has its place in
          // the list. Of three worlds, deleting index 0 picks index 1; deleting index 2 finds
          // nothing at 3 and falls back to 1. A lone world has no neighbour, and the focus is then
          // left alone.
          const index = localWorlds.findIndex((each) => each.id === id);
          const neighbour = localWorlds[index + 1] ?? localWorlds[index - 1];
          data.deleteWorld(id);
          tell('deleted');
          goBack();
          // Comes after goBack because the alias belongs to an item of the world list, not to this
          // screen.
          if (neighbour) setFocusWhenPossible(worldAlias(neighbour.id));
        },
      [tell, goBack, setFocusWhenPossible],
      [worldId, operations, useSharedFacet(localWorldListFacet)],
    ),
    onMakeWorldInfinite: useTaskRunner(
      (id) =>
        function* () {
          recordButton({ button: 'MakeWorldInfinite', screen: EDIT_WORLD });
          const end = yield* engineTask(operations, 'makeWorldInfiniteState', (data) =>
            data.makeWorldInfinite(id),
          );
          end.clearMakeWorldInfiniteState();
          showSnackbar(t('.notificationToasts.worldConverted'));
        },
      [operations, recordButton, showSnackbar, t],
      [worldId, operations],
    ),
    onClearPlayerData: useTaskRunner(
      (id) =>
        function* () {
          // Each of the dialog's two buttons resolves the question with its own value, which goes
          // straight into the engine call below. Until one of them answers, no data is cleared.
          const localUser = yield* ask(askWhoseData, (answer) => ({
            onClearAll: answer(LocalUserInclusion.IncludeLocalUser),
            onKeepOwn: answer(LocalUserInclusion.SkipLocalUser),
          }));
          const end = yield* engineTask(operations, 'clearPlayerDataTaskState', (data) =>
            data.clearPlayerData(localUser, id),
          );
          end.resetClearPlayerData();
          showSnackbar(t('.clearPlayerDataToast'));
        },
      [operations, askWhoseData, showSnackbar, t],
      [worldId, operations],
    ),
    onUnlockTemplateSettings: useTaskRunner(
      (id, { worldData }) =>
        function* () {
          // A world that is already unlocked is neither saved nor announced.
          if (!worldData.isLockedTemplate) return;
          // Changed in the editor's data first, so that the save on the next step writes the
          // unlocked state.
          worldData.isLockedTemplate = false;
          yield* save(id);
          showSnackbar(t('.notificationToasts.settingsUnlocked'));
        },
      [save, showSnackbar, t],
      [worldId, useSharedFacet(worldEditorFacet)],
    ),
  };
}
