import { type Container, type Entity, GameMode, ItemStack, type Vector3 } from '@brickmoor/server';
import type { GameTestSequence, SimulatedPlayer, Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from './GameTestExtensions';

/** The player's items. A failure names the component id as it is given here. */
export function containerOf(
  test: Test,
  player: Entity,
  message = 'Inventory container should be defined',
  componentId: 'inventory' | 'brickmoor:inventory' = 'inventory',
): Container {
  const { container } = GameTestExtensions.getEntityComponentOrAssert(test, player, componentId);
  GameTestExtensions.assertDefinedTypeGuard(test, container, message);
  return container;
}

/** Spawns a survival player with one of each item, from slot 0 on. */
export function spawnEquipped(
  test: Test,
  place: Vector3,
  name: string,
  ...items: readonly string[]
): { readonly player: SimulatedPlayer; readonly container: Container } {
  const player = test.spawnSimulatedPlayer(place, name, GameMode.Survival);
  const container = containerOf(test, player);
  for (const item of items) container.addItem(new ItemStack(item, 1));
  return { player, container };
}

/** Asserts that slot 0 still holds the tool and that it has taken exactly this damage. */
export function assertToolDamage(
  test: Test,
  container: Container,
  damage: number,
  holdingMessage: string,
  damageMessage: string,
): void {
  const tool = container.getItem(0);
  GameTestExtensions.assertDefinedTypeGuard(test, tool, holdingMessage);
  const durability = GameTestExtensions.getItemComponentOrAssert(test, tool, 'durability');
  test.assert(durability.damage === damage, damageMessage);
}

/** Adds a step that spawns until a grown entity stands there; later steps ask for it with the result. */
export function thenSpawnAdult(
  test: Test,
  sequence: GameTestSequence,
  entityType: string,
  position: Vector3,
): () => Entity {
  let adult: Entity;
  sequence.thenWait(() => {
    adult = GameTestExtensions.spawnAdult(test, entityType, position);
  });
  return () => adult;
}
