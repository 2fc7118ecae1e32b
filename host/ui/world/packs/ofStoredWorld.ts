/*
 * Holds the packs of a stored world while it is being edited. Loading puts a copy of its kept
 * packs into the record, and each edit is kept again under the id of that world, so reopening it
 * shows the result. Switching a pack on or off may return a code instead of acting; the pending
 * step then waits in `goOn` until the player continues. Downloads fill one progress value twice,
 * once for fetching and once for importing.
 */
import { TaskState } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import {
  PackDownloadError,
  PackDownloadStatus,
  PackErrorCode,
  type WorldPacks,
} from '#runtime/catalogue/templatesAndPacks';
import { stateOf } from '../stateOf';
import type { State, World } from '../world';
import { findPack, keepPacks, movePack, usePack } from './lists';
import { answersOfActivation, newWorldPacks } from './samples';

/** The packs of the stored world that is open for changes. */
export function packsOfStoredWorld(world: World) {
  const packages = stateOf(world, 'zodired.worldPackages');
  // Called when a download ends, this gives an error to end with, or undefined for success; the
  // one for activation below is used in the same way.
  const endOfDownload = world.endings.declare('Downloading packs of a world', PackDownloadError);
  const endOfActivation = world.endings.declare('Activating a pack', PackErrorCode);
  /** What becomes of a warning when the player goes on. */
  let goOn = () => {};

  // Edits and keeps in one step, so that no edit can be missed. `loadPacksData` has to come first,
  // since it sets the id under which they are kept.
  const change = (edit: (packs: State<WorldPacks>) => void) =>
    world.change('zodired.worldPackages', ({ worldPacksData }) => {
      edit(worldPacksData);
      keepPacks(world, worldPacksData.id ?? '', worldPacksData);
    });
  const activate = (id: string) => change((packs) => usePack(packs, id, true));

  return {
    'zodired.worldPackages': {
      worldPacksData: { id: '', ...newWorldPacks() },
      isInitialized: false,
      isReadyForDownload: true,
      packDownloadTaskState: TaskState.IDLE,
      packDownloadStatus: PackDownloadStatus.Idle,
      packDownloadProgress: 0,
      packDownloadName: '',
      packDownloadError: null,
      packDownloadErrorData: { packTitles: ['Tides and Currents'], storageSpaceNeeded: '48 MB' },
      lastConsultedPackSizesTaskState: TaskState.IDLE,
      lastConsultedPackSizes: '',
      lastConsultedPackSizesError: null,
      // A world with nothing kept gets the sample packs. The copy prevents edits from reaching
      // into the kept lists, and the id is added because those are kept without it.
      loadPacksData: (id) =>
        packages.set({
          isInitialized: true,
          worldPacksData: { ...structuredClone(world.savedPacks.get(id) ?? newWorldPacks()), id },
        }),
      downloadPacks(_worldId, ids) {
        const { worldPacksData } = world.read('zodired.worldPackages');
        const isRunning = { packDownloadTaskState: TaskState.RUNNING };
        // Shows the name of the first pack even when several are fetched, and “Pack” if the list
        // is empty or the id unknown.
        const packDownloadName = findPack(worldPacksData, ids[0] ?? '')?.name ?? 'Pack';
        packages.set({ packDownloadName, packDownloadStatus: PackDownloadStatus.Downloading });
        packages.grow(isRunning, 'packDownloadProgress', () => {
          // Decided at the end of fetching: on an error the import never starts and no pack is
          // marked as downloaded.
          const packDownloadError = endOfDownload();
          if (packDownloadError !== undefined)
            return { packDownloadTaskState: TaskState.FAILED, packDownloadError };
          // The import uses the same progress field, so it has to wait until the zero returned
          // below has been written.
          world.later(0, () =>
            packages.grow(isRunning, 'packDownloadProgress', () => {
              // All packs of the request become available together, after the import.
              for (const id of ids) world.downloaded.add(id);
              return {
                packDownloadTaskState: TaskState.DONE,
                packDownloadStatus: PackDownloadStatus.Completed,
              };
            }),
          );
          return { packDownloadStatus: PackDownloadStatus.Importing, packDownloadProgress: 0 };
        });
      },
      cancelPackDownload: () =>
        packages.set({
          packDownloadTaskState: TaskState.IDLE,
          packDownloadStatus: PackDownloadStatus.Idle,
          packDownloadError: null,
        }),
      getPackSizes: () =>
        packages.run('lastConsultedPackSizesTaskState', () => ({ lastConsultedPackSizes: '48 MB' })),
      getPackSizesReset: () =>
        packages.clear('lastConsultedPackSizesTaskState', 'lastConsultedPackSizesError'),
      activatePack(_worldId, id, _type, isAgreed) {
        const chosen = endOfActivation();
        const isFetched = world.downloaded.has(id);
        // A chosen ending comes first, even when the player has agreed. Otherwise a downloaded
        // pack or an agreement leads to undefined, and just then does the table decide. For
        // “gulls” the data warning is returned and the pack stays where it is; the same call with
        // `isAgreed` moves it at once.
        const answer = chosen ?? (isFetched || isAgreed ? undefined : answersOfActivation[id]);
        // Set before the answer is known, so that `continuePackActivation` can finish the step
        // after a warning.
        goOn = () => activate(id);
        if (answer === undefined) goOn();
        return answer;
      },
      deactivatePack(_worldId, id) {
        // Looks at the active behavior packs alone, so switching off “carts” warns while “paper”
        // goes right away.
        const isBehavior = world
          .read('zodired.worldPackages')
          .worldPacksData.activeBehaviorPacks.some((pack) => pack.id === id);
        goOn = () => change((packs) => usePack(packs, id, false));
        // what it has put into the world goes with it
        if (isBehavior) return PackErrorCode.PackDataWarning;
        goOn();
        return undefined;
      },
      // Wrapped in a function so that the latest `goOn` is called; passing `goOn` itself would
      // hold on to the empty one from the start. Both ways to continue share it, so a newer
      // request replaces one still waiting.
      continuePackActivation: () => void goOn(),
      continuePackDeactivation: () => void goOn(),
      changePackPriority: (_worldId, id, _type, from, to) => change((packs) => movePack(packs, id, from, to)),
    },
  } satisfies Partial<FacetValues>;
}
