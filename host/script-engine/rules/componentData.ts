/*
 * Gives each new entity its components from three sets merged in order, so where an id occurs
 * twice, the values from the kind's own set replace the earlier ones.
 */
import { creatureComponentsOf, ownComponentsOf } from '../data/entityComponents';
import { FLYERS } from './motion';
import type { Rule } from './rule';

/** Components that creatures have beside health and inventory. */
export const componentData: Rule = {
  entityCreated(entity) {
    const { kind, type } = entity;
    const components = {
      ...(type.health === undefined ? {} : creatureComponentsOf(kind)),
      ...(FLYERS.has(kind) ? { can_fly: {} } : {}),
      ...ownComponentsOf(kind),
    };
    for (const [id, values] of Object.entries(components)) entity.addComponent(id, values);
  },
};
