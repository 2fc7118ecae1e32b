import { register, registerAsync, Tags } from '@brickmoor/server-gametest';
import { adventureBreakingBlocks, adventurePlacingBlocks, mobInteraction } from './bvtTests/adventure';
import { breedSheep, fightZombie, killCow, killPig, shearSheep } from './bvtTests/animals';
import {
  blockDropPickup,
  destroyBlock,
  placeBlockConsumeItem,
  placeRegularBlocks,
  placeSeeds,
  placeTorch,
} from './bvtTests/blocks';
import {
  aggro,
  breakingBlocks,
  commands,
  creativeFallDamage,
  flyWalkSprint,
  placeStairs,
  placingBlocks,
} from './bvtTests/creative';
import {
  fallDamage,
  jumpAndNavigate,
  playerHitboxes,
  solidWallCollision,
  walkSprintSpeedComparison,
} from './bvtTests/movement';
import {
  axeSpeed,
  axeStrippingWood,
  hoeMakeFarmland,
  mineOres,
  pickaxeSpeed,
  shovelMakePaths,
  shovelSpeed,
  swordMoreDamage,
} from './bvtTests/tools';
import { registerTests } from './registerTests';

const BLANK_3x3 = 'generic:blank3x3';
const BLANK_3x3_OPENSKY = 'generic:blank3x3opensky';
const BLANK_5x5 = 'generic:blank5x5';
const UNIVERSAL = 'generic:universal';
const UNIVERSAL_1x2 = 'generic:universal_1x2';
const UNIVERSAL_5x5_WALL = 'generic:universal_wall';
const UNIVERSAL_20x5 = 'generic:universal_20x5';
const PLAYER_JUMP_MAZE = 'zq_bvt:player_jump_maze';
const PLAYER_HITBOXES = 'zq_bvt:player_hitboxes';

const tags = [Tags.suiteDefault];

registerTests(register, 'zq_bvt', tags, [
  ['survival_solid_wall_collision', BLANK_5x5, 100, solidWallCollision],
  ['survival_jump_and_navigate', PLAYER_JUMP_MAZE, 100, jumpAndNavigate],
  ['survival_player_hitboxes', PLAYER_HITBOXES, 100, playerHitboxes],
  ['survival_fall_damage', BLANK_3x3_OPENSKY, 100, fallDamage],
  ['survival_place_regular_blocks', BLANK_3x3, 60, placeRegularBlocks],
  ['survival_place_torch', BLANK_5x5, 100, placeTorch],
  ['survival_place_block_consume_item', BLANK_3x3, 20, placeBlockConsumeItem],
  ['survival_destroy_block', BLANK_3x3, 80, destroyBlock],
  ['survival_block_drop_pickup', BLANK_3x3, 80, blockDropPickup],
  ['survival_place_seeds', BLANK_3x3, 100, placeSeeds],
  ['survival_tools_pickaxe_speed', BLANK_3x3, 160, pickaxeSpeed],
  ['survival_tools_mine_ores', BLANK_3x3, 300, mineOres],
  ['survival_tools_axe_speed', BLANK_3x3, 160, axeSpeed],
  ['survival_tools_axe_stripping_wood', BLANK_3x3, 300, axeStrippingWood],
  ['survival_tools_hoe_make_farmland', BLANK_3x3, 100, hoeMakeFarmland],
  ['survival_tools_shovel_speed', BLANK_3x3, 100, shovelSpeed],
  ['survival_tools_shovel_make_paths', BLANK_3x3, 100, shovelMakePaths],
  ['survival_tools_sword_more_damage', BLANK_3x3, 100, swordMoreDamage],
  ['survival_kill_pig', UNIVERSAL_1x2, 180, killPig],
  ['survival_kill_cow', UNIVERSAL_1x2, 60, killCow],
]);

register('zq_bvt', 'survival_fight_zombie', fightZombie)
  .structureName(UNIVERSAL_1x2)
  .maxTicks(40)
  .tag(Tags.suiteDisabled);

registerTests(register, 'zq_bvt', tags, [
  ['survival_breed_sheep', UNIVERSAL, 100, breedSheep],
  ['survival_shear_sheep', UNIVERSAL_1x2, 40, shearSheep],
  ['creative_place_stairs', UNIVERSAL_5x5_WALL, 200, placeStairs],
  ['creative_fly_walk_sprint', UNIVERSAL_20x5, 100, flyWalkSprint],
]);

registerAsync('zq_bvt', 'creative_placing_blocks', placingBlocks)
  .structureName(UNIVERSAL)
  .maxTicks(120)
  .tag(Tags.suiteDefault);

registerTests(register, 'zq_bvt', tags, [
  ['creative_breaking_blocks', UNIVERSAL_1x2, 40, breakingBlocks],
  ['creative_fall_damage', BLANK_3x3_OPENSKY, 40, creativeFallDamage],
]);

register('zq_bvt', 'creative_aggro', aggro)
  .structureName(UNIVERSAL)
  .maxTicks(120)
  .padding(10)
  .tag(Tags.suiteDefault);

registerTests(register, 'zq_bvt', tags, [
  ['creative_commands', UNIVERSAL, 60, commands],
  ['adventure_mob_interaction', UNIVERSAL_1x2, 20, mobInteraction],
  ['adventure_breaking_blocks', UNIVERSAL, 100, adventureBreakingBlocks],
  ['adventure_placing_blocks', UNIVERSAL, 40, adventurePlacingBlocks],
  ['gamemodes_walk_sprint_speed_comparison', UNIVERSAL_20x5, 100, walkSprintSpeedComparison],
]);
