/*
 * Checks what adventure mode lets a player do: milk a cow, and break or place blocks only with an
 * item that carries the matching permission. The two block tests run a forbidden and a permitted
 * player side by side with the same kind of item, so the permission on the stack is the difference
 * under test. The permitted player also proves that the action works in this setup, without which
 * an unchanged block on the other side would mean little.
 */
import { Direction, GameMode, ItemStack } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import {
  BrickmoorBlockTypes,
  BrickmoorEntityTypes,
  BrickmoorItemTypes,
} from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from '../GameTestExtensions';
import { containerOf, thenSpawnAdult } from '../steps';

export function mobInteraction(test: Test): void {
  const player = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 1 }, 'Cow milking', GameMode.Adventure);
  const container = containerOf(test, player);
  // The second argument selects the bucket, so it is in hand when the player interacts with the
  // cow. With a single bucket the milk bucket takes its place in slot 0, where the check looks.
  player.giveItem(new ItemStack(BrickmoorItemTypes.Bucket, 1), true);
  const sequence = test.startSequence();
  // `cow` is a function, called only in a later step, when the spawn steps queued here have run.
  const cow = thenSpawnAdult(test, sequence, BrickmoorEntityTypes.Cow, { x: 1, y: 2, z: 2 });
  sequence
    .thenExecute(() => player.interactWithEntity(cow()))
    .thenExecuteAfter(10, () => {
      const item = container.getItem(0);
      GameTestExtensions.assertDefinedTypeGuard(test, item, 'Player should be holding an item in slot 0');
      test.assert(
        item.typeId === BrickmoorItemTypes.MilkBucket,
        `Expected the player to have milk bucket after milking a cow but ${item.typeId} was detected instead`,
      );
    })
    .thenSucceed();
}

/**
 * Standing places shared by the breaking and placing tests. Each is one block in z from its
 * target, and the two lanes lie two blocks apart in x.
 */
const freePlace = { x: 1, y: 2, z: 1 };
const permittedPlace = { x: 3, y: 2, z: 1 };

export function adventureBreakingBlocks(test: Test): void {
  const forbiddenOre = { x: 1, y: 2, z: 2 };
  const permittedOre = { x: 3, y: 2, z: 2 };
  const forbidden = test.spawnSimulatedPlayer(freePlace, 'No break permission', GameMode.Adventure);
  const permitted = test.spawnSimulatedPlayer(permittedPlace, 'Break permission', GameMode.Adventure);
  for (const ore of [forbiddenOre, permittedOre]) test.setBlockType(BrickmoorBlockTypes.IronOre, ore);
  const permittedPickaxe = new ItemStack(BrickmoorItemTypes.StonePickaxe, 1);
  // The permission belongs to this one stack, not to the player, and is set before the stack is
  // handed over.
  permittedPickaxe.setCanDestroy([BrickmoorBlockTypes.IronOre]);
  forbidden.giveItem(new ItemStack(BrickmoorItemTypes.StonePickaxe, 1), true);
  forbidden.breakBlock(forbiddenOre);
  permitted.giveItem(permittedPickaxe, true);
  permitted.breakBlock(permittedOre);
  // Success can be waited for, but a block that stays needs a fixed span. Both players start
  // breaking together, so the forbidden one has had 60 ticks more than the permitted one needed
  // when its ore is checked.
  test
    .startSequence()
    .thenWait(() => test.assertBlockPresent(BrickmoorBlockTypes.Air, permittedOre, true))
    .thenExecuteAfter(60, () => test.assertBlockPresent(BrickmoorBlockTypes.Air, forbiddenOre, false))
    .thenSucceed();
}

export function adventurePlacingBlocks(test: Test): void {
  const forbiddenGold = { x: 1, y: 1, z: 2 };
  const permittedGold = { x: 3, y: 1, z: 2 };
  for (const gold of [forbiddenGold, permittedGold]) test.setBlockType(BrickmoorBlockTypes.GoldBlock, gold);
  const forbidden = test.spawnSimulatedPlayer(freePlace, 'No place permission', GameMode.Adventure);
  const permitted = test.spawnSimulatedPlayer(permittedPlace, 'Place permission', GameMode.Adventure);
  const permittedDirt = new ItemStack(BrickmoorItemTypes.Dirt, 1);
  permittedDirt.setCanPlaceOn([BrickmoorBlockTypes.GoldBlock]);
  forbidden.giveItem(new ItemStack(BrickmoorItemTypes.Dirt, 1), true);
  permitted.giveItem(permittedDirt, true);
  // Both players turn to their gold block first and use the dirt 5 ticks later. Using the top face
  // of a block at y 1 puts the dirt at y 2, so that is where air and dirt are expected. These
  // checks get a single try.
  test
    .startSequence()
    .thenExecute(() => forbidden.lookAtBlock(forbiddenGold))
    .thenExecute(() => permitted.lookAtBlock(permittedGold))
    .thenExecuteAfter(5, () => forbidden.useItemInSlotOnBlock(0, forbiddenGold, Direction.Up))
    .thenExecute(() => permitted.useItemInSlotOnBlock(0, permittedGold, Direction.Up))
    .thenExecute(() => test.assertBlockPresent(BrickmoorBlockTypes.Air, { x: 1, y: 2, z: 2 }, true))
    .thenExecute(() => test.assertBlockPresent(BrickmoorBlockTypes.Dirt, { x: 3, y: 2, z: 2 }, true))
    .thenSucceed();
}
