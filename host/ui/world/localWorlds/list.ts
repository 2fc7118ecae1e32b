import type { LocalWorld } from '../../../../ui/runtime/catalogue/localWorlds';
import type { World } from '../world';

export const addWorld = (world: World, added: LocalWorld) =>
  world.change('zodired.localWorldList', ({ localWorlds }) => {
    localWorlds.unshift(added);
  });

export function copyWorld(world: World, id: string) {
  const original = world.read('zodired.localWorldList').localWorlds.find((each) => each.id === id);
  if (original) addWorld(world, { ...original, id: `w${Date.now()}`, name: `Copy of ${original.name}` });
}
