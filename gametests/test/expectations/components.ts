/*
 * Holds the expectations for tests of components, containers and entity events, as data for a test
 * runner. The first part gives, by test name, the reason why a test is listed as succeeding in an
 * inert engine. The second pairs a test with a rule that disturbs the engine, under first or last,
 * and with the message that belongs to the resulting failure. Many of the rules come from born,
 * which changes the components of one kind of entity on creation.
 */
import type { Rule } from '../../../host/script-engine/rules/rule';
import { ItemStack } from '../../../host/script-engine/server/itemStack';
import type { Expectations } from './expectations';

/** Entities of the kind come with the component as given, or without it. */
const born = (kind: string, componentId: string, values?: object): Rule => ({
  entityCreated(entity) {
    if (entity.kind !== kind) return;
    // An empty object still counts as values: born('pig', 'floats_in_liquid', {}) adds the
    // component, while born('spider', 'can_climb') takes it away.
    if (values) entity.addComponent(componentId, values);
    else entity.removeComponent(componentId);
  },
});

const handles = 'tests handles, which no rule has a part in';
const containers = 'tests containers, which no rule has a part in';
const events = 'tests events of what the test itself does';

/**
 * The keys and messages repeat names and wording from the test bodies and helpers, so they have to
 * change along with them. "Component brickmoor:can_climb expected to be defined", for one, is put
 * together in componentOrThrow.
 */
export const components: Expectations = {
  inertSuccesses: {
    get_component_on_dead_entity_v2: handles,
    is_valid_on_dead_entity: handles,
    get_components: 'asserts nothing',
    get_component_returns_undefined: 'asks for components that are not there',
    inventory_component: containers,
    inventory_component_move: containers,
    inventory_component_isvalid: containers,
    item_component: containers,
    onfirecomponent_isnotvalid_afterextinguish: handles,
    on_entity_created: events,
    on_entity_created_with_event: events,
    assert_player_inventory_item_event_triggered: events,
    assert_player_inventory_item_event_filters_triggered: events,
    assert_hotbar_selected_slot_event_triggered: events,
    assert_hotbar_selected_slot_event_filters_triggered: events,
  },
  faults: [
    {
      test: 'can_climb_component',
      last: born('spider', 'can_climb'),
      message: 'Component brickmoor:can_climb expected to be defined',
    },
    {
      test: 'get_component_returns_undefined',
      last: born('pig', 'floats_in_liquid', {}),
      message: "Expected getComponent to return undefined for component entity doesn't have",
    },
    {
      test: 'movement_glide_component',
      last: born('phantom', 'movement.glide', { maxTurn: 20, startSpeed: 1, speedWhenTurning: 0.2 }),
      message: 'Unexpected maxTurn',
    },
    {
      test: 'flying_speed_component',
      last: born('bee', 'flying_speed', { value: 0.16 }),
      message: 'Unexpected value',
    },
    {
      test: 'attribute_actor_component_isvalid',
      last: { died: (entity) => entity.remove() },
      message: 'Expected lavamovement component to be valid (while death anim is playing)',
    },
    {
      test: 'onfirecomponent_isvalid',
      last: {
        // Lights the entities again on each tick, so that a fire which the test puts out does not
        // stay out.
        tick: ({ entities }) => {
          for (const entity of entities) entity.setOnFire(1);
        },
      },
      message: 'On fire component should not be defined',
    },
    {
      test: 'on_entity_created',
      last: { entityCreated: (entity) => entity.world.raise('entitySpawn', { entity, cause: 'Loaded' }) },
      message: 'Expected cause to be Spawned, got Loaded',
    },
    {
      test: 'assert_player_inventory_item_event_triggered',
      last: {
        // Runs for whatever entity is created, and the optional chaining passes over those without
        // an inventory. The apple lands in slot 5, where the test expects a change in slot 0.
        entityCreated: (player) =>
          player.getComponent('inventory')?.container?.setItem(5, new ItemStack('apple')),
      },
      message: 'Expected slot to be 0',
    },
    {
      test: 'tameable_tame_to_invalid_player_returns_false',
      first: { tame: () => true },
      message: 'Expected to return false by tame method',
    },
    {
      test: 'tamemount_tame_to_invalid_player_returns_false',
      last: born('llama', 'tamemount'),
      message: 'tameable component should be on llama entity',
    },
  ],
};
