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

/** Whether a position lies in the block at `place`, grown by `margin` on all sides. */
export function isInBlock(position: Vector3, place: Vector3, margin = 0): boolean {
  const block = floor(place);
  return (['x', 'y', 'z'] as const).every(
    (axis) => position[axis] >= block[axis] - margin && position[axis] < block[axis] + 1 + margin,
  );
}
