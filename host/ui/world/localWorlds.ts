import { GameMode, OperationState, TaskState } from '../../../ui/runtime/catalogue/enums';
import type { FacetValues } from '../../../ui/runtime/catalogue/facetValues';
import {
  BackupResult,
  ExportWorldResult,
  ExportWorldStatus,
  ImportWorldResult,
  type LocalWorld,
  StartWorldResult,
} from '../../../ui/runtime/catalogue/localWorlds';
import type { Report } from './services';
import { stateOf } from './stateOf';
import { version } from './version';
import type { World } from './world';

const DAY = 24 * 60 * 60;
const now = Math.floor(Date.now() / 1000);

export const newLocalWorld = (
  id: string,
  name: string,
  gameMode: GameMode,
  lastSaved = Math.floor(Date.now() / 1000),
): LocalWorld => ({
  id,
  name,
  gameMode,
  isHardcore: false,
  isExperimental: false,
  playerHasDied: false,
  isMultiplayerEnabled: true,
  previewImgPath: '',
  requiresCloudSync: false,
  fileSize: '12.4 MB',
  lastSaved,
  gameVersion: version,
  templateVersion: version,
  isTemplateCompatibleWithAnyVersion: true,
});

/** The worlds on the device, and what can be done with them. */
export function localWorlds(world: World, report: Report) {
  const operations = stateOf(world, 'zodired.worldOperations');
  const startup = stateOf(world, 'zodired.worldStartup');
  const backup = stateOf(world, 'zodired.worldStartup', (state) => state.backupThenStartLocalWorld);
  const sync = stateOf(world, 'zodired.worldCloudSyncFacet');
  const transfer = stateOf(world, 'zodired.worldTransfer', (state) => state.importWorld);
  const folderImport = stateOf(world, 'debug.worldTransfer');

  const add = (name: string, gameMode = GameMode.SURVIVAL) =>
    world.change('zodired.localWorldList', ({ localWorlds: list }) => {
      list.unshift(newLocalWorld(`w${Date.now()}`, name, gameMode));
    });
  const exportWorld = () =>
    operations.work({ exportWorldStatus: ExportWorldStatus.Exporting }, () => ({
      exportWorldStatus: ExportWorldStatus.Idle,
      exportWorldResult: ExportWorldResult.Ok,
    }));

  return {
    'zodired.localWorldList': {
      localWorlds: [
        newLocalWorld('w1', 'Harbour Town', GameMode.CREATIVE, now - DAY),
        newLocalWorld('w2', 'The Long Valley', GameMode.SURVIVAL, now - 9 * DAY),
        { ...newLocalWorld('w3', 'One Heart Left', GameMode.SURVIVAL, now - 40 * DAY), isHardcore: true },
      ],
      otherStorageTypeHasWorlds: false,
    },
    'zodired.worldOperations': {
      duplicateWorldTaskState: TaskState.IDLE,
      exportWorldStatus: ExportWorldStatus.Idle,
      makeWorldInfiniteState: TaskState.IDLE,
      makeWorldInfiniteProgress: 0,
      clearPlayerDataTaskState: TaskState.IDLE,
      startDuplicateWorld: (id) =>
        operations.run('duplicateWorldTaskState', () => {
          const original = world.read('zodired.localWorldList').localWorlds.find((each) => each.id === id);
          if (original) add(`Copy of ${original.name}`, original.gameMode);
          return {};
        }),
      clearDuplicateWorldTaskState: () => operations.clear('duplicateWorldTaskState', 'duplicateWorldError'),
      deleteWorld: (id) =>
        world.change('zodired.localWorldList', (list) => {
          list.localWorlds = list.localWorlds.filter((each) => each.id !== id);
        }),
      exportWorld,
      exportWorldAsTemplate: exportWorld,
      clearExportWorldResult: () => operations.set({ exportWorldResult: null }),
      makeWorldInfinite: () =>
        operations.run('makeWorldInfiniteState', () => ({ makeWorldInfiniteProgress: 1 })),
      clearMakeWorldInfiniteState: () => operations.clear('makeWorldInfiniteState'),
      clearPlayerData: () => operations.run('clearPlayerDataTaskState'),
      resetClearPlayerData: () => operations.clear('clearPlayerDataTaskState'),
      resetWorldIconToDefault() {},
      saveScreenshotAsWorldIcon() {},
    },
    'zodired.worldStartup': {
      startLocalWorldTaskState: TaskState.IDLE,
      missingPacksToStart: [],
      missingTemplateToStart: '',
      backupThenStartLocalWorld: {
        state: OperationState.Idle,
        run: () => backup.run('state', () => ({ result: { backupResult: BackupResult.Ok } })),
        clear: () => backup.clear('state', 'result'),
      },
      startLocalWorld: () =>
        startup.run('startLocalWorldTaskState', () => {
          report.did('enters the world');
          return { startLocalWorldResult: StartWorldResult.Ok };
        }),
      clearStartLocalWorldResult: () => startup.clear('startLocalWorldTaskState', 'startLocalWorldResult'),
    },
    'zodired.worldCloudSyncFacet': {
      syncWorldTaskState: TaskState.IDLE,
      syncWorld: () => sync.run('syncWorldTaskState'),
      clearSyncWorldTaskState: () => sync.clear('syncWorldTaskState'),
    },
    'zodired.worldTransfer': {
      importWorld: {
        state: OperationState.Idle,
        run: () =>
          transfer.run('state', () => {
            add('Imported world');
            return { result: ImportWorldResult.Success };
          }),
        clear: () => transfer.clear('state', 'result'),
      },
    },
    'debug.worldTransfer': {
      importIsSupported: true,
      importPath: 'worlds',
      importInProgress: false,
      debugImportWorlds: () =>
        folderImport.work({ importInProgress: true }, () => ({
          importInProgress: false,
          importResult: ImportWorldResult.Success,
        })),
      clearResult: () => folderImport.set({ importResult: null }),
    },
  } satisfies Partial<FacetValues>;
}
