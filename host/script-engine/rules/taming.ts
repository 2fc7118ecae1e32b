import { bare } from '../server/identifiers';
import { consume } from './itemActions';
import type { Rule } from './rule';

const MOUNTS = new Set(['donkey', 'horse', 'llama', 'mule']);

/** What wins each pet over, by bare names. */
const PETS: Readonly<Record<string, string>> = { cat: 'cod', parrot: 'wheat_seeds', wolf: 'bone' };

/** How often a gift does. */
const CHANCE = 1 / 3;

/** Animals that players can own; nobody can own one who is not there. */
export const taming: Rule = {
  entityCreated(entity) {
    if (MOUNTS.has(entity.kind)) entity.addComponent('tamemount');
    if (entity.kind in PETS) entity.addComponent('tameable');
  },

  interactWithEntity(use) {
    const { entity, player, stack } = use;
    const tameable = entity.getComponent('tameable');
    if (!tameable) return undefined;
    if (!tameable.isTamed && bare(stack?.typeId ?? '') === PETS[entity.kind]) {
      consume(use);
      if (entity.world.random() < CHANCE) tameable.tame(player);
      return true;
    }
    if (tameable.tamedToPlayer !== player) return undefined;
    entity.memory.isSitting = entity.memory.isSitting !== true;
    return true;
  },

  tame(animal, player) {
    if (player.isValid) animal.triggerEvent('on_tame');
    return player.isValid;
  },
};
