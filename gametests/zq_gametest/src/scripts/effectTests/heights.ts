/*
 * Game tests of effects that change vertical movement: higher jumps, floating up and slow landing.
 * Heights come from the live player location, so a starting height must be stored before the
 * player moves. The tests wait for a player to reach a height or a landing place and then compare
 * the other players at that point.
 */
import type { Test } from '@brickmoor/server-gametest';
import { affect, type Subject, spawnSubjects } from './subjects';

const heightOf = ({ player }: Subject): number => player.location.y;

/** How high a jump goes at a level of the effect, in blocks. */
const calculateJumpHeight = (level: number): number => 1.2522 * (1 + 0.5 * level);

/** Blocks that a jump may fall short. */
const errorMargin = 0.05;

export function jumpBoostHeight(test: Test): void {
  const subjects = spawnSubjects(test, [
    ['Jump Boost Off', 0, { x: 1, y: 2, z: 3 }],
    ['Jump Boost I', 1, { x: 3, y: 2, z: 3 }],
    ['Jump Boost II', 2, { x: 5, y: 2, z: 3 }],
  ]);
  const [off, first, second] = subjects;
  // Targets are fixed now, while the players still stand on the ground. At level 1 the target is
  // the start plus 1.2522 * 1.5 - 0.05 = 1.8283 blocks; levels 0 and 2 give 1.2022 and 2.4544.
  const jumps = [
    { subject: off, message: 'a' },
    { subject: first, message: 'b' },
    { subject: second, message: 'c' },
  ].map(({ subject, message }) => ({
    subject,
    target: heightOf(subject) + calculateJumpHeight(subject.level) - errorMargin,
    message,
  }));
  const sequence = test
    .startSequence()
    .thenExecute(() => affect(subjects, 'jump_boost', 50))
    .thenIdle(2)
    .thenExecute(() => {
      for (const { player } of subjects) player.jump();
    });
  // The waits run one after another, from the lowest target to the highest. Waiting for the
  // highest jump first could let the lower ones fall back before their turn.
  for (const { subject, target, message } of jumps) {
    sequence.thenWait(() => test.assert(heightOf(subject) >= target, message));
  }
  // Runs right after the last wait, when the level II player has just reached the target and is
  // still in the air.
  sequence
    .thenExecute(() => test.assert(heightOf(second) > heightOf(off), 'd'))
    .thenExecute(() => test.assert(heightOf(second) > heightOf(first), 'e'))
    .thenSucceed();
}

export function levitation(test: Test): void {
  const subjects = spawnSubjects(test, [
    ['Levitation I', 1, { x: 1, y: 2, z: 1 }],
    ['Levitation II', 2, { x: 3, y: 2, z: 1 }],
  ]);
  const [first, second] = subjects;
  // Taken from the first player only; it serves for both because they spawn at the same y.
  const startingHeight = heightOf(first);
  const riseOf = (subject: Subject) => heightOf(subject) - startingHeight;
  test
    .startSequence()
    .thenExecute(() => affect(subjects, 'levitation', 40))
    .thenWait(() =>
      test.assert(
        riseOf(first) > 1,
        `Player with Levitation I was expected to float at least 1 block but height change was detected to be only ${riseOf(first).toFixed(2)}`,
      ),
    )
    .thenExecute(() =>
      test.assert(
        riseOf(second) > 2,
        `Player with Levitation II was expected to float at least 2 blocks but height change was detected to be only ${riseOf(second).toFixed(2)}`,
      ),
    )
    .thenSucceed();
}

export function slowFalling(test: Test): void {
  const subjects = spawnSubjects(test, [
    ['Slow falling Off', 0, { x: 2, y: 20, z: 3 }],
    ['Slow falling On', 1, { x: 4, y: 20, z: 3 }],
  ]);
  const [unaffected, affected] = subjects;
  // Directly below the spawn places, 18 blocks down, so a change of x or z there has to be
  // repeated here.
  const landingOfUnaffected = { x: 2, y: 2, z: 3 };
  const landingOfAffected = { x: 4, y: 2, z: 3 };
  // The unaffected player's landing is the clock, and at that moment the other must not be down
  // yet. Two ticks later the fall damage should show, and only then does the test wait for the
  // slow player.
  test
    .startSequence()
    .thenExecute(() => affect(subjects, 'slow_falling', 200))
    .thenWait(() => test.assertEntityPresent('player', landingOfUnaffected, 0, true))
    .thenExecute(() => test.assertEntityPresent('player', landingOfAffected, 0, false))
    .thenIdle(2)
    .thenExecute(() =>
      test.assert(
        unaffected.health.currentValue !== unaffected.health.defaultValue,
        'Player without slow falling effect should take falling damage',
      ),
    )
    .thenWait(() => {
      // Both conditions sit in one wait, since a player can enter the landing block before
      // touching the ground.
      test.assertEntityPresent('player', landingOfAffected, 0, true);
      test.assert(affected.player.isOnGround, 'Player with slow falling effect should land');
    })
    .thenExecute(() => {
      const lost = affected.health.defaultValue - affected.health.currentValue;
      test.assert(
        lost === 0,
        `Player with slow falling effect should not take any falling damage but loss of ${lost} HP was detected`,
      );
    })
    .thenSucceed();
}
