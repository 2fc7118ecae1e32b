/*
 * Wraps a block's container as the components that `Block` hands out. Both leave it to the
 * container to say whether they are still valid, and changes go straight to that container.
 */
import type { Block } from './block';
import type { Container } from './container';
import { ItemStack, type ItemType } from './itemStack';

export class BlockInventoryComponent {
  readonly typeId = 'brickmoor:inventory';
  readonly block: Block;
  readonly container: Container | undefined;

  constructor(block: Block, container: Container) {
    this.block = block;
    this.container = container;
  }

  get isValid(): boolean {
    return this.container?.isValid ?? false;
  }
}

export class BlockRecordPlayerComponent {
  readonly typeId = 'brickmoor:record_player';
  readonly block: Block;
  private readonly container: Container;

  constructor(block: Block, container: Container) {
    this.block = block;
    this.container = container;
  }

  get isValid(): boolean {
    return this.container.isValid;
  }

  setRecord(itemType?: string | ItemType): void {
    // Without an item type the slot is emptied; otherwise a new stack replaces what slot 0 held.
    this.container.setItem(0, itemType === undefined ? undefined : new ItemStack(itemType));
  }
}
