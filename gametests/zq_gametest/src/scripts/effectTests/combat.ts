/*
 * Game tests of how effects change damage dealt, damage taken and the choice of a target by mobs.
 * Each test spawns its players and then queues steps on a sequence, so the callbacks run later
 * than the code around them. Damage is worked out as health lost. Strength and weakness share one
 * factory and differ in the formula that predicts the damage, while the other tests have fixed
 * expectations.
 */
import { type Entity, type HealthComponent, ItemStack } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { affect, healthOf, spawnSubjects, thenAssertEach } from './subjects';

/**
 * Returns the pig's health component and not the pig, since the damage is all that is read later.
 * The stone goes down first, to give the pig at y 16 a floor at y 15.
 */
function spawnPigOnStone(test: Test, x: number): HealthComponent {
  test.getBlock({ x, y: 15, z: 4 }).setType('stone');
  return healthOf(test, test.spawn('pig', { x, y: 16, z: 4 }));
}

/** Two falling players hit with bare hands; only the one who sees strikes critically. */
export function blindnessCritical(test: Test): void {
  // A row belongs to a player through the x coordinate: the pigs at x 2 and 4 stand one block in z
  // from the falls of the players at x 2 and 4. Swapping the players' places without the pigs
  // would swap the expected damage.
  const hits: readonly [pig: HealthComponent, damage: number, message: (dealt: number) => string][] = [
    [
      spawnPigOnStone(test, 2),
      1.5,
      (dealt) =>
        `Player without Blindness should critically strike dealing 1.5 but ${dealt} was detected instead`,
    ],
    [
      spawnPigOnStone(test, 4),
      1,
      (dealt) =>
        `Player with Blindness should not be able to strike critically and deal 1 but ${dealt} was detected instead`,
    ],
  ];
  const subjects = spawnSubjects(test, [
    ['Blindness Off', 0, { x: 2, y: 20, z: 3 }],
    ['Blindness On', 1, { x: 4, y: 20, z: 3 }],
  ]);
  // The players start at y 20 and must strike while still falling past the pigs at y 16, as a
  // critical hit needs an attacker in the air. Spawn height and the wait of 13 ticks therefore
  // have to change together.
  const sequence = test
    .startSequence()
    .thenExecute(() => affect(subjects, 'blindness', 200))
    .thenIdle(13)
    .thenExecute(() => {
      for (const { player } of subjects) player.attack();
    })
    .thenIdle(1);
  for (const [pig, damage, message] of hits) {
    sequence.thenExecute(() => {
      // Read inside the step, after the blow; read while queuing, it would give no damage.
      const dealt = pig.defaultValue - pig.currentValue;
      test.assert(dealt === damage, message(dealt));
    });
  }
  sequence.thenSucceed();
}

/**
 * Each level takes a fifth off the hit: 10 damage at level 3 leaves 10 - 3 * 2 = 4. The expected
 * values and messages follow the order of the subjects.
 */
export function resistance(test: Test): void {
  const subjects = spawnSubjects(test, [
    ['Resistance Off', 0, { x: 2, y: 2, z: 2 }],
    ['Resistance I', 1, { x: 1, y: 2, z: 1 }],
    ['Resistance II', 2, { x: 3, y: 2, z: 1 }],
    ['Resistance III', 3, { x: 1, y: 2, z: 3 }],
    ['Resistance IV', 4, { x: 3, y: 2, z: 3 }],
  ]);
  const sequence = test
    .startSequence()
    .thenExecute(() => affect(subjects, 'resistance', 40))
    .thenExecute(() => {
      for (const { player } of subjects) player.applyDamage(10);
    });
  thenAssertEach(test, sequence, subjects, {
    expected: [10, 8, 6, 4, 2],
    // Turns remaining health into damage taken, which is what the expected numbers stand for; a
    // player left with 14 of 20 reads as 6.
    read: ({ health }) => health.effectiveMax - health.currentValue,
    messages: [
      'Player without Resistance should take 10 damage but <found> was detected instead',
      'Player with Resistance I should take 8 damage but <found> was detected instead',
      'Player with Resistance II should take 6 damage but <found> was detected instead',
      'Player with Resistance III should take 4 damage but <found> was detected instead',
      'Player with Resistance IV should take 2 damage but <found> was detected instead',
    ],
  });
  sequence.thenSucceed();
}

/**
 * Iron sword damage at level 0, from which both formulas start.
 */
const baseDamage = 7;

/** The sword's damage at a level of strength. */
function calculateStrengthDmg(level: number): number {
  let damage = baseDamage;
  // Compounds per level: level 1 gives 7 * 1.3 + 1 = 10.1, level 2 gives 10.1 * 1.3 + 1 = 14.13.
  for (let i = 0; i < level; i++) damage = damage * 1.3 + 1;
  return damage;
}

/** The sword's damage at a level of weakness; never below 0. */
function calculateWeaknessDmg(level: number): number {
  let damage = baseDamage;
  // Level 1 gives 7 * 0.8 - 0.5 = 5.1, level 2 gives 5.1 * 0.8 - 0.5 = 3.58. The loop can stop at
  // 0, because another round would only be held at 0 again.
  for (let i = 0; i < level && damage > 0; i++) damage = Math.max(damage * 0.8 - 0.5, 0);
  return damage;
}

