/*
 * Checks that taming fails for a player who has disconnected. One factory runs the whole course,
 * and each animal supplies its component id, its way of taming and its way of reading the result,
 * because the wolf and the llama use different components.
 */
import type { EntityComponentReturnType, Player } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../GameTestExtensions';

/** Nobody can own an animal once they have left. */
const tameToLeftPlayer =
  <T extends string>(
    animal: string,
    componentId: T,
    missingMessage: string,
    tame: (component: EntityComponentReturnType<T>, player: Player) => boolean,
    isTamed: (component: EntityComponentReturnType<T>) => boolean,
  ) =>
  (test: Test): void => {
    const player = test.spawnSimulatedPlayer({ x: 1, y: 2, z: 1 }, 'Simulated_Player');
    const component = test.spawnAtLocation(animal, { x: 1, y: 4, z: 1 }).getComponent(componentId);
    GameTestExtensions.assertDefinedTypeGuard(test, component, missingMessage);
    // The component is fetched before the player leaves, so the disconnect is the last change
    // before the attempt. The player handle is still passed on afterwards.
    player.disconnect();
    test.assert(tame(component, player) === false, 'Expected to return false by tame method');
    // The return value alone isn't enough; the component's own state must agree that nothing was
    // tamed.
    test.assert(isTamed(component) === false, 'Expected the entity to be not tamed');
    test.succeed();
  };

export const tameWolfToLeftPlayer = tameToLeftPlayer(
  'brickmoor:wolf',
  'brickmoor:tameable',
  'tameable component should be on wolf entity',
  (tameable, player) => tameable.tame(player),
  ({ isTamed }) => isTamed,
);

export const tameLlamaToLeftPlayer = tameToLeftPlayer(
  'brickmoor:llama<brickmoor:ageable_grow_up>',
  'brickmoor:tamemount',
  'tameable component should be on llama entity',
  (mount, player) => mount.tameToPlayer(true, player),
  ({ isTamedToPlayer }) => isTamedToPlayer,
);
