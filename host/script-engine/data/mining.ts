type Tool = 'pickaxe' | 'axe' | 'shovel' | 'hoe' | 'shears';

export interface MiningData {
  readonly hardness: number;
  readonly tool?: Tool;
  /** The lowest tool tier that gives a drop; blocks without one drop for any hand. */
  readonly tier?: number;
  /** The item dropped, when it is not the block itself; none for an empty text. */
  readonly drop?: string;
}

export const TOOL_TIERS: Readonly<Record<string, { readonly tier: number; readonly speed: number }>> = {
  wooden: { tier: 0, speed: 2 },
  golden: { tier: 0, speed: 12 },
  stone: { tier: 1, speed: 4 },
  copper: { tier: 1, speed: 5 },
  iron: { tier: 2, speed: 6 },
  diamond: { tier: 3, speed: 8 },
  netherite: { tier: 4, speed: 9 },
};

const ore = (tier: number, drop: string): MiningData => ({ hardness: 3, tool: 'pickaxe', tier, drop });

const BLOCKS: Readonly<Record<string, MiningData>> = {
  ancient_debris: { hardness: 30, tool: 'pickaxe', tier: 3 },
  clay: { hardness: 0.6, tool: 'shovel', drop: 'clay_ball' },
  coal_ore: ore(0, 'coal'),
  copper_ore: ore(1, 'raw_copper'),
  diamond_ore: ore(2, 'diamond'),
  emerald_ore: ore(2, 'emerald'),
  glass: { hardness: 0.3, drop: '' },
  gold_block: { hardness: 3, tool: 'pickaxe', tier: 2 },
  gold_ore: ore(2, 'raw_gold'),
  grass_block: { hardness: 0.6, tool: 'shovel', drop: 'dirt' },
  iron_ore: ore(1, 'raw_iron'),
  lapis_ore: ore(1, 'lapis_lazuli'),
  mycelium: { hardness: 0.6, tool: 'shovel', drop: 'dirt' },
  nether_gold_ore: ore(0, 'gold_nugget'),
  obsidian: { hardness: 50, tool: 'pickaxe', tier: 3 },
  quartz_block: { hardness: 0.8, tool: 'pickaxe', tier: 0 },
  quartz_ore: ore(0, 'quartz'),
  redstone_ore: ore(2, 'redstone'),
  snow: { hardness: 0.2, tool: 'shovel', tier: 0, drop: 'snowball' },
  stone: { hardness: 1.5, tool: 'pickaxe', tier: 0, drop: 'cobblestone' },
};

/** Families of blocks; the first match counts. */
const FAMILIES: readonly (readonly [RegExp, MiningData])[] = [
  [/wool$/, { hardness: 0.8, tool: 'shears' }],
  [/(_log|_wood|_stem|_hyphae|_planks)$/, { hardness: 2, tool: 'axe' }],
  [/^cobblestone$/, { hardness: 2, tool: 'pickaxe', tier: 0 }],
  [/sandstone$/, { hardness: 0.8, tool: 'pickaxe', tier: 0 }],
  [/(stone|_bricks|andesite|diorite|granite)$/, { hardness: 1.5, tool: 'pickaxe', tier: 0 }],
  [/(dirt|mud|sand|gravel|farmland|grass_path)$/, { hardness: 0.5, tool: 'shovel' }],
];

/** What nobody said anything about breaks like earth that needs no tool. */
const OTHER: MiningData = { hardness: 0.5 };

export const miningDataOf = (name: string): MiningData =>
  BLOCKS[name] ?? FAMILIES.find(([names]) => names.test(name))?.[1] ?? OTHER;
