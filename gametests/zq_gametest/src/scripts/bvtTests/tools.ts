/*
 * Checks what tools do for the player who holds them: breaking blocks faster, getting drops out of
 * ores, changing blocks and hitting harder. The tests equip a player at a common place, use the
 * tool through a queued sequence and, apart from the ore test, end by checking that this one use
 * cost one point of durability. The speed tests come from a shared builder, while the ore test
 * runs through a table derived from two lists.
 */
import { type Container, Direction, GameMode, ItemStack } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import {
  BrickmoorBlockTypes,
  BrickmoorEffectTypes,
  BrickmoorEntityTypes,
  BrickmoorItemTypes,
} from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from '../GameTestExtensions';
import { assertToolDamage, spawnEquipped } from '../steps';
import { useOn } from './blocks';

/**
 * Failure texts for the two things that can go wrong in the wear check: the tool is no longer in
 * hand, or its damage is off.
 */
interface WearMessages {
  readonly holding: string;
  readonly damage: string;
}

const AXE: WearMessages = {
  holding: 'Player should still be holding an axe',
  damage: 'Axe lost more durability than expected',
};
const HOE: WearMessages = {
  holding: 'Player should still be holding a hoe',
  damage: 'Hoe lost more durability than expected',
};
const PICKAXE: WearMessages = {
  holding: 'Player should still be holding a pickaxe',
  damage: 'Pickaxe lost more durability than expected',
};
const SHOVEL: WearMessages = {
  holding: 'Player should still be holding a shovel',
  damage: 'Shovel lost more durability than expected',
};
const SWORD: WearMessages = {
  holding: 'Player should still be holding a sword',
  damage: 'Sword lost more durability than expected',
};

/**
 * The expected damage is fixed at 1, so a test has to use the tool exactly once before it calls
 * this.
 */
function assertUsedOnce(test: Test, container: Container, { holding, damage }: WearMessages): void {
  assertToolDamage(test, container, 1, holding, damage);
}

/**
 * The tests put their target at the same x and a higher z, so the holder works along its own lane.
 */
const holderPlace = { x: 1, y: 2, z: 0 };

/**
 * The block has to be one that a bare hand can break too, only more slowly, since the test waits
 * for both to fall.
 */
interface ToolSpeedTest {
  readonly nameWithTool: string;
  readonly nameWithout: string;
  readonly tool: string;
  readonly block: string;
  readonly messages: WearMessages;
}

/** The tool counts as faster when its block is gone while the other one still stands. */
function toolSpeed(options: ToolSpeedTest): (test: Test) => void {
  const { tool, block, messages } = options;
  // Each place lies two blocks in front of its player's spawn, at x 1 for the holder and x 2 for
  // the bare hand, so both have the same reach.
  const placeOfTool = { x: 1, y: 2, z: 2 };
  const placeOfHand = { x: 2, y: 2, z: 2 };
  return (test) => {
    const { player: holder, container } = spawnEquipped(test, holderPlace, options.nameWithTool, tool);
    const other = test.spawnSimulatedPlayer({ x: 2, y: 2, z: 0 }, options.nameWithout, GameMode.Survival);
    test.setBlockType(block, placeOfTool);
    test.setBlockType(block, placeOfHand);
    test
      .startSequence()
      .thenExecute(() => {
        // Both turn to their blocks in a step of their own, before either starts to break.
        holder.lookAtBlock(placeOfTool);
        other.lookAtBlock(placeOfHand);
      })
      .thenExecute(() => {
        // Both start in the same step. Otherwise the check that the second block still stands when
        // the first one is gone would say nothing about speed.
        holder.breakBlock(placeOfTool);
        other.breakBlock(placeOfHand);
      })
      .thenWait(() => test.assertBlockPresent(block, placeOfTool, false))
      .thenExecute(() => test.assertBlockPresent(block, placeOfHand, true))
      .thenWait(() => test.assertBlockPresent(block, placeOfHand, false))
      .thenExecute(() => assertUsedOnce(test, container, messages))
      .thenSucceed();
  };
}

/**
 * Building the test here only stores the options; players and blocks appear when the returned
 * function is run with a test.
 */
export const pickaxeSpeed = toolSpeed({
  nameWithTool: 'Pickaxe',
  nameWithout: 'No Pickaxe',
  tool: BrickmoorItemTypes.IronPickaxe,
  block: BrickmoorBlockTypes.Stone,
  messages: PICKAXE,
});

export const axeSpeed = toolSpeed({
  nameWithTool: 'Axe',
  nameWithout: 'No Axe',
  tool: BrickmoorItemTypes.WoodenAxe,
  block: BrickmoorBlockTypes.AcaciaWood,
  messages: AXE,
});

