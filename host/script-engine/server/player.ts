/*
 * Adds to an entity what is particular to a player, and reports changes of the selected slot and
 * of the inventory as world events. Both reports go through world.raise, which only queues them,
 * so handlers run later, when the world delivers its events. Each event must therefore carry the
 * state as it was at the change.
 */
import type { Block } from './block';
import type { Dimension } from './dimension';
import { Entity } from './entity';
import type { GameMode } from './enums';
import type { ItemStack } from './itemStack';
import type { Vector3 } from './vector';

export const HOTBAR_SIZE = 9;

export class Player extends Entity {
  readonly name: string;
  readonly gameMode: GameMode;
  isSneaking = false;
  isSprinting = false;
  isFlying = false;
  /** Degrees; 0 looks south. */
  bodyRotation = 0;
  /** The block that the player is breaking. */
  breaking: Block | undefined;
  private selectedSlot = 0;

  constructor(dimension: Dimension, location: Vector3, name: string, gameMode: GameMode) {
    super(dimension, 'brickmoor:player', location);
    this.name = name;
    this.gameMode = gameMode;
  }

  get selectedSlotIndex(): number {
    return this.selectedSlot;
  }

  set selectedSlotIndex(slot: number) {
    // Valid slots are the integers 0 to 8; 9, -1, 2.5 and NaN all throw and leave the selection as
    // it was.
    if (!Number.isInteger(slot) || slot < 0 || slot >= HOTBAR_SIZE) {
      throw new RangeError(`${slot} is no hotbar slot`);
    }
    const previousSlotSelected = this.selectedSlot;
    if (slot === previousSlotSelected) return;
    // Must come before the event is built, because heldItem reads this field and has to return the
    // stack of the new slot.
    this.selectedSlot = slot;
    this.world.raise('playerHotbarSelectedSlotChange', {
      player: this,
      newSlotSelected: slot,
      previousSlotSelected,
      itemStack: this.heldItem,
    });
  }

  /** A copy of the stack in the selected slot. */
  get heldItem(): ItemStack | undefined {
    return this.container?.getItem(this.selectedSlot);
  }

  protected override inventoryChanged(
    slot: number,
    beforeItemStack: ItemStack | undefined,
    itemStack: ItemStack | undefined,
  ): void {
    // The clones keep later changes to the live stacks out of the queued event. Slot 8 is still
    // reported as Hotbar, slot 9 as Inventory.
    this.world.raise('playerInventoryItemChange', {
      player: this,
      slot,
      beforeItemStack: beforeItemStack?.clone(),
      itemStack: itemStack?.clone(),
      inventoryType: slot < HOTBAR_SIZE ? 'Hotbar' : 'Inventory',
    });
  }
}
