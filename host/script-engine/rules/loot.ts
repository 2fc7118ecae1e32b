import { LOOT, type Loot } from '../data/loot';
import { ItemStack } from '../server/itemStack';
import { Player } from '../server/player';
import type { World } from '../server/world';
import type { Rule } from './rule';

/** A random amount of the item, which may be none. */
export function stackOf({ item, min, max }: Loot, world: World): ItemStack | undefined {
  const amount = min + Math.floor(world.random() * (max - min + 1));
  return amount > 0 ? new ItemStack(item, amount) : undefined;
}

/** Grown creatures leave items, and experience too when a player killed them. */
export const loot: Rule = {
  died(entity) {
    const { dimension, location, world } = entity;
    if (entity.type.health === undefined || entity.kind === 'player' || entity.hasComponent('is_baby'))
      return;
    for (const drop of LOOT[entity.kind] ?? []) {
      const stack = stackOf(drop, world);
      if (stack) dimension.spawnItem(stack, location);
    }
    if (entity.lastAttacker instanceof Player) dimension.spawnEntity('xp_orb', location);
  },
};
