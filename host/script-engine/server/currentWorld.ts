import type { World } from './world';

let current: World | undefined;

/** Scripts see the one world that a test is running in. */
export function enterWorld(world: World): void {
  current = world;
}

export function currentWorld(): World {
  if (current === undefined) throw new Error('The world is not there while scripts load');
  return current;
}
