import { worldOperations } from './localWorlds/operations';
import { worldStartup } from './localWorlds/startup';
import type { Report } from './services';
import type { World } from './world';

/** The worlds on the device, and what can be done with them. */
export const localWorlds = (world: World, report: Report) => ({
  ...worldOperations(world, report),
  ...worldStartup(world, report),
});
