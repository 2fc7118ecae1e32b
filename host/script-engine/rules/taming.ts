import type { Rule } from './rule';

const MOUNTS = new Set(['donkey', 'horse', 'llama', 'mule']);
const PETS = new Set(['cat', 'parrot', 'wolf']);

/** Animals that players can own; nobody can own one who is not there. */
export const taming: Rule = {
  entityCreated(entity) {
    if (MOUNTS.has(entity.kind)) entity.addComponent('tamemount');
    if (PETS.has(entity.kind)) entity.addComponent('tameable');
  },

  tame(animal, player) {
    if (player.isValid) animal.triggerEvent('on_tame');
    return player.isValid;
  },
};
