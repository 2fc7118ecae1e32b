/*
 * Builds the bodies of tests in which three simulated players compete under one effect at
 * different levels. `miningRace` and `footRace` each take a description and return a function that
 * does nothing until it is given a `Test`. That function spawns its players with `spawnSubjects`,
 * then queues a sequence whose first step gives the effects through `affect` and sets everyone
 * going at once. Mining is judged by the order in which blocks go, running by the distances
 * covered when one runner arrives.
 */
import { ItemStack, type Vector3 } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { affect, type Subject, spawnSubjects } from './subjects';

interface MiningRace {
  readonly effect: string;
  readonly ticks: number;
  /** As the players' names have it. */
  readonly title: string;
  readonly block: string;
  readonly tool: string;
  /** The block whose presence is asserted, and whether it is present once a player is through. */
  readonly probe: string;
  readonly isPresentWhenMined: boolean;
  /** The players' effect levels. */
  readonly finishingOrder: readonly [number, number, number];
}

/** Three players mine a block each, without the effect and at two levels. */
function miningRace(race: MiningRace): (test: Test) => void {
  // The entries are levels, not places in the list of subjects: [2, 1, 0] expects the block of the
  // level 2 player to go first and that of the player without the effect last.
  const [first, second, third] = race.finishingOrder;
  return (test) => {
    const subjects = spawnSubjects(test, [
      [`${race.title} Off`, 0, { x: 1, y: 2, z: 1 }],
      [`${race.title} I`, 1, { x: 2, y: 2, z: 1 }],
      [`${race.title} II`, 2, { x: 3, y: 2, z: 1 }],
    ]);
    // A level also picks the column. Level 1 gives x 2, z 2, one block in front of the player
    // spawned at x 2, z 1, so the spawn places above and this formula must change together.
    const blockOf = (level: number) => ({ x: 1 + level, y: 2, z: 2 });
    const assertMined = (level: number) =>
      test.assertBlockPresent(race.probe, blockOf(level), race.isPresentWhenMined);
    // The same probe with the expectation turned round: with stone as the probe and false for
    // mined, a block counts as unmined while stone is still there.
    const assertUnmined = (level: number) =>
      test.assertBlockPresent(race.probe, blockOf(level), !race.isPresentWhenMined);

    for (const { level } of subjects) test.getBlock(blockOf(level)).setType(race.block);
    for (const { player } of subjects) player.giveItem(new ItemStack(race.tool, 1), true);
    // A `thenWait` step is tried again until its assertion holds, while a `thenExecute` step gets
    // one try. So the slower blocks are checked as soon as a faster one is through, and a tie
    // fails the test.
    test
      .startSequence()
      .thenExecute(() => {
        // The effect comes before the digging and in the same step, so that no player gets a head
        // start or digs for a while at the wrong speed.
        affect(subjects, race.effect, race.ticks);
        for (const { player, level } of subjects) player.breakBlock(blockOf(level));
      })
      .thenWait(() => assertMined(first))
      .thenExecute(() => assertUnmined(second))
      .thenExecute(() => assertUnmined(third))
      .thenWait(() => assertMined(second))
      .thenExecute(() => assertUnmined(third))
      .thenWait(() => assertMined(third))
      .thenSucceed();
  };
}

export const conduitPowerMiningSpeed = miningRace({
  effect: 'conduit_power',
  ticks: 100,
  title: 'Conduit',
  block: 'stone',
  tool: 'stone_pickaxe',
  // What is left of a block under water need not be air.
  probe: 'stone',
  isPresentWhenMined: false,
  finishingOrder: [2, 1, 0],
});

export const haste = miningRace({
  effect: 'haste',
  ticks: 200,
  title: 'Haste',
  block: 'cobblestone',
  tool: 'diamond_pickaxe',
  probe: 'air',
  isPresentWhenMined: true,
  finishingOrder: [2, 1, 0],
});

/**
 * This effect slows mining, so the order is the reverse of the one for haste: level 0 first, level
 * 2 last.
 */
export const miningFatigue = miningRace({
  effect: 'mining_fatigue',
  ticks: 200,
  title: 'Fatigue',
  block: 'wool',
  tool: 'shears',
  probe: 'air',
  isPresentWhenMined: true,
  finishingOrder: [0, 1, 2],
});

/** Percentage points either way. */
const errorMargin = 2.5;

