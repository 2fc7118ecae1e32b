import type { Vector3 } from '@brickmoor/server';

/** Vector arithmetic of the test bodies; it is bundled into each pack. */
export const Vector3Utils = {
  subtract: (a: Vector3, b: Vector3): Vector3 => ({ x: a.x - b.x, y: a.y - b.y, z: a.z - b.z }),
  magnitude: ({ x, y, z }: Vector3): number => Math.sqrt(x * x + y * y + z * z),
  equals: (a: Vector3, b: Vector3): boolean => a.x === b.x && a.y === b.y && a.z === b.z,
  toString: ({ x, y, z }: Vector3, { delimiter = ', ' }: { delimiter?: string } = {}): string =>
    [x, y, z].join(delimiter),
};
