/*
 * Runs as one task with a fixed order: missing packs, then the missing template, then the caller's
 * callback, then the start. The names of what is missing come from the startup data of the last
 * attempt and are taken when the task is called, so later changes to that data don't alter a
 * running download. The two flags let the dialog tell what would be fetched.
 */
import { worldStartupFacet } from '#runtime/catalogue/localWorlds';
import { worldPackagesFacet, worldTemplateOperationsFacet } from '#runtime/catalogue/templatesAndPacks';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { engineTask } from '#runtime/services/engineTask';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useIfShown } from '#runtime/services/visit';
import { useStartStep } from './startLocalWorld';

/**
 * Fetches what the game has missed at the last start of a world, and starts it again. Call the hook in the screen:
 * the dialog that asks is gone before the world starts.
 */
export function useDownloadThenStartWorld() {
  const startup = useSharedFacet(worldStartupFacet);
  const packages = useSharedFacet(worldPackagesFacet);
  const templates = useSharedFacet(worldTemplateOperationsFacet);
  const ifShown = useIfShown();
  const start = useStartStep();
  return {
    /** `onDownloaded` runs when all is there, just before the start. */
    downloadAssetsAndStartWorld: useTaskRunner(
      ({ missingPacksToStart, missingTemplateToStart }) =>
        function* (worldId: string, onDownloaded?: () => void) {
          // Without an id nothing happens at all, and the callback isn't run either.
          if (!worldId) return;
          if (missingPacksToStart.length > 0) {
            const end = yield* engineTask(packages, 'packDownloadTaskState', (data) => {
              if (!data.isInitialized) data.loadPacksData(worldId);
              data.downloadPacks(
                worldId,
                missingPacksToStart.map(({ id }) => id),
              );
            });
            // Comes after the engine task has handed back its data, so it doesn't break off the
            // download above.
            end.cancelPackDownload();
          }
          // An empty string means that no template is missing.
          if (missingTemplateToStart) {
            const end = yield* engineTask(templates, 'downloadingTaskState', (data) =>
              data.downloadWorldTemplate(missingTemplateToStart),
            );
            end.cancelDownload();
            end.resetDownloadTask();
          }
          // Runs too when there was nothing to fetch.
          onDownloaded?.();
          // A download may outlast the visit: the world starts only if the screen is still shown,
          // though what was fetched stays fetched.
          yield ifShown;
          yield* start(worldId);
        },
      [packages, templates, ifShown, start],
      [startup, packages, templates],
    ),
    hasMissingPacks: useFacetMap(({ missingPacksToStart }) => missingPacksToStart.length > 0, [], [startup]),
    hasMissingTemplate: useFacetMap(
      ({ missingTemplateToStart }) => missingTemplateToStart !== '',
      [],
      [startup],
    ),
  };
}
