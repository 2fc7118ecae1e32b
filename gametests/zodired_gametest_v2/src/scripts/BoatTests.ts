/*
 * Spawns a boat, has a simulated player put a lead on it and walk nine blocks along z, and
 * succeeds once no boat is found within one block of the spawn place, with ten seconds to get
 * there.
 */
import { ItemStack, TicksPerSecond } from '@brickmoor/server';
import { register, Tags } from '@brickmoor/server-gametest';
import { BrickmoorEntityTypes, BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';

register('BoatTests', 'boat_can_be_leashed_out_of_water', (test) => {
  const boatPlace = { x: 2, y: 3, z: 2 };
  const boat = test.spawnAtLocation(BrickmoorEntityTypes.Boat, boatPlace);
  const player = test.spawnSimulatedPlayer({ x: 2, y: 4, z: 4 });
  player.giveItem(new ItemStack(BrickmoorItemTypes.Lead), true);
  player.interactWithEntity(boat);
  player.moveToBlock({ x: 2, y: 4, z: 13 });
  test.succeedWhen(() => test.assertEntityPresent(BrickmoorEntityTypes.Boat, boatPlace, 1, false));
})
  .tag(Tags.suiteDefault)
  .maxTicks(10 * TicksPerSecond);
