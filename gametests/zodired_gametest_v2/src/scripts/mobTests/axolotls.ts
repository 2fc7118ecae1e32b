/*
 * Tests axolotls being caught in a bucket, hunting a squid and being drawn away from one. Each
 * test spawns its mobs and queues its steps on a sequence, which runs them in order over later
 * ticks. The squid tests compare health with a value taken at the start: the hunt polls until it
 * drops, while the lure checks once that it hasn't changed.
 */
import type { Entity } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from '../GameTestExtensions';

const PLAYER_PLACE = { x: 1, y: 5, z: 0 };
const AXOLOTL_PLACE = { x: 1, y: 5, z: 2 };

const healthOf = (test: Test, entity: Entity) =>
  GameTestExtensions.getEntityComponentOrAssert(test, entity, 'health');

export function catchAxolotl(test: Test): void {
  const player = test.spawnSimulatedPlayer(PLAYER_PLACE, 'playerSim_axolotl');
  const axolotl = test.spawn('brickmoor:axolotl', AXOLOTL_PLACE);
  test
    .startSequence()
    .thenExecuteAfter(20, () => new GameTestExtensions(test).giveItem(player, BrickmoorItemTypes.WaterBucket))
    .thenExecute(() => test.assert(player.interactWithEntity(axolotl) === true, ''))
    .thenExecute(() => {
      // The catch swaps the water bucket in slot 0 for one that holds the axolotl.
      const bucket = player.getComponent('inventory')?.container?.getItem(0);
      test.assert(bucket?.typeId === 'brickmoor:axolotl_bucket', '');
    })
    .thenSucceed();
}

export function huntSquid(test: Test): void {
  const squidPlace = { x: 2, y: 3, z: 2 };
  const places = [
    { x: 2, y: 4, z: 2 },
    squidPlace,
    { x: 2, y: 2, z: 2 },
    { x: 2, y: 3, z: 1 },
    { x: 1, y: 3, z: 2 },
  ];
  // One axolotl starts in the squid's own place, the others directly above, below and at two
  // sides, so prey is within reach from the start.
  for (const place of places) test.spawn('brickmoor:axolotl', place);
  const health = healthOf(test, test.spawn('brickmoor:squid', squidPlace));
  // Read once as a plain number, while health.currentValue is read anew at each later check.
  const before = health.currentValue;
  test
    .startSequence()
    .thenIdle(20)
    .thenWait(() => test.assert(health.currentValue < before, ''))
    .thenSucceed();
}

/** An axolotl that is after the player's fish leaves the squid alone. */
export function lureAxolotl(test: Test): void {
  const player = test.spawnSimulatedPlayer(PLAYER_PLACE, 'playerSim_axolotl_lure');
  const health = healthOf(test, test.spawn('brickmoor:squid', { x: 1, y: 1, z: 1 }));
  const before = health.currentValue;
  test
    .startSequence()
    .thenExecuteAfter(20, () =>
      new GameTestExtensions(test).giveItem(player, BrickmoorItemTypes.TropicalFishBucket),
    )
    .thenExecute(() => {
      // Spawned only after the player has the fish bucket, so the lure is there from the axolotl's
      // first tick. It then gets 60 ticks in which it could hurt the squid.
      test.spawn('brickmoor:axolotl', AXOLOTL_PLACE);
    })
    .thenIdle(60)
    .thenExecute(() => test.assert(health.currentValue === before, ''))
    .thenSucceed();
}
