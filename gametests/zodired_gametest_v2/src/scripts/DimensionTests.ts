/*
 * Registers tests that run in the nether and the end: a bed must blow up when used, and poured
 * water must vanish in the nether but stay in the end. The bodies are written once and know
 * nothing of the dimension; add binds each to a structure, a position and a dimension, and
 * pourWater is told beforehand which outcome to expect. The dimension types are looked up while
 * the module loads, before the registrations that use them.
 */
import {
  type DimensionType,
  DimensionTypes,
  Direction,
  GameMode,
  ItemStack,
  system,
  TicksPerSecond,
  type Vector3,
} from '@brickmoor/server';
import { registerAsync, Tags, type Test } from '@brickmoor/server-gametest';
import {
  BrickmoorBlockTypes,
  BrickmoorDimensionTypes,
  BrickmoorItemTypes,
} from '@brickmoor/zodired-data-wrapper';

const PLAYER_PLACE = { x: 3, y: 2, z: 3 };

/** Outside the overworld nobody sleeps. */
async function explodeBed(test: Test): Promise<void> {
  const bed = { x: 5, y: 2, z: 5 };
  const player = test.spawnSimulatedPlayer(PLAYER_PLACE, 'Sleepy fella', GameMode.Survival);
  test.assertBlockPresent(BrickmoorBlockTypes.Bed, bed, true);
  await system.waitTicks(20);
  // The bed is asserted present before this use and absent after it, with 20 ticks on both sides,
  // so its absence can be put down to the interaction.
  test.assert(player.interactWithBlock(bed, Direction.Down), 'Bed was not interacted with');
  await system.waitTicks(20);
  test.assertBlockPresent(BrickmoorBlockTypes.Bed, bed, false);
  test.succeed();
}

/**
 * Takes the expected outcome first and returns the test body: true asks for water at the place
 * after ten ticks, false asks for none there.
 */
const pourWater =
  (staysLiquid: boolean) =>
  async (test: Test): Promise<void> => {
    const place = { x: 1, y: 2, z: 1 };
    const player = test.spawnSimulatedPlayer(PLAYER_PLACE, 'Gardener', GameMode.Survival);
    player.useItemOnBlock(new ItemStack(BrickmoorItemTypes.WaterBucket), place);
    await system.waitTicks(10);
    test.assertBlockPresent(BrickmoorBlockTypes.Water, place, staysLiquid);
    test.succeed();
  };

interface Place {
  readonly structure: string;
  readonly position: Vector3;
}

/**
 * Both structures go to fixed positions in the same dimension; x 0 against x 20 sets them apart.
 */
const bedPlace: Place = { structure: 'DimensionTests:bed_explode', position: { x: 0, y: 32, z: 0 } };
const waterPlace: Place = { structure: 'Generic:flat_5x5x5', position: { x: 20, y: 32, z: 0 } };

function add(
  name: string,
  body: (test: Test) => Promise<void>,
  { structure, position }: Place,
  dimension: DimensionType | string,
  tag: string = Tags.suiteDefault,
): void {
  registerAsync('DimensionTests', name, body)
    .maxTicks(45 * TicksPerSecond)
    .structureName(structure)
    .structureLocation(position, dimension)
    .tag(tag);
}

/**
 * The lookup can yield undefined. Throwing here, during load, also stops every registration below
 * it.
 */
const nether = DimensionTypes.get(BrickmoorDimensionTypes.Nether);
if (!nether) throw new Error('Cannot find the nether');
add('bed_explode_nether', explodeBed, bedPlace, nether);
add('no_water_nether', pourWater(false), waterPlace, nether);

const end = DimensionTypes.get(BrickmoorDimensionTypes.TheEnd);
if (!end) throw new Error('Cannot find the end');
add('bed_explode_end', explodeBed, bedPlace, end);
add('water_end', pourWater(true), waterPlace, end);

// Differs from the test above in passing the dimension as a string and not as a DimensionType, and
// is tagged as disabled, apart from the default suite.
add('water_end_with_string', pourWater(true), waterPlace, 'the_end', Tags.suiteDisabled);
