import { useCallback } from 'react';
import { isSet } from '#kit/shared/isSet';
import { useSnackbar } from '#kit/shared/snackbar';
import { SaveChangesModal } from '#menus/shared/dialogs/saveChangesModal';
import { AchievementsDisabledModal } from '#menus/worlds/dialogs/achievementsModals';
import { useAchievementsDisabledMessages } from '#menus/worlds/page/achievementsDisabledMessages';
import { worldOperationsFacet } from '#runtime/catalogue/localWorlds';
import { type WorldData, worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { ask } from '#runtime/services/ask';
import { engineTask } from '#runtime/services/engineTask';
import { cancelled } from '#runtime/services/taskRunner';
import { useTranslation } from '#runtime/services/translation';

// The tasks of the page are made of these. What goes wrong stays in the game's records, for the dialogs to tell.

/** The name of the page in telemetry. */
export const EDIT_WORLD = 'EditWorld';

export function useSaveStep() {
  const editor = useSharedFacet(worldEditorFacet);
  return useCallback(
    function* (worldId: string) {
      const end = yield* engineTask(editor, 'saveLocalWorldTaskState', (data) =>
        data.saveLocalWorld(worldId),
      );
      if (isSet(end.saveLocalWorldError)) yield cancelled;
      end.clearSaveLocalWorldTaskState();
    },
    [editor],
  );
}

export function useCopyStep() {
  const operations = useSharedFacet(worldOperationsFacet);
  return useCallback(
    function* (worldId: string) {
      const end = yield* engineTask(operations, 'duplicateWorldTaskState', (data) =>
        data.startDuplicateWorld(worldId),
      );
      end.clearDuplicateWorldTaskState();
    },
    [operations],
  );
}

/** Gives whether the player wants to keep the changed settings. */
export function useAskToSave() {
  const show = SaveChangesModal.useShowModal();
  return useCallback(
    () => ask(show, (answer) => ({ saveChanges: answer(true), discardChanges: answer(false) })),
    [show],
  );
}

/** Asks only if changed settings take away the achievements, and gives whether that was so. */
export function useAskAboutAchievements() {
  const show = AchievementsDisabledModal.useShowModal();
  const reasons = useAchievementsDisabledMessages();
  return useCallback(
    function* ({ achievementsDisabled, achievementsPermanentlyDisabled }: WorldData) {
      if (!achievementsDisabled || achievementsPermanentlyDisabled) return false;
      yield* ask(show, (answer) => ({ reasons, isEditWorld: true, onConfirm: answer(true) }));
      return true;
    },
    [show, reasons],
  );
}

type WorldEvent = 'saved' | 'deleted' | 'duplicated';

/** Tells in a notice what has become of the world. */
export function useWorldNotice(): (event: WorldEvent) => void {
  const { t } = useTranslation('EditWorld');
  const showSnackbar = useSnackbar();
  return useFacetCallback(
    ({ worldData }) =>
      (event: WorldEvent) =>
        showSnackbar(t(`.notificationToasts.${event}`, [`"${worldData.general.worldName}"`])),
    [t, showSnackbar],
    [useSharedFacet(worldEditorFacet)],
  );
}
