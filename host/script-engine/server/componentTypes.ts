/*
 * Maps component ids to the types that `getComponent` returns, so that a script gets the right
 * members from the id alone. An id first loses its namespace and is then looked up among the
 * entity or block components. These are types only: nothing here checks at run time that a
 * component has the members promised.
 */
import type { BlockInventoryComponent, BlockRecordPlayerComponent } from './blockComponents';
import type {
  BreathableComponent,
  ColorComponent,
  EntityComponent,
  HealthComponent,
  InventoryComponent,
  ItemEntityComponent,
  LeashableComponent,
  OnFireComponent,
  RideableComponent,
  TameableComponent,
  TameMountComponent,
} from './entityComponents';

/** A component id without its namespace, as a type. */
export type BareId<T extends string> = T extends `brickmoor:${infer Name}` ? Name : T;

interface ValueComponent extends EntityComponent {
  readonly value: number;
}

interface MovementComponent extends EntityComponent {
  readonly maxTurn: number;
}

interface AgeableComponent extends EntityComponent {
  readonly duration: number;
  /**
   * Can be undefined, so callers must check it before reading `eventName`.
   */
  readonly growUp: { readonly eventName: string } | undefined;
  readonly transformToItem: string;
  getFeedItems(): { readonly item: string; readonly growth: number }[];
  getDropItems(): string[];
}

interface HealableComponent extends EntityComponent {
  readonly forceUse: boolean;
  getFeedItems(): {
    readonly item: string;
    readonly healAmount: number;
    getEffects(): { amplifier: number; chance: number; duration: number; name: string }[];
  }[];
}

/** What `getComponent` gives for an id; ids that are not here give a plain component. */
interface EntityComponents {
  ageable: AgeableComponent;
  breathable: BreathableComponent;
  color: ColorComponent;
  flying_speed: ValueComponent;
  healable: HealableComponent;
  health: HealthComponent;
  inventory: InventoryComponent;
  item: ItemEntityComponent;
  lava_movement: EntityComponent & { readonly defaultValue: number };
  leashable: LeashableComponent;
  mark_variant: ValueComponent;
  'movement.amphibious': MovementComponent;
  'movement.basic': MovementComponent;
  'movement.fly': MovementComponent;
  'movement.generic': MovementComponent;
  'movement.glide': MovementComponent & { readonly startSpeed: number; readonly speedWhenTurning: number };
  'movement.hover': MovementComponent;
  'movement.jump': MovementComponent;
  'movement.skip': MovementComponent;
  'movement.sway': MovementComponent & { readonly swayFrequency: number; readonly swayAmplitude: number };
  onfire: OnFireComponent;
  rideable: RideableComponent;
  scale: ValueComponent;
  strength: ValueComponent & { readonly max: number };
  tameable: TameableComponent;
  tamemount: TameMountComponent;
  variant: ValueComponent;
}

/**
 * Both 'brickmoor:health' and 'health' give `HealthComponent`. An id that is not listed, or one
 * known only as `string`, gives the plain `EntityComponent`.
 */
export type EntityComponentReturnType<T extends string> =
  BareId<T> extends keyof EntityComponents ? EntityComponents[BareId<T>] : EntityComponent;

/**
 * The keys must match the names that `findComponent` in `Block` answers to, as its result is cast
 * to these types.
 */
interface BlockComponents {
  inventory: BlockInventoryComponent;
  record_player: BlockRecordPlayerComponent;
}

/**
 * An unlisted id gives `never`, which leaves `undefined` as the only result type of the block's
 * `getComponent`; entities fall back to a plain component instead.
 */
export type BlockComponentReturnType<T extends string> =
  BareId<T> extends keyof BlockComponents ? BlockComponents[BareId<T>] : never;
