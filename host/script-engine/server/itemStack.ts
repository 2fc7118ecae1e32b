/*
 * Models item stacks and the durability component that some of them carry. A stack resolves its id
 * once, in the constructor, and looks up its stack size and durability in the item tables under
 * the bare form of that id. The component made there lives as long as the stack: getComponent
 * hands out that same object, so damage written to it stays on the stack, and clone carries the
 * damage over.
 */
import { durabilityOf, ITEM_TAGS, stackSizeOf } from '../data/itemTypes';
import type { BareId } from './componentTypes';
import { bare, findItemId, itemId, namespaced } from './identifiers';

export class ItemType {
  readonly id: string;

  constructor(id: string) {
    this.id = id;
  }
}

export const ItemTypes = {
  get(id: string): ItemType | undefined {
    const found = findItemId(id);
    // Each call makes a new object, so compare item types by `id`, not by identity.
    return found === undefined ? undefined : new ItemType(found);
  },
};

class ItemComponent {
  readonly typeId: string;

  constructor(typeId: string) {
    this.typeId = typeId;
  }
}

class ItemDurabilityComponent extends ItemComponent {
  readonly maxDurability: number;
  damage = 0;

  constructor(maxDurability: number) {
    super('brickmoor:durability');
    this.maxDurability = maxDurability;
  }
}

interface ItemComponents {
  durability: ItemDurabilityComponent;
}

export type ItemComponentReturnType<T extends string> =
  BareId<T> extends keyof ItemComponents ? ItemComponents[BareId<T>] : ItemComponent;

export class ItemStack {
  readonly typeId: string;
  readonly maxAmount: number;
  amount: number;
  canDestroy: readonly string[] = [];
  canPlaceOn: readonly string[] = [];
  /** What rules remember about the stack, each under a name of its own. */
  readonly memory: Record<string, unknown> = {};
  private readonly durability: ItemDurabilityComponent | undefined;

  constructor(itemType: string | ItemType, amount = 1) {
    this.typeId = itemId(typeof itemType === 'string' ? itemType : itemType.id);
    this.maxAmount = stackSizeOf(bare(this.typeId));
    this.amount = amount;
    const uses = durabilityOf(bare(this.typeId));
    this.durability = uses === undefined ? undefined : new ItemDurabilityComponent(uses);
  }

  getComponent<T extends string>(componentId: T): ItemComponentReturnType<T> | undefined {
    // The requested id is namespaced before the comparison because components store the full form,
    // such as `brickmoor:durability`. The cast below holds only while ItemComponents maps each
    // bare id to the class that really carries it.
    const found = this.getComponents().find(({ typeId }) => typeId === namespaced(componentId));
    return found as ItemComponentReturnType<T> | undefined;
  }

  getComponents(): ItemComponent[] {
    return this.durability === undefined ? [] : [this.durability];
  }

  hasTag(tag: string): boolean {
    // An item without an entry in the table has no tags, which gives false, not an error.
    return ITEM_TAGS[bare(this.typeId)]?.includes(bare(tag)) ?? false;
  }

  setCanDestroy(blockIds: string[] = []): void {
    this.canDestroy = blockIds.map(namespaced);
  }

  setCanPlaceOn(blockIds: string[] = []): void {
    this.canPlaceOn = blockIds.map(namespaced);
  }

  clone(): ItemStack {
    const copy = new ItemStack(this.typeId, this.amount);
    // Both stacks may share these lists: they are readonly, and the setters replace a list instead
    // of changing it.
    copy.canDestroy = this.canDestroy;
    copy.canPlaceOn = this.canPlaceOn;
    // Copies only the top level, so an object stored under a name is shared by both stacks.
    Object.assign(copy.memory, this.memory);
    if (copy.durability) copy.durability.damage = this.durability?.damage ?? 0;
    return copy;
  }

  isStackableWith(other: ItemStack): boolean {
    // Items with durability refuse even an equal stack, since one component holds one damage value
    // for the whole stack.
    return this.typeId === other.typeId && this.durability === undefined;
  }
}
