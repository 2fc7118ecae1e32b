/*
 * Makes two game tests, for conduit_power and water_breathing, from one factory that takes the
 * effect and its texts. The player without the effect serves as the clock: once that player has
 * lost health, the other must still be at full health and have regained air.
 */
import type { Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../GameTestExtensions';
import { affect, type Subject, spawnSubjects } from './subjects';

interface BreathingTest {
  readonly effect: string;
  /** The effect as the players' names have it. */
  readonly name: string;
  /**
   * Each text is named after the state that fails the test: the first concerns the player without
   * the effect, the other two the player with it.
   */
  readonly messages: { readonly unhurt: string; readonly hurt: string; readonly breathless: string };
}

/** Two players run out of air under water; the effect gives one of them new air. */
function breathingUnderWater({ effect, name, messages }: BreathingTest): (test: Test) => void {
  return (test) => {
    const subjects = spawnSubjects(
      test,
      [
        [`${name} Off`, 0, { x: 1, y: 2, z: 2 }],
        [`${name} On`, 1, { x: 3, y: 2, z: 2 }],
      ],
      'brickmoor:health',
    );
    const [unaffected, affected] = subjects;
    const breathOf = ({ player }: Subject) =>
      GameTestExtensions.getEntityComponentOrAssert(test, player, 'brickmoor:breathable');
    // Same order as subjects, so index 1 is the player with the effect.
    const breaths = [breathOf(unaffected), breathOf(affected)] as const;
    test
      .startSequence()
      .thenExecute(() => {
        // The effect comes before the air is emptied, so the affected player does not spend a
        // moment at zero air without it.
        affect(subjects, effect, 60);
        // Starting both at exactly 0 means that any later value above 0 is air gained during the
        // test.
        for (const breath of breaths) breath.airSupply = 0;
      })
      .thenWait(() =>
        test.assert(unaffected.health.currentValue !== unaffected.health.defaultValue, messages.unhurt),
      )
      .thenExecute(() =>
        test.assert(affected.health.currentValue === affected.health.defaultValue, messages.hurt),
      )
      .thenExecute(() => test.assert(breaths[1].airSupply > 0, messages.breathless))
      .thenSucceed();
  };
}

export const conduitPowerWaterBreathing = breathingUnderWater({
  effect: 'conduit_power',
  name: 'Conduit',
  messages: {
    unhurt: 'Player without Conduit Power effect should receive suffocation damage',
    hurt: 'Player with Conduit Power effect should not receive suffocation damage',
    breathless: 'Player with Conduit Power effect should replenish some air supply',
  },
});

export const waterBreathing = breathingUnderWater({
  effect: 'water_breathing',
  name: 'Water Breathing',
  messages: {
    unhurt: 'Player without Water Breathing effect should receive suffocation damage',
    hurt: 'Player with Water Breathing effect should not receive suffocation damage',
    breathless: 'Player with Water Breathing effect should replenish some air supply',
  },
});
