/*
 * Takes a world from the press on its row to its start. The task notes the world as the played
 * one, clears what earlier runs left in the startup and sync records, and lets `findObstacle` name
 * what stands in the way. A case either returns, so that this task doesn't start the world itself,
 * or leaves the switch for the start step at the end. Questions and engine work are awaited with
 * `yield*`, so the steps read from top to bottom although the player and the game answer later.
 */
import { OperationState, TaskState } from '#runtime/catalogue/enums';
import { buildSettingsFacet, optionsFacet } from '#runtime/catalogue/gameOptions';
import {
  type LocalWorld,
  type WorldStartupData,
  worldCloudSyncFacet,
  worldStartupFacet,
} from '#runtime/catalogue/localWorlds';
import { userAccountFacet } from '#runtime/catalogue/players';
import { deviceInformationFacet, inputFacet } from '#runtime/catalogue/runtimeServices';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { ask } from '#runtime/services/ask';
import { engineTask } from '#runtime/services/engineTask';
import { useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useIfShown } from '#runtime/services/visit';
import { findObstacle } from './obstacles';
import { playedWorldId } from './playedWorld';
import { useStartStep } from './startLocalWorld';
import {
  ExperimentalWorldLoadingModal,
  NonMultiplayerSkinModal,
  OutOfStorageModal,
  UpdateWorldModal,
} from './startQuestions';

/**
 * Puts the copy's OperationState into the terms of a TaskState for `engineTask`. Whatever is not
 * InProgress counts as DONE, a failed copy too: how it went stays in `result`, where
 * `StartDialogs` reads it.
 */
const copyState = ({ backupThenStartLocalWorld: { state } }: WorldStartupData): TaskState =>
  state === OperationState.InProgress ? TaskState.RUNNING : TaskState.DONE;

/**
 * Plays a world of this device, as soon as nothing stands in its way any more. Call the hook in the screen and hand
 * the action to its rows: a row may go while its world is being fetched. `onPlay` is told each world that is on its
 * way; until one has arrived, the player can't play another.
 */
export function usePlayLocalWorld(
  onPlay?: (worldId: string) => void,
): (world: LocalWorld | undefined) => void {
  const { push } = useRouterApi();
  const ifShown = useIfShown();
  const start = useStartStep();
  const showOutOfStorage = OutOfStorageModal.useShowModal();
  const showInvalidSkin = NonMultiplayerSkinModal.useShowModal();
  const showOldExperiments = ExperimentalWorldLoadingModal.useShowModal();
  const showUpdate = UpdateWorldModal.useShowModal();
  const sync = useSharedFacet(worldCloudSyncFacet);
  const startup = useSharedFacet(worldStartupFacet);
  // The parameters follow the order of the facets in the last list, so a new one has to go into
  // both places. `sync` and `startup` stand in both lists: `engineTask` needs the facets, while
  // `cloud` and `lastStart` are their values.
  return useTaskRunner(
    (input, options, device, account, build, cloud, lastStart) =>
      function* (world: LocalWorld | undefined) {
        // Without a world nothing is cleared either, so what is told of the last start stays.
        if (!world) return;
        const { id } = world;
        // what is left of the last start would be told of this one
        lastStart.clearStartLocalWorldResult();
        lastStart.backupThenStartLocalWorld.clear();
        cloud.clearSyncWorldTaskState();
        // `useIsPlayed` compares ids with this facet: from here on the startup record counts as
        // this world's. That is why the clearing comes before it and the engine's work after it.
        playedWorldId.set(id);
        // Comes before the look for obstacles, so a world that then stops at low storage has been
        // reported as well.
        onPlay?.(id);
        const situation = {
          currentInputType: input.currentInputType,
          showTouchControlSelectionScreen: options.showTouchControlSelectionScreen,
          platform: device.platform,
          isStorageLow: device.isStorageLow,
          hasValidCrossPlatformSkin: account.hasValidCrossPlatformSkin,
          currentGameVersion: build.currentGameVersion,
        };
        // Passed once in a run: after an answer the world goes on to its start without a second
        // look for obstacles.
        switch (findObstacle(world, situation)) {
          case 'touchControls':
            // the screen there plays the world, too
            push(`/play/touch-control-selection/${encodeURIComponent(id)}`);
            return;
          case 'lowStorage':
            showOutOfStorage();
            return;
          case 'invalidSkin': {
            const changesSkin = yield* ask(showInvalidSkin, (answer) => ({
              onContinue: answer(false),
              onChangeSkin: answer(true),
            }));
            if (!changesSkin) break;
            push('/persona');
            return;
          }
          case 'oldExperiments':
            // The answer isn't read, because loading is the one choice that is given a handler
            // here.
            yield* ask(showOldExperiments, (answer) => ({ onLoadWorld: answer(true) }));
            break;
          case 'oldWorld': {
            const isCopied = yield* ask(showUpdate, (answer) => ({
              onCopyWorldAndContinue: answer(true),
              onContinue: answer(false),
            }));
            if (!isCopied) break;
            // This one run stands for the copy and the start, hence the return: the step at the
            // end would ask for a second start.
            yield* engineTask(startup, copyState, (data) => data.backupThenStartLocalWorld.run(id));
            return;
          }
          case 'cloudSync': {
            const end = yield* engineTask(sync, 'syncWorldTaskState', (data) => data.syncWorld(id));
            end.clearSyncWorldTaskState();
            yield ifShown;
          }
        }
        // Reached without an obstacle, after a `break`, and from 'cloudSync', which needs no
        // `break` as the last case.
        yield* start(id);
      },
    [
      onPlay,
      push,
      ifShown,
      start,
      showOutOfStorage,
      showInvalidSkin,
      showOldExperiments,
      showUpdate,
      sync,
      startup,
    ],
    [
      useSharedFacet(inputFacet),
      useSharedFacet(optionsFacet),
      useSharedFacet(deviceInformationFacet),
      useSharedFacet(userAccountFacet),
      useSharedFacet(buildSettingsFacet),
      sync,
      startup,
    ],
  );
}
