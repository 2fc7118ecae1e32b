/*
 * Game tests of effects that add, drain, restore or protect health. The players of a test differ
 * in the level of the effect, and the checks compare them either with exact values or with one
 * another. Where exact values are used, the waits between steps are part of the expectation, since
 * they decide how many ticks of the effect have counted. Elsewhere a wait ends when one player
 * reaches a given state, and the others are judged at that moment.
 */
import type { Test } from '@brickmoor/server-gametest';
import { affect, spawnSubjects, thenAssertEach } from './subjects';

export function absorption(test: Test): void {
  const subjects = spawnSubjects(test, [
    ['Absorption Off', 0, { x: 1, y: 2, z: 1 }],
    ['Absorption I', 1, { x: 2, y: 2, z: 1 }],
    ['Absorption IV', 4, { x: 3, y: 2, z: 1 }],
  ]);
  // The tick between effect and hit gives the extra hearts time to be there before the damage
  // lands.
  const sequence = test
    .startSequence()
    .thenExecute(() => affect(subjects, 'absorption', 100))
    .thenIdle(1)
    .thenExecute(() => {
      for (const { player } of subjects) player.applyDamage(18);
    });
  thenAssertEach(test, sequence, subjects, {
    expected: [2, 6, 18],
    messages: [
      'Player without Absorption effect, after receiving 18 damage, should have 2 HP left but <found> was detected instead',
      'Player with Absorption I effect, after receiving 18 damage, should have 6 HP left but <found> was detected instead',
      'Player with Absorption IV effect, after receiving 18 damage, should have 18 HP left but <found> was detected instead',
    ],
  });
  sequence.thenSucceed();
}

export function fatalPoison(test: Test): void {
  // Used for spawning and again for the presence checks, so a player must stay on the spot for
  // those to hold.
  const placeOfFirst = { x: 1, y: 2, z: 2 };
  const placeOfSecond = { x: 3, y: 2, z: 2 };
  const subjects = spawnSubjects(test, [
    ['Fatal Poison I', 1, placeOfFirst],
    ['Fatal Poison II', 2, placeOfSecond],
  ]);
  // Low health brings the death of the second player sooner. The 5 is repeated in the last check
  // and has to change with it.
  for (const { health } of subjects) health.setCurrentValue(5);
  test
    .startSequence()
    .thenExecute(() => affect(subjects, 'fatal_poison', 100))
    .thenWait(() => test.assertEntityPresent('player', placeOfSecond, 0, false))
    .thenExecute(() => test.assertEntityPresent('player', placeOfFirst, 0, true))
    .thenExecute(() =>
      test.assert(
        subjects[0].health.currentValue < 5,
        "Player affected by Fatal Poison I shouldn't take as much damage as player with Fatal Poison II",
      ),
    )
    .thenSucceed();
}

/**
 * The unprotected player is the clock: as soon as the magma has hurt that one, the other must
 * still have full health.
 */
export function fireResistance(test: Test): void {
  const subjects = spawnSubjects(test, [
    ['Fire Resistance Off', 0, { x: 1, y: 2, z: 2 }],
    ['Fire Resistance On', 1, { x: 3, y: 2, z: 2 }],
  ]);
  const [unprotected, resistant] = subjects;
  // The protection is given before the floor turns hot; the other way round the second player
  // could be burnt first.
  affect(subjects, 'fire_resistance', 50);
  // Replaces the blocks right under the two players, who stand at y 2.
  for (const x of [1, 3]) test.getBlock({ x, y: 1, z: 2 }).setType('magma');
  test
    .startSequence()
    .thenWait(() =>
      test.assert(
        unprotected.health.currentValue < unprotected.health.defaultValue,
        'Player without Fire Resistance should take some damage from Magma',
      ),
    )
    .thenExecute(() =>
      test.assert(
        resistant.health.currentValue === resistant.health.defaultValue,
        'Player with Fire Resistance should not take any damage from Magma',
      ),
    )
    .thenSucceed();
}

/**
 * Four rounds of checks on the same players, each building on the state left by the one before:
 * health at the start, maximum health, health after resting, health after a hit. Their order
 * cannot be changed.
 */
