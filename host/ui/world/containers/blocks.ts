/*
 * Supplies the starting contents of the chests and of what the player carries. Stacks are written
 * sparsely, by slot number, and `fill` turns them into complete rows of slots. The rows are then
 * keyed by container id, the form in which the storage takes them. Each call of the exported
 * functions builds new slots, so two worlds don't share their amounts.
 */
import { ChestType, ContainerId } from '#ingame/containers/containerIds';
import { items } from './items';
import type { Item, Slot } from './slots';
import type { Contents } from './storage';

const {
  stone,
  grass,
  planks,
  log,
  coal,
  rawIron,
  ironIngot,
  goldIngot,
  apple,
  bread,
  sword,
  pickaxe,
  torch,
  emerald,
  potion,
  bucket,
  chest: chestItem,
} = items;

/**
 * Keys count from 0 and must lie below the size of the container: `fill` never looks at a higher
 * one, so its stack would be missing without an error.
 */
type Stacks = Readonly<Record<number, readonly [Item, number]>>;

/** Stacks by the numbers of their slots. */
const fill = (size: number, stacks: Stacks = {}): readonly Slot[] =>
  Array.from({ length: size }, (_, index) => {
    // A number without a stack falls back to an empty pair, which gives no item and the amount 0,
    // a free slot. `fill(27, { 4: [emerald, 1] })` makes 26 free slots and one emerald.
    const [item, amount = 0] = stacks[index] ?? [];
    // One object for each slot, because moves change slots in place.
    return { item, amount };
  });

interface ChestBlock {
  readonly name: string;
  readonly type: ChestType;
  readonly contents: Contents;
}

/**
 * The last argument may give just one of its two fields: the double chest passes `size: 54`, so
 * its slots run from 0 to 53, and keeps the usual container id.
 */
const chest = (
  name: string,
  type: ChestType,
  stacks: Stacks,
  { size = 27, container = ContainerId.LEVEL_ENTITY_CONTAINER } = {},
): ChestBlock => ({ name, type, contents: new Map([[container, fill(size, stacks)]]) });

/** What stands around in the world, by what the host calls it. */
export const createChests = () => ({
  Chest: chest('Chest', ChestType.Chest, {
    0: [stone, 64],
    1: [stone, 20],
    3: [sword, 1],
    5: [apple, 12],
    10: [emerald, 3],
    13: [potion, 1],
    16: [goldIngot, 9],
    20: [planks, 64],
    22: [rawIron, 31],
    26: [torch, 48],
  }),
  'Double chest': chest(
    'Large Chest',
    ChestType.Chest,
    {
      0: [grass, 64],
      2: [log, 17],
      9: [bread, 6],
      11: [stone, 64],
      12: [stone, 64],
      24: [bucket, 1],
      30: [coal, 40],
      35: [pickaxe, 1],
      44: [ironIngot, 22],
      53: [chestItem, 2],
    },
    { size: 54 },
  ),
  'Trapped chest': chest('Trapped Chest', ChestType.TrappedChest, { 4: [emerald, 1] }),
  'Copper chest': chest('Copper Chest', ChestType.CopperChest, { 2: [ironIngot, 40], 14: [coal, 64] }),
  'Chest with a long name': chest(
    'Everything that Robin ever dug up. '.repeat(6),
    ChestType.Chest,
    {},
    { size: 54 },
  ),
  Barrel: chest(
    'Barrel',
    ChestType.Barrel,
    { 0: [apple, 64], 1: [apple, 64], 8: [bread, 33] },
    { container: ContainerId.BARREL_CONTAINER },
  ),
  'Ender chest': chest('Ender Chest', ChestType.EnderChest, { 13: [goldIngot, 64], 17: [potion, 2] }),
  'Shulker box': chest(
    '§dTravel §bbox',
    ChestType.ShulkerBox,
    { 3: [torch, 64], 4: [bucket, 1], 21: [planks, 12] },
    { container: ContainerId.SHULKER_BOX_CONTAINER },
  ),
});

/**
 * 27 and 9 slots, 36 in all. The inventory starts with five stacks, so its first free slot is
 * number 2.
 */
export const createCarriedItems = (): Contents =>
  new Map([
    [
      ContainerId.INVENTORY_CONTAINER,
      fill(27, { 0: [rawIron, 16], 1: [log, 24], 4: [stone, 40], 11: [apple, 5], 25: [grass, 64] }),
    ],
    [
      ContainerId.HOTBAR_CONTAINER,
      fill(9, { 0: [pickaxe, 1], 1: [torch, 30], 2: [bread, 8], 7: [coal, 10], 8: [bucket, 1] }),
    ],
  ]);
