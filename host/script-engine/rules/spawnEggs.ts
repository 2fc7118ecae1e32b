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
    const { dimension, location } = placeFor(use);
    dimension.spawnEntity(creature, standingPoint(location));
    consume(use);
    return true;
  },
};
