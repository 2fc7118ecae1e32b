/*
 * Checks the comparator power of containers by what is in them. A getter places the block or
 * minecart and hands over its container; the runner then refills that container for each power
 * from 0 to 15, idles and compares. Jukeboxes go the same way with a table of discs, while the
 * test for stack sizes queues its steps on a sequence instead. The async tests have to report
 * success themselves once their loop is through.
 */
import { type Container, ItemStack, type Vector3 } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { BrickmoorBlockTypes, BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from '../GameTestExtensions';
import { MEASURED, OUTPUT } from './places';

/**
 * The stack size of the dirt used for filling; the item counts below hold only for items that
 * stack to 64.
 */
const FULL_SLOT = 64;

/**
 * Power 0 needs no items and power 1 a single one. From there each step takes a fourteenth of the
 * capacity, rounded up: with 27 slots, 1728 items in all, power 2 needs 124 and power 15 all 1728.
 */
interface ContainerRow {
  readonly expectedPower: number;
  readonly itemCount: number;
}

/** The least items that reach each power in a container of so many slots. */
const containerRows = (slots: number): ContainerRow[] =>
  Array.from({ length: 16 }, (_, expectedPower) => ({
    expectedPower,
    itemCount: expectedPower < 2 ? expectedPower : Math.ceil(((expectedPower - 1) * FULL_SLOT * slots) / 14),
  }));

/**
 * The little that blocks and entities have in common here, so that one lookup serves both.
 */
interface Holder {
  readonly typeId: string;
  getComponent(componentId: 'inventory'): { readonly container: Container | undefined } | undefined;
}

function containerOrAssert(test: Test, holder: Holder): Container {
  // A missing component and a component without a container both end up as undefined, and the
  // guard below fails the test for either.
  const container = holder.getComponent('inventory')?.container;
  const message = `Inventory component was not found on ${holder.typeId}`;
  GameTestExtensions.assertDefinedTypeGuard(test, container, message);
  return container;
}

async function getBlockInventoryComponentOrAssert(test: Test, location: Vector3): Promise<Container> {
  return containerOrAssert(test, test.getBlock(location));
}

async function getEntityInventoryComponentOrAssert(test: Test, entity: Holder): Promise<Container> {
  return containerOrAssert(test, entity);
}

/**
 * Clears first, so the count is the total afterwards and not an addition. A count of 0 just leaves
 * the container empty.
 */
function addItemsToContainer(container: Container, itemStack: ItemStack, count: number): void {
  container.clearAll();
  for (let added = 0; added < count; added++) container.addItem(itemStack);
}

/**
 * Reads the power once and doesn't wait for it, so callers must let the comparator settle
 * beforehand.
 */
async function matchRedstonePowerOrAssert(
  test: Test,
  location: Vector3,
  expectedPower: number,
): Promise<void> {
  const power = test.getBlock(location).getRedstonePower();
  test.assert(power === expectedPower, `Detected ${power} but expected ${expectedPower} redstone output`);
}

async function comparatorBlockInventoryOutputTestFunction(
  test: Test,
  container: Container,
  output: Vector3,
  rows: readonly ContainerRow[],
): Promise<void> {
  // A stack of one, so that each call of addItem adds exactly one item and the counts from the
  // rows come out right.
  const dirt = new ItemStack(BrickmoorItemTypes.Dirt, 1);
  await test.idle(1);
  for (const { expectedPower, itemCount } of rows) {
    addItemsToContainer(container, dirt, itemCount);
    // Three ticks for the comparator to follow the new filling before the single reading.
    await test.idle(3);
    await matchRedstonePowerOrAssert(test, output, expectedPower);
  }
}

/**
 * A function rather than a container, because the block can be placed only once the test is
 * running.
 */
type GetContainer = (test: Test) => Promise<Container>;

/** Places the block; with more places than one, the first one's container stands for all. */
export const blockAt =
  (blockType: string, ...places: readonly Vector3[]): GetContainer =>
  async (test) => {
    for (const place of [MEASURED, ...places]) test.setBlockType(blockType, place);
    return getBlockInventoryComponentOrAssert(test, MEASURED);
  };

export const minecart =
  (entityType: string): GetContainer =>
  async (test) => {
    // The cart is measured through the rail beneath it, so the rail has to be there before the
    // cart is spawned.
    test.setBlockType(BrickmoorBlockTypes.DetectorRail, MEASURED);
    return getEntityInventoryComponentOrAssert(test, test.spawn(entityType, MEASURED));
  };

/** The stand takes its fuel in before the count begins. */
export const fuelledBrewingStand: GetContainer = async (test) => {
  const container = await blockAt(BrickmoorBlockTypes.BrewingStand)(test);
  // The powder goes into slot 4 by itself. The tick after it comes before the runner's first fill,
  // which clears the whole container.
  container.setItem(4, new ItemStack(BrickmoorItemTypes.BlazePowder, 1));
  await test.idle(1);
  return container;
};

/**
 * The number of slots must match the container that the getter returns, since all item counts are
 * worked out from it.
 */
export const measureFilling = (slots: number, getContainer: GetContainer) => async (test: Test) => {
  const container = await getContainer(test);
  await comparatorBlockInventoryOutputTestFunction(test, container, OUTPUT, containerRows(slots));
  test.succeed();
};

/**
 * Two discs share power 14, but they are kept apart, so the expected power changes with each disc.
 */
const DISCS: readonly (readonly [disc: BrickmoorItemTypes, expectedPower: number])[] = [
  [BrickmoorItemTypes.MusicDisc13, 1],
  [BrickmoorItemTypes.MusicDiscCat, 2],
  [BrickmoorItemTypes.MusicDiscRelic, 14],
  [BrickmoorItemTypes.MusicDiscBlocks, 3],
  [BrickmoorItemTypes.MusicDiscChirp, 4],
  [BrickmoorItemTypes.MusicDiscFar, 5],
  [BrickmoorItemTypes.MusicDiscMall, 6],
  [BrickmoorItemTypes.MusicDiscMellohi, 7],
  [BrickmoorItemTypes.MusicDiscStal, 8],
  [BrickmoorItemTypes.MusicDiscStrad, 9],
  [BrickmoorItemTypes.MusicDiscWard, 10],
  [BrickmoorItemTypes.MusicDisc11, 11],
  [BrickmoorItemTypes.MusicDiscWait, 12],
  [BrickmoorItemTypes.MusicDiscPigstep, 13],
  [BrickmoorItemTypes.MusicDiscOtherside, 14],
  [BrickmoorItemTypes.MusicDisc5, 15],
];

export async function measureJukebox(test: Test): Promise<void> {
  const container = await blockAt(BrickmoorBlockTypes.Jukebox)(test);
  await test.idle(1);
  for (const [disc, expectedPower] of DISCS) {
    addItemsToContainer(container, new ItemStack(disc), 1);
    await test.idle(3);
    await matchRedstonePowerOrAssert(test, OUTPUT, expectedPower);
  }
  test.succeed();
}

/**
 * Nine stacks of 64, of 16 and of single items must all read 15, which shows that a slot is
 * weighed by its item's own stack limit and not by the bare count.
 */
export function measureStackSizes(test: Test): void {
  test.setBlockType(BrickmoorBlockTypes.Dispenser, MEASURED);
  const container = test.getBlock(MEASURED).getComponent('inventory')?.container;
  const sequence = test.startSequence().thenWait(() => test.assertRedstonePower(OUTPUT, 0));
  const stacks = [
    new ItemStack(BrickmoorItemTypes.Dirt, 64),
    new ItemStack(BrickmoorItemTypes.Egg, 16),
    new ItemStack(BrickmoorItemTypes.WoodenSword),
  ];
  stacks.forEach((stack, index) => {
    // The dispenser starts out empty, so only later stacks need clearing. Going back to 0 in
    // between keeps the wait for 15 from passing on the previous stack.
    if (index > 0) {
      sequence
        .thenExecuteAfter(2, () => container?.clearAll())
        .thenWait(() => test.assertRedstonePower(OUTPUT, 0));
    }
    sequence
      .thenExecuteAfter(2, () => {
        // One full stack for each of the dispenser's nine slots.
        for (let slot = 0; slot < 9; slot++) container?.addItem(stack);
      })
      .thenWait(() => test.assertRedstonePower(OUTPUT, 15));
  });
  sequence.thenSucceed();
}
