/*
 * Drives simulated players through a structure and checks where they end up, how fast they get
 * there and what a fall does to their health. A test spawns its players while it is being set up,
 * then queues steps on a sequence: give the movement order, wait for or allow time for its effect,
 * assert, succeed. The positions are relative to the structure, and those that go to or come from
 * a player entity directly are converted first.
 */
import { type Entity, GameMode, type Vector3 } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { BrickmoorBlockTypes, BrickmoorEntityTypes } from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from '../GameTestExtensions';

/** How far from the middle of things a player may come to stand. */
const SEARCH_DISTANCE = 0.1;

/**
 * Looks for the entity type and not for one particular player, so whichever player stands there
 * counts. Tests with several players must therefore keep them in separate lanes when they use
 * this.
 */
function assertPlayerAt(test: Test, place: Vector3, isPresent: boolean): void {
  test.assertEntityPresent(BrickmoorEntityTypes.Player, place, SEARCH_DISTANCE, isPresent);
}

/**
 * The failure to arrive can't be waited for, so the player gets 40 ticks to try. The second check,
 * that it still stands at its start, rules out that it slipped off sideways.
 */
export function solidWallCollision(test: Test): void {
  const start = { x: 1, y: 2, z: 0 };
  const behindWall = { x: 1, y: 2, z: 2 };
  const player = test.spawnSimulatedPlayer(start, 'Wall collider', GameMode.Survival);
  // The wall fills y 2 and y 3, the feet and head height of a player who stands at y 2.
  test.setBlockType(BrickmoorBlockTypes.Stone, { x: 1, y: 2, z: 1 });
  test.setBlockType(BrickmoorBlockTypes.Stone, { x: 1, y: 3, z: 1 });
  test
    .startSequence()
    .thenExecute(() => player.moveToBlock(behindWall))
    .thenExecuteAfter(40, () => assertPlayerAt(test, behindWall, false))
    .thenExecute(() => assertPlayerAt(test, start, true))
    .thenSucceed();
}

export function jumpAndNavigate(test: Test): void {
  const goal = { x: 3, y: 2, z: 1 };
  const player = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 1 }, 'Jumper', GameMode.Survival);
  test
    .startSequence()
    .thenExecuteAfter(10, () => player.navigateToBlock(goal))
    .thenWait(() => assertPlayerAt(test, goal, true))
    .thenSucceed();
}

/** Three lanes: one for who stands, one for who sneaks, one for nobody. */
export function playerHitboxes(test: Test): void {
  // Each goal lies two blocks along z from the spawn with the same x, so a player found at a goal
  // can only be the one of that lane as long as all move straight.
  const goals = { full: { x: 1, y: 2, z: 3 }, crouch: { x: 2, y: 2, z: 3 }, cantFit: { x: 3, y: 2, z: 3 } };
  const blockedStart = { x: 3, y: 2, z: 1 };
  const full = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 1 }, 'Full', GameMode.Survival);
  const crouch = test.spawnSimulatedPlayer({ x: 2, y: 2, z: 1 }, 'Crouch', GameMode.Survival);
  const cantFit = test.spawnSimulatedPlayer(blockedStart, 'Cant Fit', GameMode.Survival);
  test
    .startSequence()
    .thenExecuteAfter(5, () => {
      full.moveToBlock(goals.full);
      crouch.moveToBlock(goals.crouch);
      crouch.isSneaking = true;
      cantFit.moveToBlock(goals.cantFit);
    })
    .thenWait(() => assertPlayerAt(test, goals.crouch, true))
    .thenExecute(() => {
      // This runs once the sneaking player has arrived. Sneaking is slower than walking, so by
      // then the others have had enough time for the same distance.
      assertPlayerAt(test, goals.full, true);
      assertPlayerAt(test, goals.crouch, true);
      assertPlayerAt(test, goals.cantFit, false);
      // Missing the goal is not enough: the blocked player must not have left its start either.
      assertPlayerAt(test, blockedStart, true);
    })
    .thenSucceed();
}

/**
 * Teleports the same player up twice, 3 and then 6 blocks above its spawn height of y 2. The
 * harmless drop has to come first, because its check expects the untouched health of 20.
 */
export function fallDamage(test: Test): void {
  const player = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 1 }, 'Fall damage', GameMode.Survival);
  const health = GameTestExtensions.getEntityComponentOrAssert(test, player, 'health');
  // Teleporting takes world coordinates, while the test's own are relative to the structure.
  const harmlessHeight = test.worldBlockLocation({ x: 1, y: 5, z: 1 });
  const harmfulHeight = test.worldBlockLocation({ x: 1, y: 8, z: 1 });
  // Waited for only from 5 ticks after a teleport, so that the player has left the ground and the
  // check can't pass on the old footing.
  const assertOnGround = () => test.assert(player.isOnGround, 'Player did not hit the ground, somehow');
  test
    .startSequence()
    .thenExecute(() => player.teleport(harmlessHeight))
    .thenWaitAfter(5, assertOnGround)
    .thenExecute(() =>
      test.assert(health.currentValue === 20, "Player took fall damage when it shouldn't have"),
    )
    .thenExecute(() => player.teleport(harmfulHeight))
    .thenWaitAfter(5, assertOnGround)
    .thenExecute(() =>
      test.assert(health.currentValue < 20, 'Player did not take fall damage when it should have'),
    )
    .thenSucceed();
}

/** In each mode a walker and a sprinter share a lane. */
export function walkSprintSpeedComparison(test: Test): void {
  const lanes = (['Survival', 'Creative', 'Adventure'] as const).map((mode, index) => ({
    mode,
    start: { x: 1 + index, y: 2, z: 0 },
    goal: { x: 1 + index, y: 2, z: 20 },
  }));
  const spawn = ({ mode, start }: (typeof lanes)[number], pace: string) =>
    test.spawnSimulatedPlayer(start, `${mode} ${pace}`, GameMode[mode]);
  // Two passes, so all walkers are spawned before the first sprinter.
  const races = lanes
    .map((lane) => ({ ...lane, walker: spawn(lane, 'Walk') }))
    .map((lane) => ({ ...lane, sprinter: spawn(lane, 'Sprint') }));
  // Depth along the lane, which grows from 0 at the start to 20 at the goal.
  const depthOf = ({ location }: Entity) => test.relativeLocation(location).z;
  test
    .startSequence()
    .thenExecute(() => {
      for (const { walker, goal } of races) walker.moveToBlock(goal);
      for (const { sprinter, goal } of races) {
        sprinter.moveToBlock(goal);
        sprinter.isSprinting = true;
      }
    })
    .thenWait(() => {
      // Asks for this very sprinter, since the walker in the same lane would satisfy a check by
      // type. The step passes only when all sprinters are at their goals at once.
      for (const { sprinter, goal } of races) test.assertEntityInstancePresent(sprinter, goal, true);
    })
    .thenExecute(() => {
      for (const { mode, walker, sprinter } of races) {
        // The comparison is strict, so a walker that has drawn level fails the test as well.
        test.assert(depthOf(sprinter) > depthOf(walker), `Walking ${mode} Player was faster than sprinting`);
      }
    })
    .thenSucceed();
}
