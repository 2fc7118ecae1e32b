import { Direction } from './enums';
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

const OPPOSITES: Readonly<Record<Direction, Direction>> = {
  Down: 'Up',
  Up: 'Down',
  North: 'South',
  South: 'North',
  East: 'West',
  West: 'East',
};

export const opposite = (side: Direction): Direction => OPPOSITES[side];

export const SIDES: readonly Direction[] = Object.values(Direction);

export const LEVEL_SIDES: readonly Direction[] = ['North', 'East', 'South', 'West'];

/** Sides by the numbers that block states use for them. */
export const NUMBERED_SIDES: readonly Direction[] = ['Down', 'Up', 'North', 'South', 'West', 'East'];
