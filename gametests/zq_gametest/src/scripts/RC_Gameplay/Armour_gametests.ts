import { type Container, GameMode, ItemStack, type Vector3 } from '@brickmoor/server';
import { register, type SimulatedPlayer, Tags, type Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../GameTestExtensions';
import { inventoryOf, thenSpawnAdult } from '../steps';

const UNIVERSAL = 'generic:universal';

const armor_sets = ['leather', 'iron', 'golden', 'chainmail', 'diamond'];
const horse_armor_sets = ['leather', 'iron', 'golden', 'diamond'];
const hoeTier = ['diamond_hoe', 'golden_hoe', 'iron_hoe', 'stone_hoe', 'wooden_hoe'];

const pieces = ['helmet', 'chestplate', 'leggings', 'boots'];

interface Equipped {
  readonly player: SimulatedPlayer;
  readonly container: Container;
}

/** A survival player with one of each item, from slot 0 on. */
function spawnEquipped(
  test: Test,
  place: Vector3,
  name: string,
  items: readonly string[],
  containerMessage?: string,
): Equipped {
  const player = test.spawnSimulatedPlayer(place, name, GameMode.Survival);
  const container = inventoryOf(test, player, containerMessage);
  for (const item of items) container.addItem(new ItemStack(item, 1));
  return { player, container };
}

function assertEquipped(test: Test, container: Container, slot: number, piece: string): void {
  test.assert(
    container.getItem(slot) === undefined,
    `After equipping ${piece}, Player's inventory slot should be empty`,
  );
}

const testerPlace = { x: 1, y: 2, z: 1 };

for (const set of armor_sets) {
  register('zq_vg_rc', `armor_${set}_set_equip`, (test) => {
    const items = pieces.map((piece) => `${set}_${piece}`);
    const { player, container } = spawnEquipped(test, testerPlace, `${set} Armor Tester`, items);
    test
      .startSequence()
      .thenExecute(() => player.useItemInSlot(0))
      .thenExecuteAfter(10, () => player.useItemInSlot(1))
      .thenExecuteAfter(10, () => player.useItemInSlot(2))
      .thenExecuteAfter(10, () => player.useItemInSlot(3))
      .thenExecute(() => {
        items.forEach((item, slot) => {
          test.assertEntityHasArmor('brickmoor:player', slot, item, 0, testerPlace, true);
        });
      })
      .thenExecute(() => {
        pieces.forEach((piece, slot) => {
          assertEquipped(test, container, slot, `${set} ${piece}`);
        });
      })
      .thenSucceed();
  })
    .structureName(UNIVERSAL)
    .maxTicks(60)
    .tag(Tags.suiteDefault);
}

register('zq_vg_rc', 'turtle_shell_equip', (test) => {
  const { player, container } = spawnEquipped(test, testerPlace, 'Turtle Shell Tester', ['turtle_helmet']);
  test
    .startSequence()
    .thenExecute(() => player.useItemInSlot(0))
    .thenExecute(() =>
      test.assertEntityHasArmor('brickmoor:player', 0, 'turtle_helmet', 0, testerPlace, true),
    )
    .thenExecute(() => assertEquipped(test, container, 0, 'turtle helmet'))
    .thenSucceed();
})
  .structureName(UNIVERSAL)
  .maxTicks(60)
  .tag(Tags.suiteDefault);

for (const set of horse_armor_sets) {
  register('zq_vg_rc', `horse_armor_${set}_equip`, (test) => {
    const armor = `${set}_horse_armor`;
    const { player, container } = spawnEquipped(test, { x: 2, y: 2, z: 1 }, `${set} Horse Armor Tester`, [
      armor,
    ]);
    const sequence = test.startSequence();
    const horse = thenSpawnAdult(test, sequence, 'horse', { x: 2, y: 2, z: 3 });
    sequence
      .thenExecuteAfter(20, () => {
        GameTestExtensions.getEntityComponentOrAssert(test, horse(), 'tamemount').tameToPlayer(true, player);
      })
      .thenExecuteAfter(10, () => player.interactWithEntity(horse()))
      .thenIdle(20)
      .thenExecute(() => {
        const command = `testfor @s [hasitem=[{location=slot.armor, item=${armor}}]]`;
        test.assert(
          horse().runCommand(command).successCount === 1,
          `${set} armor was not detected on the horse`,
        );
      })
      .thenExecute(() => assertEquipped(test, container, 0, `${set} horse armor`))
      .thenSucceed();
  })
    .structureName(UNIVERSAL)
    .maxTicks(80)
    .tag(Tags.suiteDefault);
}

const grassPlace = { x: 2, y: 2, z: 3 };
const dirtPlace = { x: 3, y: 2, z: 3 };

for (const tier of hoeTier) {
  register('zq_vg_rc', `${tier}_tilling`, (test) => {
    const { player } = spawnEquipped(
      test,
      { x: 2, y: 2, z: 1 },
      `${tier} farmer`,
      [tier],
      'Inventory container on output simPlayer should be defined',
    );
    test.setBlockType('brickmoor:grass_block', grassPlace);
    test.setBlockType('brickmoor:dirt', dirtPlace);
    const sequence = test.startSequence();
    for (const place of [grassPlace, dirtPlace]) {
      sequence
        .thenExecute(() => player.interactWithBlock(place))
        .thenWait(() => test.assertBlockPresent('farmland', place, true));
    }
    sequence.thenSucceed();
  })
    .structureName(UNIVERSAL)
    .maxTicks(20)
    .tag(Tags.suiteDefault);
}
