/*
 * Tests the events for entities that spawn or load, by several routes: a direct spawn, a zombie's
 * conversion, a trader's company and a fish out of a bucket. Apart from the horse test, which
 * handles its own subscription, they rely on succeedOn and subscribe before the action that should
 * raise the event. World events also report mobs that don't belong to the test, so each handler
 * first filters by id or type.
 */
import {
  Direction,
  type Entity,
  EntityInitializationCause,
  type EntitySpawnAfterEvent,
  world,
} from '@brickmoor/server';
import type { SimulatedPlayer, Test } from '@brickmoor/server-gametest';
import { BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from '../GameTestExtensions';
import { succeedOn } from './succeedOn';

const PLACE = { x: 1, y: 2, z: 1 };

const assertCause = (test: Test, { cause }: EntitySpawnAfterEvent, expected: EntityInitializationCause) =>
  test.assert(cause === expected, `Expected cause to be ${expected}, got ${cause}`);

const assertValid = (test: Test, { entity }: { readonly entity: Entity }) =>
  test.assert(entity.isValid, 'Expected entity to be valid');

/** The event comes after what caused it, so it still reaches who subscribes in the same tick. */
export const horseSpawns =
  (entityType: string, cause: EntityInitializationCause) =>
  async (test: Test): Promise<void> => {
    const { id } = test.spawn(entityType, PLACE);
    const handler = world.afterEvents.entitySpawn.subscribe((event) => {
      // Other entities may spawn during the same tick, so only the horse made above counts.
      if (event.entity.id !== id) return;
      assertCause(test, event, cause);
      assertValid(test, event);
      test.succeed();
    });
    await test.idle(1);
    // Removed after one tick whether or not the horse was reported, so the handler doesn't stay
    // behind in the world.
    world.afterEvents.entitySpawn.unsubscribe(handler);
  };

export function zombieDrowns(test: Test): void {
  const zombie = test.spawn('brickmoor:zombie<brickmoor:ageable_grow_up>', PLACE);
  succeedOn(test, world.afterEvents.entitySpawn, {
    isWanted: ({ entity }) => entity.typeId === 'brickmoor:drowned',
    check: (event) => {
      // Conversion replaces the zombie with a new entity, so the old handle must already be
      // invalid when the drowned is reported.
      test.assert(!zombie.isValid, 'Expected zombie to be not valid');
      assertCause(test, event, EntityInitializationCause.Event);
      assertValid(test, event);
    },
  });
  // Triggered last, when the listener that waits for the drowned is in place.
  zombie.triggerEvent('brickmoor:convert_to_drowned');
}

export function traderBringsLlama(test: Test): void {
  succeedOn(test, world.afterEvents.entitySpawn, {
    isWanted: ({ entity }) => entity.typeId.startsWith('brickmoor:trader_llama'),
    check: (event) => {
      assertCause(test, event, EntityInitializationCause.Event);
      assertValid(test, event);
    },
  });
  // The trader's own spawn is reported too, but its type doesn't start with the llama's prefix, so
  // the handler passes over it.
  test.spawn('brickmoor:wandering_trader<brickmoor:ageable_grow_up>', PLACE);
}

const isFish = ({ entity }: { readonly entity: Entity }) =>
  entity.typeId.startsWith('brickmoor:tropicalfish');

const PLAYER_PLACE = { x: 1, y: 5, z: 0 };

/** Empties the bucket in slot 0 where the player stands. */
function emptyBucket(test: Test, player: SimulatedPlayer): void {
  // The click goes to the upper face of the block at y 4, so the bucket is emptied into the space
  // at y 5.
  test.assert(
    player.useItemInSlotOnBlock(0, { x: 1, y: 4, z: 0 }, Direction.Up),
    'Not able to use the fish bucket',
  );
}

export async function fishSpawnsFromBucket(test: Test): Promise<void> {
  const player = test.spawnSimulatedPlayer(PLAYER_PLACE, 'playerSim_fish_spawn');
  new GameTestExtensions(test).giveItem(player, BrickmoorItemTypes.TropicalFishBucket);
  succeedOn(test, world.afterEvents.entitySpawn, {
    isWanted: isFish,
    check: (event) => assertValid(test, event),
  });
  await test.idle(1);
  emptyBucket(test, player);
}

export async function fishLoadsFromBucket(test: Test): Promise<void> {
  const player = test.spawnSimulatedPlayer(PLAYER_PLACE, 'playerSim_fish_load');
  const fish = test.spawn('brickmoor:tropicalfish', { x: 1, y: 5, z: 2 });
  // This listens for a load and not a spawn, because a fish that was caught comes back as a stored
  // entity.
  succeedOn(test, world.afterEvents.entityLoad, {
    isWanted: isFish,
    check: (event) => assertValid(test, event),
  });
  await test.idle(20);
  new GameTestExtensions(test).giveItem(player, BrickmoorItemTypes.WaterBucket);
  // Catching has to turn the water bucket in slot 0 into a fish bucket, since emptyBucket later
  // uses whatever that slot holds.
  test.assert(player.interactWithEntity(fish), 'Not able to catch the fish');
  test.assert(
    player.getComponent('inventory')?.container?.getItem(0)?.typeId === BrickmoorItemTypes.TropicalFishBucket,
    'Player not having tropical fish bucket',
  );
  await test.idle(1);
  emptyBucket(test, player);
}
