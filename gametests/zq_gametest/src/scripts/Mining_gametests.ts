import { ItemStack } from '@brickmoor/server';
import { registerAsync, type Test } from '@brickmoor/server-gametest';
import { registerTests } from './registerTests';
import { containerOf } from './steps';

const UNIVERSAL = 'generic:universal';

/** How many times faster than a hand a tool of the tier is. */
enum TOOL_MULTIPLIER {
  wooden = 2,
  stone = 4,
  iron = 6,
  golden = 12,
  diamond = 8,
  netherite = 9,
  hand = 1,
}

interface MiningRow {
  readonly tool: string;
  readonly blockToBreak: string;
  readonly blockToDrop: string;
  readonly blockHardness: number;
  readonly multiplier: TOOL_MULTIPLIER;
}

/** Rows for one tool; a block without a third entry drops itself. */
const rows = (
  tier: keyof typeof TOOL_MULTIPLIER,
  kind: 'axe' | 'pickaxe' | 'shovel',
  blocks: readonly (readonly [block: string, hardness: number, drop?: string])[],
): readonly MiningRow[] =>
  blocks.map(([blockToBreak, blockHardness, blockToDrop = blockToBreak]) => ({
    tool: `${tier}_${kind}`,
    blockToBreak,
    blockToDrop,
    blockHardness,
    multiplier: TOOL_MULTIPLIER[tier],
  }));

const BREAKING_BLOCKS: Readonly<Record<string, readonly MiningRow[]>> = {
  diamond_axe_chopping: rows('diamond', 'axe', [
    ['warped_stem', 2],
    ['crimson_stem', 2],
  ]),
  golden_axe_chopping: rows('golden', 'axe', [
    ['pale_oak_log', 2],
    ['cherry_log', 2],
  ]),
  iron_axe_chopping: rows('iron', 'axe', [
    ['dark_oak_log', 2],
    ['mangrove_log', 2],
  ]),
  stone_axe_chopping: rows('stone', 'axe', [
    ['oak_log', 2],
    ['birch_log', 2],
    ['spruce_log', 2],
  ]),
  wooden_axe_chopping: rows('wooden', 'axe', [
    ['jungle_log', 2],
    ['acacia_log', 2],
  ]),
  diamond_pickaxe_mining: rows('diamond', 'pickaxe', [
    ['obsidian', 50],
    ['diamond_ore', 3, 'diamond'],
    ['mossy_stone_bricks', 1.5],
  ]),
  golden_pickaxe_mining: rows('golden', 'pickaxe', [
    ['quartz_block', 0.8],
    ['coal_ore', 3, 'coal'],
    ['stone_bricks', 1.5],
  ]),
  iron_pickaxe_mining: rows('iron', 'pickaxe', [
    ['gold_ore', 3, 'raw_gold'],
    ['redstone_ore', 3, 'redstone'],
    ['cobblestone', 2],
  ]),
  stone_pickaxe_mining: rows('stone', 'pickaxe', [
    ['lapis_ore', 3, 'lapis_lazuli'],
    ['iron_ore', 3, 'raw_iron'],
    ['sandstone', 0.8],
  ]),
  wooden_pickaxe_mining: rows('wooden', 'pickaxe', [
    ['stone', 1.5, 'cobblestone'],
    ['diorite', 1.5],
    ['andesite', 1.5],
  ]),
  diamond_shovel_digging: rows('diamond', 'shovel', [
    ['clay', 0.6, 'clay_ball'],
    ['mycelium', 0.6, 'dirt'],
  ]),
  golden_shovel_digging: rows('golden', 'shovel', [
    ['snow', 0.1, 'snowball'],
    ['coarse_dirt', 0.5],
  ]),
  iron_shovel_digging: rows('iron', 'shovel', [
    ['mud', 0.5],
    ['soul_sand', 0.5],
  ]),
  stone_shovel_digging: rows('stone', 'shovel', [
    ['red_sand', 0.5],
    ['grass', 0.6, 'dirt'],
  ]),
  wooden_shovel_digging: rows('wooden', 'shovel', [
    ['sand', 0.5],
    ['dirt', 0.5],
  ]),
};

const MARGIN = 5;

/** Ticks until the block must have been broken. */
function calculateMiningTime(hardness: number, multiplier: number): number {
  const damage = multiplier / hardness / 30;
  return damage >= 1 ? 3 : Math.ceil(1 / damage) + MARGIN;
}

const timeOf = ({ blockHardness, multiplier }: MiningRow): number =>
  calculateMiningTime(blockHardness, multiplier);

/** One player for each row; all begin in the same tick. */
function generateMiningTest(miningRows: readonly MiningRow[]): (test: Test) => Promise<void> {
  return async (test) => {
    const jobs = miningRows.map((row, index) => ({
      ...row,
      time: timeOf(row),
      start: { x: 1 + index, y: 2, z: 1 },
      place: { x: 1 + index, y: 2, z: 4 },
    }));
    for (const { tool, blockToBreak, start, place } of jobs) {
      test.setBlockType(blockToBreak, place);
      const player = test.spawnSimulatedPlayer(start, `${blockToBreak} breaker`);
      const container = containerOf(
        test,
        player,
        'Inventory container on output simPlayer should be defined',
      );
      container.addItem(new ItemStack(tool, 1));
      player.breakBlock(place);
    }
    let waited = 0;
    for (const { blockToDrop, time, place } of jobs) {
      if (time > waited) {
        await test.idle(time - waited);
        waited = time;
      }
      test.assertItemEntityPresent(`brickmoor:${blockToDrop}`, place, 1);
    }
    test.succeed();
  };
}

registerTests(
  registerAsync,
  'zq_mining',
  ['zq_vg_rc'],
  Object.entries(BREAKING_BLOCKS).map(([name, miningRows]) => [
    name,
    UNIVERSAL,
    Math.max(...miningRows.map(timeOf)) + 10,
    generateMiningTest(miningRows),
  ]),
);
