/*
 * Checks what sets creative mode apart: flying, items that are not used up, blocks that break
 * without drops, no damage from falls or mobs, and commands. It also covers how stairs turn and
 * flip when placed. Most tests queue steps on a sequence, while `placingBlocks` is asynchronous,
 * waits with `system.waitTicks` and reports success itself. Tests for something that must not
 * happen let a fixed number of ticks pass before they check.
 */
import { Direction, GameMode, ItemStack, system, type Vector3, WeatherType } from '@brickmoor/server';
import type { SimulatedPlayer, Test } from '@brickmoor/server-gametest';
import {
  BrickmoorBlockTypes,
  BrickmoorEntityTypes,
  BrickmoorItemTypes,
} from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from '../GameTestExtensions';
import { containerOf } from '../steps';

/**
 * Points on a clicked face, each coordinate running from 0 to 1. On a side face the height decides
 * the placement: 0.25 gives an upright stair, 0.75 an upside-down one.
 */
const FLAT = { x: 0.5, y: 0, z: 0.5 };
const LOWER_HALF = { x: 0.5, y: 0.25, z: 0 };
const UPPER_HALF = { x: 0.5, y: 0.75, z: 0 };

/**
 * One placement and its expected outcome: the first four elements are input for the player, the
 * last three describe the block that must result.
 */
type StairPlacement = readonly [
  bodyRotation: number,
  target: Vector3,
  face: Direction,
  faceLocation: Vector3,
  placedAt: Vector3,
  isUpsideDown: boolean,
  direction: number,
];

/**
 * The direction follows from the body rotation alone: 0 gives 2, 90 gives 1, 180 gives 3 and 270
 * gives 0. Whether the stair is upside down follows from the face: never on a floor, always under
 * a ceiling, and by the clicked half on a wall. In the first row, the top of the block at y 1 is
 * clicked at rotation 90, so an upright stair with direction 1 appears at y 2.
 */
const STAIRS: readonly StairPlacement[] = [
  [90, { x: 1, y: 1, z: 1 }, Direction.Up, FLAT, { x: 1, y: 2, z: 1 }, false, 1],
  [180, { x: 2, y: 1, z: 0 }, Direction.Up, FLAT, { x: 2, y: 2, z: 0 }, false, 3],
  [270, { x: 3, y: 1, z: 1 }, Direction.Up, FLAT, { x: 3, y: 2, z: 1 }, false, 0],
  [0, { x: 2, y: 1, z: 2 }, Direction.Up, FLAT, { x: 2, y: 2, z: 2 }, false, 2],
  [0, { x: 2, y: 2, z: 4 }, Direction.North, LOWER_HALF, { x: 2, y: 2, z: 3 }, false, 2],
  [0, { x: 2, y: 3, z: 4 }, Direction.North, UPPER_HALF, { x: 2, y: 3, z: 3 }, true, 2],
  [0, { x: 2, y: 5, z: 2 }, Direction.Down, FLAT, { x: 2, y: 4, z: 2 }, true, 2],
  [90, { x: 1, y: 5, z: 1 }, Direction.Down, FLAT, { x: 1, y: 4, z: 1 }, true, 1],
  [180, { x: 2, y: 5, z: 0 }, Direction.Down, FLAT, { x: 2, y: 4, z: 0 }, true, 3],
  [270, { x: 3, y: 5, z: 1 }, Direction.Down, FLAT, { x: 3, y: 4, z: 1 }, true, 0],
];

export function placeStairs(test: Test): void {
  const player = test.spawnSimulatedPlayer({ x: 2, y: 2, z: 1 }, 'Stair Placer', GameMode.Creative);
  const container = containerOf(test, player);
  // One stair is enough for all ten rows, because creative mode does not use it up.
  const sequence = test
    .startSequence()
    .thenExecute(() => container.addItem(new ItemStack(BrickmoorItemTypes.OakStairs, 1)));
  for (const [bodyRotation, target, face, faceLocation, placedAt, isUpsideDown, direction] of STAIRS) {
    sequence.thenExecuteAfter(10, () => {
      // Must come before the item is used, since the stair takes its direction from the way the
      // player is turned.
      player.setBodyRotation(bodyRotation);
      player.useItemInSlotOnBlock(0, target, face, faceLocation);
      test.assertBlockState(placedAt, ({ permutation }) =>
        permutation.matches('oak_stairs', { upside_down_bit: isUpsideDown, weirdo_direction: direction }),
      );
    });
  }
  sequence.thenSucceed();
}