interface Runner {
  readonly name: string;
  readonly level: number;
  /** How much faster or slower it is to be than the player without the effect. */
  readonly percentage: number;
  /**
   * Receives the value just as `percentageOf` returned it, so the rounding done there is what the
   * reader of a failure sees.
   */
  readonly message: (percentage: number | string) => string;
}

interface FootRace {
  readonly effect: string;
  readonly nameOfFirst: string;
  readonly second: Runner;
  readonly third: Runner;
  /** The race ends when someone has come here. */
  readonly watchedFinish: Vector3;
  /** From a runner's distance as a part of the first player's, as the message is to show it. */
  readonly percentageOf: (ratio: number) => number | string;
}

/**
 * Straight ahead of the starting places, 20 blocks on from z 1. The index is that of the runner in
 * `players`, so both must keep the same order.
 */
const FINISHES = [
  { x: 1, y: 2, z: 21 },
  { x: 4, y: 2, z: 21 },
  { x: 7, y: 2, z: 21 },
] as const;

/** Three players run side by side, the first one without the effect. */
function footRace({ second, third, ...race }: FootRace): (test: Test) => void {
  return (test) => {
    const players = spawnSubjects(test, [
      [race.nameOfFirst, 0, { x: 1, y: 2, z: 1 }],
      [second.name, second.level, { x: 4, y: 2, z: 1 }],
      [third.name, third.level, { x: 7, y: 2, z: 1 }],
    ]);
    // Takes off the starting z of 1, so a runner at relative z 21 has covered 20 blocks.
    const distanceOf = ({ player }: Subject) => test.relativeLocation(player.location).z - 1;
    // Both distances are read at the same moment, so their ratio is also that of the average
    // speeds. For slowness, 17 blocks against 20 give 0.85, hence 15 percent and an error of 0.
    // The margin is inclusive: with 15 expected, 12.5 and 17.5 still pass.
    const assertPercentage = (subject: Subject, runner: Runner) => {
      const percentage = race.percentageOf(distanceOf(subject) / distanceOf(players[0]));
      // `Number` is needed because `percentageOf` may return text, as it does for speed.
      const error = Math.abs(Number(percentage) - runner.percentage);
      test.assert(error <= errorMargin, runner.message(percentage));
    };
    test
      .startSequence()
      .thenExecute(() => {
        affect(players, race.effect, 150);
        players[0].player.moveToBlock(FINISHES[0]);
        players[1].player.moveToBlock(FINISHES[1]);
        players[2].player.moveToBlock(FINISHES[2]);
      })
      .thenWait(() => test.assertEntityPresent('player', race.watchedFinish, 0, true))
      .thenExecute(() => {
        // These run once the wait has ended, while the others are still on their way; the
        // distances would no longer tell the speeds apart if all had arrived.
        assertPercentage(players[1], second);
        assertPercentage(players[2], third);
      })
      .thenSucceed();
  };
}

export const slowness = footRace({
  effect: 'slowness',
  nameOfFirst: 'Slowness Off',
  second: {
    name: 'Slowness I',
    level: 1,
    percentage: 15,
    message: (percentage) =>
      `Slowness I was expected to slow down the player by 15 percent but ${percentage} percent was detected instead`,
  },
  third: {
    name: 'Slowness IV',
    level: 4,
    percentage: 60,
    message: (percentage) =>
      `Slowness IV was expected to slow down the player by 60 percent but ${percentage} percent was detected instead`,
  },
  watchedFinish: FINISHES[0],
  // A ratio of 0.85 becomes 15. The ratio is rounded to three decimals before the subtraction,
  // which keeps a tenth of a percentage point.
  percentageOf: (ratio) => 100 - 100 * Number(ratio.toFixed(3)),
});

/**
 * The level 2 runner should arrive first here, so the race ends at the third finish, whereas
 * slowness watches that of the player without the effect.
 */
export const speed = footRace({
  effect: 'speed',
  nameOfFirst: 'Speed Off',
  second: {
    name: 'Speed I',
    level: 1,
    percentage: 20,
    message: (percentage) =>
      `Speed I was expected to speed up the player by 20 percent but ${percentage} percent was detected instead`,
  },
  third: {
    name: 'Speed II',
    level: 2,
    percentage: 40,
    message: (percentage) =>
      `Speed II was expected to speed up the player by 40 percent but ${percentage} percent was detected instead`,
  },
  watchedFinish: FINISHES[2],
  // A ratio of 1.2 becomes the text "20.00", with the rounding done last.
  percentageOf: (ratio) => (ratio * 100 - 100).toFixed(2),
});
