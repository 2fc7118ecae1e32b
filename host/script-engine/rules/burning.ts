import type { Entity } from '../server/entity';
import { floor } from '../server/vector';
import { isInLiquid } from './motion';
import type { Rule } from './rule';

/** Who can't bear the sun, by bare name. */
const NIGHT_MOBS = new Set(['drowned', 'phantom', 'zombie']);

/** Seconds that the sun sets them on fire for, again and again. */
const SUNBURN = 8;

/** Ticks between two hurts of who burns. */
const INTERVAL = 20;

function isUnderOpenSky({ dimension, location, world }: Entity): boolean {
  const place = floor(location);
  for (let y = place.y + 1; y < world.origin.y + world.size.y; y++) {
    if (dimension.permutationAt({ ...place, y }).solidSpan) return false;
  }
  return true;
}

/** Fire on creatures, which the sun lights on some of them. */
export const burning: Rule = {
  tick({ entities, isDay }) {
    for (const entity of entities) {
      if (!entity.isPresent) continue;
      const fire = entity.getComponent('onfire');
      if (!fire) {
        if (isDay && NIGHT_MOBS.has(entity.kind) && isUnderOpenSky(entity)) entity.setOnFire(SUNBURN);
        continue;
      }
      fire.onFireTicksRemaining -= 1;
      const isHurt = fire.onFireTicksRemaining % INTERVAL === 0 && !entity.hasComponent('fire_immune');
      if (isHurt) entity.applyDamage(1, { cause: 'fireTick' });
      if (fire.onFireTicksRemaining <= 0 || isInLiquid(entity)) entity.extinguishFire();
    }
  },
};
