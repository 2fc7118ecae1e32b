/*
 * Describes the events that scripts can listen to and the options that narrow them. One
 * `AfterEvents` object groups a signal for each kind of event; two of the signals are given a
 * filter that weighs an event against a listener's options. An option left out restricts nothing.
 */
import type { Entity } from './entity';
import type { EntityInitializationCause, PlayerInventoryType } from './enums';
import { EventSignal } from './eventSignal';
import type { ItemStack } from './itemStack';
import type { Player } from './player';

export interface EntitySpawnAfterEvent {
  readonly entity: Entity;
  readonly cause: EntityInitializationCause;
}

export interface EntityLoadAfterEvent {
  readonly entity: Entity;
}

export interface PlayerInventoryItemChangeAfterEvent {
  readonly player: Player;
  readonly slot: number;
  readonly beforeItemStack: ItemStack | undefined;
  readonly itemStack: ItemStack | undefined;
  readonly inventoryType: PlayerInventoryType;
}

export interface InventoryItemEventOptions {
  allowedSlots?: number[];
  includeTags?: string[];
  excludeTags?: string[];
  includeItems?: string[];
  excludeItems?: string[];
  ignoreQuantityChange?: boolean;
  inventoryType?: PlayerInventoryType;
}

export interface PlayerHotbarSelectedSlotChangeAfterEvent {
  readonly player: Player;
  readonly newSlotSelected: number;
  readonly previousSlotSelected: number;
  readonly itemStack: ItemStack | undefined;
}

export interface HotbarEventOptions {
  allowedSlots?: number[];
}

function acceptsItemChange(
  event: PlayerInventoryItemChangeAfterEvent,
  options: InventoryItemEventOptions,
): boolean {
  const { beforeItemStack: before, itemStack: after } = event;
  // For an emptied slot the tags and ids of the item that was there are tested, so removals can be
  // filtered too.
  const item = after ?? before;
  const hasTag = (tag: string) => item?.hasTag(tag) ?? false;
  // Ids are compared exactly as given; no namespace is added.
  const isOf = (id: string) => item?.typeId === id;
  // All the conditions must hold. An empty include list or slot list lets nothing through, while
  // an empty exclude list shuts nothing out. With `ignoreQuantityChange`, a stack going from 3 to
  // 2 is dropped, since its type id stays the same.
  return (
    (options.allowedSlots?.includes(event.slot) ?? true) &&
    (options.includeTags?.some(hasTag) ?? true) &&
    !options.excludeTags?.some(hasTag) &&
    (options.includeItems?.some(isOf) ?? true) &&
    !options.excludeItems?.some(isOf) &&
    !(options.ignoreQuantityChange && before?.typeId === after?.typeId) &&
    (options.inventoryType ?? event.inventoryType) === event.inventoryType
  );
}

/** What happened in a world, told to scripts after the rules of the tick. */
export class AfterEvents {
  readonly entitySpawn = new EventSignal<EntitySpawnAfterEvent>();
  readonly entityLoad = new EventSignal<EntityLoadAfterEvent>();
  readonly playerInventoryItemChange = new EventSignal<
    PlayerInventoryItemChangeAfterEvent,
    InventoryItemEventOptions
  >(acceptsItemChange);
  /**
   * Only the new slot is tested: with `allowedSlots` [0], moving from 0 to 1 is not told, but
   * moving from 1 to 0 is.
   */
  readonly playerHotbarSelectedSlotChange = new EventSignal<
    PlayerHotbarSelectedSlotChangeAfterEvent,
    HotbarEventOptions
  >((event, { allowedSlots }) => allowedSlots?.includes(event.newSlotSelected) ?? true);
}
