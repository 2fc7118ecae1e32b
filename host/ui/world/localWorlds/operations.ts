/*
 * Supplies the facets for copying, exporting, importing, deleting and converting local worlds:
 * their first values and the methods that a page calls. The long ones hand a callback to a helper
 * from `stateOf`, and the record that the callback returns carries the outcome into the state. In
 * the callback the host's chosen ending is taken first; without one the operation goes well and
 * may change the list of worlds or the world in the editor. Deleting a world and setting its
 * picture have no such ending.
 */
import { GameMode, OperationState, TaskState } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import {
  DuplicateWorldError,
  ExportWorldResult,
  ExportWorldStatus,
  ImportWorldResult,
} from '#runtime/catalogue/localWorlds';
import { GeneratorType } from '#runtime/catalogue/worldCreation';
import { pictureOf } from '../pictures';
import type { Report } from '../services';
import { stateOf } from '../stateOf';
import type { World } from '../world';
import { addWorld, copyWorld } from './list';
import { newLocalWorld, sampleWorlds } from './samples';

/** What can be done with the worlds on the device, besides playing and changing them. */
export function worldOperations(world: World, report: Report) {
  const operations = stateOf(world, 'zodired.worldOperations');
  // The selector narrows the work to the nested `importWorld`, so `state`, `progress` and `result`
  // are set there and not on the facet itself.
  const transfer = stateOf(world, 'zodired.worldTransfer', (state) => state.importWorld);
  const folderImport = stateOf(world, 'debug.worldTransfer');
  // Taking an ending also clears it, so each operation must call its function once and keep the
  // result; a second call would give undefined.
  const endOfCopy = world.endings.declare('Copying a world', DuplicateWorldError);
  const endOfExport = world.endings.declare('Exporting a world', ExportWorldResult);
  const endOfImport = world.endings.declare('Importing a world', ImportWorldResult);
  // Only the failure can be chosen: undefined already stands for success and is turned into DONE
  // where the ending is taken.
  const endOfConversion = world.endings.declare('Making a world infinite', { FAILED: TaskState.FAILED });
  const endOfClearing = world.endings.declare('Clearing player data', { FAILED: TaskState.FAILED });

  // Two stages, the second begun when the first is over: SelectingFileDestination, then Exporting,
  // then Idle together with the result. The ending is taken in the second stage alone, so a choice
  // made while the destination is being selected still counts. The same function serves the export
  // as a template.
  const exportWorld = () =>
    operations.work(
      { exportWorldStatus: ExportWorldStatus.SelectingFileDestination, exportWorldResult: null },
      () => {
        operations.work({ exportWorldStatus: ExportWorldStatus.Exporting }, () => {
          report.did('writes a world into a file');
          return {
            exportWorldStatus: ExportWorldStatus.Idle,
            exportWorldResult: endOfExport() ?? ExportWorldResult.Ok,
          };
        });
        return {};
      },
    );
  // The picture is held in two places, in the list and in the summary of the world that the editor
  // has open. The second is changed only if the ids match, and only if there is a summary.
  const setPicture = (id: string, previewImgPath: string) => {
    world.change('zodired.localWorldList', ({ localWorlds }) => {
      for (const stored of localWorlds) if (stored.id === id) Object.assign(stored, { previewImgPath });
    });
    if (world.read('zodired.worldEditor')?.currentWorldId === id)
      world.change('zodired.worldEditor', ({ worldSummary }) => {
        if (worldSummary) worldSummary.worldIconPath = previewImgPath;
      });
  };

  return {
    'zodired.localWorldList': {
      localWorlds: structuredClone(sampleWorlds),
      otherStorageTypeHasWorlds: false,
    },
    'zodired.worldOperations': {
      duplicateWorldTaskState: TaskState.IDLE,
      duplicateWorldError: null,
      exportWorldStatus: ExportWorldStatus.Idle,
      exportWorldResult: null,
      makeWorldInfiniteState: TaskState.IDLE,
      makeWorldInfiniteProgress: 0,
      clearPlayerDataTaskState: TaskState.IDLE,
      // With 'InsufficientDiskSpace' chosen, the task ends as FAILED with that error and nothing
      // is copied. Otherwise the copy joins the list and the callback names no task state; the
      // task then ends as DONE, as the test of the endings expects.
      startDuplicateWorld: (id) =>
        operations.run('duplicateWorldTaskState', () => {
          const error = endOfCopy();
          if (error) return { duplicateWorldTaskState: TaskState.FAILED, duplicateWorldError: error };
          copyWorld(world, id);
          return { duplicateWorldError: DuplicateWorldError.Ok };
        }),
      clearDuplicateWorldTaskState: () => operations.clear('duplicateWorldTaskState', 'duplicateWorldError'),
      deleteWorld: (id) =>
        world.change('zodired.localWorldList', (list) => {
          // Puts a new array in place of the old one; an id that is not in the list removes
          // nothing.
          list.localWorlds = list.localWorlds.filter((each) => each.id !== id);
        }),
      exportWorld,
      exportWorldAsTemplate: exportWorld,
      clearExportWorldResult: () => operations.set({ exportWorldResult: null }),
      makeWorldInfinite: () =>
        operations.grow({ makeWorldInfiniteState: TaskState.RUNNING }, 'makeWorldInfiniteProgress', () => {
          // Takes no id: what changes is the world in the editor, and its generator type changes
          // only if no failure was chosen.
          const failure = endOfConversion();
          if (failure === undefined)
            world.change('zodired.worldEditor', ({ worldData }) => {
              worldData.advanced.generatorType = GeneratorType.Overworld;
            });
          return { makeWorldInfiniteState: failure ?? TaskState.DONE };
        }),
      clearMakeWorldInfiniteState: () => operations.clear('makeWorldInfiniteState'),
      clearPlayerData: () =>
        operations.run('clearPlayerDataTaskState', () => ({
          clearPlayerDataTaskState: endOfClearing() ?? TaskState.DONE,
        })),
      resetClearPlayerData: () => operations.clear('clearPlayerDataTaskState'),
      resetWorldIconToDefault: (id) => setPicture(id, ''),
      saveScreenshotAsWorldIcon: (id, filePath) => setPicture(id, filePath),
    },
    'zodired.worldTransfer': {
      importWorld: {
        state: OperationState.Idle,
        progress: null,
        result: null,
        // Ends as Completed even if the import failed, so a page must look at `result` to tell the
        // two apart. Only Success adds a world, at the front of the list.
        run: () =>
          transfer.grow({ state: OperationState.InProgress, result: null }, 'progress', () => {
            const result = endOfImport() ?? ImportWorldResult.Success;
            if (result === ImportWorldResult.Success)
              addWorld(world, {
                ...newLocalWorld(`w${Date.now()}`, 'Imported world', GameMode.SURVIVAL),
                previewImgPath: pictureOf(7),
              });
            return { state: OperationState.Completed, result };
          }),
        clear: () => transfer.set({ state: OperationState.Idle, progress: null, result: null }),
      },
    },
    'debug.worldTransfer': {
      importIsSupported: true,
      importPath: 'worlds',
      importInProgress: false,
      importProgress: null,
      importResult: null,
      // Shares its ending with `importWorld`: whichever of the two finishes first takes the
      // choice, and the other then goes well.
      debugImportWorlds: () =>
        folderImport.grow({ importInProgress: true, importResult: null }, 'importProgress', () => ({
          importInProgress: false,
          importResult: endOfImport() ?? ImportWorldResult.Success,
        })),
      clearResult: () => folderImport.set({ importResult: null }),
    },
  } satisfies Partial<FacetValues>;
}
