/*
 * Loads, compares, saves and resets the settings of a Velkor's world, and plays through the states
 * of its backups. Fetching puts settings into the editor and keeps their text in `unchanged`,
 * against which the modified flag is worked out. Saving writes the text to the saved settings of
 * the world, makes it the new `unchanged`, and then runs what the exit action asks for. The game
 * rules have a facet of their own and take no part in that comparison or in saving.
 */
import { JoinVelkorSource } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import {
  SaveVelkorWorldExitAction,
  VelkorBackupsState,
  VelkorWorldEditorState,
  VelkorWorldEditorStateStatus,
  VelkorWorldFetchState,
} from '#runtime/catalogue/velkorWorlds';
import { pictureOf } from '../pictures';
import type { Report } from '../services';
import { stateOf } from '../stateOf';
import type { World } from '../world';
import { newWorldData, readWorldData } from '../worldSettings/worldData';
import { findVelkor } from './choosing';

const { Idle, Fetching, Posting, Resetting } = VelkorWorldEditorState;
/**
 * IDLE belongs to the lookup, while Idle above belongs to the editor; they are members of
 * different enums.
 */
const { IDLE, FETCHING_WORLD, FAILED, WORLD_AVAILABLE } = VelkorWorldFetchState;
const { NoAction, InProgress, Done, GenericError } = VelkorWorldEditorStateStatus;

