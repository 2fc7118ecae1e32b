import { changeOf } from '../data/entityEvents';
import { bare } from '../server/identifiers';
import type { Rule } from './rule';

/** Ticks that an entity shakes before it turns into another. */
const CONVERSION_TICKS = 300;

/** Who comes along with an entity that appears. */
const COMPANIONS: Readonly<Record<string, readonly string[]>> = {
  wandering_trader: ['trader_llama', 'trader_llama'],
};

interface Conversion {
  readonly kind: string;
  readonly due: number;
}

/** What events change about entities, and the ones they turn into. */
export const entityEvents: Rule = {
  entityCreated({ dimension, kind, location }) {
    for (const companion of COMPANIONS[kind] ?? []) dimension.spawnEntity(companion, location, 'Event');
  },

  entityEvent(entity, eventName) {
    const change = changeOf(entity.kind, bare(eventName));
    if (!change) return undefined;
    for (const id of change.removes ?? []) entity.removeComponent(id);
    for (const [id, values] of Object.entries(change.adds ?? {})) entity.addComponent(id, values);
    if (change.becomes !== undefined) {
      const due = entity.world.tick + CONVERSION_TICKS;
      entity.memory.conversion = { kind: change.becomes, due } satisfies Conversion;
    }
    return true;
  },

  tick({ entities, tick }) {
    for (const entity of [...entities]) {
      const conversion = entity.memory.conversion as Conversion | undefined;
      if (!conversion || !entity.isPresent || tick < conversion.due) continue;
      entity.remove();
      entity.dimension.spawnEntity(conversion.kind, entity.location, 'Event');
    }
  },
};
