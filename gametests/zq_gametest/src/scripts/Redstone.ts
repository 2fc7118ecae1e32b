import {
  type RegistrationBuilder,
  register,
  registerAsync,
  Tags,
  type Test,
} from '@brickmoor/server-gametest';
import { BrickmoorBlockTypes, BrickmoorEntityTypes } from '@brickmoor/zodired-data-wrapper';
import { configure, type TestOptions } from '../../../shared/configure';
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

const complete = (registration: RegistrationBuilder, options: TestOptions): void =>
  configure(
    registration,
    { structure: 'redstone/comparator:measure_blank', ...options },
    'redstone',
    Tags.suiteDefault,
  );

const add = (name: string, options: TestOptions, body: (test: Test) => void): void =>
  complete(register('zq', name, body), options);

const addAsync = (name: string, maxTicks: number, body: (test: Test) => Promise<void>): void =>
  complete(registerAsync('zq', name, body), { maxTicks });

add('comparator_maintain', { structure: 'redstone/comparator:maintain', maxTicks: 30 }, maintain);
add(
  'comparator_compare',
  { structure: 'redstone/comparator:compare', maxTicks: 30 },
  weighAgainstSides({ x: 4, y: 3, z: 1 }, 14, [0, 14, 14]),
);
add(
  'comparator_subtract',
  { structure: 'redstone/comparator:subtract', maxTicks: 30 },
  weighAgainstSides({ x: 3, y: 3, z: 1 }, 15, [0, 1, 2]),
);
add(
  'comparator_measure_general',
  { structure: 'redstone/comparator:measure_through_block', maxTicks: 30 },
  measureThroughBlock,
);
add('comparator_measure_stackables_and_nonstackables', { maxTicks: 30 }, measureStackSizes);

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
for (const [name, slots, getContainer] of containers) {
  addAsync(name, 80, measureFilling(slots, getContainer));
}

addAsync('comparator_measure_jukebox', 100, measureJukebox);
addAsync(
  'comparator_measure_double_chest',
  80,
  measureFilling(54, blockAt(BrickmoorBlockTypes.Chest, { x: 2, y: 2, z: 1 })),
);

add('comparator_measure_beehive_and_beenest', { maxTicks: 50 }, measureBlocks(HIVES));
add('comparator_measure_cake', { maxTicks: 50 }, measureBlocks(CAKES));
add('measure_cauldron', { maxTicks: 100 }, measureBlocks(CAULDRONS));
add('comparator_measure_composter', { maxTicks: 50 }, measureBlocks(COMPOSTERS));
add(
  'comparator_measure_command_block',
  { structure: 'redstone/comparator:measure_impulse_command_block', maxTicks: 100 },
  measureCommandBlocks,
);
add('comparator_measure_end_portal_frame', { maxTicks: 50 }, measureBlocks(END_PORTAL_FRAMES));
add(
  'comparator_measure_item_frames',
  { structure: 'redstone/comparator:measure_blank_through_block', setupTicks: 10, maxTicks: 100 },
  measureItemFrames,
);
add(
  'comparator_measure_lectern',
  { structure: 'redstone/comparator:measure_20_lecterns', setupTicks: 10, maxTicks: 100 },
  measureLecterns,
);
add('comparator_measure_respawn_anchor', { maxTicks: 50 }, measureBlocks(RESPAWN_ANCHORS));
add(
  'comparator_measure_chiseled_bookshelf',
  { structure: 'redstone/comparator:measure_blank_through_block', maxTicks: 100 },
  measureBookshelf,
);
