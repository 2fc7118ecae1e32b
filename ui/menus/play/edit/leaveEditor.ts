/*
 * Makes the task behind the back button of the editor. Unchanged settings lead straight back;
 * changed ones pass through at most one question and perhaps a save first. The steps come from
 * editorSteps and run inside this one task, so a step that cancels also keeps the player on the
 * page.
 */
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { useHasUnsavedSettings } from '#menus/worlds/page/worldSettingsData';
import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useUntilShown } from '#runtime/services/visit';
import { useAskAboutAchievements, useAskToSave, useSaveStep, useWorldNotice } from './editorSteps';

/** One step back, after what the player decides about changed settings. */
export function useLeaveEditor(): () => void {
  const { goBack } = useRouterApi();
  const untilShown = useUntilShown();
  const save = useSaveStep();
  const askToSave = useAskToSave();
  const askAboutAchievements = useAskAboutAchievements();
  const tell = useWorldNotice();
  return useTaskRunner(
    (worldId, { worldData }, telemetry, isChanged) =>
      function* () {
        // A confirmed achievements dialog gives true, and the || then skips the question about
        // saving. If it gives false, the player chooses, and discarding goes back without a save.
        if (!isChanged) telemetry.discardTrackedOptions();
        else if ((yield* askAboutAchievements(worldData)) || (yield* askToSave())) {
          // A failed save cancels the task here, so neither the notice nor the step back follows.
          yield* save(worldId);
          tell('saved');
          yield untilShown;
        }
        goBack();
      },
    [goBack, untilShown, save, askToSave, askAboutAchievements, tell],
    [
      useRouteWorldId(),
      useSharedFacet(worldEditorFacet),
      useSharedFacet(telemetryFacet),
      useHasUnsavedSettings(),
    ],
  );
}
