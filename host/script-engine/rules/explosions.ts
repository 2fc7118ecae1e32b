import type { Dimension } from '../server/dimension';
import { add, distance, type Vector3 } from '../server/vector';
import type { Rule } from './rule';

/** Blocks that no explosion breaks. */
const TOUGH = /^(air|barrier|bedrock|ancient_debris|obsidian|crying_obsidian|netherite_block|water|lava)$/;

const CENTRE = { x: 0.5, y: 0.5, z: 0.5 };

/** Breaks and hurts what is near, the more the nearer it is. */
function explode(dimension: Dimension, centre: Vector3, radius: number): void {
  const steps = Array.from({ length: radius * 2 + 1 }, (_, index) => index - radius);
  for (const x of steps) {
    for (const y of steps) {
      for (const z of steps) {
        const block = dimension.getBlock(add(centre, { x, y, z }));
        if (!block || Math.hypot(x, y, z) > radius || TOUGH.test(block.kind)) continue;
        block.setType('air');
      }
    }
  }
  for (const entity of dimension.getEntities()) {
    const force = 1 - distance(entity.location, centre) / (radius * 2);
    if (force > 0) entity.applyDamage(Math.ceil(force * radius * 14), { cause: 'blockExplosion' });
  }
}

const BED_RADIUS = 3;

/** Beds explode where there is no night. */
export const explosions: Rule = {
  interactWithBlock({ block }) {
    const { dimension, kind, location } = block;
    if (kind !== 'bed' || dimension.id === 'brickmoor:overworld') return undefined;
    explode(dimension, add(location, CENTRE), BED_RADIUS);
    return true;
  },
};
