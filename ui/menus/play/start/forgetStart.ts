import { TaskState } from '#runtime/catalogue/enums';
import { type WorldStartupData, worldStartupFacet } from '#runtime/catalogue/localWorlds';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useVisitEffect } from '#runtime/services/visit';

/** Has the game forget a start that the screen says nothing of: the settings of that world would tell of it. */
export const useForgetStart = (isQuiet: (startup: WorldStartupData) => boolean): void =>
  useVisitEffect(
    (_visit, startup) => {
      const isOver = startup.startLocalWorldTaskState !== TaskState.RUNNING;
      if (isOver && isQuiet(startup)) startup.clearStartLocalWorldResult();
    },
    [isQuiet],
    [useSharedFacet(worldStartupFacet)],
  );
