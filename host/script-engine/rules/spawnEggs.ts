/*
 * Lets a spawn egg used on a block bring its creature, whose name is cut from the item's:
 * pig_spawn_egg gives pig.
 */
import { bare } from '../server/identifiers';
import { standingPoint } from '../server/vector';
import { consume } from './itemActions';
import { placeFor } from './placing';
import type { Rule } from './rule';

/** Eggs that bring the creature they are named after. */
export const spawnEggs: Rule = {
  useItemOnBlock(use) {
    const [, creature] = /^(.+)_spawn_egg$/.exec(bare(use.stack?.typeId ?? '')) ?? [];
    if (creature === undefined) return undefined;
    const place = placeFor(use);
    // False is an answer, so without a free place no later rule is asked.
    if (!place) return false;
    place.dimension.spawnEntity(creature, standingPoint(place.location));
    consume(use);
    return true;
  },
};
