import type { Container, Entity, Vector3 } from '@brickmoor/server';
import type { GameTestSequence, Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from './GameTestExtensions';

/** The player's items; the component id is the one that a failure names. */
export function inventoryOf(
  test: Test,
  player: Entity,
  message = 'Inventory container should be defined',
  componentId: 'inventory' | 'brickmoor:inventory' = 'inventory',
): Container {
  const { container } = GameTestExtensions.getEntityComponentOrAssert(test, player, componentId);
  GameTestExtensions.assertDefinedTypeGuard(test, container, message);
  return container;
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
  let adult: Entity | undefined;
  sequence.thenWait(() => {
    adult = GameTestExtensions.spawnAdult(test, entityType, position);
  });
  return () => {
    GameTestExtensions.assertDefined(adult, `No ${entityType} is spawned yet`);
    return adult;
  };
}
