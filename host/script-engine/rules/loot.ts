import { LOOT } from '../data/loot';
import { ItemStack } from '../server/itemStack';
import { Player } from '../server/player';
import type { Rule } from './rule';

/** Grown creatures leave items, and experience too when a player killed them. */
export const loot: Rule = {
  died(entity) {
    const { dimension, location, world } = entity;
    if (entity.type.health === undefined || entity.kind === 'player' || entity.hasComponent('is_baby'))
      return;
    for (const { item, min, max } of LOOT[entity.kind] ?? []) {
      const amount = min + Math.floor(world.random() * (max - min + 1));
      if (amount > 0) dimension.spawnItem(new ItemStack(item, amount), location);
    }
    if (entity.lastAttacker instanceof Player) dimension.spawnEntity('xp_orb', location);
  },
};
