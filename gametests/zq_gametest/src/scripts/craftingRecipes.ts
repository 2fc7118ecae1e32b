/** A recipe's grid, top row first, and what it gives. Empty cells hold the empty text. */
export interface RecipeRecord {
  /**
   * Outer array holds the rows, inner arrays the cells. The type does not fix the size: a 3 by 3
   * grid comes from craft taking three row strings that each name three items.
   */
  readonly recipe: readonly (readonly string[])[];
  /**
   * Item name without a namespace prefix, as are the names in the grid.
   */
  readonly output_item: string;
  readonly amount: number;
}

/**
 * Maps a craft name to the records that belong to it, in order. Because the key type is plain
 * string, a misspelt key still compiles and gives undefined at run time. Readonly binds the
 * compiler only; nothing is frozen.
 */
type RecipeTable = Readonly<Record<string, readonly RecipeRecord[]>>;

/** Rows are three items each; a hyphen is an empty cell. */
const craft = (output_item: string, amount: number, ...rows: [string, string, string]): RecipeRecord => ({
  recipe: rows.map((row) => row.split(' ').map((item) => (item === '-' ? '' : item))),
  output_item,
  amount,
});

/**
 * Builds the four armour recipes from two row patterns. Tier and material are separate because the
 * names can differ: golden pieces are made of gold_ingot, so 'golden' and 'gold_ingot' give
 * golden_helmet, golden_chestplate, golden_leggings and golden_boots.
 */
function craftArmorSet(tier: string, material: string): readonly RecipeRecord[] {
  const full = `${material} ${material} ${material}`;
  // The hyphen turns into an empty middle cell when craft splits the row, so single spaces between
  // the three parts matter.
  const sides = `${material} - ${material}`;
  // The pieces take 5, 8, 7 and 4 of the material, 24 for a set. The helmet fills the upper two
  // rows and the boots the lower two, so both ends of the grid are used.
  return [
    craft(`${tier}_helmet`, 1, full, sides, '- - -'),
    craft(`${tier}_chestplate`, 1, sides, full, full),
    craft(`${tier}_leggings`, 1, full, sides, sides),
    craft(`${tier}_boots`, 1, '- - -', sides, sides),
  ];
}

/**
 * The first nine plank recipes move a single log through the nine cells, from top left to bottom
 * right; bamboo starts again at the top left and gives 2 instead of 4. The stick recipes then use
 * those ten planks in the same order, two different ones per recipe. The lime bed lies in the
 * lower two rows and the orange bed in the upper two. The chest mixes eight kinds of plank, and
 * the furnace takes four cobblestone and four blackstone.
 */
export const CRAFTING_RECIPES_BVT: RecipeTable = {
  craft_all_planks: [
    craft('oak_planks', 4, 'oak_log - -', '- - -', '- - -'),
    craft('spruce_planks', 4, '- spruce_log -', '- - -', '- - -'),
    craft('birch_planks', 4, '- - birch_log', '- - -', '- - -'),
    craft('jungle_planks', 4, '- - -', 'jungle_log - -', '- - -'),
    craft('acacia_planks', 4, '- - -', '- acacia_log -', '- - -'),
    craft('dark_oak_planks', 4, '- - -', '- - dark_oak_log', '- - -'),
    craft('mangrove_planks', 4, '- - -', '- - -', 'mangrove_log - -'),
    craft('cherry_planks', 4, '- - -', '- - -', '- cherry_log -'),
    craft('pale_oak_planks', 4, '- - -', '- - -', '- - pale_oak_log'),
    craft('bamboo_planks', 2, 'bamboo_block - -', '- - -', '- - -'),
  ],
  craft_various_sticks: [
    craft('stick', 4, 'oak_planks - -', 'spruce_planks - -', '- - -'),
    craft('stick', 4, 'birch_planks - -', 'jungle_planks - -', '- - -'),
    craft('stick', 4, 'acacia_planks - -', 'dark_oak_planks - -', '- - -'),
    craft('stick', 4, 'mangrove_planks - -', 'cherry_planks - -', '- - -'),
    craft('stick', 4, 'pale_oak_planks - -', 'bamboo_planks - -', '- - -'),
  ],
  craft_lime_bed: [
    craft('bed', 1, '- - -', 'lime_wool lime_wool lime_wool', 'cherry_planks cherry_planks cherry_planks'),
  ],
  craft_orange_bed: [
    craft(
      'bed',
      1,
      'orange_wool orange_wool orange_wool',
      'pale_oak_planks pale_oak_planks pale_oak_planks',
      '- - -',
    ),
  ],
  craft_torch: [craft('torch', 4, 'coal - -', 'stick - -', '- - -')],
  craft_chest_various_planks: [
    craft(
      'chest',
      1,
      'oak_planks spruce_planks birch_planks',
      'jungle_planks - acacia_planks',
      'dark_oak_planks mangrove_planks cherry_planks',
    ),
  ],
  craft_crafting_table: [
    craft(
      'crafting_table',
      1,
      'pale_oak_planks cherry_planks -',
      'mangrove_planks dark_oak_planks -',
      '- - -',
    ),
  ],
  craft_furnace_mixed_cobbles: [
    craft(
      'furnace',
      1,
      'cobblestone cobblestone cobblestone',
      'cobblestone - blackstone',
      'blackstone blackstone blackstone',
    ),
  ],
};

