/*
 * Ties animals and boats to the player who uses a lead on them, and pulls them along when the lead
 * gets too long. Listed kinds become leashable when they are created. The tick pulls an entity
 * towards a holder who is present and otherwise calls for it to be untied; the hook for untying
 * leaves a lead item behind.
 */
import type { Entity } from '../server/entity';
import { ItemStack } from '../server/itemStack';
import { add, subtract } from '../server/vector';
import { moveBy } from './collision';
import { consume } from './itemActions';
import type { Rule } from './rule';

const LEASHABLE = new Set(['boat', 'cow', 'goat', 'horse', 'llama', 'pig', 'sheep', 'trader_llama']);

/** The part of a lead's overlength that a tick makes up for. */
const PULL = 0.3;

function pull(entity: Entity, holder: Entity, length: number): void {
  const hand = add(holder.location, { x: 0, y: holder.type.height / 2, z: 0 });
  const way = subtract(hand, entity.location);
  const distance = Math.hypot(way.x, way.y, way.z);
  // With distance 10 and length 4 the step is 6 * 0.3 / 10 = 0.18 of the way, or 1.8 blocks. At
  // distance 0 the division gives NaN, which fails the check below, so nothing moves.
  const step = (Math.max(distance - length, 0) * PULL) / distance;
  if (step > 0) moveBy(entity, { x: way.x * step, y: way.y * step, z: way.z * step });
}

/** Leads on animals and boats; whoever lets go leaves the lead behind. */
export const leashing: Rule = {
  entityCreated(entity) {
    if (LEASHABLE.has(entity.kind)) entity.addComponent('leashable');
  },

  interactWithEntity(use) {
    const leash = use.entity.getComponent('leashable');
    if (!leash || leash.leashHolder || use.stack?.typeId !== 'brickmoor:lead') return undefined;
    leash.leashTo(use.player);
    consume(use);
    return true;
  },

  unleashed(entity) {
    entity.dimension.spawnItem(new ItemStack('lead'), entity.location);
  },

  tick({ entities }) {
    for (const entity of entities) {
      const leash = entity.isPresent ? entity.getComponent('leashable') : undefined;
      if (leash?.leashHolder?.isPresent) pull(entity, leash.leashHolder, leash.softDistance);
      else leash?.unleash();
    }
  },
};
