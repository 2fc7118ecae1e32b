/**
 * Gives the engine and its scripts their shared names for sides, modes, weather, causes and
 * components, plus the tick rate. Apart from EntityComponentTypes, each object has a type of the
 * same name, so code can write either Direction.Up or the plain string 'Up'.
 */
export const TicksPerSecond = 20;

/**
 * The order of the entries matters, as SIDES is built from the values of this object.
 */
export const Direction = {
  Down: 'Down',
  Up: 'Up',
  North: 'North',
  South: 'South',
  East: 'East',
  West: 'West',
} as const;
/**
 * Taking the keys as the type works only while each key equals its value.
 */
export type Direction = keyof typeof Direction;

/** `survival` is the name that older scripts use. */
export const GameMode = {
  Survival: 'Survival',
  Creative: 'Creative',
  Adventure: 'Adventure',
  survival: 'Survival',
} as const;
/**
 * Built from the values, not the keys, because the key survival stands for 'Survival'. The type
 * therefore has three names, and the lower-case one is not among them.
 */
export type GameMode = (typeof GameMode)[keyof typeof GameMode];

export const WeatherType = { Clear: 'Clear', Rain: 'Rain' } as const;
export type WeatherType = keyof typeof WeatherType;

/**
 * With no cause given, spawnEntity uses Event if the identifier names an event and Spawned
 * otherwise. Loaded also makes it raise entityLoad.
 */
export const EntityInitializationCause = {
  Born: 'Born',
  Event: 'Event',
  Loaded: 'Loaded',
  Spawned: 'Spawned',
} as const;
export type EntityInitializationCause = keyof typeof EntityInitializationCause;

export const PlayerInventoryType = { Hotbar: 'Hotbar', Inventory: 'Inventory' } as const;
export type PlayerInventoryType = keyof typeof PlayerInventoryType;

/**
 * Entity.applyDamage falls back to none when it is called without options.
 */
export const EntityDamageCause = {
  blockExplosion: 'blockExplosion',
  drowning: 'drowning',
  entityAttack: 'entityAttack',
  fall: 'fall',
  fire: 'fire',
  fireTick: 'fireTick',
  lava: 'lava',
  magic: 'magic',
  magma: 'magma',
  none: 'none',
  stalactite: 'stalactite',
  stalagmite: 'stalagmite',
  suffocation: 'suffocation',
  wither: 'wither',
} as const;
export type EntityDamageCause = keyof typeof EntityDamageCause;

/**
 * Full ids, though Entity.getComponent also takes the short form, since it adds a missing
 * namespace. The dot in the movement ids is part of the id.
 */
export const EntityComponentTypes = {
  Ageable: 'brickmoor:ageable',
  Breathable: 'brickmoor:breathable',
  CanClimb: 'brickmoor:can_climb',
  CanFly: 'brickmoor:can_fly',
  CanPowerJump: 'brickmoor:can_power_jump',
  Color: 'brickmoor:color',
  FireImmune: 'brickmoor:fire_immune',
  FloatsInLiquid: 'brickmoor:floats_in_liquid',
  FlyingSpeed: 'brickmoor:flying_speed',
  Healable: 'brickmoor:healable',
  Health: 'brickmoor:health',
  Inventory: 'brickmoor:inventory',
  IsBaby: 'brickmoor:is_baby',
  IsCharged: 'brickmoor:is_charged',
  IsChested: 'brickmoor:is_chested',
  IsDyeable: 'brickmoor:is_dyeable',
  IsHiddenWhenInvisible: 'brickmoor:is_hidden_when_invisible',
  IsIgnited: 'brickmoor:is_ignited',
  IsIllagerCaptain: 'brickmoor:is_illager_captain',
  IsSaddled: 'brickmoor:is_saddled',
  IsShaking: 'brickmoor:is_shaking',
  IsSheared: 'brickmoor:is_sheared',
  IsStackable: 'brickmoor:is_stackable',
  IsStunned: 'brickmoor:is_stunned',
  IsTamed: 'brickmoor:is_tamed',
  Item: 'brickmoor:item',
  LavaMovement: 'brickmoor:lava_movement',
  Leashable: 'brickmoor:leashable',
  MarkVariant: 'brickmoor:mark_variant',
  Movement: 'brickmoor:movement',
  MovementAmphibious: 'brickmoor:movement.amphibious',
  MovementBasic: 'brickmoor:movement.basic',
  MovementFly: 'brickmoor:movement.fly',
  MovementGeneric: 'brickmoor:movement.generic',
  MovementGlide: 'brickmoor:movement.glide',
  MovementHover: 'brickmoor:movement.hover',
  MovementJump: 'brickmoor:movement.jump',
  MovementSkip: 'brickmoor:movement.skip',
  MovementSway: 'brickmoor:movement.sway',
  Scale: 'brickmoor:scale',
  Strength: 'brickmoor:strength',
  TameMount: 'brickmoor:tamemount',
  Variant: 'brickmoor:variant',
} as const;
