import type { Direction } from './enums';
import type { Vector3 } from './vector';

/** The step to the neighbour on each side. */
export const OFFSETS: Readonly<Record<Direction, Vector3>> = {
  Down: { x: 0, y: -1, z: 0 },
  Up: { x: 0, y: 1, z: 0 },
  North: { x: 0, y: 0, z: -1 },
  South: { x: 0, y: 0, z: 1 },
  East: { x: 1, y: 0, z: 0 },
  West: { x: -1, y: 0, z: 0 },
};
