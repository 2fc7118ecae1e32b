/*
 * Keeps a fixed row of item slots and reports each write to an optional listener. Single writes,
 * moves, swaps and clearing go through setItem, while addItem writes through fill. Because reads
 * give copies, a caller that changes a stack has to write it back for the change to count. A
 * ContainerSlot holds no stack itself and passes its reads and writes on to its container.
 */
import type { ItemStack } from './itemStack';

type SlotChange = (slot: number, before: ItemStack | undefined, after: ItemStack | undefined) => void;

interface ContainerOptions {
  /** Whether what holds the container is still there. */
  readonly isValid?: () => boolean;
  readonly onChange?: SlotChange;
}

/** Slots of item stacks. Stacks are copied on the way in and out. */
export class Container {
  readonly size: number;
  private readonly slots: (ItemStack | undefined)[];
  private readonly options: ContainerOptions;

  constructor(size: number, options: ContainerOptions = {}) {
    this.size = size;
    // The fill matters: indexOf and filter skip the holes of a bare new Array, so without it no
    // slot would count as empty.
    this.slots = new Array(size).fill(undefined);
    this.options = options;
  }

  get isValid(): boolean {
    return this.options.isValid?.() ?? true;
  }

  get emptySlotsCount(): number {
    return this.slots.filter((stack) => stack === undefined).length;
  }

  get firstEmptySlot(): number | undefined {
    const slot = this.slots.indexOf(undefined);
    return slot < 0 ? undefined : slot;
  }

  getItem(slot: number): ItemStack | undefined {
    this.check(slot);
    return this.slots[slot]?.clone();
  }

  setItem(slot: number, stack?: ItemStack): void {
    this.check(slot);
    const before = this.slots[slot];
    this.slots[slot] = stack?.clone();
    // Runs after the write, so a listener that reads the slot finds the new content. It receives
    // the stored stacks themselves, not copies, and is also called when an empty slot is emptied
    // again.
    this.options.onChange?.(slot, before, this.slots[slot]);
  }

  getSlot(slot: number): ContainerSlot {
    this.check(slot);
    return new ContainerSlot(this, slot);
  }

  /** Piles the stack onto like ones, then fills free slots; gives back what found no room. */
  addItem(stack: ItemStack): ItemStack | undefined {
    let left = stack.amount;
    // Tops up slots that already hold a like stack. With a maximum of 64, a slot holding 60 and 10
    // to add, 4 move and 6 are left for the free slots.
    for (let slot = 0; slot < this.size && left > 0; slot++) {
      const held = this.slots[slot];
      if (held?.isStackableWith(stack)) left -= this.fill(slot, stack, held.amount, left);
    }
    for (let slot = 0; slot < this.size && left > 0; slot++) {
      if (this.slots[slot] === undefined) left -= this.fill(slot, stack, 0, left);
    }
    if (left === 0) return undefined;
    const rest = stack.clone();
    rest.amount = left;
    return rest;
  }

  private fill(slot: number, stack: ItemStack, held: number, amount: number): number {
    const moved = Math.min(amount, stack.maxAmount - held);
    // A full slot takes nothing, so it is neither rewritten nor reported.
    if (moved === 0) return 0;
    const filled = stack.clone();
    filled.amount = held + moved;
    const before = this.slots[slot];
    this.slots[slot] = filled;
    this.options.onChange?.(slot, before, filled);
    return moved;
  }

  /** Replaces whatever the target slot holds. */
  moveItem(fromSlot: number, toSlot: number, toContainer: Container): void {
    const stack = this.getItem(fromSlot);
    // The source is emptied before the target is written, so moving a slot onto itself keeps the
    // stack.
    this.setItem(fromSlot);
    toContainer.setItem(toSlot, stack);
  }

  swapItems(slot: number, otherSlot: number, otherContainer: Container): void {
    // This copy has to be taken before the next line overwrites the slot.
    const stack = this.getItem(slot);
    this.setItem(slot, otherContainer.getItem(otherSlot));
    otherContainer.setItem(otherSlot, stack);
  }

  clearAll(): void {
    for (let slot = 0; slot < this.size; slot++) {
      if (this.slots[slot] !== undefined) this.setItem(slot);
    }
  }

  private check(slot: number): void {
    // A container of 27 slots accepts 0 to 26; fractions and NaN are refused too.
    if (!Number.isInteger(slot) || slot < 0 || slot >= this.size) {
      throw new RangeError(`Slot ${slot} is outside a container of ${this.size} slots`);
    }
  }
}

/** One slot, as it is whenever it is read. */
export class ContainerSlot {
  private readonly container: Container;
  private readonly slot: number;

  constructor(container: Container, slot: number) {
    this.container = container;
    this.slot = slot;
  }

  get typeId(): string | undefined {
    return this.getItem()?.typeId;
  }

  get amount(): number {
    return this.getItem()?.amount ?? 0;
  }

  getItem(): ItemStack | undefined {
    return this.container.getItem(this.slot);
  }

  setItem(stack?: ItemStack): void {
    this.container.setItem(this.slot, stack);
  }
}
