/*
 * Pits a simulated player against single mobs and checks lost health, experience and drops. Each
 * test spawns its actors or schedules them, then queues steps on a sequence that the framework
 * runs after the function has returned. A check in `thenExecute` gets one try, while one in
 * `thenWait` is repeated until it stops throwing or the test runs out of ticks. `dropExperience`
 * and `dropItems` take a mob name and return the test function itself.
 */
import { EntityDamageCause } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../../GameTestExtensions';
import { thenSpawnAdult } from '../../steps';
import { spawnPlayer } from './spawnPlayer';

/** A rolled-up armadillo takes less damage. */
export function hitArmadillo(test: Test): void {
  const armadillo = test.spawn('brickmoor:armadillo', { x: 1, y: 2, z: 2 });
  const player = spawnPlayer(test, { x: 2, y: 2, z: 2 }, 'armadillo_roll_simPlayer', 'stone_sword');
  const health = GameTestExtensions.getEntityComponentOrAssert(test, armadillo, 'brickmoor:health');
  // Returns a callback, so the health is read when the step runs and not while the sequence is
  // built. Strict equality works because 12, 6 and 3.5 are exact as floating-point numbers. The
  // first hit takes 12 - 6 = 6 points, the second only 6 - 3.5 = 2.5.
  const assertHealth = (points: number, message: string) => () =>
    test.assert(health.currentValue === points, message);
  test
    .startSequence()
    .thenExecute(assertHealth(12, 'Armadillo should have 12 health before any attack.'))
    .thenExecute(() => player.attackEntity(armadillo))
    .thenWait(assertHealth(6, 'Armadillo should have 6 health after first attack.'))
    .thenExecuteAfter(10, () => player.attackEntity(armadillo))
    .thenWait(
      assertHealth(
        3.5,
        'Armadillo should have 3.5 health after second attack due to roll up damage reduction.',
      ),
    )
    .thenSucceed();
}

export const dropExperience = (mob: string) => (test: Test) => {
  const victim = test.spawn(`brickmoor:${mob}`, { x: 4, y: 2, z: 4 });
  const player = spawnPlayer(test, { x: 1, y: 2, z: 1 }, `${mob}_xpdrop_simPlayer`, 'netherite_sword');
  test
    .startSequence()
    .thenExecute(() => player.attackEntity(victim))
    .thenExecuteAfter(10, () => player.attackEntity(victim))
    .thenWait(() => test.assertEntityPresentInArea('brickmoor:xp_orb', true))
    .thenSucceed();
};

/** Kills one mob after the other until every drop has shown up. */
export const dropItems =
  (mob: string, ...items: readonly string[]) =>
  (test: Test) => {
    const player = spawnPlayer(test, { x: 1, y: 2, z: 1 }, `${mob}_itemDrop_simPlayer`);
    test
      .startSequence()
      .thenWait(() => {
        // The whole callback is repeated after a failed check, so each try spawns and damages
        // another mob. Drops left lying by earlier mobs still count, which lets items with a low
        // drop chance add up.
        test
          .spawn(`brickmoor:${mob}`, { x: 2, y: 2, z: 2 })
          .applyDamage(20, { cause: EntityDamageCause.entityAttack, damagingEntity: player });
        for (const item of items) test.assertItemEntityPresent(item, { x: 1, y: 2, z: 2 }, 3, true);
      })
      .thenSucceed();
  };

export function provokePolarBear(test: Test): void {
  const player = spawnPlayer(test, { x: 2, y: 2, z: 1 }, 'polar_bear_attack_simPlayer', 'stone_sword');
  const health = GameTestExtensions.getEntityComponentOrAssert(test, player, 'brickmoor:health');
  const assertBear = () => test.assertEntityPresentInArea('brickmoor:polar_bear', true);
  const sequence = test.startSequence();
  // Queues its steps on the same sequence, so it must come before the steps below. `bear` is a
  // function, to be called only once those steps run.
  const bear = thenSpawnAdult(test, sequence, 'brickmoor:polar_bear', { x: 3, y: 2, z: 1 });
  // Full health after 60 ticks next to the bear shows that it is peaceful until attacked, so the
  // later loss can be put down to the attack.
  sequence
    .thenExecuteAfter(60, () => {
      assertBear();
      test.assert(
        health.currentValue === health.effectiveMax,
        'Sim player should have full health before attacking polar bear',
      );
    })
    .thenExecute(() => player.attackEntity(bear()))
    .thenWait(() => {
      assertBear();
      test.assert(
        health.currentValue !== health.effectiveMax,
        'Sim player should not have full health after attacking polar bear',
      );
    })
    .thenSucceed();
}