export const shovelSpeed = toolSpeed({
  nameWithTool: 'Shovel',
  nameWithout: 'No Shovel',
  tool: BrickmoorItemTypes.DiamondShovel,
  block: BrickmoorBlockTypes.Dirt,
  messages: SHOVEL,
});

/** From the bare hand up. */
const PICKAXES = [
  undefined,
  BrickmoorItemTypes.WoodenPickaxe,
  BrickmoorItemTypes.StonePickaxe,
  BrickmoorItemTypes.IronPickaxe,
  BrickmoorItemTypes.DiamondPickaxe,
];

/** Ores with the weakest pickaxe that gets something out of them, by its place in the list above. */
const ORES: readonly (readonly [block: string, pickaxe: number, drop: string])[] = [
  [BrickmoorBlockTypes.CoalOre, 1, BrickmoorItemTypes.Coal],
  [BrickmoorBlockTypes.CopperOre, 2, BrickmoorItemTypes.RawCopper],
  [BrickmoorBlockTypes.LapisOre, 2, BrickmoorItemTypes.LapisLazuli],
  [BrickmoorBlockTypes.IronOre, 2, BrickmoorItemTypes.RawIron],
  [BrickmoorBlockTypes.GoldOre, 3, BrickmoorItemTypes.RawGold],
  [BrickmoorBlockTypes.RedstoneOre, 3, BrickmoorItemTypes.Redstone],
  [BrickmoorBlockTypes.DiamondOre, 3, BrickmoorItemTypes.Diamond],
  [BrickmoorBlockTypes.EmeraldOre, 3, BrickmoorItemTypes.Emerald],
  [BrickmoorBlockTypes.QuartzOre, 1, BrickmoorItemTypes.Quartz],
  [BrickmoorBlockTypes.NetherGoldOre, 1, BrickmoorItemTypes.GoldNugget],
  [BrickmoorBlockTypes.AncientDebris, 4, BrickmoorItemTypes.AncientDebris],
];

/**
 * An undefined pickaxe stands for the bare hand, an undefined drop for an ore that must yield
 * nothing.
 */
interface OreRow {
  readonly block: string;
  readonly pickaxe: string | undefined;
  readonly drop: string | undefined;
}

/** Each ore once with what is just too weak for it, then with the fit pickaxe. */
const testData = ORES.flatMap(([block, pickaxe, drop]): OreRow[] => [
  { block, pickaxe: PICKAXES[pickaxe - 1], drop: undefined },
  { block, pickaxe: PICKAXES[pickaxe], drop },
]);

/**
 * Mines all rows at the same spot, one after the other. Coal with place 1 gives a round with the
 * bare hand and no drop, then one with the wooden pickaxe and coal; ancient debris with place 4
 * gives iron without a drop, then diamond with one.
 */
export function mineOres(test: Test): void {
  // Eleven ores with two rows each. Whoever adds an ore to the list has to raise this by 2.
  const expectedCount = 22;
  const orePlace = { x: 1, y: 2, z: 2 };
  const { player, container } = spawnEquipped(test, holderPlace, 'Ore Miner');
  // Given once before the rounds and not renewed; the duration of 300 is in ticks.
  player.addEffect(BrickmoorEffectTypes.Haste, 300, { amplifier: 15, showParticles: false });
  // The search for leftovers goes through the dimension, which works with world coordinates.
  const location = test.worldBlockLocation(orePlace);
  const sequence = test.startSequence();
  // Goes up while the loop queues the steps, before any of them runs. The check at the end thus
  // guards the size of the table, so that rows can't drop out unnoticed.
  let count = 0;
  for (const { block, pickaxe, drop } of testData) {
    count += 1;
    sequence
      .thenExecute(() => {
        test.setBlockType(block, orePlace);
        // Setting the slot without an item empties it, so the bare-handed round doesn't mine with
        // the pickaxe of the round before.
        if (pickaxe === undefined) container.setItem(0);
        else container.setItem(0, new ItemStack(pickaxe));
        player.breakBlock(orePlace);
      })
      .thenWait(() => test.assertBlockPresent(block, orePlace, false))
      .thenExecuteAfter(1, () => {
        // Runs one tick after the block is gone, to give a drop time to appear. The check for no
        // drop covers the whole test area, so it depends on the previous round having cleared its
        // items away.
        if (drop === undefined) test.assertEntityPresentInArea('brickmoor:item', false);
        else test.assertItemEntityPresent(drop, orePlace, 2);
      })
      .thenExecute(() => {
        // Takes in whatever lies within 2 blocks of the ore. The player is left out because it has
        // to mine the next ore too.
        const leftovers = test
          .getDimension()
          .getEntities({ excludeTypes: [BrickmoorEntityTypes.Player], location, maxDistance: 2 });
        // An item left here would make the next ore's round with the weak pickaxe fail, as that
        // one expects no items at all.
        for (const entity of leftovers) entity.remove();
      });
  }
  sequence
    .thenExecute(() =>
      test.assert(
        count === expectedCount,
        `Expected to execute loop ${expectedCount} times, but executed ${count} times`,
      ),
    )
    .thenSucceed();
}

