/*
 * Applies status effects to health and to hits. The tick acts out periodic effects and counts
 * durations down until an effect is removed. The damage hook changes a hit in a fixed order: fire
 * resistance, strength and weakness of the attacker, resistance, and last absorption. Absorption
 * points are kept in the entity's memory, where a change of the effect sets them and hits use them
 * up.
 */
import type { Entity } from '../server/entity';
import type { EntityDamageCause } from '../server/enums';
import type { Damage, Rule } from './rule';

interface PeriodicEffect {
  /** Ticks from one time to the next at level I; every further level halves them. */
  readonly interval: number;
  act(entity: Entity, level: number): void;
}

const healthOf = (entity: Entity) => entity.getComponent('health');

function heal(entity: Entity, points: number): void {
  const health = healthOf(entity);
  health?.setCurrentValue(health.currentValue + points);
}

const PERIODIC: Readonly<Record<string, PeriodicEffect>> = {
  fatal_poison: { interval: 25, act: (entity) => entity.applyDamage(1, { cause: 'magic' }) },
  instant_damage: {
    interval: 1,
    act: (entity, level) => entity.applyDamage(3 * 2 ** level, { cause: 'magic' }),
  },
  instant_health: { interval: 1, act: (entity, level) => heal(entity, 2 * 2 ** level) },
  poison: {
    interval: 25,
    act(entity) {
      // Poison does nothing at 1 point or less, unlike fatal_poison, which has no such check.
      if ((healthOf(entity)?.currentValue ?? 0) > 1) entity.applyDamage(1, { cause: 'magic' });
    },
  },
  regeneration: { interval: 50, act: (entity) => heal(entity, 1) },
  wither: { interval: 40, act: (entity) => entity.applyDamage(1, { cause: 'wither' }) },
};

const FIRE: ReadonlySet<EntityDamageCause> = new Set(['fire', 'fireTick', 'lava', 'magma']);

/** Points that a level of health boost or absorption adds. */
const POINTS_PER_LEVEL = 4;

function strengthen(damage: Damage): void {
  if (!damage.attacker || damage.cause !== 'entityAttack') return;
  for (let i = damage.attacker.effectLevel('strength'); i > 0; i--) damage.amount = damage.amount * 1.3 + 1;
  for (let i = damage.attacker.effectLevel('weakness'); i > 0; i--) {
    damage.amount = Math.max(damage.amount * 0.8 - 0.5, 0);
  }
}

function absorb(damage: Damage): void {
  const { memory } = damage.entity;
  const absorbed = Math.min(Number(memory.absorption ?? 0), damage.amount);
  // A hit of 6 against 4 stored points leaves 2 points of damage and an empty store.
  memory.absorption = Number(memory.absorption ?? 0) - absorbed;
  damage.amount -= absorbed;
}

/** What status effects do to health and damage; how they change movement and mining stands there. */
export const effects: Rule = {
  effectChanged(entity, effect) {
    const points = POINTS_PER_LEVEL * entity.effectLevel(effect);
    if (effect === 'absorption') entity.memory.absorption = points;
    const health = healthOf(entity);
    if (effect !== 'health_boost' || !health) return;
    health.extraMax = points;
    // Health above a lowered maximum is cut down to it; a raised maximum does not heal by itself.
    if (health.currentValue > health.effectiveMax) health.setCurrentValue(health.effectiveMax);
  },

  adjustDamage(damage) {
    const { entity, cause } = damage;
    if (FIRE.has(cause) && entity.effectLevel('fire_resistance') > 0) damage.amount = 0;
    strengthen(damage);
    // Each level takes a fifth of the hit: level II turns 10 into 6, and from level V on nothing
    // is left.
    damage.amount *= Math.max(1 - entity.effectLevel('resistance') / 5, 0);
    absorb(damage);
  },

  tick({ entities }) {
    for (const entity of entities) {
      for (const [name, effect] of entity.effects) {
        // An effect that acted earlier in this loop may have taken the entity away, and the rest
        // must not act on it.
        if (!entity.isPresent) break;
        const periodic = PERIODIC[name];
        // The shift rounds down, so an interval of 25 at amplifier 2 becomes 6. The lower limit of
        // 1 also keeps the remainder below from dividing by 0, as it would for effects that are
        // not periodic.
        const interval = Math.max((periodic?.interval ?? 0) >> effect.amplifier, 1);
        if (effect.duration % interval === 0) periodic?.act(entity, effect.amplifier + 1);
        effect.duration -= 1;
        if (effect.duration <= 0) entity.removeEffect(name);
      }
    }
  },
};
