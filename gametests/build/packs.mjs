// What the packs hold beside their scripts. The manifests' identifiers never change.
const SERVER = '@brickmoor/server';
const GAME_TEST = '@brickmoor/server-gametest';

/**
 * Builds the manifest object that is written as manifest.json. The header and the script module
 * carry separate identifiers but share one version. The loader runs the entry of modules[0], so
 * the script must stay the first module. Only the server module's version differs by pack; the
 * game test module's is fixed here.
 */
function manifest({ name, description, uuid, moduleUuid, entry, serverVersion }) {
  const version = [0, 0, 1];
  return {
    format_version: 2,
    header: { description, name, uuid, version, min_engine_version: [1, 14, 0] },
    modules: [{ description, type: 'script', uuid: moduleUuid, version, language: 'javascript', entry }],
    dependencies: [
      { module_name: SERVER, version: serverVersion },
      { module_name: GAME_TEST, version: '1.0.0-beta' },
    ],
  };
}

/**
 * Derives a pack's paths from its folder name, so that the script path in the manifest, the one in
 * the contents list and the file that bundling writes agree: zq_gametest gives
 * scripts/zq_gametest.js. A structure such as generic/crafter is listed as
 * structures/generic/crafter.kvstructure. The contents leave out contents.json, which
 * checkContents skips as well.
 */
function pack({ folder, structures, tests, ...manifestValues }) {
  const entry = `scripts/${folder}.js`;
  return {
    folder,
    manifest: manifest({ ...manifestValues, entry }),
    contents: [
      'manifest.json',
      'pack_icon.png',
      entry,
      ...structures.map((path) => `structures/${path}.kvstructure`),
    ],
    tests,
  };
}

/** The only modules that the game has ready for a pack's script. */
export const ENGINE_MODULES = [SERVER, GAME_TEST];

/**
 * These lists are checked against the build in both directions. A structure stands here without
 * its extension and needs a layout file of the same path in the pack's structures folder; a layout
 * that is not listed fails the build too. Tests refer to it with a colon before the last part, so
 * redstone/comparator/compare is "redstone/comparator:compare". The numbers under tests are exact
 * counts of registrations by class name, so adding or removing a test means changing its class's
 * number.
 */
export const PACKS = [
  pack({
    folder: 'zq_gametest',
    name: 'ZQ GameTests',
    description: 'ZQ gameplay tests',
    uuid: 'fd375b0a-4bdd-4572-9268-e55a79cf99e1',
    moduleUuid: '0b235875-a72a-4f8f-b1ad-50f4659a58ce',
    serverVersion: '2.3.0-beta',
    structures: [
      'generic/blank3x3',
      'generic/blank3x3opensky',
      'generic/blank5x5',
      'generic/crafter',
      'generic/racetrack',
      'generic/universal',
      'generic/universal3x3',
      'generic/universal5x5high',
      'generic/universal_1x2',
      'generic/universal_20x5',
      'generic/universal_wall',
      'generic/watertank',
      'zq_bvt/player_hitboxes',
      'zq_bvt/player_jump_maze',
      'redstone/comparator/compare',
      'redstone/comparator/maintain',
      'redstone/comparator/measure_20_lecterns',
      'redstone/comparator/measure_blank',
      'redstone/comparator/measure_blank_through_block',
      'redstone/comparator/measure_impulse_command_block',
      'redstone/comparator/measure_through_block',
      'redstone/comparator/subtract',
    ],
    tests: { zq: 87, zq_bvt: 34, zq_crafter: 39, zq_mining: 15, zq_vg_rc: 32 },
  }),
  pack({
    folder: 'zodired_gametest_v2',
    name: 'Zodired GameTests V2',
    description: 'Zodired gameplay tests',
    uuid: '6e676146-0069-4751-aaa5-702b62636d16',
    moduleUuid: 'a3141e17-6863-42dc-b78b-d49d6b17261e',
    serverVersion: '2.2.0',
    structures: [
      'BoatTests/boat_can_be_leashed_out_of_water',
      'ComponentTests/animal_pen',
      'ComponentTests/aquarium',
      'ComponentTests/glass_cage',
      'ComponentTests/health_component',
      'ComponentTests/large_animal_pen',
      'ComponentTests/large_glass_cage',
      'ComponentTests/leashable_component',
      'ComponentTests/platform',
      'DimensionTests/bed_explode',
      'DripstoneTests/stalactite_fall_no_dupe',
      'DripstoneTests/stalactite_fall_trevane',
      'DripstoneTests/stalactite_hurt',
      'DripstoneTests/stalagmite_break',
      'DripstoneTests/stalagmite_hurt',
      'DripstoneTests/stalagmite_stalactite_separation',
      'DripstoneTests/thickness_update',
      'Generic/flat_5x5x5',
      'MobTests/axolotl_lure',
      'MobTests/drowning_test',
      'MobTests/golem_vs_pillager',
      'MobTests/piglin_should_drop_different_loots',
      'MobTests/ravager_flowing_water_edge_fall',
      'MobTests/silverfish_no_suffocate',
      'MobTests/zombie_burn',
      'RedstoneTests/comparator_container',
      'RedstoneTests/comparator_logic',
      'RedstoneTests/dust_loop_depowering_trevane',
      'RedstoneTests/dust_propagation_trevane',
      'RedstoneTests/itemframe_override_trevane',
      'RedstoneTests/lever_power',
      'RedstoneTests/observer_clock',
      'RedstoneTests/repeater_clock',
      'RedstoneTests/repeater_delay_lines',
      'RedstoneTests/repeater_delay_trevane',
      'RedstoneTests/repeater_lock',
      'RedstoneTests/repeater_regeneration',
      'RedstoneTests/rs_latch_trevane',
      'RedstoneTests/subtractor_logic',
      'RedstoneTests/torch_monostable_trevane',
      'RedstoneTests/torch_nand',
      'RedstoneTests/wire_redirect_trevane',
      'RedstoneTests/wireredirect_nonconductor_trevane',
    ],
    tests: {
      APITests: 12,
      BoatTests: 1,
      ComponentTests: 54,
      DimensionTests: 5,
      DripstoneTests: 7,
      ExtensionTests: 1,
      ServerTests: 5,
      MobTests: 10,
      RedstoneTests: 18,
      WaitTicks_V2: 2,
    },
  }),
];
