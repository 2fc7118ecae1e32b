import type { Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../../GameTestExtensions';
import { thenSpawnAdult } from '../../steps';
import { giveItem, spawnPlayer } from './spawnPlayer';

export const useSpawnEgg = (mob: string) => (test: Test) => {
  const player = spawnPlayer(test, { x: 1, y: 2, z: 1 }, `${mob}_spawn_egg_simPlayer`, `${mob}_spawn_egg`);
  test
    .startSequence()
    .thenExecute(() => player.useItemInSlotOnBlock(0, { x: 2, y: 2, z: 2 }))
    .thenWait(() => test.assertEntityPresentInArea(`brickmoor:${mob}`, true))
    .thenSucceed();
};

export function tameParrot(test: Test): void {
  const player = spawnPlayer(test, { x: 1, y: 2, z: 1 }, 'parrot_taming_simPlayer', 'wheat_seeds', 64);
  const parrot = test.spawn('brickmoor:parrot', { x: 2, y: 2, z: 2 });
  const tameable = GameTestExtensions.getEntityComponentOrAssert(test, parrot, 'brickmoor:tameable');
  test
    .startSequence()
    .thenExecuteAfter(10, () => {
      for (let attempt = 0; attempt < 64; attempt++) {
        if (tameable.tamedToPlayer !== player) player.interactWithEntity(parrot);
      }
    })
    .thenExecute(() =>
      test.assert(tameable.tamedToPlayer === player, 'Player did not tame a parrot after 64 attempts.'),
    )
    .thenSucceed();
}

/** Starts with two grown animals that the player has fed. */
function startBreeding(test: Test, animal: string, food: string) {
  const player = spawnPlayer(test, { x: 2, y: 2, z: 1 }, `${animal}_breeding_simPlayer`, food, 3);
  const sequence = test.startSequence();
  const first = thenSpawnAdult(test, sequence, `brickmoor:${animal}`, { x: 1, y: 2, z: 2 });
  const second = thenSpawnAdult(test, sequence, `brickmoor:${animal}`, { x: 3, y: 2, z: 2 });
  sequence.thenExecute(() => {
    player.interactWithEntity(first());
    player.interactWithEntity(second());
  });
  return { player, sequence, first, second };
}

export function breedSniffers(test: Test): void {
  const { player, sequence } = startBreeding(test, 'sniffer', 'torchflower_seeds');
  sequence
    .thenExecute(() => player.disconnect())
    .thenWait(() => test.assertItemEntityPresent('brickmoor:sniffer_egg', { x: 2, y: 2, z: 2 }, 3, true))
    .thenSucceed();
}

export function breedGoats(test: Test): void {
  const { sequence, first, second } = startBreeding(test, 'goat', 'wheat');
  const goats = () =>
    test.getDimension().getEntities({
      type: 'brickmoor:goat',
      location: test.worldBlockLocation({ x: 2, y: 2, z: 2 }),
      maxDistance: 2,
    });
  sequence
    .thenWait(() => test.assert(goats().length === 3, 'Test should have 3 goats present (parents and baby)'))
    .thenExecute(() => {
      first().remove();
      second().remove();
    })
    .thenExecuteAfter(10, () => {
      const [kid] = goats();
      GameTestExtensions.assertDefined(kid, 'The baby goat should still be there');
      GameTestExtensions.getEntityComponentOrAssert(test, kid, 'is_baby');
      test.assertEntityPresentInArea('brickmoor:goat', true);
    })
    .thenSucceed();
}

/** A parrot that was told to sit stays behind. */
export function seatParrot(test: Test): void {
  const player = spawnPlayer(test, { x: 3, y: 2, z: 2 }, 'parrot_tamed_sit_simPlayer');
  const parrot = test.spawn('brickmoor:parrot', { x: 3, y: 2, z: 1 });
  const tameable = GameTestExtensions.getEntityComponentOrAssert(test, parrot, 'brickmoor:tameable');
  test
    .startSequence()
    .thenExecute(() => {
      tameable.tame(player);
      test.assert(tameable.tamedToPlayer === player, 'Player did not tame a parrot after component set.');
    })
    .thenWaitAfter(5, () => player.interactWithEntity(parrot))
    .thenWait(() => player.moveToBlock({ x: 3, y: 2, z: 20 }))
    .thenWaitAfter(100, () => test.assertEntityPresent('brickmoor:parrot', { x: 3, y: 1, z: 1 }, 1, true))
    .thenSucceed();
}

export function temptSniffer(test: Test): void {
  const player = spawnPlayer(test, { x: 3, y: 2, z: 2 }, 'sniffer_tempted_simPlayer');
  test.spawn('brickmoor:sniffer', { x: 3, y: 2, z: 10 });
  giveItem(test, player, 'torchflower_seeds', 3);
  test
    .startSequence()
    .thenWaitAfter(20, () => test.assertEntityPresent('brickmoor:sniffer', { x: 3, y: 2, z: 3 }, 1, true))
    .thenSucceed();
}
