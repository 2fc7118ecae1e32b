/*
 * Lets a player barter with a piglin for up to ten rounds and succeeds once two neighbouring slots
 * show different items. The rounds are queued up front on one sequence, each with an interaction
 * and an inspection 200 ticks later.
 */
import type { Container } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from '../GameTestExtensions';

const BARTERS = 10;

/** Whether a slot holds something else than the one before it. */
function isNewItem(container: Container, slot: number): boolean {
  const [before, item] = [container.getItem(slot - 1), container.getItem(slot)];
  // An empty slot never counts as new.
  return item !== undefined && item.typeId !== before?.typeId;
}

export function barter(test: Test): void {
  const player = test.spawnSimulatedPlayer({ x: 1, y: 3, z: 1 });
  const { container } = GameTestExtensions.getEntityComponentOrAssert(test, player, 'inventory');
  GameTestExtensions.assertDefined(container, 'Container should be defined');
  const piglin = test.spawn('brickmoor:piglin<spawn_adult>', { x: 1, y: 2, z: 2 });
  new GameTestExtensions(test).giveItem(player, BrickmoorItemTypes.GoldIngot, 10);

  const sequence = test.startSequence().thenIdle(5);
  for (let count = 1; count <= BARTERS; count++) {
    // The loop only queues steps. Each round's closures keep their own count.
    sequence
      .thenExecute(() => {
        try {
          player.selectedSlotIndex = 0;
          player.interactWithEntity(piglin);
        } catch {
          console.log('Failed to barter with piglin at piglin_should_drop_different_loots. Ignoring...');
        }
      })
      .thenExecuteAfter(200, () => {
        piglin.triggerEvent('stop_zombification_event');
        // Slot 0, the hand, is left out. In round 3 the pairs are 1 and 2, 2 and 3, 3 and 4.
        for (let slot = 1; slot <= count; slot++) {
          try {
            if (isNewItem(container, slot + 1)) test.succeed();
          } catch {
            // The next pair may still be readable.
          }
        }
      });
  }
  // Reached when no round has ended the test.
  sequence.thenFail('Failed to obtain 2 or more unique items from bartering');
}
