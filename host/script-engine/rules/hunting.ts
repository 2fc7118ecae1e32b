/*
 * Makes creatures chase and hit their prey, with the damage and the choice of prey laid down per
 * kind in a table. The tick passes over creatures that a player tempts with food. For the others
 * it finds the nearest fitting entity, updates target and goal, and strikes when the prey is in
 * reach and the pause has passed.
 */
import type { Entity } from '../server/entity';
import { GameMode } from '../server/enums';
import { Player } from '../server/player';
import { distance } from '../server/vector';
import { temptingPlayer } from './following';
import type { Rule } from './rule';

interface Hunter {
  /** Points that a hit takes. */
  readonly damage: number;
  /**
   * Gets the hunter as well, because the choice may depend on it, as it does for the polar bear.
   */
  readonly hunts: (prey: Entity, hunter: Entity) => boolean;
}

const isVisiblePlayer = (entity: Entity): boolean =>
  entity instanceof Player &&
  entity.gameMode !== GameMode.Creative &&
  entity.effectLevel('invisibility') === 0;

const anyOf =
  (...kinds: readonly string[]) =>
  ({ kind }: Entity): boolean =>
    kinds.includes(kind);

const MONSTER: Hunter = { damage: 3, hunts: isVisiblePlayer };

/** Creatures that attack others, by bare name. */
const HUNTERS: Readonly<Record<string, Hunter>> = {
  axolotl: { damage: 2, hunts: anyOf('drowned', 'salmon', 'squid', 'tropicalfish') },
  drowned: MONSTER,
  husk: MONSTER,
  iron_golem: { damage: 15, hunts: anyOf('drowned', 'husk', 'pillager', 'ravager', 'spider', 'zombie') },
  polar_bear: {
    damage: 6,
    // The second test keeps the bear from striking back at attackers that are not players.
    hunts: (prey, bear) => prey === bear.lastAttacker && isVisiblePlayer(prey),
  },
  zombie: MONSTER,
};

const SIGHT = 16;
const REACH = 1.5;

/** Ticks between two hits. */
const PAUSE = 20;

function nearestPrey(hunter: Entity, { hunts }: Hunter): Entity | undefined {
  const farness = (entity: Entity) => distance(entity.location, hunter.location);
  // The filter makes a new list, so sorting it leaves the order of the world's entities as it was.
  return hunter.world.entities
    .filter((entity) => entity.isPresent && hunts(entity, hunter) && farness(entity) <= SIGHT)
    .sort((a, b) => farness(a) - farness(b))[0];
}

function hunt(hunter: Entity, prey: Entity, damage: number): void {
  const { tick } = hunter.world;
  hunter.goal = { to: prey.location, findsWay: true };
  // A hunter without a stored time has never hit, and counts as rested.
  if (distance(prey.location, hunter.location) > REACH || tick < Number(hunter.memory.restsUntil ?? 0))
    return;
  hunter.memory.restsUntil = tick + PAUSE;
  prey.applyDamage(damage, { cause: 'entityAttack', damagingEntity: hunter });
}

/** Creatures that go for the nearest prey that they see, and hit; food in sight interests them more. */
export const hunting: Rule = {
  tick({ entities }) {
    for (const mob of entities) {
      const hunter = HUNTERS[mob.kind];
      // Leaves before target and goal are touched, so a goal that leads to the food is not
      // overwritten.
      if (!hunter || !mob.isPresent || !mob.hasBehaviors || temptingPlayer(mob)) continue;
      const prey = nearestPrey(mob, hunter);
      // The target is still the earlier one here, which shows that a hunt has just ended; a
      // creature without one keeps its goal.
      if (mob.target && !prey) mob.goal = undefined;
      mob.target = prey;
      if (prey) hunt(mob, prey, hunter.damage);
    }
  },
};
