/*
 * Defines what an entity can carry, from bare ids with values to components that act on their
 * entity. createComponent picks a class by id and lays the given values over its defaults. Health,
 * inventory and item components need more constructor arguments, so Entity builds those directly.
 * Health that reaches zero makes the entity die, while taming and unleashing go through the
 * world's rules.
 */
import type { Container } from './container';
import type { Entity } from './entity';
import { bare } from './identifiers';
import type { ItemStack } from './itemStack';
import type { Player } from './player';

export class EntityComponent {
  readonly entity: Entity;
  readonly typeId: string;

  constructor(entity: Entity, typeId: string) {
    this.entity = entity;
    this.typeId = typeId;
  }

  /** A handle ends with its entity, and also when the entity loses the component. */
  get isValid(): boolean {
    // The check is for this very object, so a handle also ends when another component of the same
    // id replaces it.
    return this.entity.isValid && this.entity.hasComponentInstance(this);
  }
}

export class HealthComponent extends EntityComponent {
  readonly defaultValue: number;
  /** Points that effects add to the maximum. */
  extraMax = 0;
  private value: number;

  constructor(entity: Entity, typeId: string, defaultValue: number) {
    super(entity, typeId);
    this.defaultValue = defaultValue;
    this.value = defaultValue;
  }

  get effectiveMax(): number {
    // Lowering extraMax does not cut the current value by itself; that happens at the next
    // setCurrentValue.
    return this.defaultValue + this.extraMax;
  }

  get currentValue(): number {
    return this.value;
  }

  setCurrentValue(value: number): boolean {
    // With a maximum of 20, a value of 25 becomes 20 and -3 becomes 0.
    this.value = Math.min(Math.max(value, 0), this.effectiveMax);
    // Entity.kill relies on this to end creatures that have health. Setting 0 again does no harm,
    // as die returns early for an entity that is already dead.
    if (this.value === 0) this.entity.die();
    return true;
  }
}

export class InventoryComponent extends EntityComponent {
  readonly additionalSlotsPerStrength = 0;
  readonly canBeSiphonedFrom: boolean;
  readonly containerType: string;
  readonly inventorySize: number;
  readonly private = false;
  readonly restrictToOwner = false;
  readonly container: Container | undefined;

  constructor(entity: Entity, typeId: string, container: Container, containerType: string) {
    super(entity, typeId);
    this.container = container;
    this.containerType = containerType;
    this.canBeSiphonedFrom = containerType.startsWith('minecart');
    this.inventorySize = container.size;
  }
}

export class ItemEntityComponent extends EntityComponent {
  readonly itemStack: ItemStack | undefined;

  constructor(entity: Entity, typeId: string, itemStack: ItemStack) {
    super(entity, typeId);
    this.itemStack = itemStack;
  }
}

/**
 * Entity.setOnFire replaces the starting 0 with seconds times 20, so 3 seconds burn for 60 ticks.
 * Setting fire again puts a new component in place of the old one.
 */
export class OnFireComponent extends EntityComponent {
  onFireTicksRemaining = 0;
}

export class BreathableComponent extends EntityComponent {
  /** Remaining air, in ticks. */
  airSupply = 300;
  readonly totalSupply: number = 15;
  readonly suffocateTime: number = 0;
  readonly inhaleTime: number = 0;
  readonly breathesAir: boolean = true;
  readonly breathesWater: boolean = false;
  readonly breathesLava: boolean = true;
  readonly breathesSolids: boolean = false;
  readonly generatesBubbles: boolean = true;

  getBreatheBlocks(): string[] {
    return [];
  }

  getNonBreatheBlocks(): string[] {
    return [];
  }
}

export class ColorComponent extends EntityComponent {
  value = 0;
}

export class RideableComponent extends EntityComponent {
  readonly seatCount: number = 1;
  private readonly riders: Entity[] = [];

  addRider(rider: Entity): boolean {
    // Refuses a rider when the seats are taken or when either side is no longer valid, and then
    // changes nothing.
    if (!this.isValid || !rider.isValid || this.riders.length >= this.seatCount) return false;
    this.riders.push(rider);
    rider.vehicle = this.entity;
    // Both entities share one location object here, which works because a location is replaced and
    // never changed in place.
    rider.location = this.entity.location;
    return true;
  }
}

export class LeashableComponent extends EntityComponent {
  readonly softDistance: number = 4;
  leashHolder: Entity | undefined;

  leashTo(holder: Entity): void {
    this.leashHolder = holder;
  }

  unleash(): void {
    // Without a holder nothing happens, so the rules hear of each leash ending once.
    if (this.leashHolder === undefined) return;
    // Cleared before the rules run, so they find the entity already free.
    this.leashHolder = undefined;
    this.entity.world.rules.each('unleashed', this.entity);
  }
}

class OwnableComponent extends EntityComponent {
  tamedToPlayer: Player | undefined;

  get isTamed(): boolean {
    return this.tamedToPlayer !== undefined;
  }

  protected giveTo(player: Player): boolean {
    // The rules decide, and no answer counts as a refusal. The owner is set only afterwards, so a
    // refused attempt leaves an earlier owner in place.
    const isTamed = this.entity.world.rules.first('tame', this.entity, player) ?? false;
    if (isTamed) this.tamedToPlayer = player;
    return isTamed;
  }
}

export class TameableComponent extends OwnableComponent {
  tame(player: Player): boolean {
    return this.giveTo(player);
  }
}

export class TameMountComponent extends OwnableComponent {
  get isTamedToPlayer(): boolean {
    return this.isTamed;
  }

  tameToPlayer(_showParticles: boolean, player: Player): boolean {
    return this.giveTo(player);
  }
}

/** Components that do more than hold values; all others are plain. */
const CLASSES: Readonly<Record<string, new (entity: Entity, typeId: string) => EntityComponent>> = {
  breathable: BreathableComponent,
  color: ColorComponent,
  leashable: LeashableComponent,
  onfire: OnFireComponent,
  rideable: RideableComponent,
  tameable: TameableComponent,
  tamemount: TameMountComponent,
};

/** A component with the given properties on top of those of its class. */
export function createComponent(entity: Entity, typeId: string, values: object): EntityComponent {
  // Ids without a class of their own, such as is_baby, get the plain base class and carry just the
  // given values.
  const Class = CLASSES[bare(typeId)] ?? EntityComponent;
  // Values are assigned after construction, so they win over the defaults, even for fields marked
  // readonly, which binds only the type checker. A value named after a getter without a setter,
  // such as isTamed, would throw.
  return Object.assign(new Class(entity, typeId), values);
}
