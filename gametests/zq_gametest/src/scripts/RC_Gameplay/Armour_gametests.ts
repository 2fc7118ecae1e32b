import { type Container, GameMode, ItemStack } from '@brickmoor/server';
import { register, Tags, type Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../GameTestExtensions';
import { registerTests, type TestRow } from '../registerTests';
import { containerOf, spawnEquipped, thenSpawnAdult } from '../steps';

const UNIVERSAL = 'generic:universal';

const armor_sets = ['leather', 'iron', 'golden', 'chainmail', 'diamond'];
const horse_armor_sets = ['leather', 'iron', 'golden', 'diamond'];
const hoeTier = ['diamond_hoe', 'golden_hoe', 'iron_hoe', 'stone_hoe', 'wooden_hoe'];

const pieces = ['helmet', 'chestplate', 'leggings', 'boots'];

const testerPlace = { x: 1, y: 2, z: 1 };

function assertWorn(test: Test, armorSlot: number, item: string): void {
  test.assertEntityHasArmor('brickmoor:player', armorSlot, item, 0, testerPlace, true);
}

function assertSlotEmpty(test: Test, container: Container, slot: number, equipped: string): void {
  test.assert(
    container.getItem(slot) === undefined,
    `After equipping ${equipped}, Player's inventory slot should be empty`,
  );
}

const equipArmorSet = (set: string) => (test: Test) => {
  const items = pieces.map((piece) => `${set}_${piece}`);
  const { player, container } = spawnEquipped(test, testerPlace, `${set} Armor Tester`, ...items);
  test
    .startSequence()
    .thenExecute(() => player.useItemInSlot(0))
    .thenExecuteAfter(10, () => player.useItemInSlot(1))
    .thenExecuteAfter(10, () => player.useItemInSlot(2))
    .thenExecuteAfter(10, () => player.useItemInSlot(3))
    .thenExecute(() => {
      for (const [slot, item] of items.entries()) assertWorn(test, slot, item);
    })
    .thenExecute(() => {
      for (const [slot, piece] of pieces.entries()) assertSlotEmpty(test, container, slot, `${set} ${piece}`);
    })
    .thenSucceed();
};

function equipTurtleShell(test: Test): void {
  const { player, container } = spawnEquipped(test, testerPlace, 'Turtle Shell Tester', 'turtle_helmet');
  test
    .startSequence()
    .thenExecute(() => player.useItemInSlot(0))
    .thenExecute(() => assertWorn(test, 0, 'turtle_helmet'))
    .thenExecute(() => assertSlotEmpty(test, container, 0, 'turtle helmet'))
    .thenSucceed();
}

const equipHorseArmor = (set: string) => (test: Test) => {
  const armor = `${set}_horse_armor`;
  const { player, container } = spawnEquipped(test, { x: 2, y: 2, z: 1 }, `${set} Horse Armor Tester`, armor);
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
    .thenExecute(() => assertSlotEmpty(test, container, 0, `${set} horse armor`))
    .thenSucceed();
};

const till = (hoe: string) => (test: Test) => {
  const player = test.spawnSimulatedPlayer({ x: 2, y: 2, z: 1 }, `${hoe} farmer`, GameMode.Survival);
  const container = containerOf(test, player, 'Inventory container on output simPlayer should be defined');
  container.addItem(new ItemStack(hoe, 1));
  const grass = { x: 2, y: 2, z: 3 };
  const dirt = { x: 3, y: 2, z: 3 };
  test.setBlockType('brickmoor:grass_block', grass);
  test.setBlockType('brickmoor:dirt', dirt);
  test
    .startSequence()
    .thenExecute(() => player.interactWithBlock(grass))
    .thenWait(() => test.assertBlockPresent('farmland', grass, true))
    .thenExecute(() => player.interactWithBlock(dirt))
    .thenWait(() => test.assertBlockPresent('farmland', dirt, true))
    .thenSucceed();
};

registerTests(
  register,
  'zq_vg_rc',
  [Tags.suiteDefault],
  [
    ...armor_sets.map((set): TestRow => [`armor_${set}_set_equip`, UNIVERSAL, 60, equipArmorSet(set)]),
    ['turtle_shell_equip', UNIVERSAL, 60, equipTurtleShell],
    ...horse_armor_sets.map(
      (set): TestRow => [`horse_armor_${set}_equip`, UNIVERSAL, 80, equipHorseArmor(set)],
    ),
    ...hoeTier.map((hoe): TestRow => [`${hoe}_tilling`, UNIVERSAL, 20, till(hoe)]),
  ],
);
