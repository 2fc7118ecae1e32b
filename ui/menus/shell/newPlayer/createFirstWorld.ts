import { useCallback } from 'react';
import { useSaveStep } from '#menus/play/edit/editorSteps';
import { type GameMode, TaskState } from '#runtime/catalogue/enums';
import { StartWorldResult, worldStartupFacet } from '#runtime/catalogue/localWorlds';
import { type Difficulty, worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetEffect, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { engineTask } from '#runtime/services/engineTask';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useIfShown } from '#runtime/services/visit';

/** Made and not started: without it, each try, on whichever step, would leave one more world. */
let unstartedId: string | undefined;

/** For who begins the way anew: they may have played that world meanwhile. */
export function forgetUnstartedWorld(): void {
  unstartedId = undefined;
}

/** Makes the first world and starts it. What goes wrong stays in the game's records, for the screen to tell. */
export function useCreateAndStartNewPlayerWorld() {
  const [isOnItsWay, setIsOnItsWay] = useFacetState(false);
  const startup = useSharedFacet(worldStartupFacet);
  const save = useSaveStep();
  const ifShown = useIfShown();
  // also of a start that the game calls failed, which ends the task
  useFacetEffect(
    ({ startLocalWorldResult: result }) => {
      if (result === StartWorldResult.Ok || result === StartWorldResult.WorldNotInLevelList)
        forgetUnstartedWorld();
    },
    [],
    [startup],
  );
  const run = useTaskRunner(
    (editor) =>
      function* (mode: GameMode, difficulty: Difficulty) {
        if (editor.saveLocalWorldTaskState === TaskState.RUNNING) return;
        editor.clearSaveLocalWorldTaskState();
        if (editor.currentWorldId !== unstartedId) editor.addWorld();
        const { currentWorldId: id, worldData } = editor;
        Object.assign(worldData.general, { gameMode: mode, difficulty });
        yield* save(id);
        unstartedId = id;
        yield ifShown;
        yield* engineTask(startup, 'startLocalWorldTaskState', (data) => {
          data.clearStartLocalWorldResult();
          data.startLocalWorld(id);
        });
      },
    [startup, save, ifShown],
    [useSharedFacet(worldEditorFacet), startup],
  );
  const createAndStart = useCallback(
    async (mode: GameMode, difficulty: Difficulty) => {
      if (isOnItsWay.get() === true) return;
      setIsOnItsWay(true);
      await run(mode, difficulty);
      setIsOnItsWay(false);
    },
    [isOnItsWay, setIsOnItsWay, run],
  );
  return { createAndStart, isOnItsWay };
}
