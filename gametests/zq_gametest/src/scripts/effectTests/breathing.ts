import type { Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../GameTestExtensions';
import { affect, type Subject, spawnSubjects } from './subjects';

interface BreathingTest {
  readonly effect: string;
  /** The effect as the players' names have it. */
  readonly name: string;
  /** The effect as the messages have it. */
  readonly title: string;
}

/** Two players run out of air under water; the effect gives one of them new air. */
function breathingUnderWater({ effect, name, title }: BreathingTest): (test: Test) => void {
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
    const breaths = [breathOf(unaffected), breathOf(affected)] as const;
    test
      .startSequence()
      .thenExecute(() => {
        affect(subjects, effect, 60);
        for (const breath of breaths) breath.airSupply = 0;
      })
      .thenWait(() =>
        test.assert(
          unaffected.health.currentValue !== unaffected.health.defaultValue,
          `Player without ${title} effect should receive suffocation damage`,
        ),
      )
      .thenExecute(() =>
        test.assert(
          affected.health.currentValue === affected.health.defaultValue,
          `Player with ${title} effect should not receive suffocation damage`,
        ),
      )
      .thenExecute(() =>
        test.assert(breaths[1].airSupply > 0, `Player with ${title} effect should replenish some air supply`),
      )
      .thenSucceed();
  };
}

export const conduitPowerWaterBreathing = breathingUnderWater({
  effect: 'conduit_power',
  name: 'Conduit',
  title: 'Conduit Power',
});

export const waterBreathing = breathingUnderWater({
  effect: 'water_breathing',
  name: 'Water Breathing',
  title: 'Water Breathing',
});
