/*
 * Holds the arrow item, its tag, the player's place and the assertions that the hotbar and
 * inventory tests share, so both judge an event's stack and a slot's content alike.
 */
import type { ItemStack, Player } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';

export const ITEM = BrickmoorItemTypes.Arrow;
export const TAG = 'arrow';

export const PLAYER_PLACE = { x: 1, y: 5, z: 0 };

/** Asserts that an event tells of arrows. */
export function assertArrows(test: Test, itemStack: ItemStack | undefined): void {
  test.assert(itemStack !== undefined, 'Expected item to be defined');
  test.assert(itemStack?.typeId === ITEM, 'Expected item type to be brickmoor:arrow');
  test.assert(itemStack?.hasTag(TAG) ?? false, 'Expected item name tag to be arrow');
}

export function assertArrowsInSlot(test: Test, player: Player, slot: number): void {
  // A missing component, container or stack ends as undefined here and fails the comparison below.
  const held = player.getComponent('inventory')?.container?.getItem(slot);
  test.assert(held?.typeId === ITEM, 'Player not having brickmoor:arrow');
}
