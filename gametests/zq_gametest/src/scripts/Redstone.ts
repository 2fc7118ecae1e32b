/*
 * Registers the comparator tests, most of them as table rows of test name, structure, a number and
 * test function. `registerTests` receives either `register` or `registerAsync`, and the test
 * functions come from the comparatorTests modules. Calls such as `measureBlocks(CAKES)` run while
 * this module loads and return the function that is registered. Importing the module is enough to
 * register everything.
 */
import { register, registerAsync, Tags } from '@brickmoor/server-gametest';
import { BrickmoorBlockTypes, BrickmoorEntityTypes } from '@brickmoor/zodired-data-wrapper';
import {
  CAKES,
  CAULDRONS,
  COMPOSTERS,
  END_PORTAL_FRAMES,
  HIVES,
  measureBlocks,
  RESPAWN_ANCHORS,
} from './comparatorTests/blockStates';
import {
  blockAt,
  fuelledBrewingStand,
  measureFilling,
  measureJukebox,
  measureStackSizes,
  minecart,
} from './comparatorTests/containers';
import { maintain, measureThroughBlock, weighAgainstSides } from './comparatorTests/signals';
import {
  measureBookshelf,
  measureCommandBlocks,
  measureItemFrames,
  measureLecterns,
} from './comparatorTests/usedBlocks';
import { registerTests } from './registerTests';

/**
 * Structure names shared by the rows below. Several tests load the same structure, so a change to
 * one of these layouts affects every row that names it.
 */
const MAINTAIN = 'redstone/comparator:maintain';
const COMPARE = 'redstone/comparator:compare';
const SUBTRACT = 'redstone/comparator:subtract';
const THROUGH_BLOCK = 'redstone/comparator:measure_through_block';
const BLANK = 'redstone/comparator:measure_blank';
const BLANK_THROUGH_BLOCK = 'redstone/comparator:measure_blank_through_block';
const COMMAND_BLOCKS = 'redstone/comparator:measure_impulse_command_block';
const LECTERNS = 'redstone/comparator:measure_20_lecterns';

/**
 * Handed to each `registerTests` call. The two tests registered through a builder chain repeat
 * both tags by hand, so a new tag has to be added there as well.
 */
const tags = ['redstone', Tags.suiteDefault];

// The compare and subtract rows share one factory and differ in structure, position and the four
// values they pass.
registerTests(register, 'zq', tags, [
  ['comparator_maintain', MAINTAIN, 30, maintain],
  ['comparator_compare', COMPARE, 30, weighAgainstSides({ x: 4, y: 3, z: 1 }, [14, 0, 14, 14])],
  ['comparator_subtract', SUBTRACT, 30, weighAgainstSides({ x: 3, y: 3, z: 1 }, [15, 0, 1, 2])],
  ['comparator_measure_general', THROUGH_BLOCK, 30, measureThroughBlock],
  ['comparator_measure_stackables_and_nonstackables', BLANK, 30, measureStackSizes],
]);

/**
 * Each row holds a test name, the number of slots and a way to get the container. `blockAt` and
 * `minecart` are called here to build that getter, while `fuelledBrewingStand` is passed as it is.
 * `as const` keeps the rows as tuples, so destructuring them below gives each element its own
 * type.
 */
const containers = [
  ['comparator_measure_furnace', 3, blockAt(BrickmoorBlockTypes.Furnace)],
  ['comparator_measure_blast_furnace', 3, blockAt(BrickmoorBlockTypes.BlastFurnace)],
  ['comparator_measure_smoker', 3, blockAt(BrickmoorBlockTypes.Smoker)],
  ['comparator_measure_hopper', 5, blockAt(BrickmoorBlockTypes.Hopper)],
  ['comparator_measure_hopper_minecart', 5, minecart(BrickmoorEntityTypes.HopperMinecart)],
  ['comparator_measure_brewing_stand', 5, fuelledBrewingStand],
  ['comparator_measure_dispenser', 9, blockAt(BrickmoorBlockTypes.Dispenser)],
  ['comparator_measure_dropper', 9, blockAt(BrickmoorBlockTypes.Dropper)],
  ['comparator_measure_single_chest', 27, blockAt(BrickmoorBlockTypes.Chest)],
  ['comparator_measure_chest_minecart', 27, minecart(BrickmoorEntityTypes.ChestMinecart)],
  ['comparator_measure_shulker', 27, blockAt(BrickmoorBlockTypes.UndyedShulkerBox)],
  ['comparator_measure_barrel', 27, blockAt(BrickmoorBlockTypes.Barrel)],
] as const;
/**
 * Counted as one container of 54 slots, twice the 27 of a single chest. It needs a position of its
 * own, so it stays out of the shared table.
 */
const doubleChest = blockAt(BrickmoorBlockTypes.Chest, { x: 2, y: 2, z: 1 });

// These go through `registerAsync`, which expects test functions that return a promise. The
// container rows gain their structure and number here, so a new container needs only a line in the
// table above.
registerTests(registerAsync, 'zq', tags, [
  ...containers.map(
    ([name, slots, getContainer]) => [name, BLANK, 80, measureFilling(slots, getContainer)] as const,
  ),
  ['comparator_measure_jukebox', BLANK, 100, measureJukebox],
  ['comparator_measure_double_chest', BLANK, 80, measureFilling(54, doubleChest)],
]);

registerTests(register, 'zq', tags, [
  ['comparator_measure_beehive_and_beenest', BLANK, 50, measureBlocks(HIVES)],
  ['comparator_measure_cake', BLANK, 50, measureBlocks(CAKES)],
  ['measure_cauldron', BLANK, 100, measureBlocks(CAULDRONS)],
  ['comparator_measure_composter', BLANK, 50, measureBlocks(COMPOSTERS)],
  ['comparator_measure_command_block', COMMAND_BLOCKS, 100, measureCommandBlocks],
  ['comparator_measure_end_portal_frame', BLANK, 50, measureBlocks(END_PORTAL_FRAMES)],
]);

// Uses the builder directly because it sets `setupTicks`, for which the table rows have no entry.
// The 10 ticks pass between loading the structure and starting the test.
register('zq', 'comparator_measure_item_frames', measureItemFrames)
  .structureName(BLANK_THROUGH_BLOCK)
  .setupTicks(10)
  .maxTicks(100)
  .tag('redstone')
  .tag(Tags.suiteDefault);

// Has a structure of its own and the same setup delay and tick limit as the item frame test.
register('zq', 'comparator_measure_lectern', measureLecterns)
  .structureName(LECTERNS)
  .setupTicks(10)
  .maxTicks(100)
  .tag('redstone')
  .tag(Tags.suiteDefault);

registerTests(register, 'zq', tags, [
  ['comparator_measure_respawn_anchor', BLANK, 50, measureBlocks(RESPAWN_ANCHORS)],
  ['comparator_measure_chiseled_bookshelf', BLANK_THROUGH_BLOCK, 100, measureBookshelf],
]);
