/*
 * Registers the 'ComponentTests' suite, pairing test bodies from the componentTests modules with a
 * name, a structure and a tag as the module loads. Many bodies are built on the spot: component
 * and componentValues take an entity type and a component id and return the function to run. Two
 * tables feed loops for tests that differ only in such data. Registration goes through add and
 * addAsync where their settings suffice, and straight through register or registerAsync where a
 * test needs its own tick limit, structure or tagging.
 */
import { EntityComponentTypes as Types } from '@brickmoor/server';
import { register, registerAsync, Tags, type Test } from '@brickmoor/server-gametest';
import {
  inventoryComponent,
  inventoryComponentIsValid,
  inventoryComponentMove,
  itemComponent,
} from './componentTests/containers';
import { colorComponent, hasComponent, healthComponent, leashableComponent } from './componentTests/driven';
import {
  componentOutlivesDeath,
  getComponentOnDeadEntity,
  getComponentReturnsUndefined,
  getComponents,
  isValidOnDeadEntity,
  onFireComponentIsNotValidAfterExtinguish,
  onFireComponentIsValid,
} from './componentTests/handles';
import {
  ageableComponentAxolotl,
  ageableComponentHorse,
  ageableComponentTurtle,
  breathableComponent,
  healableComponent,
} from './componentTests/records';
import { component, componentValues, near } from './componentTests/values';

/**
 * Limits the names that add and addAsync accept, so a misspelt structure fails at compile time and
 * not when the test is placed. The 'ComponentTests:' prefix is put on later and must not be part
 * of these names.
 */
type Structure =
  'animal_pen' | 'aquarium' | 'glass_cage' | 'large_animal_pen' | 'large_glass_cage' | 'platform';

/**
 * Returns nothing, so no further setting can be chained on the result. A test that needs maxTicks,
 * for instance, has to call register itself and repeat the structure and the tag.
 */
const add = (name: string, structure: Structure, body: (test: Test) => void): void => {
  register('ComponentTests', name, body).structureName(`ComponentTests:${structure}`).tag(Tags.suiteDefault);
};

/**
 * The counterpart of add for bodies that await something; registerAsync takes the promise, so a
 * rejection after an await still belongs to the test.
 */
const addAsync = (name: string, structure: Structure, body: (test: Test) => Promise<void>): void => {
  registerAsync('ComponentTests', name, body)
    .structureName(`ComponentTests:${structure}`)
    .tag(Tags.suiteDefault);
};

/** Away from the walls, for who is wider than a block. */
const MIDDLE = { x: 2, y: 2, z: 2 };

add('has_component', 'animal_pen', hasComponent);
add('get_component_on_dead_entity_v2', 'animal_pen', getComponentOnDeadEntity);
addAsync('is_valid_on_dead_entity', 'animal_pen', isValidOnDeadEntity);
// Goes around add and so carries no suite tag; a run that selects tests by the default suite's tag
// does not pick this one up.
register('ComponentTests', 'get_components', getComponents).structureName('ComponentTests:animal_pen');
add('get_component_returns_undefined', 'animal_pen', getComponentReturnsUndefined);

/**
 * One row for each test that needs nothing but an entity type and a component id. The part in
 * angle brackets is an event fired at spawn, which brings the entity into the state that has the
 * component: the sheep, for one, is spawned already sheared. The optional fifth entry is the spawn
 * place. The const assertion keeps every row a tuple of literals, so the structure names still fit
 * Structure.
 */
