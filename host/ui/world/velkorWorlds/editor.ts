import { JoinVelkorSource } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import {
  SaveVelkorWorldExitAction,
  VelkorBackupsState,
  VelkorWorldEditorState,
  VelkorWorldEditorStateStatus,
} from '#runtime/catalogue/velkorWorlds';
import { pictureOf } from '../pictures';
import type { Report } from '../services';
import { stateOf } from '../stateOf';
import { ownVelkor } from '../velkors/samples';
import type { World } from '../world';
import { newWorldData } from '../worldSettings/worldData';

const { Idle, Posting, Resetting } = VelkorWorldEditorState;
const { NoAction, InProgress, GenericError } = VelkorWorldEditorStateStatus;

export const newVelkorWorld = () => newWorldData(ownVelkor.world.slotName);

/** The settings that the game has, as text. */
export interface SavedVelkorWorld {
  settings: string;
}

/** The settings of a Velkor's world, and the copies of it. */
export function velkorWorldEditor(world: World, report: Report, saved: SavedVelkorWorld) {
  const editor = stateOf(world, 'zodired.worldVelkorEditorQueries');
  const rules = stateOf(world, 'zodired.velkorsWorldEditorGameRulesQueries');
  const backups = stateOf(world, 'zodired.velkorBackupsQueries');
  const endOfSaving = world.endings.declare("Saving a Velkor's world", { GenericError });
  const endOfReset = world.endings.declare("Resetting a Velkor's world", { GenericError });
  const endOfDownload = world.endings.declare("Downloading a Velkor's world", {
    DownloadError: VelkorBackupsState.DownloadError,
  });

  const work = (
    velkorWorldEditorState: VelkorWorldEditorState,
    end: () => VelkorWorldEditorStateStatus | undefined,
    succeed: () => void,
  ) =>
    editor.work({ velkorWorldEditorState, velkorWorldEditorStateStatus: InProgress }, () => {
      const failure = end();
      if (failure !== undefined) return { velkorWorldEditorStateStatus: failure };
      succeed();
      return { velkorWorldEditorState: Idle, velkorWorldEditorStateStatus: NoAction };
    });

  /** What the page leaves to the game. */
  const afterSaving: { readonly [A in SaveVelkorWorldExitAction]?: (id: string) => void } = {
    [SaveVelkorWorldExitAction.ExitToMenu]: () => world.read('core.router').history.goBack(),
    [SaveVelkorWorldExitAction.ExitToJoinGame]: (id) =>
      world.read('zodired.networkWorldJoiner').joinVelkorWorld(id, JoinVelkorSource.SettingsScreen),
    [SaveVelkorWorldExitAction.DownloadWorld]: (id) => {
      const { velkorName, activeSlotIndex } = world.read('zodired.velkorsWorldContextQueries');
      world.read('zodired.velkorBackupsCommands').downloadVelkorWorld(id, velkorName, activeSlotIndex);
    },
    [SaveVelkorWorldExitAction.ReOpenWorld]: (id) =>
      world.read('zodired.openAndCloseVelkorCommandsFacet').openVelkor(Number(id)),
  };

  return {
    'zodired.worldVelkorEditorQueries': {
      velkorWorldData: newVelkorWorld(),
      get velkorWorldHasBeenModified() {
        return JSON.stringify(this.velkorWorldData) !== saved.settings;
      },
      velkorWorldEditorState: Idle,
      velkorWorldEditorStateStatus: NoAction,
      useVelkorsWorldBackend: false,
    },
    'zodired.worldVelkorEditorCommands': {
      saveVelkorWorld: (id, exitAction) =>
        work(Posting, endOfSaving, () => {
          saved.settings = JSON.stringify(world.read('zodired.worldVelkorEditorQueries').velkorWorldData);
          report.did(`has saved the world of ${id}, then: ${SaveVelkorWorldExitAction[exitAction]}`);
          afterSaving[exitAction]?.(id);
        }),
      resetVelkorWorld: () =>
        work(Resetting, endOfReset, () => {
          const velkorWorldData = newVelkorWorld();
          saved.settings = JSON.stringify(velkorWorldData);
          editor.set({ velkorWorldData });
        }),
      clearVelkorWorldEditorState: () =>
        editor.set({ velkorWorldEditorState: Idle, velkorWorldEditorStateStatus: NoAction }),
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
      setRespawnRadius: (respawnRadius) => rules.set({ respawnRadius }),
      setSleepSkipNight: (sleepSkipNight) => rules.set({ sleepSkipNight }),
      setSleepSkipNightPercent: (sleepSkipNightPercent) => rules.set({ sleepSkipNightPercent }),
    },
    'zodired.velkorsWorldEditorWorldDetailsQueries': {
      useFlatWorld: false,
      flatWorldPreset: null,
      startWithMap: false,
      bonusChest: true,
    },
    'zodired.velkorBackupsQueries': {
      velkorBackupsState: VelkorBackupsState.Idle,
      velkorWorldSummary: { worldIconPath: pictureOf(1), fileSize: '31 MB', lastSaved: 'Today' },
    },
    'zodired.velkorBackupsCommands': {
      fetchBackups: () =>
        backups.work({ velkorBackupsState: VelkorBackupsState.Fetching }, () => ({
          velkorBackupsState: VelkorBackupsState.Idle,
        })),
      downloadVelkorWorld: (_id, name) =>
        backups.work({ velkorBackupsState: VelkorBackupsState.DownloadChecking }, () => {
          const velkorBackupsState = endOfDownload() ?? VelkorBackupsState.Idle;
          if (velkorBackupsState === VelkorBackupsState.Idle) report.did(`copies the world of ${name} here`);
          return { velkorBackupsState };
        }),
      clearVelkorBackupsState: () => backups.set({ velkorBackupsState: VelkorBackupsState.Idle }),
    },
  } satisfies Partial<FacetValues>;
}
