import { Player } from '../server/player';
import type { Rule } from './rule';

/** Ticks in which a player who is not hungry gets a point back. */
const INTERVAL = 80;

/** Wounds of players heal by themselves. */
export const healing: Rule = {
  tick({ entities }) {
    for (const player of entities) {
      const health = player instanceof Player && player.isPresent ? player.getComponent('health') : undefined;
      if (!health) continue;
      const isHurt = health.currentValue < health.effectiveMax;
      const ticks = isHurt ? Number(player.memory.healingFor ?? 0) + 1 : 0;
      player.memory.healingFor = ticks % INTERVAL;
      if (isHurt && ticks === INTERVAL) health.setCurrentValue(health.currentValue + 1);
    }
  },
};