export function healthBoost(test: Test): void {
  const subjects = spawnSubjects(test, [
    ['Health Boost Off', 0, { x: 1, y: 2, z: 1 }],
    ['Health Boost I', 1, { x: 2, y: 2, z: 1 }],
    ['Health Boost II', 2, { x: 3, y: 2, z: 1 }],
  ]);
  const sequence = test.startSequence().thenExecute(() => affect(subjects, 'health_boost', 200));
  // The effect raises the maximum but does not fill it, so all three still have 20 HP here.
  thenAssertEach(test, sequence, subjects, {
    expected: [20, 20, 20],
    messages: [
      'Player without Health Boost should have 20hp at the begining of the test but <found>hp was detected instead',
      'Player with Health Boost I should have 20hp at the begining of the test but <found>hp was detected instead',
      'Player with Health Boost II should have 20hp at the begining of the test but <found>hp was detected instead',
    ],
  });
  thenAssertEach(test, sequence, subjects, {
    expected: [20, 24, 28],
    // Checks the maximum instead of the current health; it grows by 4 per level, 20 + 2 * 4 = 28
    // at level II.
    read: ({ health }) => health.effectiveMax,
    messages: [
      'Player without Health Boost should have max HP equal to 20 but <found> was detected instead',
      'Player with Health Boost I should have max HP equal to 24 but <found> was detected instead',
      'Player with Health Boost II should have max HP equal to 28 but <found> was detected instead',
    ],
  });
  // A hundred ticks are five seconds, enough for one point of natural healing. The player without
  // the effect is already at the maximum and stays at 20.
  sequence.thenIdle(100);
  thenAssertEach(test, sequence, subjects, {
    expected: [20, 21, 21],
    messages: [
      'Player without Health Boost should have 20hp after naturally regenerationg for 5 seconds but <found>hp was detected instead',
      'Player with Health Boost I should have 21hp after naturally regenerationg for 5 seconds but <found>hp was detected instead',
      'Player with Health Boost II should have 21hp after naturally regenerationg for 5 seconds but <found>hp was detected instead',
    ],
  });
  sequence.thenExecute(() => {
    // Exactly the unboosted maximum: it takes 20 to 0, while the point healed during the rest
    // leaves the boosted players with 21 - 20 = 1.
    for (const { player } of subjects) player.applyDamage(20);
  });
  thenAssertEach(test, sequence, subjects, {
    expected: [0, 1, 1],
    messages: [
      'Player without Health Boost should be killed after receiving 20 damage hit',
      'Player with Health Boost I should have 1hp after receiving 20 damage hit but <found>hp was detected instead',
      'Player with Health Boost II should have 1hp after receiving 20 damage hit but <found>hp was detected instead',
    ],
  });
  sequence.thenSucceed();
}

export function instantDamage(test: Test): void {
  const subjects = spawnSubjects(test, [
    ['Instant Damage I', 1, { x: 1, y: 2, z: 1 }],
    ['Instant Damage II', 2, { x: 3, y: 2, z: 1 }],
  ]);
  const [first, second] = subjects;
  const sequence = test
    .startSequence()
    .thenExecute(() => affect(subjects, 'instant_damage', 15))
    .thenIdle(5);
  thenAssertEach(test, sequence, subjects, {
    expected: [14, 8],
    messages: [
      'Player affected by one damage tick from the Instant Damage I effect should have their health value reduced to 14 HP but HP value of <found> was detected instead',
      'Player affected by one damage tick from the Instant Damage II effect should have their health value reduced to 8 HP but HP value of <found> was detected instead',
    ],
  });
  sequence.thenIdle(10);
  // Only the first player has an exact value here; the second is checked on its own below.
  thenAssertEach(test, sequence, [first], {
    expected: [8],
    messages: [
      'Player affected by two damage ticks from the Instant Damage I effect should have their health value reduced to 8 HP but HP value of <found> was detected instead',
    ],
  });
  sequence
    .thenExecute(() => {
      // Read once, so that the check and the message speak of the same value. At most 0 is
      // accepted, because 8 - 12 would go below zero.
      const { currentValue } = second.health;
      test.assert(
        currentValue <= 0,
        `Player affected by two damage ticks from the Instant Damage II effect should lose all their health but HP value of ${currentValue} was detected instead`,
      );
    })
    .thenSucceed();
}

