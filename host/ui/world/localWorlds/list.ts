/*
 * Puts a world at the front of the list of local worlds: a given one, or a copy of a stored one
 * that takes along its saved settings and packs.
 */
import type { LocalWorld } from '#runtime/catalogue/localWorlds';
import { keepPacks } from '../packs/lists';
import type { World } from '../world';

export const addWorld = (world: World, added: LocalWorld) =>
  world.change('zodired.localWorldList', ({ localWorlds }) => {
    localWorlds.unshift(added);
  });

export function copyWorld(world: World, id: string) {
  const original = world.read('zodired.localWorldList').localWorlds.find((each) => each.id === id);
  if (!original) return;
  const copy = { ...original, id: `w${Date.now()}`, name: `Copy of ${original.name}` };
  const settings = world.savedSettings.get(id);
  if (settings) {
    const data = JSON.parse(settings);
    // The saved settings hold the name a second time; without this the copy's settings would still
    // name the original.
    data.general.worldName = copy.name;
    world.savedSettings.set(copy.id, JSON.stringify(data));
  }
  keepPacks(world, copy.id, world.savedPacks.get(id));
  addWorld(world, copy);
}
