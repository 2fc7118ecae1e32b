// Test packs may import these names and no others: one that the game lacks stops a whole pack from loading.
import type { AfterEvents } from './afterEvents';
import { currentWorld } from './currentWorld';

export type {
  EntityLoadAfterEvent,
  EntitySpawnAfterEvent,
  HotbarEventOptions,
  InventoryItemEventOptions,
  PlayerHotbarSelectedSlotChangeAfterEvent,
  PlayerInventoryItemChangeAfterEvent,
} from './afterEvents';
export type { Block } from './block';
export { BlockPermutation, type BlockStates } from './blockPermutation';
export type { BlockComponentReturnType, EntityComponentReturnType } from './componentTypes';
export type { Container, ContainerSlot } from './container';
export type { Dimension } from './dimension';
export { type DimensionType, DimensionTypes } from './dimensionTypes';
export type { Entity } from './entity';
export type { EntityComponent, HealthComponent } from './entityComponents';
export {
  Direction,
  EntityComponentTypes,
  EntityDamageCause,
  EntityInitializationCause,
  GameMode,
  PlayerInventoryType,
  TicksPerSecond,
  WeatherType,
} from './enums';
export { InvalidEntityError } from './errors';
export { type ItemComponentReturnType, ItemStack, type ItemType, ItemTypes } from './itemStack';
export { Player } from './player';
export { system } from './system';
export type { Vector3 } from './vector';

/**
 * Packs import this object once and may keep it, so it holds no state of its own and leaves the
 * choice of world to each access.
 */
export const world = {
  get afterEvents(): AfterEvents {
    // The lookup runs at every read, so the signals belong to whichever world currentWorld()
    // returns at that moment. A plain property would be filled once, while this module loads, and
    // would hand out that one world's signals from then on, though each run has a world of its
    // own.
    return currentWorld().afterEvents;
  },
};