export function axeStrippingWood(test: Test): void {
  const place = { x: 1, y: 2, z: 2 };
  const { player, container } = spawnEquipped(test, holderPlace, 'Wood stripping');
  // The axe goes into slot 0, the slot from which it is used on the log below.
  container.setItem(0, new ItemStack(BrickmoorItemTypes.DiamondAxe));
  test
    .startSequence()
    .thenExecute(() => test.setBlockType(BrickmoorBlockTypes.OakLog, place))
    .thenExecuteAfter(7, () => player.useItemInSlotOnBlock(0, place))
    .thenExecuteAfter(5, () => test.assertBlockPresent(BrickmoorBlockTypes.StrippedOakLog, place, true))
    .thenExecute(() => assertUsedOnce(test, container, AXE))
    .thenSucceed();
}

/**
 * The hoe is used on the upper face of the dirt, one tick after the sequence starts, and the wear
 * is checked in the step that follows.
 */
export function hoeMakeFarmland(test: Test): void {
  const place = { x: 1, y: 2, z: 1 };
  const { player, container } = spawnEquipped(
    test,
    holderPlace,
    'Soil tiller',
    BrickmoorItemTypes.NetheriteHoe,
  );
  test.setBlockType(BrickmoorBlockTypes.Dirt, place);
  test
    .startSequence()
    .thenExecuteAfter(1, () => useOn(player, 0, place, Direction.Up))
    .thenExecute(() => assertUsedOnce(test, container, HOE))
    .thenSucceed();
}

/**
 * The path block is looked for 5 ticks after the use, and the wear only once the block has been
 * confirmed.
 */
export function shovelMakePaths(test: Test): void {
  const place = { x: 1, y: 2, z: 2 };
  const { player, container } = spawnEquipped(
    test,
    holderPlace,
    'Path maker',
    BrickmoorItemTypes.WoodenShovel,
  );
  test.setBlockType(BrickmoorBlockTypes.Dirt, place);
  test
    .startSequence()
    .thenExecute(() => player.useItemInSlotOnBlock(0, place))
    .thenExecuteAfter(5, () => test.assertBlockPresent(BrickmoorBlockTypes.GrassPath, place, true))
    .thenExecute(() => assertUsedOnce(test, container, SHOVEL))
    .thenSucceed();
}

/**
 * Each player attacks once in its own lane, and the two pillagers are then compared. They are of
 * the same type and start with equal health, so the difference comes from the weapon.
 */
export function swordMoreDamage(test: Test): void {
  const { player: holder, container } = spawnEquipped(
    test,
    holderPlace,
    'Sword',
    BrickmoorItemTypes.GoldenSword,
  );
  const other = test.spawnSimulatedPlayer({ x: 2, y: 2, z: 0 }, 'No Sword', GameMode.Survival);
  // Spawned without behaviors, so that the pillagers neither walk out of reach nor fight back.
  const hitBySword = test.spawnWithoutBehaviors(BrickmoorEntityTypes.Pillager, { x: 1, y: 2, z: 2 });
  const hitByHand = test.spawnWithoutBehaviors(BrickmoorEntityTypes.Pillager, { x: 2, y: 2, z: 2 });
  test
    .startSequence()
    .thenExecuteAfter(10, () => {
      // An attack names no target, which is why each player has a pillager in front of it at the
      // same x.
      holder.attack();
      other.attack();
    })
    .thenExecute(() => {
      // Health is read after the attacks. Each pillager must first be below its default value, so
      // that a missed blow is reported as such and not as a weak one.
      const bySword = GameTestExtensions.getEntityComponentOrAssert(test, hitBySword, 'health');
      const byHand = GameTestExtensions.getEntityComponentOrAssert(test, hitByHand, 'health');
      test.assert(
        bySword.currentValue < bySword.defaultValue,
        'Pillager hit with a sword did not lose any health',
      );
      test.assert(
        byHand.currentValue < byHand.defaultValue,
        'Pillager hit with a hand did not lose any health',
      );
      // More health left means less damage taken, hence the hand's victim must be the higher one.
      test.assert(
        byHand.currentValue > bySword.currentValue,
        'Pillager hit with a sword was expected to lose more health',
      );
    })
    .thenExecute(() => assertUsedOnce(test, container, SWORD))
    .thenExecute(() => {
      hitBySword.remove();
      hitByHand.remove();
    })
    .thenSucceed();
}
