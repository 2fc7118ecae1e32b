/*
 * Leads animals to a player who holds their food, or else to their owner. Each tick looks for a
 * leader and sets the goal while that leader is too far away. The animal's memory tells the next
 * tick whether it was following. The search for a tempting player also stands on its own, for
 * rules that must give way to food.
 */
import { BREEDING } from '../data/breeding';
import type { Entity } from '../server/entity';
import { bare } from '../server/identifiers';
import { Player } from '../server/player';
import { distance } from '../server/vector';
import type { Rule } from './rule';

const SIGHT = 10;

/** How near animals come to whom they follow. */
const NEAR = 2;

/** The player who holds what the animal likes to eat. */
export function temptingPlayer({ kind, location, world }: Entity): Entity | undefined {
  const food = BREEDING[kind]?.food;
  if (food === undefined) return undefined;
  // Takes the first match in the order of the world's entities, which need not be the nearest
  // player.
  return world.entities.find(
    (entity) =>
      entity instanceof Player &&
      entity.isPresent &&
      bare(entity.heldItem?.typeId ?? '') === food &&
      distance(entity.location, location) <= SIGHT,
  );
}

function leaderOf(animal: Entity): Entity | undefined {
  // Sitting comes first, so not even food moves such an animal.
  if (animal.memory.isSitting === true) return undefined;
  const owner = animal.getComponent('tameable')?.tamedToPlayer;
  return temptingPlayer(animal) ?? (owner?.isValid ? owner : undefined);
}

/** Animals that go after food, and pets after their owner. */
export const following: Rule = {
  tick({ entities }) {
    for (const animal of entities) {
      const leader = animal.isPresent && animal.hasBehaviors ? leaderOf(animal) : undefined;
      const isAway = leader !== undefined && distance(leader.location, animal.location) > NEAR;
      if (isAway) animal.goal = { to: leader.location, findsWay: true };
      else if (animal.memory.isFollowing === true) animal.goal = undefined;
      // Kept so that the goal is cleared just once, on the tick when following ends; later ticks
      // leave goals from elsewhere alone.
      animal.memory.isFollowing = isAway;
    }
  },
};
