import { useSnackbar } from '#kit/shared/snackbar';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import {
  ClearPlayerDataFlags,
  ExportWorldResult,
  worldOperationsFacet,
} from '#runtime/catalogue/localWorlds';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';

/** What the player has chosen for the file. */
export interface ExportOptions {
  clearsPlayerData: Facet<boolean>;
  isMadeHardcore: Facet<boolean>;
  isTemplate: Facet<boolean>;
}

/** Has the game ask for a place and write the file there. */
export const useExportWorld = ({
  clearsPlayerData,
  isMadeHardcore,
  isTemplate,
}: ExportOptions): (() => void) =>
  useFacetCallback(
    (worldId, operations, clears, makesHardcore, asTemplate) => () => {
      const flags =
        (clears ? ClearPlayerDataFlags.ClearPlayerData : 0) |
        (makesHardcore ? ClearPlayerDataFlags.ForceHardcoreMode : 0);
      if (asTemplate) operations.exportWorldAsTemplate(worldId, flags);
      else operations.exportWorld(worldId, flags);
    },
    [],
    [useRouteWorldId(), useSharedFacet(worldOperationsFacet), clearsPlayerData, isMadeHardcore, isTemplate],
  );

/** One step back, without what came of the last export. */
export function useLeaveExport(): () => void {
  const { goBack } = useRouterApi();
  return useFacetCallback(
    (operations) => () => {
      operations.clearExportWorldResult();
      goBack();
    },
    [goBack],
    [useSharedFacet(worldOperationsFacet)],
  );
}

/** Goes on when the file is written; a failure stays on the screen. */
export function useExportEnd(isTemplate: Facet<boolean>): void {
  const { t } = useTranslation('EditWorld.notificationToasts');
  const operations = useSharedFacet(worldOperationsFacet);
  const showSnackbar = useSnackbar();
  const leave = useLeaveExport();
  const finish = useFacetCallback(
    (data, asTemplate) => (result: ExportWorldResult) => {
      if (result === ExportWorldResult.Cancelled) data.clearExportWorldResult();
      if (result !== ExportWorldResult.Ok) return;
      showSnackbar(t(asTemplate ? '.exportedTemplate' : '.exportedWorld'));
      leave();
    },
    [t, showSnackbar, leave],
    [operations, isTemplate],
  );
  useFacetEffect(
    (result) => {
      if (result !== null) finish(result);
    },
    [finish],
    [useFacetMap(({ exportWorldResult }) => exportWorldResult ?? null, [], [operations])],
  );
}