export function flyWalkSprint(test: Test): void {
  const walker = test.spawnSimulatedPlayer({ x: 2, y: 2, z: 2 }, 'Creative fly - walk', GameMode.Creative);
  const sprinter = test.spawnSimulatedPlayer(
    { x: 4, y: 2, z: 2 },
    'Creative fly - sprint',
    GameMode.Creative,
  );
  const players = [walker, sprinter];
  // A world height, like every `location` it is compared with below. Both players spawn at y 2 of
  // the test, so the walker's height serves for both.
  const groundLevel = walker.location.y;
  const goalOfWalker = { x: 2.5, y: 5, z: 19 };
  const goalOfSprinter = { x: 4.5, y: 5, z: 19 };
  // Converts to test coordinates, in which the flight runs along growing z, so a larger value
  // means further ahead.
  const depthOf = (player: SimulatedPlayer) => test.relativeLocation(player.location).z;
  // A row of dirt one block high across both lanes, which the players have to pass on their way
  // from z 2 to z 19.
  for (let x = 1; x <= 5; x++) test.setBlockType(BrickmoorBlockTypes.Dirt, { x, y: 2, z: 10 });
  // Both jump and start to fly 7 ticks later, while off the ground. Only then do they get their
  // goals, the sprinter with sprinting switched on.
  test
    .startSequence()
    .thenIdle(10)
    .thenExecute(() => {
      for (const player of players) player.jump();
    })
    .thenExecuteAfter(7, () => {
      for (const player of players) player.fly();
    })
    .thenExecute(() => {
      walker.moveToLocation(goalOfWalker);
      sprinter.moveToLocation(goalOfSprinter);
      sprinter.isSprinting = true;
    })
    .thenWait(() => test.assertEntityPresent(BrickmoorEntityTypes.Player, goalOfSprinter, 0.5, true))
    .thenExecute(() =>
      test.assert(
        depthOf(sprinter) > depthOf(walker),
        'Slow-flying Player was faster than sprint-flying Player',
      ),
    )
    .thenWait(() => test.assertEntityPresent(BrickmoorEntityTypes.Player, goalOfWalker, 0.5, true))
    .thenExecute(() => {
      for (const { location } of players) {
        test.assert(
          location.y - groundLevel > 0.8,
          'Player should hover at least 0.8 blocks above the ground when flying',
        );
      }
    })
    .thenExecute(() => {
      for (const player of players) player.stopFlying();
    })
    .thenExecuteAfter(20, () => {
      for (const { location } of players) {
        test.assert(
          location.y - groundLevel === 0,
          'Player should be at the ground level when flying stopped',
        );
      }
    })
    .thenSucceed();
}

const PLACED_ITEMS = [
  BrickmoorItemTypes.OakPlanks,
  BrickmoorItemTypes.Stone,
  BrickmoorItemTypes.Dirt,
  BrickmoorItemTypes.BlueStainedGlass,
  BrickmoorItemTypes.YellowStainedGlass,
  BrickmoorItemTypes.Sand,
];

export async function placingBlocks(test: Test): Promise<void> {
  const place = { x: 1, y: 2, z: 2 };
  const player = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 1 }, 'Creative place block', GameMode.Creative);
  const container = containerOf(test, player);
  // Six different items fill slots 0 to 5 in this order, which lets the loop below use the array
  // index as the slot.
  for (const item of PLACED_ITEMS) player.giveItem(new ItemStack(item, 1));
  for (const slot of PLACED_ITEMS.keys()) {
    player.lookAtBlock(place);
    await system.waitTicks(10);
    player.useItemInSlotOnBlock(slot, place, Direction.Up);
    await system.waitTicks(2);
    // Empties the spot so that the next item can be placed there.
    test.setBlockType(BrickmoorBlockTypes.Air, place);
    const stack = container.getItem(slot);
    GameTestExtensions.assertDefinedTypeGuard(test, stack, `Item in slot ${slot} should be defined`);
    // Each stack started with a single item, so an amount of 1 after use means nothing was taken.
    // A used-up stack would be undefined and fail at the guard before this.
    test.assert(
      stack.amount === 1,
      'Player should not use up items block when placing them in creative mode',
    );
  }
  test.assert(container.size === 36, 'Player should have 36 slots in total, 9 hotbar and 27 inventory');
  // 36 slots less the six item types leaves 30. Adding to `PLACED_ITEMS` changes this number.
  test.assert(container.emptySlotsCount === 30, 'Player should have 30 empty slots');
  // There is no sequence to finish the test, so success has to be reported here.
  test.succeed();
}

