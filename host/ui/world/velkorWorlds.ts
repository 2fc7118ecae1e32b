import type { Report } from './services';
import { velkorChoice } from './velkorWorlds/choosing';
import { newVelkorWorld, velkorWorldEditor } from './velkorWorlds/editor';
import { serverBuilds } from './velkorWorlds/serverBuilds';
import type { World } from './world';

/** The world of one Velkor: its slots, settings and copies. */
export function velkorWorlds(world: World, report: Report) {
  const saved = { settings: JSON.stringify(newVelkorWorld()) };
  return {
    ...velkorChoice(world, saved),
    ...velkorWorldEditor(world, report, saved),
    ...serverBuilds(world),
  };
}
