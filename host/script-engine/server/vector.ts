export interface Vector3 {
  x: number;
  y: number;
  z: number;
}

export const add = (a: Vector3, b: Vector3): Vector3 => ({ x: a.x + b.x, y: a.y + b.y, z: a.z + b.z });

export const subtract = (a: Vector3, b: Vector3): Vector3 => ({ x: a.x - b.x, y: a.y - b.y, z: a.z - b.z });

export const floor = ({ x, y, z }: Vector3): Vector3 => ({
  x: Math.floor(x),
  y: Math.floor(y),
  z: Math.floor(z),
});

export const distance = (a: Vector3, b: Vector3): number => Math.hypot(a.x - b.x, a.y - b.y, a.z - b.z);

/** The point on a block's floor where something stands that is put into the block. */
export const standingPoint = ({ x, y, z }: Vector3): Vector3 => ({ x: x + 0.5, y, z: z + 0.5 });

const AXES = ['x', 'y', 'z'] as const;

/** Whether a position lies in the block at `place`, grown by `margin` on all sides. */
export function isInBlock(position: Vector3, place: Vector3, margin = 0): boolean {
  const block = floor(place);
  return AXES.every(
    (axis) => position[axis] >= block[axis] - margin && position[axis] < block[axis] + 1 + margin,
  );
}

/** Whether a position lies in a structure of that size, counted from its origin. */
export const isWithin = (position: Vector3, size: Vector3): boolean =>
  AXES.every((axis) => position[axis] >= 0 && position[axis] < size[axis]);

/** Every place of the box between two corners, both included, from the bottom up. */
export function* placesBetween(a: Vector3, b: Vector3): Generator<Vector3> {
  for (let y = Math.min(a.y, b.y); y <= Math.max(a.y, b.y); y++) {
    for (let z = Math.min(a.z, b.z); z <= Math.max(a.z, b.z); z++) {
      for (let x = Math.min(a.x, b.x); x <= Math.max(a.x, b.x); x++) yield { x, y, z };
    }
  }
}
