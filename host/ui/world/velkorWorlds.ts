import { TaskState } from '../../../ui/runtime/catalogue/enums';
import type { FacetValues } from '../../../ui/runtime/catalogue/facetValues';
import {
  CommitPickerState,
  PreviewVelkorCreationResult,
  VelkorBackupsState,
  VelkorWorldEditorState,
  VelkorWorldEditorStateStatus,
  VelkorWorldFetchState,
} from '../../../ui/runtime/catalogue/velkorWorlds';
import type { Report } from './services';
import { stateOf } from './stateOf';
import { ownVelkor } from './velkors';
import type { World } from './world';
import { newWorldData } from './worldSettings/worldData';

const { velkorName, slotName } = ownVelkor.world;
const noCommit = { reference: '', branch: '', protocol: '', releaseDateString: '' };

/** The world of one Velkor: its slots, settings and copies. */
export function velkorWorlds(world: World, report: Report) {
  const context = stateOf(world, 'zodired.velkorsWorldContextQueries');
  const slots = stateOf(world, 'zodired.velkorSlots');
  const preview = stateOf(world, 'zodired.createPreviewVelkorFacet');
  const uploader = stateOf(world, 'zodired.VelkorWorldUploaderFacet');
  const editor = stateOf(world, 'zodired.worldVelkorEditorQueries');
  const rules = stateOf(world, 'zodired.velkorsWorldEditorGameRulesQueries');
  const backups = stateOf(world, 'zodired.velkorBackupsQueries');
  const commits = stateOf(world, 'dev.velkorsCommitQueriesFacet');

  const edit = (velkorWorldEditorState: VelkorWorldEditorState) => () => {
    editor.set({ velkorWorldEditorState });
    editor.run('velkorWorldEditorStateStatus', () => ({ velkorWorldData: newWorldData(slotName) }));
  };

  return {
    'zodired.velkorsWorldContextQueries': {
      state: VelkorWorldFetchState.IDLE,
      velkorId: '',
      velkorName: '',
      activeSlotIndex: 0,
      expired: false,
      closed: false,
    },
    'zodired.velkorsWorldContextCommands': {
      fetchVelkorsWorld: (velkorId) =>
        context.work({ state: VelkorWorldFetchState.FETCHING_WORLD }, () => ({
          state: VelkorWorldFetchState.WORLD_AVAILABLE,
          velkorId,
          velkorName,
        })),
      reset: () => context.set({ state: VelkorWorldFetchState.IDLE, velkorId: '', velkorName: '' }),
    },
    'zodired.velkorSlots': {
      velkorSlots: [
        { id: 1, worldName: slotName, slotImage: '' },
        { id: -1, worldName: '', slotImage: '' },
        { id: -1, worldName: '', slotImage: '' },
      ],
      selectedVelkorName: velkorName,
      isLoading: false,
      didFailToQuerySelectedVelkorDetails: false,
      isShowingConfirmationModal: false,
      isSlotSelected: false,
      didFailToActivateSlot: false,
      getSelectedVelkorDetails: () => slots.work({ isLoading: true }, () => ({ isLoading: false })),
      selectSlot: () => slots.set({ isShowingConfirmationModal: true }),
      confirm: () => slots.set({ isShowingConfirmationModal: false, isSlotSelected: true }),
      reset: () => slots.set({ isShowingConfirmationModal: false, isSlotSelected: false }),
    },
    'zodired.createPreviewVelkorFacet': {
      createPreviewVelkorFromSubscriptionTaskState: TaskState.IDLE,
      createPreviewVelkorFromSubscriptionResult: PreviewVelkorCreationResult.CreatingPreviewVelkor,
      createPreviewVelkorFromSubscriptionId: () =>
        preview.run('createPreviewVelkorFromSubscriptionTaskState', () => ({
          createPreviewVelkorFromSubscriptionResult:
            PreviewVelkorCreationResult.SuccessfullyCreatedPreviewVelkor,
        })),
      getCreatedPreviewVelkorId: () => '74',
      activateNewPreviewVelkor() {},
      reset: () => preview.set({ createPreviewVelkorFromSubscriptionTaskState: TaskState.IDLE }),
    },
    'zodired.VelkorWorldUploaderFacet': {
      uploadWorldToVelkorTaskState: TaskState.IDLE,
      uploadedVelkorWorldId: 0,
      choosePreviewVelkor: false,
      uploadWorldToVelkor: () =>
        uploader.run('uploadWorldToVelkorTaskState', () => ({ uploadedVelkorWorldId: ownVelkor.world.id })),
      setPreviewVelkorForUpload() {},
      clearUploadWorldToVelkorTaskState: () =>
        uploader.clear('uploadWorldToVelkorTaskState', 'uploadWorldToVelkorError'),
    },
    'zodired.worldVelkorEditorQueries': {
      velkorWorldData: newWorldData(slotName),
      velkorWorldHasBeenModified: false,
      velkorWorldEditorState: VelkorWorldEditorState.Idle,
      velkorWorldEditorStateStatus: VelkorWorldEditorStateStatus.NoAction,
      useVelkorsWorldBackend: false,
    },
    'zodired.worldVelkorEditorCommands': {
      saveVelkorWorld: () => {
        editor.set({ velkorWorldEditorState: VelkorWorldEditorState.Posting });
        editor.run('velkorWorldEditorStateStatus');
      },
      resetVelkorWorld: edit(VelkorWorldEditorState.Resetting),
      clearVelkorWorldEditorState: () =>
        editor.set({
          velkorWorldEditorState: VelkorWorldEditorState.Idle,
          velkorWorldEditorStateStatus: VelkorWorldEditorStateStatus.NoAction,
        }),
      setUseVelkorWorldBackend: (useVelkorsWorldBackend) => editor.set({ useVelkorsWorldBackend }),
    },
    'zodired.velkorsWorldEditorGameRulesQueries': {
      showCoordinates: false,
      showDaysPlayed: false,
      recipesUnlock: true,
      fireSpreads: true,
      tntExplodes: true,
      mobLoot: true,
      naturalRegeneration: true,
      tileDrops: true,
      respawnBlocksExplode: true,
      immediateRespawn: false,
      respawnRadius: 5,
      sleepSkipNight: true,
      sleepSkipNightPercent: 100,
    },
    'zodired.velkorsWorldEditorGameRulesCommands': {
      setShowCoordinates: (showCoordinates) => rules.set({ showCoordinates }),
      setShowDaysPlayed: (showDaysPlayed) => rules.set({ showDaysPlayed }),
      setRecipesUnlock: (recipesUnlock) => rules.set({ recipesUnlock }),
      setFireSpreads: (fireSpreads) => rules.set({ fireSpreads }),
      setTNTExplodes: (tntExplodes) => rules.set({ tntExplodes }),
      setMobsDropLoot: (mobLoot) => rules.set({ mobLoot }),
      setNaturalRegeneration: (naturalRegeneration) => rules.set({ naturalRegeneration }),
      setTileDrops: (tileDrops) => rules.set({ tileDrops }),
      setRespawnBlocksExplode: (respawnBlocksExplode) => rules.set({ respawnBlocksExplode }),
      setImmediateRespawn: (immediateRespawn) => rules.set({ immediateRespawn }),
      setRespawnRadius: (respawnRadius) => rules.set({ respawnRadius: Number(respawnRadius) }),
      setSleepSkipNight: (sleepSkipNight) => rules.set({ sleepSkipNight }),
      setSleepSkipNightPercent: (sleepSkipNightPercent) => rules.set({ sleepSkipNightPercent }),
    },
    'zodired.velkorsWorldEditorWorldDetailsQueries': {
      useFlatWorld: false,
      startWithMap: false,
      bonusChest: false,
    },
    'zodired.velkorBackupsQueries': {
      velkorBackupsState: VelkorBackupsState.Idle,
      velkorWorldSummary: { worldIconPath: '', fileSize: '31 MB', lastSaved: 'Today' },
    },
    'zodired.velkorBackupsCommands': {
      fetchBackups: () =>
        backups.work({ velkorBackupsState: VelkorBackupsState.Fetching }, () => ({
          velkorBackupsState: VelkorBackupsState.Idle,
        })),
      downloadVelkorWorld: () => report.did('downloads the world of a Velkor'),
      clearVelkorBackupsState: () => backups.set({ velkorBackupsState: VelkorBackupsState.Idle }),
    },
    'dev.velkorsCommitQueriesFacet': {
      state: CommitPickerState.Idle,
      loadedCommits: [],
      commitsPageLength: 10,
      totalNumberCommits: 0,
      selectedCommit: noCommit,
      clientCommit: noCommit,
      matchingCommit: noCommit,
    },
    'dev.velkorsCommitCommandsFacet': {
      loadVelkorsConfigInfo: () =>
        commits.work({ state: CommitPickerState.FetchingVelkorsConfig }, () => ({
          state: CommitPickerState.Idle,
        })),
      loadCommitsSlice() {},
      searchCommits() {},
      setFilterOption() {},
      selectCommit() {},
      clearSelectError: () => commits.set({ state: CommitPickerState.Idle }),
    },
  } satisfies Partial<FacetValues>;
}
