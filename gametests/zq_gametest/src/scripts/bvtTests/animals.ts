/*
 * Tests a survival player's dealings with animals and a zombie: killing, fighting, breeding and
 * shearing. Each test equips a player, queues the spawning of its animals, then adds interactions
 * and checks to the same sequence. Animals are passed around as functions, since they are looked
 * up when a step runs and not while the sequence is built. Where drops matter, the player walks
 * one block forward to collect them, and the slot checked depends on whether a tool already fills
 * slot 0.
 */
import { type Container, type Entity, ItemStack } from '@brickmoor/server';
import type { GameTestSequence, SimulatedPlayer, Test } from '@brickmoor/server-gametest';
import { BrickmoorEntityTypes, BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from '../GameTestExtensions';
import { assertToolDamage, spawnEquipped, thenSpawnAdult } from '../steps';

/**
 * The animal stands one block ahead in z, so `moveRelative(0, 1)` carries the player onto the spot
 * where its drops lie.
 */
const playerPlace = { x: 1, y: 2, z: 1 };
const animalPlace = { x: 1, y: 2, z: 2 };

/** Adds attacks, 10 ticks apart. */
function thenAttack(
  sequence: GameTestSequence,
  player: SimulatedPlayer,
  target: () => Entity,
  times: number,
): void {
  // Resolves the target at every hit, because the steps run long after this function has returned.
  const attack = () => player.attackEntity(target());
  // The first hit comes without a delay, so n hits span (n - 1) * 10 ticks: 10 hits take 90 ticks,
  // 4 take 30. One hit is queued even if `times` is below 1.
  sequence.thenExecute(attack);
  for (let count = 1; count < times; count++) sequence.thenExecuteAfter(10, attack);
}

const assertSwordDamage = (test: Test, container: Container, damage: number): void =>
  assertToolDamage(
    test,
    container,
    damage,
    'Player should still be holding a Sword',
    'Stone Sword lost more durability than expected',
  );

/**
 * The player has no weapon, hence ten hits, and the porkchop lands in slot 0.
 */
export function killPig(test: Test): void {
  const { player, container } = spawnEquipped(test, playerPlace, 'Pig killer');
  const sequence = test.startSequence();
  const pig = thenSpawnAdult(test, sequence, BrickmoorEntityTypes.Pig, animalPlace);
  thenAttack(sequence, player, pig, 10);
  // The order follows the kill: the pig must be gone and its orb present before the player walks
  // off to collect the meat. The last step is a wait because the pickup may take some ticks.
  sequence
    .thenWait(() => test.assertEntityPresentInArea(BrickmoorEntityTypes.Pig, false))
    .thenWait(() => test.assertEntityPresentInArea(BrickmoorEntityTypes.XpOrb, true))
    .thenIdle(10)
    .thenExecute(() => player.moveRelative(0, 1))
    .thenWait(() => {
      const item = container.getItem(0);
      GameTestExtensions.assertDefinedTypeGuard(test, item, "Player should've picked up an item");
      test.assert(item.typeId === BrickmoorItemTypes.Porkchop, 'Pig should drop Raw Porchop item');
    })
    .thenSucceed();
}

export function killCow(test: Test): void {
  const { player, container } = spawnEquipped(test, playerPlace, 'Cow killer', BrickmoorItemTypes.StoneSword);
  const sequence = test.startSequence();
  const cow = thenSpawnAdult(test, sequence, BrickmoorEntityTypes.Cow, animalPlace);
  thenAttack(sequence, player, cow, 2);
  sequence
    .thenWait(() => test.assertEntityPresentInArea(BrickmoorEntityTypes.Cow, false))
    .thenWait(() => test.assertEntityPresentInArea(BrickmoorEntityTypes.XpOrb, true))
    .thenExecuteAfter(10, () => player.moveRelative(0, 1))
    .thenWait(() => {
      // Two hits cost the sword two points of durability. The sword keeps slot 0, so the first
      // drop collected goes to slot 1.
      assertSwordDamage(test, container, 2);
      const drop = container.getItem(1);
      GameTestExtensions.assertDefinedTypeGuard(test, drop, 'Player should be holding an item in slot 1');
      // A cow can drop both, and either may be picked up first, so both are accepted.
      test.assert(
        drop.typeId === BrickmoorItemTypes.Beef || drop.typeId === BrickmoorItemTypes.Leather,
        `Player is holding ${drop.typeId} instead of beef or leather`,
      );
    })
    .thenSucceed();
}

export function fightZombie(test: Test): void {
  const { player, container } = spawnEquipped(
    test,
    playerPlace,
    'Zombie fighter',
    BrickmoorItemTypes.StoneSword,
  );
  const health = GameTestExtensions.getEntityComponentOrAssert(test, player, 'health');
  const zombie = test.spawn(BrickmoorEntityTypes.Zombie, animalPlace);
  const sequence = test.startSequence();
  // The zombie is spawned directly and already exists, so it is wrapped in a function only to fit
  // `thenAttack`.
  thenAttack(sequence, player, () => zombie, 4);
  // The zombie has to survive all four hits. The fight then lasts the full 30 ticks, which gives
  // it time to strike back, and the sword must show exactly four points of wear.
  sequence
    .thenExecute(() => test.assertEntityInstancePresentInArea(zombie, true))
    .thenExecute(() =>
      test.assert(
        health.currentValue < health.effectiveMax,
        'Simulated player should lose some health while fighting the zombie',
      ),
    )
    .thenExecute(() => assertSwordDamage(test, container, 4))
    .thenSucceed();
}

export function breedSheep(test: Test): void {
  const { player, container } = spawnEquipped(test, playerPlace, 'Sheep breeder');
  container.addItem(new ItemStack(BrickmoorItemTypes.Wheat, 5));
  const sequence = test.startSequence();
  const first = thenSpawnAdult(test, sequence, BrickmoorEntityTypes.Sheep, animalPlace);
  const second = thenSpawnAdult(test, sequence, BrickmoorEntityTypes.Sheep, { x: 2, y: 2, z: 2 });
  // Each sheep is fed one wheat, so 5 - 2 = 3 must remain in slot 0.
  sequence
    .thenExecute(() => player.interactWithEntity(first()))
    .thenExecuteAfter(10, () => player.interactWithEntity(second()))
    .thenExecute(() => {
      const wheat = container.getItem(0);
      GameTestExtensions.assertDefinedTypeGuard(test, wheat, 'No items were picked up');
      test.assert(wheat.amount === 3, 'Player should use 2 Wheat during breeding process');
    })
    .thenIdle(60)
    .thenExecute(() => {
      first().remove();
      second().remove();
    })
    .thenExecute(() => test.assertEntityPresentInArea(BrickmoorEntityTypes.XpOrb, true))
    .thenExecute(() => {
      // The entity query works in world coordinates, so the test position is converted first. If
      // nothing is found, `lamb` is undefined and the optional call makes the assertion fail
      // instead of throwing a type error. A second sheep within 3 blocks ends up in `others` and
      // fails it too.
      const [lamb, ...others] = test.getDimension().getEntities({
        location: test.worldBlockLocation({ x: 2, y: 1, z: 3 }),
        maxDistance: 3,
        type: 'sheep',
      });
      test.assert(
        others.length === 0 && lamb?.getComponent('is_baby') !== undefined,
        'A single baby sheep should be born after successful breeding',
      );
    })
    .thenSucceed();
}

export function shearSheep(test: Test): void {
  const { player, container } = spawnEquipped(test, playerPlace, 'Sheepshearer', BrickmoorItemTypes.Shears);
  const sequence = test.startSequence();
  const sheep = thenSpawnAdult(test, sequence, BrickmoorEntityTypes.Sheep, animalPlace);
  sequence
    .thenExecute(() => player.interactWithEntity(sheep()))
    .thenIdle(10)
    .thenExecute(() => player.moveRelative(0, 1))
    .thenExecuteAfter(10, () => {
      // The shears stay in slot 0, so the wool arrives in slot 1.
      const wool = container.getItem(1);
      GameTestExtensions.assertDefinedTypeGuard(test, wool, 'Item in slot 1 should be defined');
      test.assert(
        wool.typeId.endsWith('wool'),
        `Sheep should drop wool after shearing but collected ${wool.typeId} instead`,
      );
      test.assert(wool.amount >= 1 && wool.amount <= 3, 'Sheep should drop 1-3 wool after shearing');
    })
    .thenSucceed();
}
