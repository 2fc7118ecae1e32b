/**
 * Builds the crafting recipes as grids of ingredients, where an ingredient is an exact bare name
 * or a pattern that accepts several. Shapes are drawn as rows of letters, and `recipe` swaps each
 * letter for its ingredient. Tools and armour come from crossing shapes with materials, so a new
 * material or shape yields a whole set.
 */
export type Ingredient = string | RegExp;

/** The smallest grid that holds the ingredients; it may lie anywhere in the crafting grid. */
export interface Recipe {
  /**
   * Undefined marks a cell that must be empty. A blank turns into it because no key has an entry
   * for a blank, and so would a letter left out of the key.
   */
  readonly rows: readonly (readonly (Ingredient | undefined)[])[];
  readonly output: string;
  readonly amount: number;
}

const PLANKS = /_planks$/;
const ROCK = /^(cobblestone|blackstone|cobbled_deepslate)$/;
const WOOL = /_wool$/;

/** Rows are written with a letter for each ingredient, and a blank for an empty cell. */
const recipe = (
  output: string,
  amount: number,
  key: Readonly<Record<string, Ingredient>>,
  ...rows: readonly string[]
): Recipe => ({ rows: rows.map((row) => [...row].map((letter) => key[letter])), output, amount });

/**
 * Each gives four planks from its `_log`; bamboo is listed apart because it starts from a block
 * and gives two.
 */
const WOODS = ['oak', 'spruce', 'birch', 'jungle', 'acacia', 'dark_oak', 'mangrove', 'cherry', 'pale_oak'];

/** `x` is the material, `i` a stick. */
const TOOLS: Readonly<Record<string, readonly string[]>> = {
  axe: ['xx', 'xi', ' i'],
  hoe: ['xx', ' i', ' i'],
  pickaxe: ['xxx', ' i ', ' i '],
  shovel: ['x', 'i', 'i'],
  sword: ['x', 'x', 'i'],
};

/**
 * Shared with the turtle helmet, which has no matching boots, chestplate or leggings.
 */
const HELMET = ['xxx', 'x x'];

const ARMOR: Readonly<Record<string, readonly string[]>> = {
  boots: ['x x', 'x x'],
  chestplate: ['x x', 'xxx', 'xxx'],
  helmet: HELMET,
  leggings: ['xxx', 'x x', 'x x'],
};

/**
 * Tier and piece form the output name: `iron` with `axe` gives `iron_axe` from `xx`, `xi`, ` i`.
 * Armour shapes have no `i`, so the stick goes unused there.
 */
const inEachMaterial = (
  shapes: Readonly<Record<string, readonly string[]>>,
  materials: Readonly<Record<string, Ingredient>>,
): Recipe[] =>
  Object.entries(materials).flatMap(([tier, x]) =>
    Object.entries(shapes).map(([piece, rows]) => recipe(`${tier}_${piece}`, 1, { x, i: 'stick' }, ...rows)),
  );

/**
 * The keys become name prefixes, hence `golden` for `gold_ingot`.
 */
const METALS = { iron: 'iron_ingot', golden: 'gold_ingot', diamond: 'diamond' };

export const RECIPES: readonly Recipe[] = [
  ...WOODS.map((wood) => recipe(`${wood}_planks`, 4, { x: `${wood}_log` }, 'x')),
  recipe('bamboo_planks', 2, { x: 'bamboo_block' }, 'x'),
  recipe('stick', 4, { x: PLANKS }, 'x', 'x'),
  recipe('torch', 4, { c: 'coal', i: 'stick' }, 'c', 'i'),
  recipe('bed', 1, { w: WOOL, x: PLANKS }, 'www', 'xxx'),
  recipe('crafting_table', 1, { x: PLANKS }, 'xx', 'xx'),
  recipe('chest', 1, { x: PLANKS }, 'xxx', 'x x', 'xxx'),
  recipe('furnace', 1, { x: ROCK }, 'xxx', 'x x', 'xxx'),
  recipe('leather_horse_armor', 1, { x: 'leather' }, 'x x', 'xxx', 'x x'),
  recipe('turtle_helmet', 1, { x: 'turtle_scute' }, ...HELMET),
  ...inEachMaterial(TOOLS, { wooden: PLANKS, stone: ROCK, ...METALS }),
  ...inEachMaterial(ARMOR, { leather: 'leather', ...METALS }),
];
