import { type EntityTypeData, entityTypeData } from '../data/entityTypes';
import type { EntityComponentReturnType } from './componentTypes';
import { Container } from './container';
import type { Dimension } from './dimension';
import {
  createComponent,
  type EntityComponent,
  HealthComponent,
  InventoryComponent,
  ItemEntityComponent,
} from './entityComponents';
import type { EntityDamageCause } from './enums';
import { InvalidEntityError } from './errors';
import { bare, namespaced } from './identifiers';
import type { ItemStack } from './itemStack';
import type { Vector3 } from './vector';
import type { World } from './world';

export interface Effect {
  readonly typeId: string;
  readonly amplifier: number;
  /** Ticks left. */
  duration: number;
}

interface EntityEffectOptions {
  readonly amplifier?: number;
  readonly showParticles?: boolean;
}

interface EntityApplyDamageOptions {
  readonly cause: EntityDamageCause;
  readonly damagingEntity?: Entity;
}

/** Where an entity is going: to a place, or straight on in a direction. */
interface Goal {
  readonly to?: Vector3;
  readonly heading?: Vector3;
  /** Whether it jumps over what is in its way. */
  readonly findsWay?: boolean;
}

/** Ticks between a creature's death and its removal. */
const DEATH_TICKS = 20;

export class Entity {
  readonly id: string;
  readonly typeId: string;
  readonly dimension: Dimension;
  /** Replaced, never changed, when the entity moves. */
  location: Readonly<Vector3>;
  /** The entity that this one is after. */
  target: Entity | undefined;
  isOnGround = false;

  readonly type: EntityTypeData;
  /** Blocks a tick. */
  velocity: Vector3 = { x: 0, y: 0, z: 0 };
  /** The height that the entity is falling from. */
  fallStart: number;
  vehicle: Entity | undefined;
  lastHurtAt = Number.NEGATIVE_INFINITY;
  lastAttacker: Entity | undefined;
  goal: Goal | undefined;
  wantsToJump = false;
  /** Mobs that were spawned without behaviours never act by themselves. */
  hasBehaviors = true;
  /** Worn pieces: head, chest, legs, feet, and a mount's own armour. */
  readonly armor: (ItemStack | undefined)[] = [];
  readonly effects = new Map<string, Effect>();
  /** What rules remember about the entity, each under a name of its own. */
  readonly memory: Record<string, unknown> = {};
  private readonly components = new Map<string, EntityComponent>();
  private diedAt: number | undefined;
  private isRemoved = false;

  constructor(dimension: Dimension, typeId: string, location: Vector3) {
    this.id = dimension.world.nextId();
    this.dimension = dimension;
    this.typeId = typeId;
    this.location = location;
    this.fallStart = location.y;
    this.type = entityTypeData(bare(typeId));
    const { health, inventory } = this.type;
    if (health !== undefined) this.putComponent(new HealthComponent(this, 'brickmoor:health', health));
    if (inventory) {
      const container = new Container(inventory.size, {
        isValid: () => this.isValid,
        onChange: (...change) => this.inventoryChanged(...change),
      });
      this.putComponent(new InventoryComponent(this, 'brickmoor:inventory', container, inventory.type));
    }
  }

  protected inventoryChanged(
    _slot: number,
    _before: ItemStack | undefined,
    _after: ItemStack | undefined,
  ): void {}

  get world(): World {
    return this.dimension.world;
  }

  /** The type id without its namespace. */
  get kind(): string {
    return bare(this.typeId);
  }

  get isValid(): boolean {
    return !this.isRemoved;
  }

  /** Living and in the world; a dying entity is valid but no longer present. */
  get isPresent(): boolean {
    return !this.isRemoved && this.diedAt === undefined;
  }

  getComponent<T extends string>(componentId: T): EntityComponentReturnType<T> | undefined {
    this.requireValid();
    return this.components.get(namespaced(componentId)) as EntityComponentReturnType<T> | undefined;
  }