/**
 * Armour recipes; the four sets hold four records each, the other two entries one each. The turtle
 * helmet has the same five-cell shape as the helmets of craftArmorSet but stands alone, since no
 * other turtle piece is made. The horse armour takes seven leather in the shape of an H.
 */
export const CRAFTING_RECIPES_RC: RecipeTable = {
  craft_all_leather_armors: craftArmorSet('leather', 'leather'),
  craft_all_iron_armors: craftArmorSet('iron', 'iron_ingot'),
  craft_all_golden_armors: craftArmorSet('golden', 'gold_ingot'),
  craft_all_diamond_armors: craftArmorSet('diamond', 'diamond'),
  craft_turtle_shell: [craft('turtle_helmet', 1, 'scute scute scute', 'scute - scute', '- - -')],
  craft_leather_horse_armor: [
    craft('leather_horse_armor', 1, 'leather - leather', 'leather leather leather', 'leather - leather'),
  ],
};

/**
 * One recipe per tool, with shapes placed on purpose in different columns: the wooden sword stands
 * on the left, the iron one in the middle and the diamond one on the right. The iron axe mirrors
 * the golden one, and the diamond axe is the iron shape moved one column right. Some wooden and
 * stone tools mix materials, such as blackstone with cobblestone in the stone hoe, so evening out
 * these rows would lose those cases.
 */
export const CRAFTING_RECIPES_TOOLS: RecipeTable = {
  craft_wooden_pickaxe: [
    craft('wooden_pickaxe', 1, 'oak_planks oak_planks oak_planks', '- stick -', '- stick -'),
  ],
  craft_stone_pickaxe: [
    craft('stone_pickaxe', 1, 'cobblestone cobblestone cobblestone', '- stick -', '- stick -'),
  ],
  craft_iron_pickaxe: [
    craft('iron_pickaxe', 1, 'iron_ingot iron_ingot iron_ingot', '- stick -', '- stick -'),
  ],
  craft_golden_pickaxe: [
    craft('golden_pickaxe', 1, 'gold_ingot gold_ingot gold_ingot', '- stick -', '- stick -'),
  ],
  craft_diamond_pickaxe: [craft('diamond_pickaxe', 1, 'diamond diamond diamond', '- stick -', '- stick -')],
  craft_wooden_shovel: [craft('wooden_shovel', 1, 'oak_planks - -', 'stick - -', 'stick - -')],
  craft_stone_shovel: [craft('stone_shovel', 1, 'cobblestone - -', 'stick - -', 'stick - -')],
  craft_iron_shovel: [craft('iron_shovel', 1, 'iron_ingot - -', 'stick - -', 'stick - -')],
  craft_golden_shovel: [craft('golden_shovel', 1, 'gold_ingot - -', 'stick - -', 'stick - -')],
  craft_diamond_shovel: [craft('diamond_shovel', 1, 'diamond - -', 'stick - -', 'stick - -')],
  craft_wooden_hoe: [craft('wooden_hoe', 1, 'dark_oak_planks dark_oak_planks -', 'stick - -', 'stick - -')],
  craft_stone_hoe: [craft('stone_hoe', 1, 'blackstone cobblestone -', 'stick - -', 'stick - -')],
  craft_iron_hoe: [craft('iron_hoe', 1, 'iron_ingot iron_ingot -', 'stick - -', 'stick - -')],
  craft_golden_hoe: [craft('golden_hoe', 1, 'gold_ingot gold_ingot -', 'stick - -', 'stick - -')],
  craft_diamond_hoe: [craft('diamond_hoe', 1, 'diamond diamond -', 'stick - -', 'stick - -')],
  craft_wooden_axe: [
    craft('wooden_axe', 1, 'mangrove_planks oak_planks -', 'cherry_planks stick -', '- stick -'),
  ],
  craft_stone_axe: [craft('stone_axe', 1, 'cobblestone blackstone -', 'cobblestone stick -', '- stick -')],
  craft_iron_axe: [craft('iron_axe', 1, 'iron_ingot iron_ingot -', 'stick iron_ingot -', 'stick - -')],
  craft_golden_axe: [craft('golden_axe', 1, 'gold_ingot gold_ingot -', 'gold_ingot stick -', '- stick -')],
  craft_diamond_axe: [craft('diamond_axe', 1, '- diamond diamond', '- stick diamond', '- stick -')],
  craft_wooden_sword: [craft('wooden_sword', 1, 'mangrove_planks - -', 'jungle_planks - -', 'stick - -')],
  craft_stone_sword: [craft('stone_sword', 1, 'blackstone - -', 'cobblestone - -', 'stick - -')],
  craft_iron_sword: [craft('iron_sword', 1, '- iron_ingot -', '- iron_ingot -', '- stick -')],
  craft_golden_sword: [craft('golden_sword', 1, '- gold_ingot -', '- gold_ingot -', '- stick -')],
  craft_diamond_sword: [craft('diamond_sword', 1, '- - diamond', '- - diamond', '- - stick')],
};
