/*
 * Tests the event for a changed inventory slot, once unfiltered and once with the filter options
 * set. The listener is in place before items are given, and the test succeeds when arrows arrive
 * in slot 0, which must have been empty.
 */
import { type InventoryItemEventOptions, PlayerInventoryType, world } from '@brickmoor/server';
import type { SimulatedPlayer, Test } from '@brickmoor/server-gametest';
import { BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from '../GameTestExtensions';
import { assertArrows, assertArrowsInSlot, ITEM, PLAYER_PLACE, TAG } from './arrows';
import { succeedOn } from './succeedOn';

const SLOT = 0;

/** Succeeds when arrows come into the empty first slot. */
function expectArrows(test: Test, player: SimulatedPlayer, options?: InventoryItemEventOptions): void {
  succeedOn(test, world.afterEvents.playerInventoryItemChange, {
    isWanted: (event) => event.player === player,
    check: ({ slot, beforeItemStack, itemStack }) => {
      test.assert(slot === SLOT, 'Expected slot to be 0');
      // An undefined earlier stack means the slot was empty, so this has to be the first change of
      // slot 0.
      test.assert(beforeItemStack === undefined, 'Expected old item to be undefined');
      assertArrows(test, itemStack);
    },
    options,
  });
}

export function itemChange(test: Test): void {
  const player = test.spawnSimulatedPlayer(PLAYER_PLACE, 'player_inventory_item_triggered');
  expectArrows(test, player);
  new GameTestExtensions(test).giveItemToPlayer(player, ITEM, 64, SLOT);
  assertArrowsInSlot(test, player, SLOT);
}

export function itemChangeOfArrows(test: Test): void {
  const extensions = new GameTestExtensions(test);
  const player = test.spawnSimulatedPlayer(PLAYER_PLACE, 'player_inventory_item_filters_triggered');
  expectArrows(test, player, {
    allowedSlots: [0, 1],
    includeTags: [TAG],
    excludeTags: ['exluded_tag'],
    includeItems: [ITEM],
    excludeItems: [BrickmoorItemTypes.Diamond],
    ignoreQuantityChange: false,
    inventoryType: PlayerInventoryType.Hotbar,
  });
  // Slot 10 is outside both the allowed slots and the hotbar, so these arrows raise no event.
  extensions.giveItemToPlayer(player, ITEM, 64, 10);
  // Slot 1 is allowed, but diamonds are excluded by item.
  extensions.giveItemToPlayer(player, BrickmoorItemTypes.Diamond, 64, 1);
  // Apples aren't excluded by name, yet they are missing from includeItems. That leaves the arrows
  // in slot 0 below as the one gift that passes the filter.
  extensions.giveItemToPlayer(player, 'apple', 1, 1);
  extensions.giveItemToPlayer(player, ITEM, 64, SLOT);
  assertArrowsInSlot(test, player, SLOT);
}
