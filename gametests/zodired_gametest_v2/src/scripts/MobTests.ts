/*
 * Registers tests of mob behaviour: burning, drowning, fighting, suffocation, breeding, bartering
 * and falling. Short bodies stand inline, while those for axolotls and bartering come from the
 * mobTests modules. The inline tests spawn their mobs, or find them in the structure, and then
 * poll for an outcome or wait a set time before checking. Where an outcome needs longer, the
 * registration raises the tick limit, which has to stay above all the waiting done in the body.
 */
import { TicksPerSecond } from '@brickmoor/server';
import { register, registerAsync, Tags, type Test } from '@brickmoor/server-gametest';
import { BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from './GameTestExtensions';
import { catchAxolotl, huntSquid, lureAxolotl } from './mobTests/axolotls';
import { barter } from './mobTests/barter';

const platformStructure = 'ComponentTests:platform';

// The zombie comes with the structure.
register('MobTests', 'zombie_burn', (test) => {
  test.succeedWhenEntityPresent('brickmoor:zombie', { x: 1, y: 2, z: 1 }, false);
})
  .maxTicks(30 * TicksPerSecond)
  .tag(Tags.suiteDefault)
  .batch('day');

register('MobTests', 'drowning_test', (test) => {
  test.spawn('brickmoor:villager_v2', { x: 3, y: 2, z: 2 });
  test.spawn('brickmoor:pig', { x: 3, y: 2, z: 4 });
  // Both checks sit in one callback, so the test ends only when pig and villager are gone at the
  // same time.
  test.succeedWhen(() => {
    test.assertEntityPresentInArea('brickmoor:pig', false);
    test.assertEntityPresentInArea('brickmoor:villager_v2', false);
  });
})
  .maxTicks(45 * TicksPerSecond)
  .tag(Tags.suiteDefault);

register('MobTests', 'golem_vs_pillager', (test) => {
  const golemPlace = { x: 3, y: 2, z: 3 };
  const pillagerPlace = { x: 3, y: 2, z: 4 };
  test.spawn('brickmoor:iron_golem', golemPlace);
  test.spawn('brickmoor:pillager', pillagerPlace);
  test.succeedWhen(() => {
    // With a search distance of 0, only the named block counts. The golem must have moved from z 3
    // to z 4, onto the pillager's first block, and no pillager may stand where the golem began.
    test.assertEntityPresent('brickmoor:pillager', golemPlace, 0, false);
    test.assertEntityPresent('brickmoor:iron_golem', pillagerPlace, 0, true);
  });
}).tag(Tags.suiteDefault);

// A silverfish with behaviours might hide in the stone, and be gone.
register('MobTests', 'silverfish_no_suffocate', (test) => {
  const place = { x: 1, y: 2, z: 1 };
  const silverfish = test.spawnWithoutBehaviors('brickmoor:silverfish', place);
  const health = GameTestExtensions.getEntityComponentOrAssert(test, silverfish, 'health');
  // The stone is set into the block where the silverfish already is; the 200 idle ticks then leave
  // time for suffocation damage to show in its health.
  test.setBlockType('brickmoor:stone', place);
  test
    .startSequence()
    .thenIdle(200)
    .thenExecute(() => {
      // The presence check is for this very silverfish, so another one in the area would not
      // satisfy it.
      test.assertEntityInstancePresentInArea(silverfish, true);
      test.assert(health.currentValue === health.defaultValue, 'Silverfish should not suffocate in stone');
    })
    .thenSucceed();
})
  .maxTicks(30 * TicksPerSecond)
  .required(false)
  .tag(Tags.suiteDefault);

register('MobTests', 'axolotl_bucket_capture', catchAxolotl)
  .structureName(platformStructure)
  .tag(Tags.suiteDefault);

register('MobTests', 'axolotl_attacks_squid', huntSquid)
  .maxTicks(140)
  .structureName('ComponentTests:aquarium')
  .tag(Tags.suiteDefault);

register('MobTests', 'axolotl_lure_no_attack', lureAxolotl)
  .structureName('MobTests:axolotl_lure')
  .tag(Tags.suiteDefault);

/**
 * Breeding is proved by elimination: two grown goats are fed, given 70 ticks, then killed, and any
 * goat still in the area must be their offspring. Together with the tick after the kill, the waits
 * take 71 of the 80 ticks allowed, so a longer wait needs a higher limit.
 */
async function breedGoats(test: Test): Promise<void> {
  const player = test.spawnSimulatedPlayer({ x: 2, y: 2, z: 1 }, 'playerSim_goat');
  const goats = [
    { x: 3, y: 2, z: 2 },
    { x: 2, y: 2, z: 2 },
  ].map((place) => test.spawn('brickmoor:goat<brickmoor:ageable_grow_up>', place));
  // Two goats are fed, one interaction each, so three wheat leave one spare.
  new GameTestExtensions(test).giveItem(player, BrickmoorItemTypes.Wheat, 3);
  for (const goat of goats) player.interactWithEntity(goat);
  await test.idle(70);
  for (const goat of goats) goat.kill();
  // Gives the killed parents a tick to be removed; otherwise the check below could find one of
  // them in place of a kid.
  await test.idle(1);
  test.assertEntityPresentInArea('brickmoor:goat');
  test.succeed();
}

registerAsync('MobTests', 'goat_wheat_breeding', breedGoats)
  .maxTicks(80)
  .structureName('ComponentTests:large_animal_pen')
  .tag(Tags.suiteDefault);

register('MobTests', 'piglin_should_drop_different_loots', barter).maxTicks(3000).tag(Tags.suiteDefault);

register('MobTests', 'ravager_flowing_water_edge_fall', (test) => {
  // Having no behaviours, the ravager cannot walk. To get from x 3, y 6 to x 2, y 2 it has to be
  // carried over the edge and then fall.
  test.spawnWithoutBehaviorsAtLocation('brickmoor:ravager', { x: 3, y: 6, z: 2 });
  test.succeedWhenEntityPresent('brickmoor:ravager', { x: 2, y: 2, z: 2 });
})
  .maxTicks(60)
  .structureName('MobTests:ravager_flowing_water_edge_fall')
  .tag(Tags.suiteDefault);
