import type { World } from './world';

/** The plain view of the world: no screen of the page answers it. */
export const WORLD_PATH = '/hud';

/** Leaves every screen that stands over the world. */
export function closeScreens(world: World): void {
  const { history } = world.read('core.router');
  history.go(1 - history.length);
}
