/*
 * Builds a test body in which a survival player is given an effect, drinks milk and must lose the
 * effect. Its presence is asserted before the drink, so an effect that was never applied cannot
 * pass for one removed. The last check is a wait because drinking takes time.
 */
import { GameMode, ItemStack } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';

/** The effect must be gone once the player has drunk milk. */
export function removalByMilk(effect: string): (test: Test) => void {
  return (test) => {
    const player = test.spawnSimulatedPlayer({ x: 2, y: 2, z: 2 }, 'Milk', GameMode.survival);
    const milk = new ItemStack('milk_bucket', 1);
    test
      .startSequence()
      .thenExecute(() => {
        player.addEffect(effect, 100, { amplifier: 0, showParticles: true });
        player.setItem(milk, 0, true);
      })
      .thenExecute(() =>
        test.assert(
          player.getEffect(effect) !== undefined,
          `Effect ${effect} was not detected before drinking milk`,
        ),
      )
      .thenExecute(() => player.useItemInSlot(0))
      .thenWait(() =>
        test.assert(
          player.getEffect(effect) === undefined,
          `Effect ${effect} was not removed after drinking milk`,
        ),
      )
      .thenSucceed();
  };
}
