/*
 * Breeds animals in two stages: feeding stamps the tick in `fedAt`, and `tick` later pairs fed
 * animals of one kind that are close enough. That stamp is the only state, and mating deletes it
 * from both parents.
 */
import { BREEDING } from '../data/breeding';
import type { Entity } from '../server/entity';
import { bare } from '../server/identifiers';
import { ItemStack } from '../server/itemStack';
import { add, distance } from '../server/vector';
import { consume, exchange } from './itemActions';
import type { Rule } from './rule';

const MATING_TICKS = 40;
const MATE_REACH = 8;

/**
 * The type is tested rather than the truth of the value, so feeding at tick 0 counts.
 */
const isReady = (animal: Entity): boolean => animal.isPresent && typeof animal.memory.fedAt === 'number';

function mate(a: Entity, b: Entity): void {
  const { x, y, z } = add(a.location, b.location);
  const between = { x: x / 2, y: y / 2, z: z / 2 };
  const egg = BREEDING[a.kind]?.egg;
  // Kinds with an egg, here the sniffer, lay it as an item; others bear young through the
  // `entity_born` event.
  if (egg) a.dimension.spawnItem(new ItemStack(egg), between);
  else a.dimension.spawnEntity(`${a.kind}<entity_born>`, between, 'Born');
  a.dimension.spawnEntity('xp_orb', between);
  delete a.memory.fedAt;
  delete b.memory.fedAt;
}

/** Two fed grown animals of a kind have young after a while. */
export const breeding: Rule = {
  interactWithEntity(use) {
    const { entity, stack } = use;
    const food = BREEDING[entity.kind]?.food;
    if (!food || bare(stack?.typeId ?? '') !== food) return undefined;
    if (isReady(entity) || entity.hasComponent('is_baby')) return undefined;
    entity.memory.fedAt = entity.world.tick;
    // Food carried in a bucket leaves the water bucket behind.
    if (food.endsWith('_bucket')) exchange(use, 'water_bucket');
    else consume(use);
    return true;
  },

  tick({ entities, tick }) {
    for (const animal of entities.filter(isReady)) {
      const mateFound = entities.find(
        (other) =>
          other !== animal &&
          other.kind === animal.kind &&
          isReady(other) &&
          distance(other.location, animal.location) <= MATE_REACH,
      );
      // The wait runs from the later feeding: fed at 100 and 130, a pair mates from 170. A partner
      // that has already mated in this pass has no stamp, so this becomes NaN and the comparison
      // below fails.
      const fedAt = Math.max(Number(animal.memory.fedAt), Number(mateFound?.memory.fedAt));
      if (mateFound && tick - fedAt >= MATING_TICKS) mate(animal, mateFound);
    }
  },
};
