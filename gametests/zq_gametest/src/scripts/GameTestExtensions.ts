import type { Entity, Vector3 } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { CommonGameTestExtensions } from '../../../shared/commonGameTestExtensions';

/** Checks and conversions that the test bodies share. */
export class GameTestExtensions extends CommonGameTestExtensions {
  /** Meant for wait steps: a baby is removed again and fails the try. */
  static spawnAdult(test: Test, entityType: string, position: Vector3): Entity {
    const entity = test.spawn(entityType, position);
    const isBaby = entity.getComponent('is_baby') !== undefined;
    if (isBaby) entity.remove();
    test.assert(!isBaby, `Attempted to spawn an adult ${entityType} but baby was spawned instead`);
    return entity;
  }

  makeAboutToDrown(entity: Entity | undefined): void {
    GameTestExtensions.assertDefinedTypeGuard(this.test, entity, 'Expected entity');
    const health = entity.getComponent('health');
    GameTestExtensions.assertDefinedTypeGuard(this.test, health, 'Entity missing health component');
    const breathable = entity.getComponent('breathable');
    GameTestExtensions.assertDefinedTypeGuard(this.test, breathable, 'Entity missing breathable component');
    health.setCurrentValue(1);
    breathable.airSupply = 0;
  }
}
