/*
 * Covers survival block handling: placing blocks, torches and seeds, using up the placed item,
 * breaking, and picking up the drop. Most placing tests keep a table whose order matches the
 * inventory slots, because items added one by one to an empty inventory fill it from slot 0. Loops
 * over such a table append steps to one sequence, which runs them in that order later. `useOn` is
 * the shared way to place something and needs an item already in the given slot.
 */
import { type Container, Direction, GameMode, ItemStack, type Vector3 } from '@brickmoor/server';
import type { SimulatedPlayer, Test } from '@brickmoor/server-gametest';
import {
  BrickmoorBlockTypes,
  BrickmoorEffectTypes,
  BrickmoorItemTypes,
} from '@brickmoor/zodired-data-wrapper';
import { containerOf } from '../steps';

/** Looks at the block and uses the slot's item on it. */
export function useOn(player: SimulatedPlayer, slot: number, place: Vector3, face: Direction): void {
  // Turns the player towards the block before the item is used, within the same tick.
  player.lookAtBlock(place);
  player.useItemInSlotOnBlock(slot, place, face);
}

export function placeRegularBlocks(test: Test): void {
  const expectedSize = 36;
  const placements = [
    { item: BrickmoorItemTypes.Dirt, block: BrickmoorBlockTypes.Dirt, place: { x: 0, y: 2, z: 1 } },
    { item: BrickmoorItemTypes.Stone, block: BrickmoorBlockTypes.Stone, place: { x: 1, y: 2, z: 1 } },
    { item: BrickmoorItemTypes.OakPlanks, block: BrickmoorBlockTypes.OakPlanks, place: { x: 2, y: 2, z: 1 } },
  ];
  const player = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 0 }, 'Block Placer - regular', GameMode.Survival);
  const container = containerOf(test, player);
  // The three items differ and so cannot stack: dirt goes to slot 0, stone to slot 1, planks to
  // slot 2. The loop below relies on this by taking the index of a placement as its slot.
  const sequence = test.startSequence().thenExecute(() => {
    for (const { item } of placements) container.addItem(new ItemStack(item, 1));
  });
  placements.forEach(({ place }, slot) => {
    sequence.thenExecute(() => useOn(player, slot, place, Direction.Up)).thenIdle(10);
  });
  sequence
    .thenExecute(() => {
      // Each block is expected at the very position that was used, not one above it.
      for (const { block, place } of placements) test.assertBlockPresent(block, place, true);
      // Every slot is checked, not just the first three, so an item moved elsewhere also fails the
      // test. An empty slot reads as undefined.
      const { size } = container;
      for (let slot = 0; slot < size; slot++) {
        test.assert(
          container.getItem(slot) === undefined,
          "Player's inventory is not empty after placing blocks",
        );
      }
      test.assert(size === expectedSize, `Expected inventory size to be ${expectedSize}, but got ${size}`);
    })
    .thenSucceed();
}

export function placeTorch(test: Test): void {
  // `face` is the side of the used block that is clicked, and `facing` names the side of the torch
  // on which that block lies. Clicking the north face of the block at z 4 puts the torch at z 3,
  // with its support to the south. The last row stands on the floor at y 1 and gives 'top'.
  const placements = [
    { used: { x: 2, y: 2, z: 4 }, face: Direction.North, torch: { x: 2, y: 2, z: 3 }, facing: 'south' },
    { used: { x: 0, y: 2, z: 2 }, face: Direction.East, torch: { x: 1, y: 2, z: 2 }, facing: 'west' },
    { used: { x: 2, y: 2, z: 0 }, face: Direction.South, torch: { x: 2, y: 2, z: 1 }, facing: 'north' },
    { used: { x: 4, y: 2, z: 2 }, face: Direction.West, torch: { x: 3, y: 2, z: 2 }, facing: 'east' },
    { used: { x: 2, y: 1, z: 2 }, face: Direction.Up, torch: { x: 2, y: 2, z: 2 }, facing: 'top' },
  ];
  const player = test.spawnSimulatedPlayer({ x: 2, y: 2, z: 2 }, 'Torch placer', GameMode.Survival);
  for (const { used, face } of placements) {
    // Only the four walls are built here. The floor block must already be part of the structure.
    if (face !== Direction.Up) test.setBlockType(BrickmoorBlockTypes.PolishedAndesite, used);
  }
  const sequence = test.startSequence().thenExecute(() => {
    // One stack of five serves the five placements, so every step uses slot 0. A new row needs one
    // more torch.
    containerOf(test, player).addItem(new ItemStack(BrickmoorItemTypes.Torch, 5));
  });
  for (const { used, face } of placements) {
    sequence.thenExecuteAfter(10, () => useOn(player, 0, used, face));
  }
  sequence
    .thenExecute(() => {
      // Checked after the last placement, so a torch that a later step knocks off is noticed as
      // well.
      for (const { torch, facing } of placements) {
        test.assertBlockState(torch, ({ permutation }) =>
          permutation.matches(BrickmoorBlockTypes.Torch, { torch_facing_direction: facing }),
        );
      }
    })
    .thenSucceed();
}

export function placeBlockConsumeItem(test: Test): void {
  const player = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 0 }, 'Block Placer - consume', GameMode.Survival);
  const container = containerOf(test, player);
  // The item gets 4 ticks in the inventory before it is used, and the slot is read 2 ticks after
  // that. One dirt was added, so using it up leaves slot 0 undefined.
  test
    .startSequence()
    .thenExecute(() => container.addItem(new ItemStack(BrickmoorItemTypes.Dirt, 1)))
    .thenExecuteAfter(4, () => useOn(player, 0, { x: 1, y: 2, z: 1 }, Direction.Up))
    .thenExecuteAfter(2, () =>
      test.assert(container.getItem(0) === undefined, 'Survival player did not consume item'),
    )
    .thenSucceed();
}

