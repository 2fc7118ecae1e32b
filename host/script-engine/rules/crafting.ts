/*
 * Turns what lies in a powered crafter into one product. When power arrives, the grid is matched
 * against the recipes, one item is taken from each filled slot, and the product goes to the block
 * in front, into its container or out into the world. If no recipe fits, the grid stays untouched.
 */
import { type Ingredient, RECIPES, type Recipe } from '../data/recipes';
import type { Block } from '../server/block';
import type { Container } from '../server/container';
import { bare } from '../server/identifiers';
import { ItemStack } from '../server/itemStack';
import { standingPoint } from '../server/vector';
import { frontOf } from './circuits/sides';
import type { Rule } from './rule';

const SIZE = 3;

function isMet(ingredient: Ingredient | undefined, item: string | undefined): boolean {
  // With one of the two missing, they match only if both are: an empty slot meets an empty place
  // in the recipe.
  if (ingredient === undefined || item === undefined) return ingredient === item;
  return typeof ingredient === 'string' ? ingredient === item : ingredient.test(item);
}

function liesAt(rows: Recipe['rows'], top: number, left: number, items: readonly (string | undefined)[]) {
  // Slots outside the recipe are checked too, and must be empty, since the lookup gives undefined
  // there. With top and left at 1, slot 4 is held against rows[0][0], while slot 0 asks for
  // rows[-1].
  return items.every((item, slot) =>
    isMet(rows[Math.floor(slot / SIZE) - top]?.[(slot % SIZE) - left], item),
  );
}

/** Recipes may lie anywhere in the grid, also mirrored. */
function isMade({ rows }: Recipe, items: readonly (string | undefined)[]): boolean {
  const mirrored = rows.map((row) => [...row].reverse());
  for (let top = 0; top + rows.length <= SIZE; top++) {
    // A recipe two wide and one high is tried at 3 tops and 2 lefts, so at 6 places.
    for (let left = 0; left + (rows[0]?.length ?? 0) <= SIZE; left++) {
      if (liesAt(rows, top, left, items) || liesAt(mirrored, top, left, items)) return true;
    }
  }
  return false;
}

/** Takes one of each ingredient out of the grid for what they make together. */
function craft(grid: Container): ItemStack | undefined {
  const stacks = Array.from({ length: grid.size }, (_, slot) => grid.getItem(slot));
  const items = stacks.map((stack) => stack && bare(stack.typeId));
  // The first recipe that fits wins, so the order of the list decides between two that both match.
  const recipe = RECIPES.find((candidate) => isMade(candidate, items));
  if (!recipe) return undefined;
  stacks.forEach((stack, slot) => {
    if (!stack) return;
    stack.amount -= 1;
    grid.setItem(slot, stack.amount > 0 ? stack : undefined);
  });
  return new ItemStack(recipe.output, recipe.amount);
}

/** What finds no room in a container before the crafter falls out. */
function giveOut(crafter: Block, product: ItemStack): void {
  const { container, dimension, location } = crafter.beside(frontOf(crafter));
  const rest = container ? container.addItem(product) : product;
  if (rest) dimension.spawnItem(rest, standingPoint(location));
}

/** The crafter, which works once each time it is powered. */
export const crafting: Rule = {
  powerChanged(block, isPowered) {
    if (block.kind !== 'crafter' || !isPowered) return;
    const product = block.container && craft(block.container);
    if (product) giveOut(block, product);
  },
};
