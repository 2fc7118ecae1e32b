/*
 * Tests the event for a changed hotbar selection, with and without a slot filter. Each test
 * subscribes first through expectSelection, then puts arrows in slot 3 and selects it, and the
 * event handler ends the test.
 */
import { type HotbarEventOptions, world } from '@brickmoor/server';
import type { SimulatedPlayer, Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../GameTestExtensions';
import { assertArrows, assertArrowsInSlot, ITEM, PLAYER_PLACE } from './arrows';
import { succeedOn } from './succeedOn';

const SLOT = 3;

/** Succeeds when the player selects the slot with the arrows, coming from another one. */
function expectSelection(test: Test, player: SimulatedPlayer, options?: HotbarEventOptions): void {
  succeedOn(test, world.afterEvents.playerHotbarSelectedSlotChange, {
    isWanted: (event) => event.player === player,
    check: ({ newSlotSelected, previousSlotSelected, itemStack }) => {
      test.assert(newSlotSelected === SLOT, 'Expected slot to be 3');
      test.assert(previousSlotSelected !== SLOT, 'Expected previous slot to be different');
      assertArrows(test, itemStack);
    },
    options,
  });
}

function selectArrows(test: Test, player: SimulatedPlayer, selections: readonly number[]): void {
  // The arrows must be there before the selection, since the event's stack is checked for them.
  new GameTestExtensions(test).giveItemToPlayer(player, ITEM, 64, SLOT);
  for (const slot of selections) player.selectedSlotIndex = slot;
  assertArrowsInSlot(test, player, SLOT);
}

export function hotbarSelection(test: Test): void {
  const player = test.spawnSimulatedPlayer(PLAYER_PLACE, 'player_inventory_item_triggered');
  player.selectedSlotIndex = 0;
  expectSelection(test, player);
  selectArrows(test, player, [SLOT]);
}

export function hotbarSelectionInSlots(test: Test): void {
  const player = test.spawnSimulatedPlayer(PLAYER_PLACE, 'player_inventory_item_filters_triggered');
  // The player goes to slot 1 and then to slot 3. The filter holds back the first change, which
  // would otherwise fail the check for slot 3.
  expectSelection(test, player, { allowedSlots: [3, 5] });
  selectArrows(test, player, [1, SLOT]);
}
