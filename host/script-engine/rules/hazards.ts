/*
 * Deals 1 point of magma damage per tick to entities that stand on that block, unless they are
 * sneaking players.
 */
import type { Entity } from '../server/entity';
import { Player } from '../server/player';
import { floor } from '../server/vector';
import type { Rule } from './rule';

/**
 * Looks 0.1 below the feet, so an entity at height 64 asks for the block at 63.
 */
const isStandingOn = ({ dimension, location, isOnGround }: Entity, block: string): boolean =>
  isOnGround &&
  dimension.permutationAt(floor({ ...location, y: location.y - 0.1 })).type.id === `brickmoor:${block}`;

/** Ground that hurts whoever does not tread carefully. */
export const hazards: Rule = {
  tick({ entities }) {
    for (const entity of entities) {
      const isCareful = entity instanceof Player && entity.isSneaking;
      if (entity.isPresent && !isCareful && isStandingOn(entity, 'magma')) {
        entity.applyDamage(1, { cause: 'magma' });
      }
    }
  },
};
