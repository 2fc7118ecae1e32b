/*
 * Tests how pointed dripstone changes thickness, breaks, falls and hurts mobs. Some bodies place
 * tips themselves, others rely on what stands in the structure named after the test and set it off
 * with buttons. The helpers check one block, a column read from base to tip, or mere presence at
 * several positions. Checks made before a button is pressed prove the starting state, and those in
 * succeedWhen are retried until they hold or the test runs out of time.
 */
import { BlockPermutation, type Vector3 } from '@brickmoor/server';
import { register, Tags, type Test } from '@brickmoor/server-gametest';
import { BrickmoorBlockTypes, BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from './GameTestExtensions';

type Thickness = 'tip' | 'merge' | 'frustum';

/**
 * Places a tip whatever its neighbours are; adjusting the thickness is left to the game, and that
 * is what thickness_update relies on.
 */
function placeDripstoneTip(test: Test, position: Vector3, hanging: boolean, waterlogged = false): void {
  const tip = BlockPermutation.resolve(BrickmoorBlockTypes.PointedDripstone, {
    hanging,
    dripstone_thickness: 'tip',
  });
  // The position is relative to the test's structure, but the dimension is asked for a block by
  // world coordinates, so it has to be converted first.
  const place = test.worldBlockLocation(position);
  const block = GameTestExtensions.getBlockOrAssert(test, test.getDimension(), place);
  block.setPermutation(tip);
  // Comes after the permutation, because the block that stood here before need not be one that can
  // hold water.
  block.setWaterlogged(waterlogged);
}

/**
 * Also fails when the block is waterlogged without being expected to be, since the default false
 * is asserted like any other value.
 */
function assertDripstone(
  test: Test,
  position: Vector3,
  hanging: boolean,
  thickness: Thickness,
  waterlogged = false,
): void {
  const extensions = new GameTestExtensions(test);
  test.assertBlockPresent(BrickmoorBlockTypes.PointedDripstone, position);
  test.assertIsWaterlogged(position, waterlogged);
  extensions.assertBlockProperty('hanging', hanging, position);
  extensions.assertBlockProperty('dripstone_thickness', thickness, position);
}

function assertColumnBaseToTip(
  test: Test,
  base: Vector3,
  hanging: boolean,
  ...thicknesses: readonly Thickness[]
): void {
  // A hanging column grows downwards. With base y 5 and 'frustum', 'tip', the frustum is looked
  // for at y 5 and the tip at y 4; a standing column with base y 2 is read at y 2 and y 3.
  const step = hanging ? -1 : 1;
  for (const [index, thickness] of thicknesses.entries()) {
    assertDripstone(test, { ...base, y: base.y + index * step }, hanging, thickness);
  }
}

function assertDripstonePresence(test: Test, isPresent: boolean, ...positions: readonly Vector3[]): void {
  for (const position of positions) {
    test.assertBlockPresent(BrickmoorBlockTypes.PointedDripstone, position, isPresent);
  }
}

const add = (name: string, body: (test: Test) => void): void => {
  register('DripstoneTests', name, body).tag(Tags.suiteDefault);
};

add('thickness_update', (test) => {
  const base = { x: 1, y: 2, z: 1 };
  const apart = { x: 2, y: 2, z: 2 };
  // Two standing tips are stacked at y 2 and y 3, and the lower one has to turn into a frustum.
  // The third tip has no dripstone above or below it from this test and must stay a waterlogged
  // tip.
  placeDripstoneTip(test, base, false);
  placeDripstoneTip(test, { ...base, y: 3 }, false);
  placeDripstoneTip(test, apart, false, true);
  test.succeedWhen(() => {
    assertColumnBaseToTip(test, base, false, 'frustum', 'tip');
    assertDripstone(test, apart, false, 'tip', true);
  });
});

add('stalactite_fall_trevane', (test) => {
  const landing = { x: 1, y: 2, z: 1 };
  // With no item at the landing spot before the button is pressed, an item found there later must
  // have come from the fall.
  test.assertEntityPresent('brickmoor:item', landing, 0, false);
  test.pressButton({ x: 0, y: 3, z: 0 });
  test.succeedWhenEntityPresent('brickmoor:item', landing, true);
});

add('stalactite_hurt', (test) => {
  // Without behaviours the pig does not wander off from under the stalactite before it comes down.
  const pig = test.spawnWithoutBehaviors('brickmoor:pig', { x: 1, y: 2, z: 1 });
  test.pressButton({ x: 0, y: 6, z: 0 });
  const health = GameTestExtensions.getEntityComponentOrAssert(test, pig, 'brickmoor:health');
  test.succeedWhen(() => test.assert(health.currentValue < health.defaultValue, 'Mob should be hurt!'));
});

add('stalagmite_break', (test) => {
  const column = [2, 3, 4].map((y) => ({ x: 1, y, z: 1 }));
  assertDripstonePresence(test, true, ...column);
  test.pressButton({ x: 0, y: 3, z: 0 });
  test.succeedWhen(() => assertDripstonePresence(test, false, ...column));
});

// Each of the two columns is a stalagmite at y 2 and 3 meeting a stalactite at y 5 and 4, both
// ending in 'merge'. One button is meant for each column: at x 1 the lower half must go, at x 2
// the upper half, and the end of the half that remains must turn from 'merge' back to 'tip'.
add('stalagmite_stalactite_separation', (test) => {
  for (const x of [1, 2]) {
    assertColumnBaseToTip(test, { x, y: 2, z: 1 }, false, 'frustum', 'merge');
    assertColumnBaseToTip(test, { x, y: 5, z: 1 }, true, 'frustum', 'merge');
  }
  test.pressButton({ x: 0, y: 3, z: 0 });
  test.pressButton({ x: 3, y: 4, z: 0 });
  test.succeedWhen(() => {
    assertDripstonePresence(test, false, { x: 1, y: 2, z: 1 }, { x: 1, y: 3, z: 1 });
    assertColumnBaseToTip(test, { x: 1, y: 5, z: 1 }, true, 'frustum', 'tip');
    assertColumnBaseToTip(test, { x: 2, y: 2, z: 1 }, false, 'frustum', 'tip');
    assertDripstonePresence(test, false, { x: 2, y: 5, z: 1 }, { x: 2, y: 4, z: 1 });
  });
});

add('stalagmite_hurt', (test) => {
  const spawnPig = (x: number) => {
    const pig = test.spawn('brickmoor:pig', { x, y: 4, z: 1 });
    return GameTestExtensions.getEntityComponentOrAssert(test, pig, 'brickmoor:health');
  };
  // Both pigs are dropped from y 4 and differ only in x. The one at x 3 is the control: as it has
  // to keep full health, the damage to the other cannot be blamed on the drop alone.
  const [above, beside] = [spawnPig(1), spawnPig(3)];
  test.succeedWhen(() => {
    test.assert(above.currentValue < above.defaultValue, 'This pig should be hurt!');
    test.assert(beside.currentValue === beside.defaultValue, "This pig shouldn't be hurt!");
  });
});

/** Every block of a stalactite leaves one item. */
add('stalactite_fall_no_dupe', (test) => {
  // The x and y of the four buttons. Each column's items are later counted two blocks lower in x,
  // so the button at x 4 belongs to the count at x 2.
  for (const [x, y] of [
    [4, 9],
    [8, 8],
    [12, 6],
    [16, 5],
  ] as const) {
    test.pressButton({ x, y, z: 0 });
  }
  test
    .startSequence()
    .thenExecuteAfter(60, () => {
      // Pairs of x and expected number of items, counted within one block of the spot. The count
      // must match exactly, so a duplicated item fails the test just as a lost one does. The 60
      // ticks beforehand give the pieces time to land.
      for (const [x, count] of [
        [2, 5],
        [6, 5],
        [10, 2],
        [14, 2],
      ] as const) {
        test.assertItemEntityCountIs(BrickmoorItemTypes.PointedDripstone, { x, y: 2, z: 2 }, 1, count);
      }
    })
    .thenSucceed();
});
