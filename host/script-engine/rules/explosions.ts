/*
 * Makes a bed that is used outside the overworld blow up, which clears blocks within a radius and
 * hurts entities up to twice as far away.
 */
import type { Dimension } from '../server/dimension';
import { add, distance, placesBetween, subtract, type Vector3 } from '../server/vector';
import type { Rule } from './rule';

/** Blocks that no explosion breaks. */
const TOUGH = /^(air|barrier|bedrock|ancient_debris|obsidian|crying_obsidian|netherite_block|water|lava)$/;

const CENTRE = { x: 0.5, y: 0.5, z: 0.5 };

/** Breaks and hurts what is near, the more the nearer it is. */
function explode(dimension: Dimension, centre: Vector3, radius: number): void {
  const corner = { x: radius, y: radius, z: radius };
  for (const place of placesBetween(subtract(centre, corner), add(centre, corner))) {
    const block = dimension.getBlock(place);
    // The places form a box around the centre; the distance check narrows it to a ball.
    if (block && distance(place, centre) <= radius && !TOUGH.test(block.kind)) block.setType('air');
  }
  for (const entity of dimension.getEntities()) {
    const force = 1 - distance(entity.location, centre) / (radius * 2);
    // At radius 3 an entity 3 blocks away has a force of 0.5 and takes ceil(0.5 * 3 * 14) = 21
    // points; from 6 blocks on it takes none.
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
