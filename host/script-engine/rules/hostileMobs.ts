/*
 * Sends the listed monsters after the nearest player in range and lets them hit from close by.
 * Each tick picks the prey afresh, stores it as the target and hands it to the hunt, which strikes
 * once the rest after the last hit is over.
 */
import type { Entity } from '../server/entity';
import { GameMode } from '../server/enums';
import { Player } from '../server/player';
import { distance } from '../server/vector';
import type { World } from '../server/world';
import type { Rule } from './rule';

/** Points that a hit takes, by bare name. */
const HIT_DAMAGE: Readonly<Record<string, number>> = { drowned: 3, husk: 3, zombie: 3 };

const SIGHT = 16;
const REACH = 1.5;

/** Ticks between two hits. */
const PAUSE = 20;

const isPrey = (entity: Entity): boolean =>
  entity instanceof Player &&
  entity.isPresent &&
  entity.gameMode !== GameMode.Creative &&
  entity.effectLevel('invisibility') === 0;

function nearestPrey(mob: Entity, { entities }: World): Entity | undefined {
  const farness = (entity: Entity) => distance(entity.location, mob.location);
  return entities
    .filter((entity) => isPrey(entity) && farness(entity) <= SIGHT)
    .sort((a, b) => farness(a) - farness(b))[0];
}

function hunt(mob: Entity, prey: Entity, damage: number): void {
  const { tick } = mob.world;
  // Set again on each tick and before the checks below, so the mob keeps up with moving prey even
  // while it rests.
  mob.goal = { to: prey.location, findsWay: true };
  if (distance(prey.location, mob.location) > REACH || tick < Number(mob.memory.restsUntil ?? 0)) return;
  // A hit at tick 100 allows the next one at tick 120.
  mob.memory.restsUntil = tick + PAUSE;
  prey.applyDamage(damage, { cause: 'entityAttack', damagingEntity: mob });
}

/** Monsters that go for the nearest player whom they see, and hit. */
export const hostileMobs: Rule = {
  tick(world) {
    for (const mob of world.entities) {
      const damage = HIT_DAMAGE[mob.kind];
      if (damage === undefined || !mob.isPresent || !mob.hasBehaviors) continue;
      const prey = nearestPrey(mob, world);
      // Needs the target of the tick before, so it must run before the target is replaced. A mob
      // that had none keeps its goal.
      if (mob.target && !prey) mob.goal = undefined;
      mob.target = prey;
      if (prey) hunt(mob, prey, damage);
    }
  },
};
