import type { Rule } from './rule';

/** Ticks that an armadillo stays rolled up after a hit. */
const ROLLED_UP_TICKS = 60;

/** An armadillo that is rolled up is hard to hurt. */
export const armadillos: Rule = {
  adjustDamage(damage) {
    const { kind, lastHurtAt, world } = damage.entity;
    if (kind !== 'armadillo' || world.tick - lastHurtAt > ROLLED_UP_TICKS) return;
    damage.amount = Math.max(damage.amount - 1, 0) / 2;
  },
};
