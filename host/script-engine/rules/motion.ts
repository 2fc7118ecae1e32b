/*
 * Moves entities tick by tick: goals give the step, gravity and effects the vertical speed, and
 * collisions stop either. A tick moves with the vertical speed that the one before worked out, and
 * then works out the next. The highest point of a fall is remembered, and landing turns it into a
 * height for the landed rules and for fall damage. Riders skip all this and take the place of
 * their vehicle.
 */
import type { Entity } from '../server/entity';
import { Player } from '../server/player';
import { floor, subtract, type Vector3 } from '../server/vector';
import { moveBy } from './collision';
import type { Rule } from './rule';

const GRAVITY = 0.08;
const DRAG = 0.98;
const JUMP = 0.42;
const SAFE_FALL = 3;

/** Blocks a tick. */
const PLAYER_SPEED = 0.21585;
const CREATURE_SPEED = 0.15;
const FLYING_SPEED = 0.54;

export const FLYERS = new Set(['bat', 'bee', 'blaze', 'parrot', 'phantom']);
const SWIMMERS = new Set(['axolotl', 'boat', 'salmon', 'squid', 'tropicalfish']);

export const isInLiquid = (entity: Entity): boolean =>
  entity.dimension.permutationAt(floor(entity.location)).isLiquid;

function speedOf(entity: Entity): number {
  const effects = (1 + 0.2 * entity.effectLevel('speed')) * (1 - 0.15 * entity.effectLevel('slowness'));
  if (!(entity instanceof Player)) return CREATURE_SPEED * Math.max(effects, 0);
  const base = entity.isFlying ? FLYING_SPEED : PLAYER_SPEED;
  const pace = entity.isSprinting ? 1.3 : entity.isSneaking ? 0.3 : 1;
  return base * pace * Math.max(effects, 0);
}

/** Whether the way to the goal may lead up and down. */
const isAfloat = (entity: Entity): boolean =>
  entity instanceof Player
    ? entity.isFlying
    : FLYERS.has(entity.kind) || (SWIMMERS.has(entity.kind) && isInLiquid(entity));

/** The step towards the goal; a goal that is reached is dropped. */
function walk(entity: Entity): Vector3 {
  const { goal } = entity;
  const speed = speedOf(entity);
  if (goal?.heading) return { x: goal.heading.x * speed, y: 0, z: goal.heading.z * speed };
  if (!goal?.to) return { x: 0, y: 0, z: 0 };
  const way = subtract(goal.to, entity.location);
  if (!isAfloat(entity)) way.y = 0;
  const length = Math.hypot(way.x, way.y, way.z);
  // Less than a step is left, so the rest is returned whole and the goal is not overshot. This
  // also keeps a length of 0 from the division below.
  if (length <= speed) {
    entity.goal = undefined;
    return way;
  }
  return { x: (way.x / length) * speed, y: (way.y / length) * speed, z: (way.z / length) * speed };
}

/** The vertical speed after a tick in the air or in a liquid. */
function fall(entity: Entity, speed: number): number {
  const levitation = entity.effectLevel('levitation');
  if (levitation > 0) return (speed + (0.05 * levitation - speed) * 0.2) * DRAG;
  if (FLYERS.has(entity.kind)) return 0;
  if (isInLiquid(entity)) return SWIMMERS.has(entity.kind) ? 0 : (speed - 0.02) * 0.8;
  // Slow falling weakens gravity only once the entity no longer rises, so jumps keep their height.
  const gravity = speed <= 0 && entity.effectLevel('slow_falling') > 0 ? 0.01 : GRAVITY;
  // From rest, the first tick gives (0 - 0.08) * 0.98 = -0.0784.
  return (speed - gravity) * DRAG;
}

function land(entity: Entity): void {
  const height = entity.fallStart - entity.location.y;
  // A fall of 5.5 blocks without jump boost has a depth of 2.5 and costs 3 points.
  const depth = height - SAFE_FALL - entity.effectLevel('jump_boost');
  // Without this, the next tick on the ground would count the same fall again.
  entity.fallStart = entity.location.y;
  if (height > 0) entity.world.rules.each('landed', entity, height);
  if (depth > 0) entity.applyDamage(Math.ceil(depth), { cause: 'fall' });
}

function move(entity: Entity): void {
  const step = walk(entity);
  const isFlying = entity instanceof Player && entity.isFlying;
  if (entity.wantsToJump && entity.isOnGround) {
    entity.velocity = { ...entity.velocity, y: JUMP + 0.1 * entity.effectLevel('jump_boost') };
  }
  entity.wantsToJump = false;
  const up = isFlying ? step.y : entity.velocity.y + step.y;
  const isStopped = moveBy(entity, { x: step.x, y: up, z: step.z });
  // Being stopped counts as standing only on the way down, so a head against a ceiling does not.
  entity.isOnGround = isStopped.y && up < 0;
  // Whoever is blocked sideways on the way to a goal tries to jump on the next tick.
  if (entity.goal?.findsWay && (isStopped.x || isStopped.z)) entity.wantsToJump = true;

  const isHeld = isFlying || FLYERS.has(entity.kind) || isInLiquid(entity);
  const floats = entity.effectLevel('slow_falling') > 0 || entity.effectLevel('levitation') > 0;
  // Flying, liquid and floating wipe out the fall so far; only what is fallen after them counts.
  if (isHeld || floats) entity.fallStart = entity.location.y;
  entity.fallStart = Math.max(entity.fallStart, entity.location.y);
  if (entity.isOnGround) land(entity);
  const speed = isFlying ? 0 : fall(entity, isStopped.y ? 0 : entity.velocity.y);
  entity.velocity = { x: step.x, y: speed, z: step.z };
}

/** Gravity, jumps, walking, flying and what stops them; entities go where their goal says. */
export const motion: Rule = {
  entityCreated(entity) {
    // Whoever is put on the ground stands on it from the first tick.
    entity.velocity = { x: 0, y: fall(entity, 0), z: 0 };
  },

  tick({ entities }) {
    for (const entity of entities) {
      if (!entity.isPresent) continue;
      if (entity.vehicle?.isPresent) entity.location = entity.vehicle.location;
      else move(entity);
    }
  },
};
