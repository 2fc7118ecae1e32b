/*
 * Registers the tests for events about spawning, taming, inventories and the hotbar. Importing the
 * module is enough to do so, since the calls stand at the top level. The bodies come from the
 * eventTests modules; here they only get a name, a structure and the default suite tag.
 */
import { EntityInitializationCause, TicksPerSecond } from '@brickmoor/server';
import { register, registerAsync, Tags, type Test } from '@brickmoor/server-gametest';
import { hotbarSelection, hotbarSelectionInSlots } from './eventTests/hotbar';
import { itemChange, itemChangeOfArrows } from './eventTests/inventory';
import {
  fishLoadsFromBucket,
  fishSpawnsFromBucket,
  horseSpawns,
  traderBringsLlama,
  zombieDrowns,
} from './eventTests/spawning';
import { tameLlamaToLeftPlayer, tameWolfToLeftPlayer } from './eventTests/taming';

/**
 * Both structures belong to the folder of another test class, so renaming that folder would break
 * these tests as well.
 */
const ANIMAL_PEN = 'ComponentTests:animal_pen';
const PLATFORM = 'ComponentTests:platform';

/**
 * For bodies that return nothing. A body that returns a promise belongs in the asynchronous
 * variant below.
 */
const add = (name: string, structure: string, body: (test: Test) => void): void => {
  register('APITests', name, body).structureName(structure).tag(Tags.suiteDefault);
};

const addAsync = (name: string, structure: string, body: (test: Test) => Promise<void>): void => {
  registerAsync('APITests', name, body).structureName(structure).tag(Tags.suiteDefault);
};

// `horseSpawns` is called here and returns the body, so one function covers a plain spawn and one
// with an event. The other bodies are passed uncalled.
addAsync('on_entity_created', ANIMAL_PEN, horseSpawns('brickmoor:horse', EntityInitializationCause.Spawned));
addAsync(
  'on_entity_created_with_event',
  ANIMAL_PEN,
  horseSpawns('brickmoor:horse<brickmoor:ageable_grow_up>', EntityInitializationCause.Event),
);
// Registered by hand because it needs its own time limit: 16 seconds at 20 ticks each make 320
// ticks.
register('APITests', 'assert_zombie_drowned_spawned', zombieDrowns)
  .maxTicks(16 * TicksPerSecond)
  .structureName(ANIMAL_PEN)
  .tag(Tags.suiteDefault);
add('assert_wandering_trader_spawns_llama', ANIMAL_PEN, traderBringsLlama);
addAsync('assert_fish_spawns_from_bucket', PLATFORM, fishSpawnsFromBucket);
addAsync('assert_fish_loads_from_bucket', PLATFORM, fishLoadsFromBucket);
add('tameable_tame_to_invalid_player_returns_false', PLATFORM, tameWolfToLeftPlayer);
add('tamemount_tame_to_invalid_player_returns_false', PLATFORM, tameLlamaToLeftPlayer);
add('assert_player_inventory_item_event_triggered', PLATFORM, itemChange);
add('assert_player_inventory_item_event_filters_triggered', PLATFORM, itemChangeOfArrows);
add('assert_hotbar_selected_slot_event_triggered', PLATFORM, hotbarSelection);
add('assert_hotbar_selected_slot_event_filters_triggered', PLATFORM, hotbarSelectionInSlots);
