import type { Block } from '../server/block';
import type { BlockPermutation } from '../server/blockPermutation';
import type { Dimension } from '../server/dimension';
import type { Entity } from '../server/entity';
import type { Direction, EntityDamageCause } from '../server/enums';
import type { ItemStack } from '../server/itemStack';
import type { Player } from '../server/player';
import type { Vector3 } from '../server/vector';
import type { World } from '../server/world';

export interface Damage {
  readonly entity: Entity;
  readonly cause: EntityDamageCause;
  readonly attacker: Entity | undefined;
  amount: number;
}

export interface ItemUse {
  readonly player: Player;
  /** The inventory slot that the stack comes from; none for a stack that is no player's. */
  readonly slot: number | undefined;
  readonly stack: ItemStack | undefined;
}

export interface BlockUse extends ItemUse {
  readonly block: Block;
  readonly face: Direction;
  /** The point on the face, from 0 to 1 on each axis. */
  readonly facePoint: Vector3;
}

export interface EntityUse extends ItemUse {
  readonly entity: Entity;
}

export interface Command {
  readonly name: string;
  readonly args: readonly string[];
  readonly dimension: Dimension;
  /** Who runs the command; none when the dimension does. */
  readonly source: Entity | undefined;
}

/**
 * One part of how the game behaves. Without any rule nothing in a world moves, hurts, breaks or is powered.
 *
 * Hooks that return a value are asked in the order of the rules, until one gives an answer; the other hooks
 * are all called.
 */
export interface Rule {
  /** Once, when the structure stands and before the first tick. */
  start?(world: World): void;
  tick?(world: World): void;

  /** Right after the entity came to be, before any event it was spawned with. */
  entityCreated?(entity: Entity): void;
  entityEvent?(entity: Entity, eventName: string): true | undefined;
  effectChanged?(entity: Entity, effect: string): void;
  /** Changes the amount of damage before it takes effect. */
  adjustDamage?(damage: Damage): void;
  hurt?(damage: Damage): boolean | undefined;
  died?(entity: Entity): void;
  tame?(animal: Entity, player: Player): boolean | undefined;
  unleashed?(entity: Entity): void;
  /** The entity has come down by so many blocks. */
  landed?(entity: Entity, height: number): void;

  attack?(player: Player, target: Entity): boolean | undefined;
  useItem?(use: ItemUse): boolean | undefined;
  useItemOnBlock?(use: BlockUse): boolean | undefined;
  interactWithBlock?(use: BlockUse): boolean | undefined;
  interactWithEntity?(use: EntityUse): boolean | undefined;

  blockChanged?(block: Block, before: BlockPermutation): void;
  buttonPressed?(block: Block): void;
  redstonePower?(block: Block): number | undefined;
  /** A block that redstone works has got or lost its power. */
  powerChanged?(block: Block, isPowered: boolean): void;

  /** Gives the number of successes. */
  command?(command: Command): number | undefined;
}
