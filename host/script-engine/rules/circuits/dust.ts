import type { Block } from '../../server/block';
import { LEVEL_SIDES, opposite } from '../../server/directions';
import { Direction } from '../../server/enums';
import { sourceOf } from './sources';

export const isDust = ({ kind }: Block): boolean => kind === 'redstone_wire';

/** The dust that joins on at that side: level with this, or a step up or down. */
function neighbourAt(dust: Block, side: Direction): Block | undefined {
  const level = dust.beside(side);
  if (isDust(level)) return level;
  const [above, below] = [level.beside(Direction.Up), level.beside(Direction.Down)];
  if (isDust(above) && !dust.beside(Direction.Up).permutation.isConductor) return above;
  return isDust(below) && !level.permutation.isConductor ? below : undefined;
}

/** The dust that gets its power from this one; none comes down from glass and the like. */
export function fedBy(dust: Block): Block[] {
  const comesDown = dust.beside(Direction.Down).permutation.isConductor;
  return LEVEL_SIDES.flatMap((side) => neighbourAt(dust, side) ?? []).filter(
    ({ location }) => comesDown || location.y >= dust.location.y,
  );
}

/** Dust powers only what it points to: it is drawn towards other dust and sources, and is straight at its end. */
export function pointsTo(dust: Block, side: Direction): boolean {
  if (side === Direction.Down || side === Direction.Up) return side === Direction.Down;
  const drawnTo = LEVEL_SIDES.filter((each) => {
    const neighbour = dust.beside(each);
    return (
      neighbourAt(dust, each) !== undefined ||
      sourceOf(neighbour)?.attractsDust(neighbour, opposite(each)) === true
    );
  });
  const [only, second] = drawnTo;
  if (only === undefined) return true;
  return drawnTo.includes(side) || (second === undefined && side === opposite(only));
}
