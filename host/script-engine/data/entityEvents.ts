/*
 * Describes as data what an event does to an entity: components to add, ids to remove, or a kind
 * to turn into. `changeOf` settles birth, growing up and taming by general rules first, and looks
 * up other events under the entity's kind. Nothing is applied here.
 */
import { type Components, youngComponentsOf } from './entityComponents';

/** What an event changes about an entity. */
export interface EntityChange {
  readonly adds?: Components;
  readonly removes?: readonly string[];
  /** The kind that the entity turns into after a while of shaking. */
  readonly becomes?: string;
}

const SADDLED: EntityChange = { adds: { is_saddled: {}, can_power_jump: {} } };

/** Events of single kinds, by bare names. */
const EVENTS: Readonly<Record<string, Readonly<Record<string, EntityChange>>>> = {
  bee: { countdown_to_perish_event: { adds: { mark_variant: { value: 1 } } } },
  cat: {
    on_tame: { adds: { is_tamed: {}, is_dyeable: {} } },
    spawn_midnight_cat: { adds: { variant: { value: 9 } } },
  },
  donkey: { donkey_saddled: SADDLED, on_chest: { adds: { is_chested: {} } } },
  mule: { mule_saddled: SADDLED, on_chest: { adds: { is_chested: {} } } },
  pig: { on_saddled: { adds: { is_saddled: {} } } },
  pillager: { promote_to_illager_captain: { adds: { is_illager_captain: {} } } },
  ravager: { become_stunned: { adds: { is_stunned: {} } } },
  sheep: { on_sheared: { adds: { is_sheared: {} } } },
  tnt_minecart: { on_instant_prime: { adds: { is_ignited: {} } } },
  vazerar: { become_charged: { adds: { is_charged: {} } } },
  zombie: { convert_to_drowned: { adds: { is_shaking: {} }, becomes: 'drowned' } },
};

/**
 * Undefined means that the kind has no change listed for the event. Both names are compared
 * without a namespace.
 */
export function changeOf(kind: string, event: string): EntityChange | undefined {
  if (event === 'entity_born') return { adds: youngComponentsOf(kind) };
  // Taking the ids from the function that `entity_born` adds from keeps both lists in step:
  // `is_baby`, `scale` and `ageable`.
  if (event === 'ageable_grow_up') return { removes: Object.keys(youngComponentsOf(kind)) };
  // A kind's own entry replaces the general one, so a cat's has to repeat `is_tamed` beside
  // `is_dyeable`.
  if (event === 'on_tame') return EVENTS[kind]?.on_tame ?? { adds: { is_tamed: {} } };
  return EVENTS[kind]?.[event];
}
