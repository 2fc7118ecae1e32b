import type { Block } from '../../server/block';
import { opposite } from '../../server/directions';
import { Direction } from '../../server/enums';
import { beside, LEVEL_SIDES } from './sides';
import { sourceOf } from './sources';

export const isDust = ({ kind }: Block): boolean => kind === 'redstone_wire';

/** The dust that joins on at that side: level with this, or a step up or down. */
function neighbourAt(dust: Block, side: Direction): Block | undefined {
  const level = beside(dust, side);
  if (isDust(level)) return level;
  const [above, below] = [beside(level, Direction.Up), beside(level, Direction.Down)];
  if (isDust(above) && !beside(dust, Direction.Up).permutation.isConductor) return above;
  return isDust(below) && !level.permutation.isConductor ? below : undefined;
}

/** The dust that gets its power from this one; none comes down from glass and the like. */
export function fedBy(dust: Block): Block[] {
  const comesDown = beside(dust, Direction.Down).permutation.isConductor;
  return LEVEL_SIDES.flatMap((side) => neighbourAt(dust, side) ?? []).filter(
    ({ location }) => comesDown || location.y >= dust.location.y,
  );
}

/** Dust powers only what it points to: it is drawn towards other dust and sources, and is straight at its end. */
export function pointsTo(dust: Block, side: Direction): boolean {
  if (side === Direction.Down || side === Direction.Up) return side === Direction.Down;
  const drawnTo = LEVEL_SIDES.filter((each) => {
    const neighbour = beside(dust, each);
    return (
      neighbourAt(dust, each) !== undefined ||
      sourceOf(neighbour)?.attractsDust(neighbour, opposite(each)) === true
    );
  });
  const [only, second] = drawnTo;
  if (only === undefined) return true;
  return drawnTo.includes(side) || (second === undefined && side === opposite(only));
}