  hasComponent(componentId: string): boolean {
    return this.getComponent(componentId) !== undefined;
  }

  getComponents(): EntityComponent[] {
    this.requireValid();
    return [...this.components.values()];
  }

  hasComponentInstance(component: EntityComponent): boolean {
    return this.components.get(component.typeId) === component;
  }

  /** Gives the entity a component with the given properties, in place of any of that id. */
  addComponent(componentId: string, values: object = {}): void {
    this.putComponent(createComponent(this, namespaced(componentId), values));
  }

  /** Makes the entity one that carries the stack. */
  addItem(stack: ItemStack): void {
    this.putComponent(new ItemEntityComponent(this, 'brickmoor:item', stack));
  }

  private putComponent(component: EntityComponent): void {
    this.components.set(component.typeId, component);
  }

  removeComponent(componentId: string): void {
    this.components.delete(namespaced(componentId));
  }

  /** The items that the entity carries. */
  get container(): Container | undefined {
    return this.getComponent('inventory')?.container;
  }

  addEffect(effectType: string, duration: number, options: EntityEffectOptions = {}): Effect | undefined {
    this.requireValid();
    const effect = { typeId: bare(effectType), amplifier: options.amplifier ?? 0, duration };
    this.effects.set(effect.typeId, effect);
    this.world.rules.each('effectChanged', this, effect.typeId);
    return effect;
  }

  getEffect(effectType: string): Effect | undefined {
    this.requireValid();
    return this.effects.get(bare(effectType));
  }

  removeEffect(effectType: string): boolean {
    const wasThere = this.effects.delete(bare(effectType));
    if (wasThere) this.world.rules.each('effectChanged', this, bare(effectType));
    return wasThere;
  }

  /** The effect's level as players know it, 0 without the effect. */
  effectLevel(name: string): number {
    const effect = this.effects.get(name);
    return effect === undefined ? 0 : effect.amplifier + 1;
  }

  applyDamage(amount: number, options: EntityApplyDamageOptions = { cause: 'none' }): boolean {
    this.requireValid();
    const { cause, damagingEntity } = options;
    return this.world.rules.first('hurt', { entity: this, amount, cause, attacker: damagingEntity }) ?? false;
  }

  kill(): boolean {
    this.requireValid();
    if (!this.isPresent) return false;
    const health = this.getComponent('health');
    if (health) health.setCurrentValue(0);
    else this.die();
    return true;
  }

  die(): void {
    if (!this.isPresent) return;
    this.diedAt = this.world.tick;
    this.world.rules.each('died', this);
  }

  remove(): void {
    this.requireValid();
    this.isRemoved = true;
  }

  /** Removes the entity once it has been dead for long enough. Players stay, to come back to life. */
  clearAway(): void {
    if (this.diedAt === undefined || this.kind === 'player') return;
    const wait = this.type.health === undefined ? 0 : DEATH_TICKS;
    if (this.world.tick - this.diedAt >= wait) this.isRemoved = true;
  }

  teleport(location: Vector3): void {
    this.requireValid();
    this.location = { x: location.x, y: location.y, z: location.z };
    this.velocity = { x: 0, y: 0, z: 0 };
    this.fallStart = location.y;
    this.isOnGround = false;
  }

  setOnFire(seconds: number): boolean {
    this.requireValid();
    this.addComponent('onfire', { onFireTicksRemaining: seconds * 20 });
    return true;
  }

  extinguishFire(): boolean {
    this.requireValid();
    const wasBurning = this.hasComponent('onfire');
    this.removeComponent('onfire');
    return wasBurning;
  }

  triggerEvent(eventName: string): void {
    this.requireValid();
    this.world.rules.first('entityEvent', this, namespaced(eventName));
  }

  runCommand(command: string): { successCount: number } {
    this.requireValid();
    return this.dimension.runCommandFrom(command, this);
  }

  private requireValid(): void {
    if (this.isRemoved) throw new InvalidEntityError(this.id, this.typeId);
  }
}