/**
 * Both numbers arrive as text already rounded to two decimals.
 */
type SwordMessage = (expected: string, actual: string) => string;

/**
 * The position in names and messages is the level of the effect, 0 to 2, and the same number goes
 * to calculateDamage.
 */
interface SwordTest {
  readonly effect: string;
  readonly ticks: number;
  readonly names: readonly [string, string, string];
  readonly calculateDamage: (level: number) => number;
  readonly messages: readonly [SwordMessage, SwordMessage, SwordMessage];
}

/** Three players strike a golem each; the damage counts to two decimals. */
function swordDamage({ effect, ticks, names, calculateDamage, messages }: SwordTest): (test: Test) => void {
  // Returns the test instead of running it, so players, golems and sequence are made afresh for
  // each run.
  return (test) => {
    const subjects = spawnSubjects(test, [
      [names[0], 0, { x: 1, y: 2, z: 1 }],
      [names[1], 1, { x: 2, y: 2, z: 1 }],
      [names[2], 2, { x: 3, y: 2, z: 1 }],
    ]);
    // The golems share the players' x and stand two blocks off in z, one target per player.
    // Without behaviors they neither walk away nor hit back, which would spoil the aim.
    const golems = [1, 2, 3].map((x) =>
      healthOf(test, test.spawnWithoutBehaviors('iron_golem', { x, y: 2, z: 3 })),
    );
    // The true selects the sword, so that attack strikes with it and not with a bare hand.
    for (const { player } of subjects) player.giveItem(new ItemStack('iron_sword', 1), true);
    const sequence = test.startSequence().thenExecute(() => {
      // The effect has to be on the player before the attack in the same step, or all blows would
      // deal the base damage.
      affect(subjects, effect, ticks);
      for (const { player } of subjects) player.attack();
    });
    // The index of a golem doubles as the level of the player facing it.
    golems.forEach((golem, level) => {
      sequence.thenExecute(() => {
        // Comparing rounded text keeps tiny floating point differences in the health values from
        // failing the test.
        const expected = calculateDamage(level).toFixed(2);
        const actual = (golem.defaultValue - golem.currentValue).toFixed(2);
        test.assert(expected === actual, messages[level]?.(expected, actual) ?? '');
      });
    });
    sequence.thenSucceed();
  };
}

/**
 * Expects 7.00, 10.10 and 14.13.
 */
export const strength = swordDamage({
  effect: 'strength',
  ticks: 200,
  names: ['Strength 0', 'Strength I', 'Strength II'],
  calculateDamage: calculateStrengthDmg,
  messages: [
    (expected, actual) =>
      `Expected damage of Iron Sword without Strength is ${expected} but the actual damage was ${actual}`,
    (expected, actual) =>
      `Expected damage of Iron Sword with Strength I is ${expected} but the actual damage was ${actual}`,
    (expected, actual) =>
      `Expected damage of Iron Sword with Strength II is ${expected} but the actual damage was ${actual}`,
  ],
});

/**
 * Expects 7.00, 5.10 and 3.58.
 */
export const weakness = swordDamage({
  effect: 'weakness',
  ticks: 20,
  names: ['Weakness 0', 'Weakness I', 'Weakness II'],
  calculateDamage: calculateWeaknessDmg,
  messages: [
    (expected, actual) =>
      `Expected damage of Iron Sword without Weakness is ${expected} but the actual damage was ${actual}`,
    (expected, actual) =>
      `Expected damage of Iron Sword with Weakness I is ${expected} but the actual damage was ${actual}`,
    (expected, actual) =>
      `Expected damage of Iron Sword with Weakness II is ${expected} but the actual damage was ${actual}`,
  ],
});

export function invisibility(test: Test): void {
  // The two players are far apart, and each gets a husk three blocks away, so that a husk has one
  // player close by.
  const subjects = spawnSubjects(test, [
    ['Invisibility On', 1, { x: 1, y: 2, z: 1 }],
    ['Invisibility Off', 0, { x: 8, y: 2, z: 20 }],
  ]);
  const [invisible, visible] = subjects;
  // Kept outside the steps because one step spawns the husks and later ones read their targets.
  let huskNearInvisible: Entity;
  let huskNearVisible: Entity;
  test
    .startSequence()
    .thenExecute(() => {
      // Applied before the husks exist, so they get no chance to target the player while still
      // visible.
      affect(subjects, 'invisibility', 100);
      huskNearInvisible = test.spawn('husk', { x: 1, y: 2, z: 4 });
      huskNearVisible = test.spawn('husk', { x: 8, y: 2, z: 17 });
    })
    .thenIdle(60)
    .thenExecute(() =>
      test.assert(
        huskNearInvisible.target !== invisible.player,
        'Mob should not be able to target the player under Invisibility effect',
      ),
    )
    .thenExecute(() =>
      test.assert(
        huskNearVisible.target === visible.player,
        'Mob should target the player without Invisibility effect',
      ),
    )
    .thenExecute(() =>
      test.assert(
        invisible.health.currentValue === invisible.health.defaultValue,
        'Player under Invisibility effect should not lose any HP',
      ),
    )
    .thenExecute(() =>
      test.assert(
        visible.health.currentValue !== visible.health.defaultValue,
        'Player without Invisibility effect should be attacjed by a mob and lose HP in the process',
      ),
    )
    .thenSucceed();
}