export function breakingBlocks(test: Test): void {
  const place = { x: 1, y: 2, z: 2 };
  const player = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 1 }, 'Creative break block', GameMode.Creative);
  const container = containerOf(test, player);
  // Obsidian takes very long to break by hand in survival, so finding air after 5 ticks shows the
  // instant breaking of creative mode.
  test.setBlockType(BrickmoorBlockTypes.Obsidian, place);
  test
    .startSequence()
    .thenExecute(() => player.breakBlock(place))
    .thenExecuteAfter(5, () => test.assertBlockPresent(BrickmoorBlockTypes.Air, place, true))
    .thenExecute(() => player.moveRelative(0, 1))
    .thenExecuteAfter(10, () =>
      test.assert(
        container.getItem(0) === undefined,
        'Block destroyed in creative mode should not drop any blocks',
      ),
    )
    .thenSucceed();
}

export function creativeFallDamage(test: Test): void {
  const player = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 1 }, 'Creative fall damage', GameMode.Creative);
  const health = GameTestExtensions.getEntityComponentOrAssert(test, player, 'health');
  const { x, y, z } = player.location;
  // The teleport takes world coordinates, as does `location`, so adding 6 to y is enough. The 30
  // ticks let the player land first, because a check in mid-air would find full health in any
  // case.
  test
    .startSequence()
    .thenExecute(() => player.teleport({ x, y: y + 6, z }))
    .thenExecuteAfter(30, () =>
      test.assert(
        health.currentValue === health.effectiveMax,
        'Player in creative mode should not take any fall damage',
      ),
    )
    .thenSucceed();
}

export function aggro(test: Test): void {
  const player = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 4 }, 'Creative aggro', GameMode.Creative);
  const health = GameTestExtensions.getEntityComponentOrAssert(test, player, 'health');
  const husk = test.spawn(BrickmoorEntityTypes.Husk, { x: 4, y: 2, z: 1 });
  // The husk gets 100 ticks to attack. Both must still be there at the end, since full health
  // would prove nothing if the husk had vanished.
  test
    .startSequence()
    .thenIdle(100)
    .thenExecute(() => {
      test.assertEntityInstancePresentInArea(husk, true);
      test.assertEntityInstancePresentInArea(player, true);
      test.assert(
        health.currentValue === health.effectiveMax,
        'Simulated player in creative mode should not lose health as a result of a husk attack',
      );
    })
    .thenSucceed();
}

export function commands(test: Test): void {
  const player = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 1 }, 'Creative commands', GameMode.Creative);
  const container = containerOf(test, player);
  // Wraps a command in a callback, so it is run when its step comes up. The braces drop the
  // command's result.
  const run = (command: string) => () => {
    player.runCommand(command);
  };
  // Tildes count from the player at (1, 2, 1), so `~1 ~ ~1` means (2, 2, 2), the position checked
  // for the diamond block. The given sword is the first item in an empty inventory and lands in
  // slot 0.
  test
    .startSequence()
    .thenExecute(run('summon sheep ~1 ~ ~1'))
    .thenExecute(() => test.assertEntityPresentInArea(BrickmoorEntityTypes.Sheep, true))
    .thenExecute(run('give @s stone_sword'))
    .thenExecute(() => {
      const item = container.getItem(0);
      GameTestExtensions.assertDefinedTypeGuard(test, item, 'Player should have an item in slot 0');
      test.assert(
        item.typeId === BrickmoorItemTypes.StoneSword,
        'Player should have a stone sword acquired by using give command',
      );
    })
    .thenExecute(run('setblock ~1 ~ ~1 diamond_block'))
    .thenExecute(() => test.assertBlockPresent(BrickmoorBlockTypes.DiamondBlock, { x: 2, y: 2, z: 2 }, true))
    .thenExecute(run('weather rain'))
    .thenWait(() =>
      test.assert(
        test.getDimension().getWeather() === WeatherType.Rain,
        "Player should've set weather to rain",
      ),
    )
    .thenExecute(() => test.getDimension().setWeather(WeatherType.Clear))
    .thenSucceed();
}