const presence = [
  ['can_climb_component', 'animal_pen', 'brickmoor:spider', Types.CanClimb],
  ['can_fly_component', 'glass_cage', 'brickmoor:parrot', Types.CanFly],
  [
    'can_power_jump_component',
    'animal_pen',
    'brickmoor:donkey<brickmoor:donkey_saddled>',
    Types.CanPowerJump,
  ],
  ['fire_immune_component', 'glass_cage', 'brickmoor:blaze', Types.FireImmune],
  ['is_baby_component', 'animal_pen', 'brickmoor:horse<brickmoor:entity_born>', Types.IsBaby],
  ['is_charged_component', 'glass_cage', 'brickmoor:vazerar<brickmoor:become_charged>', Types.IsCharged],
  ['is_chested_component', 'animal_pen', 'brickmoor:mule<brickmoor:on_chest>', Types.IsChested],
  ['is_dyeable_component', 'animal_pen', 'brickmoor:cat<brickmoor:on_tame>', Types.IsDyeable],
  ['is_hidden_when_invisible_component', 'animal_pen', 'brickmoor:goat', Types.IsHiddenWhenInvisible],
  [
    'is_ignited_component',
    'animal_pen',
    'brickmoor:tnt_minecart<brickmoor:on_instant_prime>',
    Types.IsIgnited,
  ],
  [
    'is_illager_captain_component',
    'animal_pen',
    'brickmoor:pillager<brickmoor:promote_to_illager_captain>',
    Types.IsIllagerCaptain,
  ],
  ['is_saddled_component', 'animal_pen', 'brickmoor:donkey<brickmoor:donkey_saddled>', Types.IsSaddled],
  ['is_shaking_component', 'animal_pen', 'brickmoor:zombie<brickmoor:convert_to_drowned>', Types.IsShaking],
  ['is_sheared_component', 'animal_pen', 'brickmoor:sheep<brickmoor:on_sheared>', Types.IsSheared],
  ['is_stackable_component', 'animal_pen', 'brickmoor:minecart', Types.IsStackable],
  [
    'is_stunned_component',
    'large_animal_pen',
    'brickmoor:ravager<brickmoor:become_stunned>',
    Types.IsStunned,
    MIDDLE,
  ],
  ['is_tamed_component', 'animal_pen', 'brickmoor:cat<brickmoor:on_tame>', Types.IsTamed],
] as const;
// For rows of four entries place comes out undefined, which leaves the choice of place to
// component. The explicit undefined fills component's third parameter, so that place lands in the
// fourth.
for (const [name, structure, entityType, componentId, place] of presence) {
  add(name, structure, component(entityType, componentId, undefined, place));
}

// The body idles one tick in each of 48 rounds, so it has a limit of 100 ticks of its own; that
// setting is why it does not go through addAsync.
registerAsync('ComponentTests', 'color_component', colorComponent)
  .maxTicks(100)
  .structureName('ComponentTests:animal_pen')
  .tag(Tags.suiteDefault);

// Fractions are wrapped in near, while whole numbers further down are given bare. A decimal such
// as 0.15 has no exact binary form, and its value depends on the float width it was stored in, so
// strict equality could fail on a correct number.
add(
  'flying_speed_component',
  'glass_cage',
  componentValues('brickmoor:bee', Types.FlyingSpeed, [['value', near(0.15), 'Unexpected value']]),
);
add(
  'mark_variant_component',
  'glass_cage',
  componentValues('brickmoor:bee<countdown_to_perish_event>', Types.MarkVariant, [
    ['value', 1, "Expected mark_variant component's value to be 1"],
  ]),
);
// The spawn event picks one particular cat, which makes the variant predictable; without it the
// number 9 could not be expected on each run.
add(
  'variant_component',
  'animal_pen',
  componentValues('brickmoor:cat<brickmoor:spawn_midnight_cat>', Types.Variant, [
    ['value', 9, "Expected variant component's value to be 9"],
  ]),
);
add(
  'scale_component',
  'animal_pen',
  componentValues('brickmoor:rabbit<brickmoor:entity_born>', Types.Scale, [
    ['value', near(0.4), "Expected scale component's value to be 0.4"],
  ]),
);

/**
 * Rows for components checked by maxTurn alone: the fifth entry is the expected value, bare or
 * wrapped in near, and the optional sixth is the spawn place. Components with more properties to
 * check, such as glide and sway, are registered one by one below.
 */
