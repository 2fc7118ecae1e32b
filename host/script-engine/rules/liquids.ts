import type { Block } from '../server/block';
import { LEVEL_SIDES, OFFSETS } from '../server/directions';
import { Player } from '../server/player';
import { add, type Vector3 } from '../server/vector';
import { moveBy } from './collision';
import type { Rule } from './rule';

/** Blocks a tick. */
const SPEED = 0.07;

/** Falling liquid counts as full. */
const FALLING = 8;

/** How far the liquid has run from its source; none where there is no liquid. */
function runOf({ permutation }: Block): number | undefined {
  return permutation.isLiquid ? Number(permutation.getState('liquid_depth') ?? 0) % FALLING : undefined;
}

/** The way that the liquid runs, of length 1, or nowhere. */
function currentIn(block: Block): Vector3 {
  const run = runOf(block);
  const current = LEVEL_SIDES.reduce(
    (sum, side) => {
      const fall = (runOf(block.beside(side)) ?? run ?? 0) - (run ?? 0);
      return add(sum, { x: OFFSETS[side].x * fall, y: 0, z: OFFSETS[side].z * fall });
    },
    { x: 0, y: 0, z: 0 },
  );
  const length = Math.hypot(current.x, current.z) || 1;
  return { x: current.x / length, y: 0, z: current.z / length };
}

/** Liquids that run carry along what is in them. */
export const liquids: Rule = {
  tick({ entities }) {
    for (const entity of entities) {
      const block = entity.isPresent ? entity.dimension.getBlock(entity.location) : undefined;
      if (!block?.permutation.isLiquid || (entity instanceof Player && entity.isFlying)) continue;
      const { x, z } = currentIn(block);
      moveBy(entity, { x: x * SPEED, y: 0, z: z * SPEED });
    }
  },
};
