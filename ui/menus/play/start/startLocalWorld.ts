import { useCallback } from 'react';
import { StartWorldResult, worldStartupFacet } from '#runtime/catalogue/localWorlds';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { useSharedFacet, useSharedFacetPropSetter } from '#runtime/facets/sharedFacets';
import { engineTask } from '#runtime/services/engineTask';
import { useTaskRunner } from '#runtime/services/taskRunner';

/**
 * Starts a world, as a step of a task that has the startup record among its inputs. What keeps the world from
 * starting stays in that record, for the screen to tell.
 */
export function useStartStep() {
  const startup = useSharedFacet(worldStartupFacet);
  const hideOldWorldsNotice = useSharedFacetPropSetter(notificationOptionsFacet, 'doNotShowOldWorldsWarning');
  return useCallback(
    function* (worldId: string) {
      const end = yield* engineTask(startup, 'startLocalWorldTaskState', (data) => {
        data.clearStartLocalWorldResult();
        hideOldWorldsNotice(true);
        data.startLocalWorld(worldId);
      });
      if (end.startLocalWorldResult === StartWorldResult.Ok) end.clearStartLocalWorldResult();
    },
    [startup, hideOldWorldsNotice],
  );
}

/** Starts a world whatever speaks against it; players get there by `usePlayLocalWorld`. */
export function useStartLocalWorld(): (worldId: string) => void {
  const start = useStartStep();
  return useTaskRunner(() => start, [start], [useSharedFacet(worldStartupFacet)]);
}
