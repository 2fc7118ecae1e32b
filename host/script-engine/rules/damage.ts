/*
 * Decides whether a hit counts, lets the adjustDamage rules change its amount, and then takes the
 * points from the entity's health.
 */
import { GameMode } from '../server/enums';
import { Player } from '../server/player';
import type { Rule } from './rule';

/** Ticks after a hit in which no other counts. */
const SHIELD_TICKS = 10;

export const damage: Rule = {
  hurt(hit) {
    const { entity } = hit;
    const { world } = entity;
    const health = entity.getComponent('health');
    if (!health || !entity.isPresent) return false;
    if (entity instanceof Player && entity.gameMode === GameMode.Creative) return false;
    if (world.tick - entity.lastHurtAt < SHIELD_TICKS) return false;
    // Runs before the check for 0, so a hit that the rules bring down to nothing neither starts
    // the shield nor records an attacker.
    world.rules.each('adjustDamage', hit);
    if (hit.amount <= 0) return false;
    entity.lastHurtAt = world.tick;
    entity.lastAttacker = hit.attacker;
    health.setCurrentValue(health.currentValue - hit.amount);
    return true;
  },
};
