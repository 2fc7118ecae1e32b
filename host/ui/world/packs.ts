import { packsOfNewWorld } from './packs/ofNewWorld';
import { packsOfStoredWorld } from './packs/ofStoredWorld';
import type { Report } from './services';
import type { World } from './world';

/** The packs of both worlds in hand. */
export const packs = (world: World, report: Report) => ({
  ...packsOfStoredWorld(world),
  ...packsOfNewWorld(world, report),
});
