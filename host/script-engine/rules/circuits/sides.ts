import type { Block } from '../../server/block';
import { NUMBERED_SIDES, OFFSETS, opposite } from '../../server/directions';
import { Direction } from '../../server/enums';

export const LEVEL_SIDES = [Direction.North, Direction.East, Direction.South, Direction.West];

/** States name sides in small letters; some add how the block is turned. */
const sideNamed = (state: unknown): Direction | undefined =>
  Object.values(Direction).find((side) => side.toLowerCase() === String(state).split('_')[0]);

/** Where repeaters and comparators give their power to, and where observers look. */
export const frontOf = ({ permutation }: Block): Direction =>
  sideNamed(permutation.getState('brickmoor:cardinal_direction')) ??
  sideNamed(permutation.getState('brickmoor:facing_direction')) ??
  Direction.South;

/** The side by which a torch, lever or button holds on. */
export function holdOf({ permutation }: Block): Direction {
  const torch = permutation.getState('torch_facing_direction');
  if (torch !== undefined) return sideNamed(torch) ?? Direction.Down;
  const lever = sideNamed(permutation.getState('lever_direction'));
  return opposite(lever ?? NUMBERED_SIDES[Number(permutation.getState('facing_direction'))] ?? Direction.Up);
}

export const beside = (block: Block, side: Direction): Block => block.offset(OFFSETS[side]);
