import { ItemStack } from '../server/itemStack';
import type { Rule } from './rule';

const LEASHABLE = new Set(['boat', 'cow', 'goat', 'horse', 'llama', 'pig', 'sheep']);

/** Leads on animals and boats; whoever lets go leaves the lead behind. */
export const leashing: Rule = {
  entityCreated(entity) {
    if (LEASHABLE.has(entity.kind)) entity.addComponent('leashable');
  },

  unleashed(entity) {
    entity.dimension.spawnItem(new ItemStack('lead'), entity.location);
  },
};