const turns = [
  ['movement_amphibious_component', 'animal_pen', 'brickmoor:turtle', Types.MovementAmphibious, 5],
  ['movement_basic_component', 'animal_pen', 'brickmoor:chicken', Types.MovementBasic, 30],
  ['movement_fly_component', 'glass_cage', 'brickmoor:parrot', Types.MovementFly, 30],
  ['movement_generic_component', 'animal_pen', 'brickmoor:drowned', Types.MovementGeneric, 30],
  ['movement_hover_component', 'glass_cage', 'brickmoor:bee', Types.MovementHover, 30],
  ['movement_jump_component', 'large_glass_cage', 'brickmoor:slime', Types.MovementJump, near(0.42), MIDDLE],
  ['movement_skip_component', 'glass_cage', 'brickmoor:rabbit', Types.MovementSkip, 30],
] as const;
// Each row becomes a list with a single expectation. The message is the same for all rows, so the
// test's name is what tells which entity failed.
for (const [name, structure, entityType, componentId, maxTurn, place] of turns) {
  add(
    name,
    structure,
    componentValues(entityType, componentId, [['maxTurn', maxTurn, 'Unexpected maxTurn']], place),
  );
}

// No structureName here, nor in the next registration, so the structure is the one named after
// suite and test, in this case 'ComponentTests:leashable_component'. Renaming the test would also
// change which structure is looked up.
register('ComponentTests', 'leashable_component', leashableComponent).tag(Tags.suiteDefault);
// The body pulls a lever and then waits for the sheep's health to reach 0; the 200 ticks have to
// cover all that happens in between.
register('ComponentTests', 'health_component', healthComponent).maxTicks(200).tag(Tags.suiteDefault);
add('healable_component', 'glass_cage', healableComponent);
add(
  'movement_component',
  'animal_pen',
  component('brickmoor:pig<brickmoor:ageable_grow_up>', Types.Movement),
);
// Checks three properties of one component in one test. MIDDLE is passed after the list of
// expectations, as in the loop over turns.
add(
  'movement_glide_component',
  'large_glass_cage',
  componentValues(
    'phantom',
    Types.MovementGlide,
    [
      ['maxTurn', 30, 'Unexpected maxTurn'],
      ['startSpeed', near(0.1), 'Unexpected startSpeed'],
      ['speedWhenTurning', near(0.2), 'Unexpected speedWhenTurning'],
    ],
    MIDDLE,
  ),
);
add(
  'movement_sway_component',
  'glass_cage',
  componentValues('salmon', Types.MovementSway, [
    ['maxTurn', 30, 'Unexpected maxTurn'],
    ['swayFrequency', near(0.5), 'Unexpected swayFrequency'],
    ['swayAmplitude', 0, 'Unexpected swayAmplitude'],
  ]),
);
add('ageable_component_horse', 'animal_pen', ageableComponentHorse);
add('ageable_component_turtle', 'animal_pen', ageableComponentTurtle);
add('ageable_component_axolotl', 'animal_pen', ageableComponentAxolotl);
add('breathable_component', 'aquarium', breathableComponent);
add('inventory_component', 'platform', inventoryComponent);
add('inventory_component_move', 'platform', inventoryComponentMove);
add(
  'lava_movement_component',
  'large_glass_cage',
  componentValues('strider', Types.LavaMovement, [['defaultValue', near(0.32), 'Unexpected value']]),
);
// An expectation can also be a function. The llama's own strength is held to a range with both
// ends included, so 0 and 5 pass and 6 fails, while max has to be exactly 5.
add(
  'strength_component',
  'animal_pen',
  componentValues('llama', Types.Strength, [
    ['value', (value) => Number(value) >= 0 && Number(value) <= 5, 'Unexpected value'],
    ['max', 5, 'Unexpected max'],
  ]),
);
add('item_component', 'platform', itemComponent);
// componentOutlivesDeath is called right here with its entity and component and hands back the
// async body, unlike inventoryComponentIsValid below, which is itself the body.
addAsync(
  'healable_component_isvalid',
  'glass_cage',
  componentOutlivesDeath('brickmoor:parrot', 'parrot', Types.Healable, 'healable'),
);
addAsync('inventory_component_isvalid', 'platform', inventoryComponentIsValid);
addAsync(
  'attribute_actor_component_isvalid',
  'large_glass_cage',
  componentOutlivesDeath('strider', 'strider', Types.LavaMovement, 'lavamovement'),
);
addAsync('onfirecomponent_isvalid', 'animal_pen', onFireComponentIsValid);
addAsync(
  'onfirecomponent_isnotvalid_afterextinguish',
  'animal_pen',
  onFireComponentIsNotValidAfterExtinguish,
);
