/*
 * Lets a grown piglin take a gold ingot, look at it for a while and then throw one random item
 * stack at the giver's location. The pending barter lives in the piglin's memory between the two
 * handlers.
 */
import { BARTERED } from '../data/loot';
import type { Player } from '../server/player';
import { consume } from './itemActions';
import { stackOf } from './loot';
import type { Rule } from './rule';

/** Ticks that a piglin looks at the gold. */
const INSPECTION_TICKS = 120;

interface Barter {
  readonly player: Player;
  readonly due: number;
}

/** Piglins throw something to whoever gives them gold. */
export const bartering: Rule = {
  interactWithEntity(use) {
    const { entity, player, stack } = use;
    if (entity.kind !== 'piglin' || stack?.typeId !== 'brickmoor:gold_ingot') return undefined;
    // One barter at a time: a busy piglin refuses before `consume`, so the player keeps the ingot.
    if (entity.hasComponent('is_baby') || entity.memory.barter) return false;
    entity.memory.barter = { player, due: entity.world.tick + INSPECTION_TICKS } satisfies Barter;
    consume(use);
    return true;
  },

  tick({ entities, tick }) {
    for (const piglin of [...entities]) {
      const barter = piglin.memory.barter as Barter | undefined;
      if (!barter || !piglin.isPresent || tick < barter.due) continue;
      // Cleared before the payout so that each ingot pays once.
      delete piglin.memory.barter;
      // A random 0.37 times ten entries gives index 3, gravel.
      const goods = BARTERED[Math.floor(piglin.world.random() * BARTERED.length)];
      const stack = goods && stackOf(goods, piglin.world);
      if (stack) piglin.dimension.spawnItem(stack, barter.player.location);
    }
  },
};
