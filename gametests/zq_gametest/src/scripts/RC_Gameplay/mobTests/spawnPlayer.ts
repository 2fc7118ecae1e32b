/*
 * Spawns survival players for the mob tests and stocks their inventory.
 */
import { GameMode, ItemStack, type Vector3 } from '@brickmoor/server';
import type { SimulatedPlayer, Test } from '@brickmoor/server-gametest';
import { containerOf } from '../../steps';

/**
 * `spawnPlayer` may pass an undefined `amount`, which the default turns into 1.
 */
export const giveItem = (test: Test, player: SimulatedPlayer, item: string, amount = 1): void => {
  containerOf(test, player, undefined, 'brickmoor:inventory').addItem(new ItemStack(item, amount));
};

/** A survival player; the item, if any, lies in slot 0. */
export function spawnPlayer(
  test: Test,
  place: Vector3,
  name: string,
  item?: string,
  amount?: number,
): SimulatedPlayer {
  // The inventory of a new player is empty, so the item added next lands in slot 0.
  const player = test.spawnSimulatedPlayer(place, name, GameMode.Survival);
  if (item !== undefined) giveItem(test, player, item, amount);
  return player;
}
