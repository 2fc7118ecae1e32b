import type { Report } from './services';
import { velkorChoice } from './velkorWorlds/choosing';
import { velkorWorldEditor } from './velkorWorlds/editor';
import { serverBuilds } from './velkorWorlds/serverBuilds';
import type { World } from './world';

/** The world of one Velkor: its slots, settings and copies. */
export const velkorWorlds = (world: World, report: Report) => ({
  ...velkorChoice(world),
  ...velkorWorldEditor(world, report),
  ...serverBuilds(world),
});
