/*
 * Starts a stored world, at once or after a copy of it, and fetches worlds that still lie in the
 * cloud. `start` works out from the id and from `world.downloaded` how the start should end, and
 * an ending chosen by the host overrides that. The way through a backup calls the same `start`
 * after copying, so it moves two states of one facet: the nested one of the backup and the outer
 * one of the start. Pages read the outcome from the result members and clear them through the
 * methods beside them.
 */
import { OperationState, TaskState } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { BackupResult, StartWorldResult } from '#runtime/catalogue/localWorlds';
import { enterWorld } from '../enterWorld';
import type { Report } from '../services';
import { stateOf } from '../stateOf';
import type { World } from '../world';
import { copyWorld } from './list';
import { BROKEN_WORLD, WORLD_OF_NEWER_GAME, WORLD_WITHOUT_PACKS } from './samples';

/**
 * Looked up by id in `world.downloaded`; the names are for the page that lists what is missing.
 */
const neededPacks = [
  { id: 'lanterns', name: 'Paper Lanterns HD' },
  { id: 'tides', name: 'Tides and Currents' },
];
const NEEDED_TEMPLATE = 'f2';

/**
 * Holds only the ids that fail; for others the lookup gives undefined, which `start` turns into
 * Ok.
 */
const failures: Readonly<Record<string, StartWorldResult>> = {
  [WORLD_OF_NEWER_GAME]: StartWorldResult.WorldSavedInNewerVersion,
  [BROKEN_WORLD]: StartWorldResult.UnknownError,
};

/** From a stored world into the game: fetched from the cloud, copied, started. */
export function worldStartup(world: World, report: Report) {
  const startup = stateOf(world, 'zodired.worldStartup');
  const backup = stateOf(world, 'zodired.worldStartup', (state) => state.backupThenStartLocalWorld);
  const sync = stateOf(world, 'zodired.worldCloudSyncFacet');
  const endOfStart = world.endings.declare('Starting a world', StartWorldResult);
  const endOfBackup = world.endings.declare('Copying a world before it starts', BackupResult);
  const endOfSync = world.endings.declare('Fetching a world from the cloud', {
    FAILED: TaskState.FAILED,
    CANCELLED: TaskState.CANCELLED,
  });

  const isMissing = (id: string) => !world.downloaded.has(id);
  // What is missing is worked out when the start is asked for, not when it ends, so a download
  // that finishes in between counts only for the next start.
  const start = (id: string) => {
    const missingPacksToStart =
      id === WORLD_WITHOUT_PACKS ? neededPacks.filter((pack) => isMissing(pack.id)) : [];
    const missingTemplateToStart =
      id === WORLD_WITHOUT_PACKS && isMissing(NEEDED_TEMPLATE) ? NEEDED_TEMPLATE : '';
    const isComplete = missingPacksToStart.length === 0 && !missingTemplateToStart;
    // Missing parts come before other failures. With nothing downloaded, 'w7' lacks two packs and
    // the template 'f2' and gives MissingDependencies; once all three are there it has no entry in
    // `failures` and gives Ok.
    const expected = isComplete
      ? (failures[id] ?? StartWorldResult.Ok)
      : StartWorldResult.MissingDependencies;
    startup.run('startLocalWorldTaskState', () => {
      const startLocalWorldResult = endOfStart() ?? expected;
      if (startLocalWorldResult === StartWorldResult.Ok) {
        report.did(`enters the world ${id}`);
        enterWorld(world, id);
      }
      // The missing parts are returned on success too, then empty, so that nothing remains from an
      // earlier attempt.
      return { startLocalWorldResult, missingPacksToStart, missingTemplateToStart };
    });
  };

  return {
    'zodired.worldStartup': {
      startLocalWorldTaskState: TaskState.IDLE,
      startLocalWorldResult: null,
      missingPacksToStart: [],
      missingTemplateToStart: '',
      backupThenStartLocalWorld: {
        state: OperationState.Idle,
        progress: null,
        result: null,
        run: (id) =>
          backup.grow({ state: OperationState.InProgress, result: null }, 'progress', () => {
            const backupResult = endOfBackup() ?? BackupResult.Ok;
            // A failed backup neither copies nor starts the world. After a good one `start` runs
            // as a task of its own, so Completed speaks of the backup and not of the start.
            if (backupResult === BackupResult.Ok) {
              copyWorld(world, id);
              start(id);
            }
            return { state: OperationState.Completed, result: { backupResult } };
          }),
        clear: () => backup.set({ state: OperationState.Idle, progress: null, result: null }),
      },
      startLocalWorld: start,
      clearStartLocalWorldResult: () => startup.clear('startLocalWorldTaskState', 'startLocalWorldResult'),
    },
    'zodired.worldCloudSyncFacet': {
      syncWorldTaskState: TaskState.IDLE,
      syncWorld: (id) =>
        sync.run('syncWorldTaskState', () => {
          const syncWorldTaskState = endOfSync() ?? TaskState.DONE;
          // After a failed or cancelled fetch the world keeps its mark and still requires the
          // cloud.
          if (syncWorldTaskState === TaskState.DONE)
            world.change('zodired.localWorldList', ({ localWorlds }) => {
              for (const stored of localWorlds) if (stored.id === id) stored.requiresCloudSync = false;
            });
          return { syncWorldTaskState };
        }),
      clearSyncWorldTaskState: () => sync.clear('syncWorldTaskState'),
    },
  } satisfies Partial<FacetValues>;
}