/** The settings of a Velkor's world, and the copies of it. */
export function velkorWorldEditor(world: World, report: Report) {
  const context = stateOf(world, 'zodired.velkorsWorldContextQueries');
  const editor = stateOf(world, 'zodired.worldVelkorEditorQueries');
  const rules = stateOf(world, 'zodired.velkorsWorldEditorGameRulesQueries');
  const backups = stateOf(world, 'zodired.velkorBackupsQueries');
  const endOfLookup = world.endings.declare('Looking up a Velkor', { GenericError });
  const endOfSaving = world.endings.declare("Saving a Velkor's world", { GenericError });
  const endOfReset = world.endings.declare("Resetting a Velkor's world", { GenericError });
  // The failure is itself a state of the backups, so the download can set it without translating
  // it.
  const endOfDownload = world.endings.declare("Downloading a Velkor's world", {
    DownloadError: VelkorBackupsState.DownloadError,
  });

  // Settings as JSON text under the id of their Velkor. It belongs to the world object, so
  // fetching another Velkor does not lose them.
  const savedSettings = world.savedSettings;
  /** Those that the open world had before the player changed them, as text. */
  let unchanged = JSON.stringify(newWorldData(''));

  // The caller asks for the ending beforehand and passes it in, so it can act on the outcome
  // before the work is over. The editor state, such as Posting, stays after the end with Done or
  // the failure beside it, until clearVelkorWorldEditorState is called.
  const work = (
    velkorWorldEditorState: VelkorWorldEditorState,
    failure: VelkorWorldEditorStateStatus | undefined,
    succeed: () => void,
  ) =>
    editor.work({ velkorWorldEditorState, velkorWorldEditorStateStatus: InProgress }, () => {
      // Runs before Done is returned, so settings are loaded or stored by the time the page is
      // told of success.
      if (failure === undefined) succeed();
      return { velkorWorldEditorStateStatus: failure ?? Done };
    });

  /** What the page leaves to the game. */
  const afterSaving: { readonly [A in SaveVelkorWorldExitAction]?: (id: string) => void } = {
    [SaveVelkorWorldExitAction.ExitToMenu]: () => world.read('core.router').history.goBack(),
    [SaveVelkorWorldExitAction.ExitToJoinGame]: (id) =>
      world.read('zodired.networkWorldJoiner').joinVelkorWorld(id, JoinVelkorSource.SettingsScreen),
    // The name and slot come from the last lookup and not from the id, so the context must hold
    // the same Velkor.
    [SaveVelkorWorldExitAction.DownloadWorld]: (id) => {
      const { velkorName, activeSlotIndex } = world.read('zodired.velkorsWorldContextQueries');
      world.read('zodired.velkorBackupsCommands').downloadVelkorWorld(id, velkorName, activeSlotIndex);
    },
    // Opening takes a number, while the editor's commands get the id as text.
    [SaveVelkorWorldExitAction.ReOpenWorld]: (id) =>
      world.read('zodired.openAndCloseVelkorCommandsFacet').openVelkor(Number(id)),
  };

  return {
    'zodired.velkorsWorldContextQueries': {
      state: IDLE,
      velkorId: '',
      velkorName: '',
      activeSlotIndex: 0,
      expired: false,
      closed: false,
    },
    'zodired.velkorsWorldContextCommands': {
      fetchVelkorsWorld(velkorId) {
        // One ending for both works below, so the editor and the context cannot disagree on
        // whether the lookup failed.
        const failure = endOfLookup();
        work(Fetching, failure, () => {
          const { slotName = '' } = findVelkor(velkorId) ?? {};
          // Saved settings come first. Without them new ones are made under the slot's name, and
          // the text of either becomes the base for comparison.
          unchanged = savedSettings.get(velkorId) ?? JSON.stringify(newWorldData(slotName));
          // what was changed and not saved is gone
          editor.set({ velkorWorldData: readWorldData(unchanged) });
        });
        context.work({ state: FETCHING_WORLD }, () => {
          // Returns the state alone, so the id and name of the Velkor looked up before remain.
          if (failure !== undefined) return { state: FAILED };
          const { velkorName = '', expired = false, closed = false } = findVelkor(velkorId) ?? {};
          return { state: WORLD_AVAILABLE, velkorId, velkorName, expired, closed };
        });
      },
      // Touches the context only; the settings in the editor stay until the next fetch.
      reset: () => context.set({ state: IDLE, velkorId: '', velkorName: '' }),
    },
    'zodired.worldVelkorEditorQueries': {
      velkorWorldData: readWorldData(unchanged),
      // Compares text, so a setting that is switched and switched back counts as unmodified. It
      // depends on `this` being the facet, and copying the facet with a spread would freeze the
      // answer at that moment. velkorWorlds spreads the object around it, which leaves the getter
      // working.
      get velkorWorldHasBeenModified() {
        return JSON.stringify(this.velkorWorldData) !== unchanged;
      },
      velkorWorldEditorState: Idle,
      velkorWorldEditorStateStatus: NoAction,
      useVelkorsWorldBackend: false,
    },
    'zodired.worldVelkorEditorCommands': {
      saveVelkorWorld(id, exitAction) {
        // Taken when saving starts. A change made while the work is under way is not saved, and it
        // still counts as a modification afterwards.
        const settings = JSON.stringify(world.read('zodired.worldVelkorEditorQueries').velkorWorldData);
        const failure = endOfSaving();
        // also if the player goes on to another Velkor meanwhile
        if (failure === undefined) savedSettings.set(id, settings);
        work(Posting, failure, () => {
          // Only after success, so that after a failure the settings are still shown as modified
          // and can be saved again.
          unchanged = settings;
          // Looks up the name of the action from its number.
          report.did(`has saved the world of ${id}, then: ${SaveVelkorWorldExitAction[exitAction]}`);
          // Comes last, because it may leave the page. An action without an entry in afterSaving
          // does nothing more.
          afterSaving[exitAction]?.(id);
        });
      },
      // Removes the saved text without touching the editor. The next fetchVelkorsWorld finds
      // nothing saved and makes new settings from the slot's name.
      resetVelkorWorld: (id) => work(Resetting, endOfReset(), () => savedSettings.delete(id)),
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
      // The setters store their value as it comes, without a check of its range. Each parameter
      // bears the name of the member it writes, so renaming one would write another member.
      setShowCoordinates: (showCoordinates) => rules.set({ showCoordinates }),
      setShowDaysPlayed: (showDaysPlayed) => rules.set({ showDaysPlayed }),
      setRecipesUnlock: (recipesUnlock) => rules.set({ recipesUnlock }),
      setFireSpreads: (fireSpreads) => rules.set({ fireSpreads }),
      setTNTExplodes: (tntExplodes) => rules.set({ tntExplodes }),
      // The member is called mobLoot, unlike the command.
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
      // Goes through the fetching state and back; the summary of the world stays the same.
      fetchBackups: () =>
        backups.work({ velkorBackupsState: VelkorBackupsState.Fetching }, () => ({
          velkorBackupsState: VelkorBackupsState.Idle,
        })),
      downloadVelkorWorld: (_id, name) =>
        backups.work({ velkorBackupsState: VelkorBackupsState.DownloadChecking }, () => {
          // Idle stands for a download that went well, and so the report below is made for that
          // state alone.
          const velkorBackupsState = endOfDownload() ?? VelkorBackupsState.Idle;
          if (velkorBackupsState === VelkorBackupsState.Idle) report.did(`copies the world of ${name} here`);
          return { velkorBackupsState };
        }),
      // Needed after a failed download, since DownloadError otherwise stays until the next work on
      // the backups.
      clearVelkorBackupsState: () => backups.set({ velkorBackupsState: VelkorBackupsState.Idle }),
    },
  } satisfies Partial<FacetValues>;
}
