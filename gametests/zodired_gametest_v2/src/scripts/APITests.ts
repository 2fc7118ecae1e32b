import { TicksPerSecond } from '@brickmoor/server';
import {
  type RegistrationBuilder,
  register,
  registerAsync,
  Tags,
  type Test,
} from '@brickmoor/server-gametest';
import { configure, type TestOptions } from '../../../shared/configure';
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

const ANIMAL_PEN = 'ComponentTests:animal_pen';
const PLATFORM = 'ComponentTests:platform';

const complete = (registration: RegistrationBuilder, options: TestOptions): void =>
  configure(registration, options, Tags.suiteDefault);

const add = (
  name: string,
  body: (test: Test) => void,
  options: TestOptions = { structure: PLATFORM },
): void => complete(register('APITests', name, body), options);

const addAsync = (name: string, structure: string, body: (test: Test) => Promise<void>): void =>
  complete(registerAsync('APITests', name, body), { structure });

addAsync('on_entity_created', ANIMAL_PEN, horseSpawns('brickmoor:horse', 'Spawned'));
addAsync(
  'on_entity_created_with_event',
  ANIMAL_PEN,
  horseSpawns('brickmoor:horse<brickmoor:ageable_grow_up>', 'Event'),
);
add('assert_zombie_drowned_spawned', zombieDrowns, { maxTicks: 16 * TicksPerSecond, structure: ANIMAL_PEN });
add('assert_wandering_trader_spawns_llama', traderBringsLlama, { structure: ANIMAL_PEN });
addAsync('assert_fish_spawns_from_bucket', PLATFORM, fishSpawnsFromBucket);
addAsync('assert_fish_loads_from_bucket', PLATFORM, fishLoadsFromBucket);
add('tameable_tame_to_invalid_player_returns_false', tameWolfToLeftPlayer);
add('tamemount_tame_to_invalid_player_returns_false', tameLlamaToLeftPlayer);
add('assert_player_inventory_item_event_triggered', itemChange);
add('assert_player_inventory_item_event_filters_triggered', itemChangeOfArrows);
add('assert_hotbar_selected_slot_event_triggered', hotbarSelection);
add('assert_hotbar_selected_slot_event_filters_triggered', hotbarSelectionInSlots);
