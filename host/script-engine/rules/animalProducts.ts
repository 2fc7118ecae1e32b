/*
 * Handles milking cows, shearing sheep and drinking milk. Milking and shearing finish at once, but
 * a drink is noted in the player's memory and completed by a later `tick`. Handlers return
 * undefined for uses that are not theirs, and false when the animal has nothing to give.
 */
import { bare } from '../server/identifiers';
import { ItemStack } from '../server/itemStack';
import { exchange, wearTool } from './itemActions';
import type { EntityUse, ItemUse, Rule } from './rule';

const DRINKING_TICKS = 32;

interface Drink {
  readonly use: ItemUse;
  readonly doneAt: number;
}

function milk(use: EntityUse): boolean {
  if (use.entity.hasComponent('is_baby')) return false;
  exchange(use, 'milk_bucket');
  return true;
}

/** A sheep gives wool once; it has to eat before it gives any more. */
function shear({ player, slot, entity }: EntityUse): boolean {
  // Checked before anything changes, so a refused use costs no wear on the shears.
  if (entity.hasComponent('is_baby') || entity.hasComponent('is_sheared')) return false;
  entity.addComponent('is_sheared');
  // Gives 1 to 3 wool: a random 0.5 becomes 1 + floor(1.5), which is 2.
  const amount = 1 + Math.floor(entity.world.random() * 3);
  entity.dimension.spawnItem(new ItemStack('white_wool', amount), entity.location);
  wearTool(player, slot);
  return true;
}

/** Milk and wool. */
export const animalProducts: Rule = {
  interactWithEntity(use) {
    const item = bare(use.stack?.typeId ?? '');
    if (use.entity.kind === 'cow' && item === 'bucket') return milk(use);
    if (use.entity.kind === 'sheep' && item === 'shears') return shear(use);
    return undefined;
  },

  useItem(use) {
    if (use.stack?.typeId !== 'brickmoor:milk_bucket') return undefined;
    // A drink begun at tick 100 is done at 132; starting another before then overwrites it and
    // restarts the wait.
    use.player.memory.drink = { use, doneAt: use.player.world.tick + DRINKING_TICKS } satisfies Drink;
    return true;
  },

  tick({ entities, tick }) {
    for (const entity of entities) {
      const drink = entity.memory.drink as Drink | undefined;
      if (!drink || !entity.isPresent || tick < drink.doneAt) continue;
      delete entity.memory.drink;
      exchange(drink.use, 'bucket');
      // The keys are copied first because the loop removes effects from the collection it reads.
      for (const effect of [...entity.effects.keys()]) entity.removeEffect(effect);
    }
  },
};