export function destroyBlock(test: Test): void {
  const player = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 0 }, 'Survival break block', GameMode.Survival);
  // Haste shortens the breaking time and lasts 300 ticks, 15 seconds at the usual 20 ticks per
  // second. The three blocks should be broken within that span.
  player.addEffect(BrickmoorEffectTypes.Haste, 300, { amplifier: 15, showParticles: false });
  const blocks = [
    { block: BrickmoorBlockTypes.Dirt, place: { x: 0, y: 2, z: 2 } },
    { block: BrickmoorBlockTypes.Stone, place: { x: 1, y: 2, z: 2 } },
    { block: BrickmoorBlockTypes.OakWood, place: { x: 2, y: 2, z: 2 } },
  ];
  for (const { block, place } of blocks) test.setBlockType(block, place);
  const sequence = test.startSequence();
  // Each block must turn to air before the next one is started, since a player breaks one block at
  // a time.
  for (const { place } of blocks) {
    sequence
      .thenExecute(() => player.breakBlock(place))
      .thenWait(() => test.assertBlockPresent(BrickmoorBlockTypes.Air, place, true));
  }
  sequence.thenSucceed();
}

export function blockDropPickup(test: Test): void {
  const place = { x: 1, y: 2, z: 2 };
  const player = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 1 }, 'Survival break block', GameMode.Survival);
  // The slot object stays bound to slot 0, so reading its `typeId` at the end shows what has been
  // picked up since.
  const firstSlot = containerOf(test, player).getSlot(0);
  test.setBlockType(BrickmoorBlockTypes.Dirt, place);
  // The drop is checked within one block of the broken dirt before the player moves, as walking
  // there collects it. The 10 ticks after the step forward leave time for the pickup.
  test
    .startSequence()
    .thenExecute(() => player.breakBlock(place))
    .thenWait(() => test.assertBlockPresent(BrickmoorBlockTypes.Air, place, true))
    .thenExecute(() => test.assertItemEntityPresent(BrickmoorItemTypes.Dirt, place, 1, true))
    .thenExecuteAfter(5, () => player.moveRelative(0, 1))
    .thenExecuteAfter(10, () =>
      test.assert(
        firstSlot.typeId === BrickmoorItemTypes.Dirt,
        'Dirt block was not picked up by the Simulated Player',
      ),
    )
    .thenSucceed();
}

/**
 * The index of an entry is also the slot of its seed, so the order here decides which slot is
 * used. Seed and crop are listed separately because their types differ, as with pumpkin seeds and
 * the pumpkin stem.
 */
const CROPS = [
  {
    seed: BrickmoorItemTypes.WheatSeeds,
    crop: BrickmoorBlockTypes.Wheat,
    message: 'Wheat seeds were not consumed',
  },
  { seed: BrickmoorItemTypes.Carrot, crop: BrickmoorBlockTypes.Carrots, message: 'Carrot was not consumed' },
  { seed: BrickmoorItemTypes.Potato, crop: BrickmoorBlockTypes.Potatoes, message: 'Potato was not consumed' },
  {
    seed: BrickmoorItemTypes.PumpkinSeeds,
    crop: BrickmoorBlockTypes.PumpkinStem,
    message: 'Pumpkin seeds were not consumed',
  },
  {
    seed: BrickmoorItemTypes.MelonSeeds,
    crop: BrickmoorBlockTypes.MelonStem,
    message: 'Melon seeds were not consumed',
  },
  {
    seed: BrickmoorItemTypes.BeetrootSeeds,
    crop: BrickmoorBlockTypes.Beetroot,
    message: 'Beetroot seeds were not consumed',
  },
];

export function placeSeeds(test: Test): void {
  const farmland = { x: 0, y: 2, z: 1 };
  const cropPlace = { x: 0, y: 3, z: 1 };
  const player = test.spawnSimulatedPlayer({ x: 0, y: 2, z: 0 }, 'Block Placer - seeds', GameMode.Survival);
  // The andesite and the farmland keep the water in.
  for (const place of [
    { x: 1, y: 2, z: 0 },
    { x: 2, y: 2, z: 1 },
    { x: 1, y: 2, z: 2 },
  ]) {
    test.setBlockType(BrickmoorBlockTypes.PolishedAndesite, place);
  }
  test.setBlockType(BrickmoorBlockTypes.Water, { x: 1, y: 2, z: 1 });
  test.setBlockType(BrickmoorBlockTypes.Farmland, farmland);
  // Assigned in the first step of the sequence and read only by later ones, so the steps must keep
  // this order.
  let container: Container;
  const sequence = test.startSequence().thenExecute(() => {
    container = containerOf(test, player);
    for (const { seed } of CROPS) container.addItem(new ItemStack(seed, 1));
  });
  // All crops share one piece of farmland, taking 11 ticks each, or 66 for the six. Using the
  // farmland at y 2 plants the crop at y 3.
  CROPS.forEach(({ crop, message }, slot) => {
    sequence
      .thenExecuteAfter(1, () => useOn(player, slot, farmland, Direction.Up))
      .thenExecuteAfter(10, () => {
        test.assert(container.getItem(slot) === undefined, message);
        test.assertBlockPresent(crop, cropPlace, true);
        // Clears the spot for the next seed, which could not be planted while this crop stands.
        test.setBlockType(BrickmoorBlockTypes.Air, cropPlace);
      });
  });
  sequence.thenSucceed();
}