export function instantHealth(test: Test): void {
  const subjects = spawnSubjects(test, [
    ['Instant Health I', 1, { x: 1, y: 2, z: 1 }],
    ['Instant Health II', 2, { x: 3, y: 2, z: 1 }],
  ]);
  // Leaves room to heal: the highest result expected is 17, so the maximum of 20 never cuts a
  // value short.
  for (const { health } of subjects) health.setCurrentValue(1);
  const sequence = test.startSequence().thenExecute(() => affect(subjects, 'instant_health', 2));
  sequence.thenIdle(1);
  thenAssertEach(test, sequence, subjects, {
    expected: [5, 9],
    messages: [
      'Player affected by the Instant Health I effect for one healing tick should have their health value increased to 5 HP but HP vale of <found> was detected instead',
      'Player affected by the Instant Health II effect for one healing tick should have their health value increased to 9 HP but HP vale of <found> was detected instead',
    ],
  });
  sequence.thenIdle(1);
  thenAssertEach(test, sequence, subjects, {
    expected: [9, 17],
    messages: [
      'Player affected by the Instant Health I effect for two healing ticks should have their health value increased to 9 HP but HP vale of <found> was detected instead',
      'Player affected by the Instant Health II effect for two healing ticks should have their health value increased to 17 HP but HP vale of <found> was detected instead',
    ],
  });
  sequence.thenSucceed();
}

export function poison(test: Test): void {
  const subjects = spawnSubjects(test, [
    ['Poison I', 1, { x: 1, y: 2, z: 2 }],
    ['Poison II', 2, { x: 3, y: 2, z: 2 }],
  ]);
  const [first, second] = subjects;
  test
    .startSequence()
    .thenExecute(() => {
      // Health is lowered in the same step that starts the effect, so little healing or damage can
      // come between the two.
      for (const { health } of subjects) health.setCurrentValue(4);
      affect(subjects, 'poison', 200);
    })
    .thenWait(() =>
      test.assert(
        second.health.currentValue === 1,
        'HP of Player with Poison II should drop to 1 during the test',
      ),
    )
    .thenExecute(() =>
      test.assert(
        second.health.currentValue < first.health.currentValue,
        'Health of Player affected with Poison II should be lower than one affected with Poison I',
      ),
    )
    .thenIdle(30)
    .thenExecute(() =>
      test.assert(
        second.health.currentValue === 1,
        'Player affected with Poison should stop receiving damage after dropping to 1hp',
      ),
    )
    .thenSucceed();
}

export function regeneration(test: Test): void {
  const subjects = spawnSubjects(test, [
    ['Regeneration Off', 0, { x: 1, y: 2, z: 1 }],
    ['Regeneration I', 1, { x: 2, y: 2, z: 1 }],
    ['Regeneration II', 2, { x: 3, y: 2, z: 1 }],
  ]);
  // The wait of 40 is shorter than the 50 given to the effect, so the check falls while it is
  // still running. From 1 HP the gain by then is 0, 1 and 2 points, in the order of the levels.
  const sequence = test
    .startSequence()
    .thenExecute(() => {
      for (const { health } of subjects) health.setCurrentValue(1);
      affect(subjects, 'regeneration', 50);
    })
    .thenIdle(40);
  thenAssertEach(test, sequence, subjects, {
    expected: [1, 2, 3],
    messages: [
      "Player without Regeneration shouldn't be able to regenerate any hp during the test",
      'Player with Regeneration I should regenerate up to 2 hp during the test',
      'Player with Regeneration II should regenerate up to 3 hp during the test',
    ],
  });
  sequence.thenSucceed();
}

export function wither(test: Test): void {
  const placeOfFirst = { x: 1, y: 2, z: 2 };
  const placeOfSecond = { x: 3, y: 2, z: 2 };
  const subjects = spawnSubjects(test, [
    ['Wither I', 1, placeOfFirst],
    ['Wither II', 2, placeOfSecond],
  ]);
  const [first, second] = subjects;
  // Shared by the step that sets the health and the one that works out the damage from it.
  const startingHealth = 4;
  test
    .startSequence()
    .thenExecute(() => {
      for (const { health } of subjects) health.setCurrentValue(startingHealth);
      affect(subjects, 'wither', 100);
    })
    .thenWait(() =>
      test.assert(
        second.health.currentValue === 1,
        'During the test the health of the Player with Wither II should drop to 1',
      ),
    )
    .thenExecute(() => {
      // With the second player at 1 HP the damage there is 4 - 1 = 3, so the first must have lost
      // less than 3.
      const damageOfFirst = startingHealth - first.health.currentValue;
      const damageOfSecond = startingHealth - second.health.currentValue;
      test.assert(
        damageOfFirst < damageOfSecond,
        `Wither II should be more potent than Wither I but they were detected to cause ${damageOfSecond} and ${damageOfFirst} damage respectively,`,
      );
    })
    .thenIdle(30)
    .thenExecute(() => test.assertEntityPresent('player', placeOfFirst, 0, true))
    .thenExecute(() => test.assertEntityPresent('player', placeOfSecond, 0, false))
    .thenSucceed();
}
