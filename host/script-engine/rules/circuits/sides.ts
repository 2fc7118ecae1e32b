import type { Block } from '../../server/block';
import { NUMBERED_SIDES, opposite, SIDES } from '../../server/directions';
import { Direction } from '../../server/enums';

/** States give sides by number, or by name in small letters; some add how the block is turned. */
function sideIn(state: unknown): Direction | undefined {
  if (typeof state === 'number') return NUMBERED_SIDES[state];
  return SIDES.find((side) => side.toLowerCase() === String(state).split('_')[0]);
}

/** Where repeaters, comparators and crafters give something to, observers look and pistons push. */
export const frontOf = ({ permutation }: Block): Direction =>
  sideIn(
    permutation.getState('brickmoor:cardinal_direction') ??
      permutation.getState('brickmoor:facing_direction') ??
      permutation.getState('facing_direction') ??
      permutation.getState('orientation'),
  ) ?? Direction.South;

/** The side by which a torch, lever or button holds on. */
export function holdOf({ permutation }: Block): Direction {
  const torch = permutation.getState('torch_facing_direction');
  if (torch !== undefined) return sideIn(torch) ?? Direction.Down;
  const away = permutation.getState('lever_direction') ?? permutation.getState('facing_direction');
  return opposite(sideIn(away) ?? Direction.Up);
}
