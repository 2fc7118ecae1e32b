/*
 * Moves an entity's box through the world one axis at a time and cuts each step short at the solid
 * part of blocks. For an axis with some velocity, the box is swept along it, the solid spans it
 * meets are gathered, and the nearest limit decides how far it gets. The location is written after
 * each axis, so the next one starts from where the last one ended.
 */
import type { Entity } from '../server/entity';
import { Player } from '../server/player';
import { floor, placesBetween, type Vector3 } from '../server/vector';

type Axis = keyof Vector3;

interface Box {
  readonly min: Vector3;
  readonly max: Vector3;
}

const SNEAKING_HEIGHT = 1.5;

/** Bodies that only touch do not overlap. */
const TOUCH = 1e-7;

/** Falling comes before walking. */
const AXES: readonly Axis[] = ['y', 'x', 'z'];

function boxOf(entity: Entity): Box {
  const { x, y, z } = entity.location;
  const half = entity.type.width / 2;
  const height = entity instanceof Player && entity.isSneaking ? SNEAKING_HEIGHT : entity.type.height;
  return { min: { x: x - half, y, z: z - half }, max: { x: x + half, y: y + height, z: z + half } };
}

function* solidsIn(entity: Entity, { min, max }: Box): Generator<Box> {
  for (const place of placesBetween(floor(min), floor(max))) {
    const { x, y, z } = place;
    const span = entity.dimension.permutationAt(place).solidSpan;
    if (span) yield { min: { x, y: y + span[0], z }, max: { x: x + 1, y: y + span[1], z: z + 1 } };
  }
}

/** Where the entity comes to on the axis; what it already sticks in does not hold it. */
function slide(entity: Entity, axis: Axis, amount: number): number {
  const box = boxOf(entity);
  const swept = { min: { ...box.min }, max: { ...box.max } };
  if (amount < 0) swept.min[axis] += amount;
  else swept.max[axis] += amount;
  const from = entity.location[axis];
  let to = from + amount;
  for (const solid of solidsIn(entity, swept)) {
    // A box with its feet at 5 can walk over a floor whose top is at 5, since 5 < 5 - TOUCH is
    // false.
    const isInWay = AXES.every(
      (other) =>
        other === axis ||
        (box.min[other] < solid.max[other] - TOUCH && box.max[other] > solid.min[other] + TOUCH),
    );
    if (!isInWay) continue;
    if (amount < 0 && solid.max[axis] <= box.min[axis] + TOUCH) {
      // The bracket is the distance from the box's lower face to the location: 0 on y, half the
      // width on x and z.
      to = Math.max(to, solid.max[axis] + (from - box.min[axis]));
    }
    if (amount > 0 && solid.min[axis] >= box.max[axis] - TOUCH) {
      to = Math.min(to, solid.min[axis] - (box.max[axis] - from));
    }
  }
  return to;
}

/** Moves the entity as far as the blocks let it; says on which axes they stopped it. */
export function moveBy(entity: Entity, velocity: Vector3): Record<Axis, boolean> {
  const isStopped = { x: false, y: false, z: false };
  for (const axis of AXES) {
    if (velocity[axis] === 0) continue;
    const to = slide(entity, axis, velocity[axis]);
    // An unhindered slide returns this very sum, so the floats can be compared exactly.
    isStopped[axis] = to !== entity.location[axis] + velocity[axis];
    entity.location = { ...entity.location, [axis]: to };
  }
  return isStopped;
}
