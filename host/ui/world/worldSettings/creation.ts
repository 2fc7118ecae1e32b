/*
 * Makes a new world: it keeps the settings that pages edit, applies templates and, when creation
 * ends well, either stores the world with its packs or enters it on a Velkor. `create` reads the
 * settings when its work ends, not when it starts. After a creation that ends well, and when the
 * player leaves the screens, the settings go back to the beginning.
 */
import { TaskState } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { CreateOnVelkorsError, CreateWorldError } from '#runtime/catalogue/worldCreation';
import { enterWorld } from '../enterWorld';
import { addWorld } from '../localWorlds/list';
import { newLocalWorld } from '../localWorlds/samples';
import { keepPacks } from '../packs/lists';
import type { Report } from '../services';
import { stateOf } from '../stateOf';
import { findTemplate } from '../templates/samples';
import type { World } from '../world';
import { newWorldData as newSettings } from './worldData';

const FIRST_NAME = 'My World';
const SCREEN = '/create-new-world';
const SEEDS = `${SCREEN}/seed-templates`;

/** The world that is being made. */
export function worldCreation(world: World, report: Report) {
  const creation = stateOf(world, 'zodired.createNewWorld');
  const endOfCreation = world.endings.declare('Creating a world', CreateWorldError);
  const endOnVelkor = world.endings.declare('Creating a world on a Velkor', CreateOnVelkorsError);
  const endOfTemplate = world.endings.declare('Applying a template', { FAILED: TaskState.FAILED });
  // Hands over a question instead of an answer, so the packs can be looked up when it matters.
  // Before the world has started the read gives undefined, and `undefined > 0` is false.
  const newWorldData = (name: string) =>
    newSettings(name, () => world.read('zodired.resourcePacks')?.activeBehaviorPacks.length > 0);
  // The untouched settings as text, which `checkIfUserHasChangedSettings` compares with. The order
  // of the keys counts too: equal values in another order would pass for a change.
  const unchanged = JSON.stringify(newSettings(FIRST_NAME));
  const read = () => world.read('zodired.createNewWorld');

  // A function, because pages write into `worldData`: one shared object would carry the old edits
  // into the next world.
  const newWorld = () => ({
    worldData: newWorldData(FIRST_NAME),
    worldPreviewImagePath: '',
    isRandomSeedAllowed: true,
  });
  const beginAnew = () => {
    creation.set({ ...newWorld(), inWorldCreation: false, consumeResetFlag: true });
    // Keeps the flag up for a fifth of a step, 200 ms by default. Lowered at once, both changes
    // could go out as one record and no page would see it raised.
    world.later(0.2, () => creation.set({ consumeResetFlag: false }));
  };
  // a world that was not made is forgotten with its screen; the seeds have one of their own. Whether the player still
  // wants it, only the page knows
  world.onLeave = (path, next) => {
    // From "/create-new-world/general" to a path outside the creation screens this resets, but to
    // the seeds it does not, as they share the prefix. Leaving the seeds never resets.
    if (path.startsWith(SCREEN) && path !== SEEDS && !next.startsWith(SCREEN))
      creation.set({ ...newWorld(), applyTemplateTaskState: TaskState.IDLE });
  };
  const create = () => {
    // Keeps a second press from storing another world while the first is under way.
    if (read().isCreatingWorld) return;
    creation.work(
      { isCreatingWorld: true, createWorldError: null },
      () => {
        const createWorldError = endOfCreation();
        // Returns before anything is stored and keeps `worldData`, so the player can try again
        // with the same settings.
        if (createWorldError !== undefined) return { isCreatingWorld: false, createWorldError };
        const { worldData } = read();
        const { general, advanced } = worldData;
        const { worldName, gameMode, isHardcore } = general;
        const id = `w${Date.now()}`;
        // Kept as text, a snapshot that later edits cannot reach. The same id ties together the
        // settings, the packs and the entry in the list.
        world.savedSettings.set(id, JSON.stringify(worldData));
        keepPacks(world, id, world.read('zodired.resourcePacks'));
        addWorld(world, { ...newLocalWorld(id, worldName, gameMode), isHardcore });
        // typed as text, a number from now on
        report.did(`enters the new world ${worldName}, respawn radius ${Number(advanced.respawnRadius)}`);
        world.onEnter(worldName);
        // Waits for a timer, so this work returns its result before the settings are replaced.
        world.later(0, beginAnew);
        return { isCreatingWorld: false };
      },
      1.5,
    );
  };
  // Stores no local world, unlike `create`: it only reports and enters the Velkor with the given
  // id.
  const createOnVelkor = (velkorId: string) =>
    creation.work(
      { isCreatingWorld: true, createOnVelkorsError: null },
      () => {
        const createOnVelkorsError = endOnVelkor();
        if (createOnVelkorsError !== undefined) return { isCreatingWorld: false, createOnVelkorsError };
        report.did(`enters the new world on the Velkor ${velkorId}`);
        enterWorld(world, velkorId);
        world.later(0, beginAnew);
        return { isCreatingWorld: false };
      },
      1.5,
    );

  return {
    'zodired.createNewWorld': {
      ...newWorld(),
      inWorldCreation: false,
      isEditorWorld: false,
      isCreatingWorld: false,
      consumeResetFlag: false,
      createWorldError: null,
      createOnVelkorsError: null,
      applyTemplateTaskState: TaskState.IDLE,
      createWorld: create,
      createOnVelkors() {
        // Uses the same ending as `createOnVelkor`, so the failure can come before a Velkor is
        // chosen or after. Creation does not start here.
        const createOnVelkorsError = endOnVelkor();
        if (createOnVelkorsError !== undefined) creation.set({ createOnVelkorsError });
        else report.did('asks on which Velkor the world shall be');
      },
      selectVelkorToCreateOn: createOnVelkor,
      createWorldOnPreviewVelkor: createOnVelkor,
      applyTemplate: (id) =>
        creation.run(
          'applyTemplateTaskState',
          () => {
            const applyTemplateTaskState = endOfTemplate();
            // A template that fails leaves the settings as they were. One that succeeds replaces
            // them all, the name included.
            if (applyTemplateTaskState !== undefined) return { applyTemplateTaskState };
            const { name, isLocked } = findTemplate(id);
            return {
              worldData: Object.assign(newWorldData(name), {
                isUsingTemplate: true,
                isLockedTemplate: isLocked,
              }),
              isRandomSeedAllowed: !isLocked,
            };
          },
          1.2,
        ),
      // Lifts only the lock; `isUsingTemplate` stays, so the world still counts as made from a
      // template.
      unlockTemplateSettings: () =>
        world.change('zodired.createNewWorld', ({ worldData }) => {
          worldData.isLockedTemplate = false;
        }),
      checkIfUserHasChangedSettings: () => JSON.stringify(read().worldData) !== unchanged,
      clearErrors: () => creation.set({ createWorldError: null, createOnVelkorsError: null }),
    },
  } satisfies Partial<FacetValues>;
}
