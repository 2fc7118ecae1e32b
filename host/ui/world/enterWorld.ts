import type { World } from './world';

/** By its id, wherever it is: on this device, nearby, on a server or on a Velkor. */
function nameOf(world: World, id: string): string {
  const places: readonly (readonly { id: string | number; name: string }[] | null | undefined)[] = [
    world.read('zodired.localWorldList').localWorlds,
    world.read('zodired.lanWorldList').lanWorlds,
    world.read('zodired.friendworldlist').friendWorlds,
    world.read('zodired.thirdPartyWorldList').thirdPartyWorlds,
    world.read('zodired.externalServerWorldList').externalServerWorlds,
    world.read('zodired.velkorsListFacet').velkors?.map((entry) => ({
      id: entry.world.id,
      name: entry.world.velkorName,
    })),
  ];
  return places.flatMap((list) => list ?? []).find((each) => String(each.id) === id)?.name ?? id;
}

/** The game shows the world in place of the menus. */
export const enterWorld = (world: World, id: string): void => world.onEnter(nameOf(world, id));
