/*
 * Moves dropped items into the container of a player close by. Creation marks an item entity with
 * the first tick at which it may be taken, and the tick hook passes over it until then.
 */
import { Player } from '../server/player';
import { subtract } from '../server/vector';
import type { Rule } from './rule';

/** Ticks before a new item entity can be picked up. */
const DELAY = 10;

const REACH = 1.3;

export const pickup: Rule = {
  entityCreated(entity) {
    if (entity.kind === 'item') entity.memory.pickupFrom = entity.world.tick + DELAY;
  },

  tick({ entities, tick }) {
    const players = entities.filter((entity) => entity instanceof Player && entity.isPresent);
    for (const item of entities) {
      // Number(undefined) is NaN and no tick is below NaN, so an item without a mark is not held
      // back.
      if (item.kind !== 'item' || !item.isPresent || tick < Number(item.memory.pickupFrom)) continue;
      const stack = item.getComponent('item')?.itemStack;
      const near = players.find((player) => {
        const { x, y, z } = subtract(item.location, player.location);
        return Math.abs(x) < REACH && Math.abs(z) < REACH && y > -0.5 && y < 2.3;
      });
      const isTaken = stack && near?.container?.addItem(stack) === undefined;
      if (near && isTaken) item.remove();
    }
  },
};
