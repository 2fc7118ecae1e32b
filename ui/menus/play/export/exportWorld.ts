import { useSnackbar } from '#kit/shared/snackbar';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import {
  ClearPlayerDataFlags,
  ExportWorldResult,
  worldOperationsFacet,
} from '#runtime/catalogue/localWorlds';
import { useEffectUntilDone, useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useReply } from '#runtime/services/reply';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';

/** What the player has chosen for the file. */
export interface ExportOptions {
  clearsPlayerData: Facet<boolean>;
  isMadeHardcore: Facet<boolean>;
  isTemplate: Facet<boolean>;
}

/** Has the game ask for a place and write the file there; `awaitResult` is that of `useExportResult`. */
export const useExportWorld = (
  { clearsPlayerData, isMadeHardcore, isTemplate }: ExportOptions,
  awaitResult: () => void,
): (() => void) =>
  useFacetCallback(
    (worldId, operations, clears, makesHardcore, asTemplate) => () => {
      const flags =
        (clears ? ClearPlayerDataFlags.ClearPlayerData : 0) |
        (makesHardcore ? ClearPlayerDataFlags.ForceHardcoreMode : 0);
      awaitResult();
      if (asTemplate) operations.exportWorldAsTemplate(worldId, flags);
      else operations.exportWorld(worldId, flags);
    },
    [awaitResult],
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

/** What came of the export since it was awaited, or null: the game may hold, or still tell, what came of another one. */
export function useExportResult(): [result: Facet<ExportWorldResult | null>, awaitResult: () => void] {
  const operations = useSharedFacet(worldOperationsFacet);
  const [own, awaitOwn] = useReply(operations);
  useEffectUntilDone(
    (data) => {
      data.clearExportWorldResult();
      return true;
    },
    [],
    [operations],
  );
  return [useFacetMap((data) => data?.exportWorldResult ?? null, [], [own]), awaitOwn];
}

/** Goes on when the file is written; a failure stays on the screen. */
export function useExportEnd(result: Facet<ExportWorldResult | null>, isTemplate: Facet<boolean>): void {
  const { t } = useTranslation('EditWorld.notificationToasts');
  const showSnackbar = useSnackbar();
  const leave = useLeaveExport();
  const finish = useFacetCallback(
    (data, asTemplate) => (end: ExportWorldResult) => {
      if (end === ExportWorldResult.Cancelled) data.clearExportWorldResult();
      if (end !== ExportWorldResult.Ok) return;
      showSnackbar(t(asTemplate ? '.exportedTemplate' : '.exportedWorld'));
      leave();
    },
    [t, showSnackbar, leave],
    [useSharedFacet(worldOperationsFacet), isTemplate],
  );
  useVisitEffect(
    (_visit, end) => {
      if (end !== null) finish(end);
    },
    [finish],
    [result],
  );
}
