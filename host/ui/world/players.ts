import { account } from './players/account';
import { playersInWorld } from './players/inWorld';
import { playerLists } from './players/lists';
import { profiles } from './players/profiles';
import { playerReport } from './players/report';
import type { Report } from './services';
import type { World } from './world';

/** The signed-in player, and the other people. */
export const players = (world: World, report: Report) => ({
  ...account(world, report),
  ...profiles(world, report),
  ...playerLists(world),
  ...playersInWorld(world),
  ...playerReport(world, report),
});
