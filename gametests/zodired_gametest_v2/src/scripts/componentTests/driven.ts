/*
 * Test bodies that act on a living mob and watch its component respond: saddling a pig,
 * recolouring a sheep, leashing, and loss of health. Changes that take effect over time are polled
 * with succeedWhen; the colour test steps through ticks itself.
 */
import { EntityComponentTypes as Types } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../GameTestExtensions';

const PLACE = { x: 1, y: 2, z: 1 };
const GROWN_PIG = 'brickmoor:pig<brickmoor:ageable_grow_up>';

export function hasComponent(test: Test): void {
  const pig = test.spawn(GROWN_PIG, PLACE);
  pig.triggerEvent('brickmoor:on_saddled');
  test.succeedWhen(() =>
    test.assert(pig.hasComponent(Types.IsSaddled), 'Expected pig to have saddled component'),
  );
}

export async function colorComponent(test: Test): Promise<void> {
  const sheep = test.spawn('brickmoor:sheep', PLACE);
  const color = GameTestExtensions.getEntityComponentOrAssert(test, sheep, Types.Color);
  // Runs through the values 0 to 15 three times, one each tick: i 15 gives 15, i 16 starts again
  // at 0, and i 47 ends on 15.
  for (let i = 0; i < 48; i++) {
    color.value = i % 16;
    await test.idle(1);
  }
  // Differs from the 15 that the loop ends on, so the check cannot pass on a leftover value.
  color.value = 10;
  test.assert(color.value === 10, 'Unexpected color value');
  test.succeed();
}

/** Whoever is let go leaves the lead behind. */
export function leashableComponent(test: Test): void {
  const pig = test.spawn(GROWN_PIG, PLACE);
  const other = test.spawn(GROWN_PIG, { x: 3, y: 2, z: 1 });
  const leash = GameTestExtensions.getEntityComponentOrAssert(test, pig, Types.Leashable);
  test.assert(leash.softDistance === 4, 'Unexpected softDistance');
  leash.leashTo(other);
  // Keeps the pig leashed until tick 20. The polling below starts earlier and goes on failing
  // until the item has dropped.
  test.runAtTickTime(20, () => leash.unleash());
  test.succeedWhen(() => test.assertEntityPresentInArea('brickmoor:item', true));
}

/** The lever sets off what kills the sheep. */
export function healthComponent(test: Test): void {
  const place = { x: 4, y: 2, z: 2 };
  const sheep = test.spawn('brickmoor:sheep<brickmoor:ageable_grow_up>', place);
  test.assertEntityInstancePresent(sheep, place);
  test.pullLever({ x: 2, y: 3, z: 2 });
  // Fetched while the sheep is still there; the callback reads currentValue afresh on each try
  // until it is 0.
  const health = GameTestExtensions.getEntityComponentOrAssert(test, sheep, Types.Health);
  test.succeedWhen(() => test.assert(health.currentValue === 0, 'Unexpected health'));
}
