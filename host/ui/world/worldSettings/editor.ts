/*
 * Keeps the state and the actions behind the editing of one stored world. Opening a world takes
 * its settings from saved JSON text, or builds them from its entry in the world list, and puts a
 * parsed copy into the state for the screens to change. Saving writes that copy back as text and
 * brings the list entry up to date. Whether there are unsaved changes follows from comparing the
 * copy with the text, so both must be written with their keys in the same order.
 */
import { TaskState } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { GeneratorType, LoadWorldError, SaveWorldError } from '#runtime/catalogue/worldCreation';
import { formatDate } from '../dates';
import { newLocalWorld, WORLD_WITH_BORDERS } from '../localWorlds/samples';
import { stateOf } from '../stateOf';
import type { World } from '../world';
import { newWorldData, readWorldData } from './worldData';

const NO_WORLD = 'uninitialized';

/** The stored world that is being changed. */
export function worldEditor(world: World) {
  const editor = stateOf(world, 'zodired.worldEditor');
  const endOfLoading = world.endings.declare('Opening a world for changes', LoadWorldError);
  const endOfSaving = world.endings.declare('Saving a world', SaveWorldError);
  const saved = world.savedSettings;

  // An id that the list lacks still opens, with default settings and an empty summary; addWorld
  // relies on this.
  const open = (id: string) => {
    const stored = world.read('zodired.localWorldList').localWorlds.find((each) => each.id === id);
    const settings = newWorldData(stored?.name ?? 'My World');
    if (stored) {
      const { gameMode, isHardcore, playerHasDied, isMultiplayerEnabled } = stored;
      Object.assign(settings.general, { gameMode, isHardcore, playerHasDied });
      settings.multiplayer.multiplayerGame = isMultiplayerEnabled;
      settings.advanced.worldSeed = '-4172144997902';
      if (id === WORLD_WITH_BORDERS) settings.advanced.generatorType = GeneratorType.Legacy;
    }
    // Text saved earlier wins over the settings just built from the list entry. Storing it at once
    // gives worldHasBeenModified something to compare with.
    const text = saved.get(id) ?? JSON.stringify(settings);
    saved.set(id, text);
    return {
      currentWorldId: id,
      worldIsInitialized: true,
      worldData: readWorldData(text),
      worldSummary: {
        worldIconPath: stored?.previewImgPath ?? '',
        fileSize: stored?.fileSize ?? '',
        lastSaved: stored ? formatDate(stored.lastSaved) : '',
      },
    };
  };
  // A known world keeps its place in the list and takes the new name and mode; an unknown one goes
  // to the front.
  const save = (worldId: string, settings: string) => {
    const { worldName: name, gameMode, isHardcore } = readWorldData(settings).general;
    saved.set(worldId, settings);
    world.change('zodired.localWorldList', ({ localWorlds }) => {
      const stored = localWorlds.find(({ id }) => id === worldId);
      if (stored) Object.assign(stored, { name, gameMode, isHardcore });
      else localWorlds.unshift(newLocalWorld(worldId, name, gameMode));
    });
  };

  return {
    'zodired.worldEditor': {
      currentWorldId: NO_WORLD,
      worldData: newWorldData(''),
      worldSummary: { worldIconPath: '', fileSize: '', lastSaved: '' },
      worldIsInitialized: false,
      // Computed at each read, so undoing an edit by hand makes it false again.
      get worldHasBeenModified() {
        return this.worldIsInitialized && JSON.stringify(this.worldData) !== saved.get(this.currentWorldId);
      },
      isEditorWorld: false,
      loadWorldTaskState: TaskState.IDLE,
      loadWorldError: null,
      saveLocalWorldTaskState: TaskState.IDLE,
      saveLocalWorldError: null,
      loadWorld: (id) =>
        editor.run('loadWorldTaskState', () => {
          const loadWorldError = endOfLoading();
          return loadWorldError === undefined
            ? open(id)
            : { loadWorldError, loadWorldTaskState: TaskState.FAILED };
        }),
      // worldData stays as it was; worldIsInitialized alone turns worldHasBeenModified off.
      closeWorld: () =>
        editor.set({
          currentWorldId: NO_WORLD,
          worldIsInitialized: false,
          loadWorldTaskState: TaskState.IDLE,
          loadWorldError: null,
        }),
      // Parses the saved text anew, which drops unsaved edits.
      reloadWorld: (id) => editor.set(open(id)),
      saveLocalWorld(id) {
        // another world may be open when it is done
        const settings = JSON.stringify(world.read('zodired.worldEditor').worldData);
        editor.run('saveLocalWorldTaskState', () => {
          const saveLocalWorldError = endOfSaving();
          // Returning before save leaves the old text in place, so the edits still count as
          // unsaved.
          if (saveLocalWorldError !== undefined)
            return { saveLocalWorldError, saveLocalWorldTaskState: TaskState.FAILED };
          save(id, settings);
          return {};
        });
      },
      clearSaveLocalWorldTaskState: () => editor.clear('saveLocalWorldTaskState', 'saveLocalWorldError'),
      // The new world has saved text from now on, but enters the list when it is first saved.
      addWorld: () => editor.set(open(`w${Date.now()}`)),
    },
  } satisfies Partial<FacetValues>;
}
