import { type LocalWorld, worldCloudSyncFacet } from '#runtime/catalogue/localWorlds';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { engineTask } from '#runtime/services/engineTask';
import { useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useUntilShown } from '#runtime/services/visit';

/**
 * Opens the settings of a world, which may first have to come from the cloud. Call the hook in the screen and hand
 * the action to its rows: a row may go meanwhile.
 */
export function useEditLocalWorld(): (world: LocalWorld) => void {
  const { push } = useRouterApi();
  const untilShown = useUntilShown();
  const sync = useSharedFacet(worldCloudSyncFacet);
  return useTaskRunner(
    () =>
      function* ({ id, requiresCloudSync }: LocalWorld) {
        if (requiresCloudSync) {
          const end = yield* engineTask(sync, 'syncWorldTaskState', (data) => data.syncWorld(id));
          end.clearSyncWorldTaskState();
          yield untilShown;
        }
        push(`/edit-world/${encodeURIComponent(id)}`);
      },
    [push, untilShown, sync],
    [sync],
  );
}
